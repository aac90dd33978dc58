/*
 * Holds the choices of the send form as observable state and derives from them what is still
 * missing. A group is chosen first, as it decides the items, the extra fields and the proposed
 * address; `problem` should be empty before `send` is called.
 */
import { action, observable } from "mobx";
import { assign } from "shared/assign";
import { digitsOf } from "shared/format/digitsOf";
import { type ConsumerRewardGroup, consumerRewardGroupsStore } from "stores";

const SHORTEST_ADDRESS = 4;

/** A prize on its way to a consumer, while it is filled in. */
export class ConsumerReward {
  @observable private accessor groupId = 0;
  @observable accessor itemId = 0;
  @observable accessor sendTo = "";
  /** By the keys of the extra fields, also those of categories chosen before. */
  @observable accessor texts: Record<string, string> = {};

  /**
   * Starts with the first group; without groups the id is 0, which finds none, and `problem` then
   * never clears.
   */
  constructor(readonly groups: ConsumerRewardGroup[]) {
    this.chooseGroup(groups[0]?.id ?? 0);
  }

  get group() {
    return this.groups.find(({ id }) => id === this.groupId);
  }
  get item() {
    return this.group?.consumerRewardItems?.find(({ id }) => id === this.itemId);
  }
  get customInfo() {
    return this.group?.customInfo ?? [];
  }

  /**
   * A typed mobile number needs exactly 11 digits, with the mask's signs ignored. The group's own
   * preset address, like any for another method, needs just 4 characters.
   */
  get #isAddressed() {
    const { sendTo, group } = this;
    const isTypedPhone = group?.sendMethod === "MOBILE" && sendTo !== group.sendTo;
    return isTypedPhone ? digitsOf(sendTo).length === 11 : sendTo.length >= SHORTEST_ADDRESS;
  }

  /** What keeps it from being sent. */
  get problem() {
    if (!this.#isAddressed) return 'Preencha "Enviar para" corretamente';
    if (!this.item) return "Escolha o prêmio";
    // Extra fields left empty are reported one at a time, starting from the last.
    const missing = this.customInfo.filter(({ key }) => !this.texts[key]).at(-1);
    return missing && `Preencha ${missing.label}`;
  }

  /**
   * The item is cleared because it belongs to the old group, and the address is read only after
   * `groupId` has changed.
   */
  @action chooseGroup(id: number) {
    this.groupId = id;
    this.itemId = 0;
    this.sendTo = this.group?.sendTo ?? "";
  }

  set(fields: Partial<Pick<ConsumerReward, "itemId" | "sendTo" | "texts">>) {
    assign(this, fields);
  }

  send() {
    // Sends the current group's keys only, so texts typed for other groups stay behind.
    const extraInfo = Object.fromEntries(this.customInfo.map(({ key }) => [key, this.texts[key] ?? ""]));
    return consumerRewardGroupsStore.createRequest(this.sendTo, this.itemId, this.groupId, extraInfo);
  }
}

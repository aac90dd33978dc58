import { failureMessage } from "@trevon/core";
import { activationId, campaignId, isPaid } from "shared/migration/migration";
import { refreshFigures } from "shared/sale/useSaleRegistration";
import { activationIntegrationsStore, activationsStore, campaignUsersStore, salesStore } from "stores";

/** Takes the sale that the card hands over; else goes on with that of the campaign, or starts an empty one. */
export function holdSaleFor(id: number) {
  const { saleToMigrate } = salesStore;
  salesStore.forget({ saleToMigrate: null });
  if (saleToMigrate) {
    const input = saleToMigrate.g("input");
    activationsStore.begin({ ddd: input.slice(0, 2), phoneNumber: input.slice(2) }, saleToMigrate);
  }
  if (campaignId() === id) return;
  const sale = {
    quantity: 1,
    saleDate: new Date().toISOString(),
    inputDetail: {},
    input: "",
    campaignId: id,
  };
  activationsStore.begin({}, salesStore.build(sale));
}

/** The consumer pays by a link, not at the counter. */
export const isConsumerPaid = () =>
  campaignUsersStore.availableResult
    .flatMap(({ attributes }) => (attributes.banner ? (attributes.campaigns ?? []) : [attributes]))
    .some(({ campaign }) => campaign?.id === campaignId() && campaign?.migrationConsumer);

/** What is left to do at the end. It keeps what it needs, since the registration empties the store. */
export class Conclusion {
  readonly #uid = activationId() ?? "";
  readonly #sale = activationsStore.relatedSale;
  readonly outcome = activationsStore.paymentResult;
  readonly byConsumer = Boolean(this.#sale?.g("migrationConsumer"));
  readonly isReached = Boolean(this.#sale && this.#uid) && (this.byConsumer || isPaid());

  #isSmsDue = this.byConsumer && activationIntegrationsStore.sendSmsResult === null;
  #isSaleDue = true;

  /** Sends what has not succeeded yet; its failure says how far each has come. */
  send = async () => {
    const [sms, sale] = await Promise.allSettled([this.#sendSms(), this.#register()]);
    if (sms.status === "fulfilled" && sale.status === "fulfilled") return;
    const lines = [
      sms.status === "rejected"
        ? `O SMS não foi enviado: ${failureMessage(sms.reason)}`
        : this.byConsumer && "O SMS foi enviado.",
      sale.status === "rejected"
        ? `A venda não foi registrada: ${failureMessage(sale.reason)}`
        : "A venda foi registrada.",
    ];
    throw new Error(lines.filter(Boolean).join("\n"));
  };

  async #sendSms() {
    if (!this.#isSmsDue) return;
    await activationIntegrationsStore.sendSms(this.#uid);
    this.#isSmsDue = false;
  }

  async #register() {
    const sale = this.#sale;
    if (!this.#isSaleDue || !sale) return;
    sale.set({ inputDetail: { ...sale.get("inputDetail"), migration: true, activationId: this.#uid } });
    await salesStore.rpc("custom", sale.toJS());
    this.#isSaleDue = false;
    const participation = campaignUsersStore.availableResult.find(
      (one) => one.g("campaignId") === sale.g("campaignId"),
    );
    refreshFigures(participation, true);
    // A slow answer may find the next migration under way.
    if (activationsStore.relatedSale === sale) activationsStore.clear();
  }
}

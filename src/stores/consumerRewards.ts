/*
 * Models the prizes a vendor sends to consumers, from the groups on offer to the decision about a
 * single request. The group collection lists what a vendor offers, creates requests and sends
 * prizes. A request is then approved or disapproved through its own model, which updates its
 * validation status locally and afterwards reads the judged relations again. The includes for that
 * second read are shared with the request collection, so both load the same details.
 */
import { Collection, type Flag, type Id, type Instant, type Model } from "@trevon/core";
import { observable } from "mobx";
import type { AwardExchange, AwardOption, AwardStatus } from "./awards";
import type { ContactData } from "./organisation";
import { recordOf } from "./records";
import type { UserRecord } from "./users";

/* Prizes that a vendor sends to consumers. */

export interface ConsumerRewardGroup {
  id: number;
  vendorId: number;
  enabled: Flag;
  name: string;
  sendMethod: "EMAIL" | "MOBILE";
  sendTo: string | null;
  /** The office user may change the destination. */
  canSetSendTo: Flag;
  customInfo: { key: string; label: string }[] | null;
  consumerRewardItems?: ConsumerRewardItem[] | null;
}

export interface ConsumerRewardItem {
  id: number;
  description: string;
}

export interface ConsumerRequest {
  id: number;
  created: Instant;
  name: string;
  clientCpf?: string | null;
  sellerCpf?: string | null;
  email: string | null;
  mobile: string | null;
  mobileOperator?: string | null;
  sendMethod: "EMAIL" | "MOBILE";
  extra: Record<string, string> | null;
  /** Remarks of the office. */
  description?: string | null;
  giftSendDate: Instant | null;
  user?: UserRecord | null;
  consumerRewardGroup?: ConsumerRewardGroup;
  consumerRewardItem?: ConsumerRewardItem;
  /** The last one. */
  awardExchanges?: AwardExchange[] | null;
  contactData?: ContactData | null;
  /** Of requests from a promotion that checks invoices. */
  validation?: ConsumerValidation | null;
  statusDetailId?: number | null;
  awardOptionId?: number | null;
}

/** The status that each decision about a request leads to. */
export const CONSUMER_DECISIONS = {
  approve: { id: 2, description: "Aprovada" },
  disapprove: { id: 3, description: "Reprovada" },
} as const;

/**
 * Derived from the keys above, so a new decision extends this type; its key also becomes the name
 * of the remote call in `decide`.
 */
export type ConsumerDecision = keyof typeof CONSUMER_DECISIONS;

/**
 * The invoice and award relations may be absent or null, so read through them with optional
 * chaining.
 */
export interface ConsumerValidation {
  id: number;
  statusId: number;
  status?: { id: number; description: string };
  validationInvoice?: {
    id: number;
    productIdentification?: { category: string; description: string } | null;
    invoice?: { code: string; purchaseDate: Instant; cnpj: string; picturePath: string } | null;
  } | null;
  consumerAward?: { id: number; awardOption?: AwardOption; awardStatus?: AwardStatus } | null;
}

class ConsumerRewardGroupCollection extends Collection<Model<ConsumerRewardGroup>> {
  url = () => "consumer-reward-groups";

  @observable accessor createRequestResult: unknown = [];
  @observable accessor sendRewardResult: unknown = [];

  ofVendor(vendorId: number) {
    // Disabled groups are left out, and the items come along so that a prize can be chosen without
    // another query.
    return this.scope().where({ vendorId, enabled: true }).include("consumerRewardItems").all();
  }
  createRequest(
    sendTo: string,
    consumerRewardItemId: Id,
    consumerRewardGroupId: Id,
    extraInfo: Record<string, string>,
  ) {
    // The fields travel nested under a `body` key, unlike those of `sendReward`, which are passed
    // directly.
    const body = { sendTo, consumerRewardItemId, consumerRewardGroupId, extraInfo };
    return this.keep("createRequestResult", this.rpc("create-request", { body }));
  }
  /** Sends the prize of the request, or sends it again. */
  sendReward(consumerRequestId: Id) {
    return this.keep("sendRewardResult", this.rpc("send-reward", { consumerRequestId }));
  }
}

export class ConsumerRequestModel extends recordOf<ConsumerRequest>("consumer-requests") {
  /** Sends the whole request with the decision, and with the corrections made to its invoice. */
  async decide(decision: ConsumerDecision, statusDetailId: number, awardOptionId: number) {
    // Must come before the call, since `toJS` below takes the values to send from the model.
    this.set({ statusDetailId, awardOptionId });
    // The decision itself is the method name. If the call fails, the error reaches the caller and
    // the status stays as it was, but the two ids set above remain on the model.
    await this.rpc(decision, this.toJS());
    const status = CONSUMER_DECISIONS[decision];
    // Reached only once the call has succeeded. For "approve" the status id becomes 2 and the
    // description "Aprovada", so the new status shows even if the reload fails.
    this.s("validation.statusId", status.id);
    // Copied so that the model does not hold the shared constant object.
    this.s("validation.status", { ...status });
    // The decision stands also when the rest of the request cannot be read again.
    await this.include(judged)
      .one()
      .catch(() => {});
  }
}

class ConsumerRequestCollection extends Collection<ConsumerRequestModel> {
  url = () => "consumer-requests";
  model = () => ConsumerRequestModel;

  async newestOf(vendorId: number) {
    // Newest means the highest id, not the latest `created` time.
    const query = this.scope().where({ consumerRewardGroup: { vendorId } }).order("id desc").limit(1);
    // Without a matching request the list is empty, and destructuring it yields undefined, which
    // callers must handle.
    const [newest] = await this.rows(query.params, { isOptional: true });
    return newest;
  }
}

export const consumerRewardGroupsStore = new ConsumerRewardGroupCollection();
/** What a request with an invoice is judged by. */
const judged = [
  {
    validation: [
      "status",
      { validationInvoice: ["productIdentification", "invoice"] },
      { consumerAward: [{ awardOption: "award" }, "awardStatus"] },
    ],
  },
  { contactData: { city: "state" } },
];
/**
 * Spreading `judged` happens while the module loads, so that constant has to stay above this line;
 * `decide` reads it only when called. Of the exchanges, just the one with the highest id is
 * loaded.
 */
export const consumerRequestsStore = new ConsumerRequestCollection({
  include: [
    "user",
    { relation: "awardExchanges", scope: { include: "awardStatus", order: "id desc", limit: 1 } },
    "consumerRewardGroup",
    "consumerRewardItem",
    ...judged,
  ],
});

/*
 * Describes a validation, which ties a user and often a sale to a reward, and sends the requests
 * that decide, process and pay it. Two shared collections read the same address and differ only in
 * how many related records come with each row. Statuses sit in a collection of their own and bring
 * their details along, so that these can be looked up without a further request.
 */
import {
  type Amount,
  Collection,
  type Flag,
  type Id,
  type Instant,
  type Model,
  path,
  READS,
} from "@trevon/core";
import type { Company } from "./organisation";
import type { Transaction } from "./payments";
import { recordOf } from "./records";
import type { Sale, SaleStatus, SaleStatusId, StatusDetail } from "./sales";
import type { RewardDistributionDetail } from "./targets";
import type { UserRecord } from "./users";
import type { ValidationBatch } from "./validationBatches";

/**
 * An id can be set while its record is undefined, because a record is there only if the query
 * included it.
 */
export interface Validation {
  id: number;
  description: string | null;
  step: number;
  saleId?: number | null;
  sale?: Sale | null;
  userId: number;
  statusId: SaleStatusId;
  status?: SaleStatus;
  statusDetailId?: number | null;
  statusDetail?: StatusDetail | null;
  evidenceTypeId?: number;
  evidenceType?: { id: number; key: string; name: string; description: string };
  evidenceId?: number | null;
  evidenceDetails?: { produtos?: { descricao: string }[]; message?: string } | null;
  sourceType?: { id: number; key: string; description: string } | null;
  sourceId?: number | null;
  reward: Amount | null;
  validationBatchId?: number | null;
  validationBatch?: ValidationBatch | null;
  credits?: ValidationCredit[] | null;
  /** Less was paid than was due. */
  lowerCredit?: Flag;
  lowerCreditDetail?: LowerCredit | null;
  /** Earlier results, the latest first. */
  validationLogs?: { id?: number; statusDetail?: StatusDetail | null }[];
  company?: Company;
  /**
   * The evidence fields bear the names by which validationsDetailedStore includes them, so a new
   * one needs an entry in that list too.
   */
  evidenceUser?: Evidence;
  evidencePreSale?: Evidence;
  evidenceInvoice?: Evidence;
  evidenceInvite?: Evidence;
  evidenceRanking?: Evidence;
  evidenceTarget?: Evidence;
  evidenceQuiz?: Evidence;
  evidenceCampaignUser?: Evidence;
  created: Instant;
}

type Evidence = Record<string, any> | null;

/** A payment for a validation. */
export interface ValidationCredit {
  id: number;
  /**
   * Can be null, in which case creditReasons files the payment under the key null.
   */
  transactionId: number | null;
  transaction?: Transaction | null;
  currentBalance: Amount;
  accountId: number;
  account?: { id: number; user?: UserRecord };
  rewardDistributionDetail?: RewardDistributionDetail | null;
}

export interface LowerCredit {
  diff?: Amount;
  diffManager1?: Amount;
  diffManager2?: Amount;
  diffManager3?: Amount;
  diffManager4?: Amount;
  diffManager5?: Amount;
  reason?: string | null;
}

/* Stores. */

class ValidationCollection extends Collection<Model<Validation>> {
  url = () => "validations";

  /** A rejection names neither product nor quantity, and says no more than its detail. */
  manualApprove(
    validationId: Id,
    approve: boolean,
    statusDetailId: number,
    productCampaignId = 0,
    quantity = 0,
    message?: string,
  ) {
    // The defaults are sent too: manualApprove(7, false, 12) sends productCampaignId 0 and
    // quantity 0.
    const decision = { approve, statusDetailId, productCampaignId, quantity, message };
    return this.rpc(path`${validationId}/manual-approve`, decision);
  }
  /** What each payment to the user was for, by the id of its transaction. */
  async creditReasons(userId: number) {
    // Credits are named here because validationsStore does not include them by itself.
    const validations = await this.scope().where({ userId }).include("credits").rows();
    // Gives one pair per payment and none for a validation without credits. A Map keeps the last
    // value of a repeated key, hence the reversal below: the pairs 8 A, 9 B, 8 C turn into C, B,
    // A, and 8 ends up with A.
    const reasons = validations.flatMap(({ credits, description }) =>
      (credits ?? []).map(({ transactionId }) => [transactionId, description] as const),
    );
    // Of several for one transaction the first counts.
    return new Map(reasons.reverse());
  }
  pay(validationId: Id) {
    return this.rpc(path`${validationId}/pay`);
  }
  /** Whether the vendor's balance covers the payment. */
  checkBudget(validationId: Id): Promise<boolean> {
    return this.rpc(path`${validationId}/check-budget`, {}, READS);
  }
  /**
   * Both the answer and its resume can be null, so check each before reading on.
   */
  process(validationId: Id): Promise<{ resume?: object | null } | null> {
    return this.rpc(path`${validationId}/process`);
  }
}

class StatusModel extends recordOf<SaleStatus>("statuses") {}

class StatusCollection extends Collection<StatusModel> {
  url = () => "statuses";
  model = () => StatusModel;

  /** The statuses never change: they are asked for once. */
  once() {
    // Gives undefined once rows are there, so await it for the loading and read the statuses from
    // the collection.
    return this.isEmpty ? this.scope().all() : undefined;
  }
  detailsOf(statusId: SaleStatusId): StatusDetail[] {
    // An empty list can also mean that the statuses are not loaded yet, so wait for once() first.
    return this.get(statusId)?.g("statusDetails") ?? [];
  }
}

class LegacyValidationLogModel extends recordOf("legacy-validation-logs") {}

export class LegacyValidationLogCollection extends Collection<LegacyValidationLogModel> {
  url = () => "legacy-validation-logs";
  model = () => LegacyValidationLogModel;
}

/* Shared instances. */

export const validationsStore = new ValidationCollection({
  include: ["status", "statusDetail", "evidenceType", { sale: { productCampaign: "product" } }],
});
/**
 * Code that reads credits, the batch, the company or an evidence needs this store or an include of
 * its own, as rows of validationsStore come without them.
 */
export const validationsDetailedStore = new ValidationCollection({
  include: [
    "status",
    "statusDetail",
    "evidenceType",
    "sourceType",
    { sale: ["campaign", { productCampaign: "product" }] },
    {
      credits: [
        "transaction",
        { account: "user" },
        { rewardDistributionDetail: ["rewardDistribution", "rewardDistributionTarget"] },
      ],
    },
    { validationBatch: ["monthlyBudget", "validationRule"] },
    { company: "vendor" },
    "evidenceUser",
    "evidencePreSale",
    "evidenceInvoice",
    "evidenceInvite",
    "evidenceRanking",
    "evidenceTarget",
    "evidenceQuiz",
    "evidenceCampaignUser",
  ],
});
/**
 * Without this include detailsOf would find no details in the loaded statuses.
 */
export const statusesStore = new StatusCollection({ include: "statusDetails" });

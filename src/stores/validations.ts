import {
  Collection,
  type Flag,
  type Id,
  type Instant,
  Model,
  path,
  READS,
  type WallClock,
} from "@trevon/core";
import { observable } from "mobx";
import type { KnownProductAlias } from "./knownProducts";
import type { Company } from "./organisation";
import type { Transaction } from "./payments";
import { recordOf } from "./records";
import type { Sale, SaleStatus, SaleStatusId, StatusDetail } from "./sales";
import type { RewardDistributionDetail } from "./targets";
import type { UserRecord } from "./users";

/* What spreadsheets bring. */

/** A sale line of a spreadsheet that waits to be matched. */
export interface PreSale {
  id: number;
  /** The sale that was created or matched from it. */
  saleId: number | null;
  preSaleLoad?: { id: number; description: string };
  preSaleSource?: { id: number; description: string };
  preSaleStatus?: { id: number; description: string };
  sourceIdentification: string | null;
  knownProductAlias?: KnownProductAlias | null;
  realm: string;
  cpf: string | null;
  sellerKey: string | null;
  cnpj: string | null;
  storeKey: string | null;
  mobile: string | null;
  email: string | null;
  productBrand: string | null;
  productDescription: string;
  productCode: string | null;
  quantity: number;
  price: number;
  saleDate: WallClock;
  /** From then on the line is no longer matched. */
  expirationDate: Instant | null;
  validationBatchId: number | null;
  created: Instant;

  /* Only on the load form. */
  description?: string;
  validationRuleId?: number | null;
  file?: string | null;
  duplicationCheck?: string | null;
  dateFilled?: Flag;
}

export interface PreSaleReportRow {
  product: string;
  saleDate: WallClock;
  quantity: number;
  price: number;
}

/* Decisions on sales and other evidence. */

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
  reward: number | null;
  validationBatchId?: number | null;
  validationBatch?: ValidationBatch | null;
  credits?: ValidationCredit[] | null;
  /** Less was paid than was due. */
  lowerCredit?: Flag;
  lowerCreditDetail?: LowerCredit | null;
  /** Earlier results, the latest first. */
  validationLogs?: { id?: number; statusDetail?: StatusDetail | null }[];
  company?: Company;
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
  transactionId: number | null;
  transaction?: Transaction | null;
  currentBalance: number;
  accountId: number;
  account?: { id: number; user?: UserRecord };
  rewardDistributionDetail?: RewardDistributionDetail | null;
}

export interface LowerCredit {
  diff?: number;
  diffManager1?: number;
  diffManager2?: number;
  diffManager3?: number;
  diffManager4?: number;
  diffManager5?: number;
  reason?: string | null;
}

/* Batches, which process and pay validations against the budget of one month. */

export interface ValidationBatch {
  id: number;
  description: string;
  /** Free key to group batches by. */
  key: string | null;
  companyId: number;
  company?: Company;
  monthlyBudgetId?: number | null;
  monthlyBudget?: MonthlyBudget | null;
  validationRuleId: number | null;
  validationRule?: ValidationRule | null;
  fromPresale: Flag;
  /** A batch of typed payments, which is never processed. */
  manualInput: Flag;
  checkCnpj?: Flag;
  /** Pays although the store or the network differs. */
  ignoreStore?: Flag;
  ignoreMerchant?: Flag;
  correctionBatch?: Flag;
  /** Closes the month. */
  closure: Flag;
  initialStatus?: "processing" | "validated" | null;
  audienceId?: number | "" | null;
  countPresales: number;
  sumPresales?: number;
  countValidations: number;
  countProcessing?: number;
  countValidValidations: number;
  countCredits: number;
  countPaidCredits: number;
  countExtraCredits?: number;
  sumCredit: number;
  /** The managers' part of `sumCredit`. */
  sumCreditManagers?: number | null;
  sumPaidCredits: number;
  sumPaidCreditManagers?: number | null;
  /** Known differences between what was credited and what was paid; negative. */
  sumInconsistencies?: number | null;
  sumManagerInconsistencies?: number | null;
  /** The first payment. */
  confirmedAt?: Instant | null;
  validationBatchProcessings?: { id: number; resume: Record<string, any> | null; created: Instant }[];
  validationBatchPayments?: { id: number; sumCredit: number; countCredit: number; created: Instant }[];
  created?: Instant;

  /* Only sent when creating. */
  month?: string;
  validations?: ManualPaymentLine[];
  file?: string | null;
  loadFile?: Flag;
  /** The network whose stores the file lists. */
  merchantId?: number;
}

/** A typed payment to a user or a store; a negative value takes points away. */
export interface ManualPaymentLine {
  userId?: number;
  cpf?: string;
  storeId?: number;
  cnpj?: string;
  name: string;
  /** A pasted value travels as the text that it was. */
  value?: number | string;
  description?: string;
}

interface ManualSheet {
  found: (Omit<ManualPaymentLine, "userId" | "storeId"> & { id: number })[];
  notFound: string[];
}

export interface MonthlyBudget {
  id: number;
  vendorId: number;
  year: number;
  month: number;
  budget: number;
  spend: number;
  closed: Flag;
  validationBatches?: ValidationBatch[] | null;
}

export interface ValidationRule {
  id: number;
  description: string;
  defaultLoadFile: Flag;
  defaultCheckCnpj: Flag;
  defaultIgnoreStore: Flag;
  defaultIgnoreMerchant: Flag;
  defaultCorrectionBatch: Flag;
  defaultInitialStatus: "processing" | "validated";
}

export type BatchEvidence =
  | "level"
  | "msisdn"
  | "nfe"
  | "invite"
  | "target"
  | "slave"
  | "generic"
  | "targetToStore"
  | "targetRange"
  | "migration"
  | "plivaro"
  | "search"
  | "requestVek"
  | "targetDaily"
  | "quiz"
  | "imeiQuenby";

/** What an automatic batch would hold; without `valid` it needs a file. */
export type BatchPreview = { valid: Flag } & { [evidence in BatchEvidence]?: number };

export const APPROVAL_STATUS = {
  waiting: "Aguardando aprovação",
  approved: "Aprovado",
  rejected: "Rejeitado",
} as const;

export interface ValidationBatchApproval {
  /** Of the approval. */
  id: number;
  description: string;
  status: (typeof APPROVAL_STATUS)[keyof typeof APPROVAL_STATUS];
  quantity: number;
  value: number;
  approveUser: string | null;
  rejectUser: string | null;
  approvedDate: Instant | null;
  rejectedDate: Instant | null;
  resume?: { totalVendedor: number; totalGerente: number; totalFI: number } | null;
  validationBatchId?: number;
  validationBatch?: ValidationBatch;
}

/* Stores. */

class PreSaleCollection extends Collection<Model<PreSale>> {
  url = () => "pre-sales";

  @observable accessor loadFileResult: any = null;
  @observable accessor reportResult: PreSaleReportRow[] | null = null;

  /** Loads the lines of an uploaded sheet for one month: "YYYY" and "MM". */
  loadFile(
    description: string | undefined,
    file: string,
    duplicationCheck: string,
    validationRuleId: number,
    realm: string,
    checkCnpj: boolean,
    correctionLoad: boolean,
    year: string,
    month: string,
  ) {
    const load = { description, file, duplicationCheck, validationRuleId, realm, checkCnpj, correctionLoad };
    return this.keep("loadFileResult", this.rpc("load-file", { ...load, year, month }));
  }
  report() {
    return this.keep("reportResult", this.rpcGet("report"));
  }
}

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
    const decision = { approve, statusDetailId, productCampaignId, quantity, message };
    return this.rpc(path`${validationId}/manual-approve`, decision);
  }
  /** What each payment to the user was for, by the id of its transaction. */
  async creditReasons(userId: number) {
    const validations = await this.scope().where({ userId }).include("credits").rows();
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
  process(validationId: Id): Promise<{ resume?: object | null } | null> {
    return this.rpc(path`${validationId}/process`);
  }
}

export class ValidationBatchModel extends Model<ValidationBatch> {
  @observable accessor processResult: any = [];
  @observable accessor payResult: any = [];
  @observable accessor reverseResult: any = [];

  process(ignoreDuplicated: boolean) {
    return this.keep("processResult", this.rpc("process", { ignoreDuplicated }));
  }
  pay() {
    return this.keep("payResult", this.rpc("pay"));
  }
  reverse() {
    return this.keep("reverseResult", this.rpc("reverse"));
  }
  /** Only the second argument counts. */
  updateSummary(_caller?: unknown, resume?: boolean) {
    return this.rpc("update-summary", { resume });
  }
}

class ValidationBatchCollection extends Collection<ValidationBatchModel> {
  url = () => "validation-batches";
  model = () => ValidationBatchModel;

  @observable accessor previewResult: BatchPreview | null = null;

  preview(companyId: number, month: string) {
    return this.keep("previewResult", this.rpcGet("preview", { companyId, month }));
  }
  /** Looks up the people (`cpf`) or the stores of an uploaded sheet of payments. */
  listManualFromFile(file: string, cpf: boolean): Promise<ManualSheet> {
    return this.rpc("list-manual-from-file", { file, cpf }, READS);
  }
}

class ValidationBatchApprovalCollection extends Collection<Model<ValidationBatchApproval>> {
  url = () => "validation-batch-approves";

  validateControl(validationBatchApproveId: number, action: "approve" | "reject") {
    return this.rpc("validate-control", { validationBatchApproveId, action });
  }
}

class ValidationBatchApprovalListCollection extends Collection<Model<ValidationBatchApproval>> {
  url = () => "validation-batch-approves";
  withoutId = () => true;
}

class ValidationRuleCollection extends Collection<Model<ValidationRule>> {
  url = () => "validation-rules";
}

class StatusModel extends recordOf<SaleStatus>("statuses") {}

class StatusCollection extends Collection<StatusModel> {
  url = () => "statuses";
  model = () => StatusModel;

  /** The statuses never change: they are asked for once. */
  once() {
    return this.isEmpty ? this.scope().all() : undefined;
  }
  detailsOf(statusId: SaleStatusId): StatusDetail[] {
    return this.get(statusId)?.g("statusDetails") ?? [];
  }
}

class MonthlyBudgetCollection extends Collection<Model<MonthlyBudget>> {
  url = () => "monthly-budgets";

  /** The budgets of a vendor that batches are charged to, the latest first. */
  withBatches(vendorId: number) {
    return this.scope()
      .where({ vendorId, validationBatches: { id: { neq: null } } })
      .order("year desc, month desc")
      .all();
  }
}

class LegacyValidationLogModel extends recordOf("legacy-validation-logs") {}

export class LegacyValidationLogCollection extends Collection<LegacyValidationLogModel> {
  url = () => "legacy-validation-logs";
  model = () => LegacyValidationLogModel;
}

/* Shared instances. */

export const preSalesStore = new PreSaleCollection({
  include: [
    "preSaleLoad",
    "preSaleSource",
    "preSaleStatus",
    { knownProductAlias: { knownProduct: "products" } },
  ],
});
export const validationsStore = new ValidationCollection({
  include: ["status", "statusDetail", "evidenceType", { sale: { productCampaign: "product" } }],
});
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
export const validationBatchesStore = new ValidationBatchCollection({
  include: ["monthlyBudget", "company", "validationBatchProcessings", "validationBatchPayments"],
});
export const validationBatchApprovalsStore = new ValidationBatchApprovalCollection();
export const validationBatchApprovalListStore = new ValidationBatchApprovalListCollection();
export const validationRulesStore = new ValidationRuleCollection();
export const statusesStore = new StatusCollection({ include: "statusDetails" });
export const monthlyBudgetsStore = new MonthlyBudgetCollection();

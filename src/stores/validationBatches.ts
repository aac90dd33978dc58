import { type Amount, Collection, type Flag, type Instant, Model, READS } from "@trevon/core";
import { observable } from "mobx";
import type { Company } from "./organisation";

/** Processes and pays validations against the budget of one month. */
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
  sumPresales?: Amount;
  countValidations: number;
  countProcessing?: number;
  countValidValidations: number;
  countCredits: number;
  countPaidCredits: number;
  countExtraCredits?: number;
  sumCredit: Amount;
  /** The managers' part of `sumCredit`. */
  sumCreditManagers?: Amount | null;
  sumPaidCredits: Amount;
  sumPaidCreditManagers?: Amount | null;
  /** Known differences between what was credited and what was paid; negative. */
  sumInconsistencies?: Amount | null;
  sumManagerInconsistencies?: Amount | null;
  /** The first payment. */
  confirmedAt?: Instant | null;
  validationBatchProcessings?: { id: number; resume: Record<string, any> | null; created: Instant }[];
  validationBatchPayments?: { id: number; sumCredit: Amount; countCredit: number; created: Instant }[];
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
  budget: Amount;
  spend: Amount;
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
  value: number | string;
  approveUser: string | null;
  rejectUser: string | null;
  approvedDate: Instant | null;
  rejectedDate: Instant | null;
  resume?: { totalVendedor: Amount; totalGerente: Amount; totalFI: Amount } | null;
  validationBatchId?: number;
  validationBatch?: ValidationBatch;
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

export const validationBatchesStore = new ValidationBatchCollection({
  include: ["monthlyBudget", "company", "validationBatchProcessings", "validationBatchPayments"],
});
export const validationBatchApprovalsStore = new ValidationBatchApprovalCollection();
export const validationBatchApprovalListStore = new ValidationBatchApprovalListCollection();
export const validationRulesStore = new ValidationRuleCollection();
export const monthlyBudgetsStore = new MonthlyBudgetCollection();

import { type Amount, Collection, type Day, type Id, type Instant, type Model, READS } from "@trevon/core";
import type { AwardOption, AwardRecord } from "./awards";
import type { Company } from "./organisation";
import { recordOf } from "./records";
import type { UserRecord } from "./users";

/* Manual payments: a batch read from a sheet, whose payments go through a pipeline of steps. */

export interface ManualPaymentBatch {
  id: number;
  /** The vendor that pays. Empty text while none is chosen, as with the award. */
  companyId: number | "" | null;
  company?: Company;
  awardId: number | "" | null;
  award?: AwardRecord;
  description: string | null;
  awardDescription: string | null;
  /** "MM/YYYY" */
  monthlyBudgetDate: string;
  /** The lines of the sheet in a new batch; id and step of each payment in lists. */
  manualPayments: Partial<ManualPayment>[] | null;
  acceptedDate?: Instant | null;
  declinedDate?: Instant | null;
  created?: Instant;
}

export interface ManualPayment {
  id: number;
  manualPaymentBatchId: number;
  cpf: string;
  name: string;
  /** The realm in which the account is created. */
  realm: string;
  email: string | null;
  /** Registers the user in that store. */
  cnpj: string | null;
  amount: Amount;
  currentBalance?: Amount | null;
  userId?: number | null;
  user?: UserRecord | null;
  awardOption?: AwardOption | null;
  manualPaymentStepId: number;
  manualPaymentStep?: ManualPaymentStep;
  manualPaymentStatusId: number;
  manualPaymentStatus?: ManualPaymentStatus;
  manualPaymentHistories?: ManualPaymentHistory[] | null;
  /** The newest comes last. */
  manualPaymentHistoryLogs?: ManualPaymentHistoryLog[] | null;
}

export interface ManualPaymentHistoryLog {
  id: number;
  created: Instant;
  detail: { message?: string } | null;
  manualPaymentHistory?: ManualPaymentHistory;
}

/** Steps follow each other by id. */
export interface ManualPaymentStep {
  id: number;
  key: "USER" | "AWARD" | "VALIDATION" | "PAYMENT" | "EXCHANGE" | "END";
  title: string;
}

export const MANUAL_PAYMENT_FAILED = 3;

export interface ManualPaymentStatus {
  id: number;
  title: string;
  icon: string;
}

export interface ManualPaymentHistory {
  id: number;
  manualPaymentStep?: ManualPaymentStep;
  manualPaymentStatus?: ManualPaymentStatus;
}

/* Credits of vendors, and movements of points. */

export interface Payment {
  id: number;
  companyId: number;
  company?: Company;
  receipt: string | null;
  invoice: string | null;
  amount: Amount;
  description: string | null;
  status?: string | null;
  created: Day;
  /** When the credit was released; it can no longer be deleted then. */
  acceptedAt: Day | null;
  depositAt: Day | null;
}

export type CreditType = "Compra de pontos" | "Transferência" | "Devolução";

/** A credit as it is sent: dates as "DD/MM/YYYY", and the empty text for what is missing. */
export interface CreditInput {
  id?: number;
  companyId?: number;
  receipt: string;
  invoice: string;
  amount: number | "";
  description?: string;
  created: string;
  acceptedAt: string;
  depositAt: string;
}

export interface Transaction {
  id: number;
  accountId?: number;
  /** Always positive; the type tells the direction. */
  amount: Amount;
  /** Of the account after the movement. */
  balance?: Amount;
  /** The operation is 1 or -1, perhaps as text. */
  transactionType?: { id?: number; operation: number | string; description: string };
  created: Instant;
  transactionDate?: Instant | null;
}

interface UserTransaction {
  id: number;
  accountId: number;
  description: string;
  transactionDate: Instant;
  amount: Amount;
  typeDescription: string;
  companyName: string | null;
  campaignName: string | null;
}

/* Stores. */

export class ManualPaymentBatchModel extends recordOf<ManualPaymentBatch>("manual-payment-batches") {
  /** Authorises the batch, or refuses it. */
  adminValidation(accepted: boolean) {
    return this.rpc("admin-validation", { accepted });
  }
  /** Runs one step for the payments that wait at it, or all steps. */
  run(step?: ManualPaymentStep["key"]) {
    return this.rpc(step ? `run-${step.toLowerCase()}` : "run");
  }
}

class ManualPaymentBatchCollection extends Collection<ManualPaymentBatchModel> {
  url = () => "manual-payment-batches";
  model = () => ManualPaymentBatchModel;

  /** The payment lines of an uploaded sheet. */
  loadFile(filename: string, companyId: Id) {
    return this.rpc<Partial<ManualPayment>[]>("load-file", { filename, companyId }, READS);
  }
}

class ManualPaymentStepCollection extends Collection<Model<ManualPaymentStep>> {
  url = () => "manual-payment-steps";
}

class ManualPaymentCollection extends Collection<Model<ManualPayment>> {
  url = () => "manual-payments";

  /** The payments of a batch with their history: all, or those at one step. */
  ofBatch(manualPaymentBatchId: Id, manualPaymentStepId?: Id) {
    return this.scope()
      .where({ manualPaymentBatchId, ...(manualPaymentStepId && { manualPaymentStepId }) })
      .include([
        "user",
        { manualPaymentHistoryLogs: { manualPaymentHistory: ["manualPaymentStep", "manualPaymentStatus"] } },
        { awardOption: "award" },
        { manualPaymentHistories: "manualPaymentStatus" },
        "manualPaymentStatus",
        "manualPaymentStep",
      ])
      .all();
  }
}

class PaymentCollection extends Collection<Model<Payment>> {
  url = () => "payments";

  /** Saves a new credit, or changes the one with the `id`. */
  addCredit(payment: CreditInput, companyId: Id, typePayment: CreditType) {
    return this.rpc("add-credit", { payment, companyId, typePayment });
  }
}

class StoreTransactionCollection extends Collection<Model<Transaction>> {
  url = () => "transactions/my-store";
}

class UserTransactionsReportCollection extends Collection<Model<UserTransaction>> {
  url = () => "transactions/user-report";
}

/* Known to the backend, but shown by no screen so far. */

class TedBatchModel extends recordOf("ted/batch") {}

export class TedBatchCollection extends Collection<TedBatchModel> {
  url = () => "ted/batch";
  model = () => TedBatchModel;
}

class SalesIntegrationModel extends recordOf("sales-integrations") {}

export class SalesIntegrationCollection extends Collection<SalesIntegrationModel> {
  url = () => "sales-integrations";
  model = () => SalesIntegrationModel;
}

class ZendalBatchModel extends recordOf("itg-zendal-lotes") {}

export class ZendalBatchCollection extends Collection<ZendalBatchModel> {
  url = () => "itg-zendal-lotes";
  model = () => ZendalBatchModel;
}

class ZendalSaleModel extends recordOf("itg-zendal-sales") {}

export class ZendalSaleCollection extends Collection<ZendalSaleModel> {
  url = () => "itg-zendal-sales";
  model = () => ZendalSaleModel;
}

/* Shared instances. */

export const manualPaymentBatchesStore = new ManualPaymentBatchCollection({
  include: [
    "company",
    "award",
    {
      relation: "manualPayments",
      scope: { include: "manualPaymentStep", fields: ["id", "manualPaymentStep"] },
    },
  ],
});
export const manualPaymentStepsStore = new ManualPaymentStepCollection();
export const manualPaymentsStore = new ManualPaymentCollection();
export const paymentsStore = new PaymentCollection();
export const storeTransactionsStore = new StoreTransactionCollection();
export const userTransactionsReportStore = new UserTransactionsReportCollection();

import { Collection, type Day, type Id, type Instant, type Model, path, READS } from "@trevon/core";
import type { AwardOption, AwardRecord } from "./awards";
import type { Company } from "./organisation";
import { type Other, recordOf } from "./records";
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
  amount: number;
  currentBalance?: number | null;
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
  amount: number;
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
  amount: number;
  /** Of the account after the movement. */
  balance?: number;
  transactionType?: { id?: number; operation: 1 | -1; description: string };
  created: Instant;
  transactionDate?: Instant | null;
}

interface UserTransaction {
  id: number;
  accountId: number;
  description: string;
  transactionDate: Instant;
  amount: number;
  typeDescription: string;
  companyName: string | null;
  campaignName: string | null;
}

/* Spreadsheet loads. */

/** An uploaded sheet. */
interface SheetLoadRecord<Status> {
  id: number;
  name: string;
  filePath: string;
  loadStatus: Status;
  countLoad: number;
  countProcess: number;
  created?: Instant;
  modified?: Instant;
}

type CardSheetLoad = SheetLoadRecord<"UPLOAD" | "PROCESSANDO" | "ARQUIVO CARREGADO" | "PROCESSADO">;
/** Any other status offers processing. */
type SaleSheetLoad = SheetLoadRecord<"PROCESSANDO" | "CONCLUÍDO" | Other>;

/** How to read an uploaded sheet for one kind of load. */
export interface LoadInstruction {
  /** Absent while none is stored. */
  id?: number;
  key: string;
  hash: string;
  filename: string;
  tabs: string[];
  sheetColumns: string[];
  data?: {
    /** A fixed value, a list of the sheet's columns, or such columns by name. */
    columns?: Record<string, string | number | null | string[] | Record<string, string>> | null;
    /** Position of the sheet. */
    tab?: number;
  } | null;
  /** Only lines that meet the condition are loaded. */
  filter?: LoadFilter | null;
  alertMessage?: string;
}

export interface LoadFilter {
  column: string;
  operator: string;
  value: string | number;
}

export type LoadInstructionPayload = Pick<
  LoadInstruction,
  "hash" | "key" | "sheetColumns" | "data" | "filter"
>;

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

export class CardSheetLoadModel extends recordOf<CardSheetLoad>("itg-cards-sheet-loads") {}

class CardSheetLoadCollection extends Collection<CardSheetLoadModel> {
  url = () => "itg-cards-sheet-loads";
  model = () => CardSheetLoadModel;

  /** Records a stored file, which then leads the list. */
  async register(filePath: string) {
    const name = filePath.slice(filePath.lastIndexOf("/") + 1);
    const sheet = this.build({ filePath, name, loadStatus: "PROCESSANDO", countProcess: 0, countLoad: 0 });
    await sheet.save();
    this.reset([sheet, ...this.models]);
    return sheet;
  }
  load(id: Id) {
    return this.rpc(path`load/${id}`);
  }
  async process(id: Id) {
    await this.rpc(path`process/${id}`);
    this.get(id)?.set({ loadStatus: "PROCESSADO" });
  }
}

export class SaleSheetLoadModel extends recordOf<SaleSheetLoad>("itg-sale-sheet-loads") {}

class SaleSheetLoadCollection extends Collection<SaleSheetLoadModel> {
  url = () => "itg-sale-sheet-loads";
  model = () => SaleSheetLoadModel;

  /** Takes the answer of the signing address as it is, with the file's own name. */
  load(upload: { filename: string; originalName: string }) {
    return this.rpc("load", upload);
  }
  process(id: Id) {
    return this.rpc("process", { id });
  }
}

/** A service: it holds no records. */
class LoadInstructionModel extends Collection<Model<LoadInstruction>> {
  url = () => "load-instruction";

  getOne(filename: string, key: string): Promise<LoadInstruction> {
    return this.rpcGet("get-one", { filename, key });
  }
  getSheetColumns(
    filename: string,
    key: string,
    tab: number,
    instructionColumns?: string[],
  ): Promise<Pick<LoadInstruction, "sheetColumns" | "alertMessage">> {
    return this.rpcGet("sheet-columns", { filename, key, tab, instructionColumns });
  }
  createOrUpdate({ hash, key, sheetColumns, data, filter }: LoadInstructionPayload) {
    return this.rpc("create-or-update", { hash, key, sheetColumns, data, filter });
  }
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
export const cardSheetLoadsStore = new CardSheetLoadCollection();
export const saleSheetLoadsStore = new SaleSheetLoadCollection();
export const loadInstructionStore = new LoadInstructionModel();

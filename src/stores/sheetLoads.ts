import { Collection, type Id, type Instant, type Model, path } from "@trevon/core";
import { type Other, recordOf } from "./records";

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

/** Loads spreadsheets: one operation per kind of load. */
class EngineeringCollection extends Collection {
  url = () => "engineering-controller";

  /** The answer is a text, perhaps with markup. The option is 0 while none is chosen. */
  load(method: string, body: { file: string; option: string | 0; companyId: number }): Promise<string> {
    return this.rpc(path`${method}`, body);
  }
}

class BrevaltoCollection extends Collection {
  url = () => "brevalto";

  /** Checks a sheet of the auction room, and loads it. */
  verify(filename: string, type: "USER" | "BID" | "POINT"): Promise<{ message?: string } | undefined> {
    return this.rpc("verify", { filename, type });
  }
}

/* Shared instances. */

export const cardSheetLoadsStore = new CardSheetLoadCollection();
export const saleSheetLoadsStore = new SaleSheetLoadCollection();
export const loadInstructionStore = new LoadInstructionModel();
export const engineeringStore = new EngineeringCollection();
export const brevaltoStore = new BrevaltoCollection();

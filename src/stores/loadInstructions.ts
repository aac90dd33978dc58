import { Collection, type Model } from "@trevon/core";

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

export const loadInstructionStore = new LoadInstructionModel();

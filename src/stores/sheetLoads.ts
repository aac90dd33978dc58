import { Collection, type Id, type Instant, path } from "@trevon/core";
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

export const cardSheetLoadsStore = new CardSheetLoadCollection();
export const saleSheetLoadsStore = new SaleSheetLoadCollection();
export const engineeringStore = new EngineeringCollection();
export const brevaltoStore = new BrevaltoCollection();

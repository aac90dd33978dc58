import { type Amount, Collection, type Flag, type Instant, type Model, type WallClock } from "@trevon/core";
import { observable } from "mobx";
import type { KnownProductAlias } from "./knownProducts";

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
  price: Amount;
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
  price: Amount;
}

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

export const preSalesStore = new PreSaleCollection({
  include: [
    "preSaleLoad",
    "preSaleSource",
    "preSaleStatus",
    { knownProductAlias: { knownProduct: "products" } },
  ],
});

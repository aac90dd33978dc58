import { type Amount, Collection, type Flag, type Id, type Instant, type Model, READS } from "@trevon/core";
import { observable, runInAction } from "mobx";
import type { Product } from "./products";
import type { Other } from "./records";

/* How products are recognised on invoices. */

export const NEW_ALIAS = -1;

export interface KnownProduct {
  id: number;
  name: string;
  code?: string | null;
  ean?: string | null;
  knownProductBrandId: number;
  knownProductBrand?: KnownProductBrand;
  knownProductAliases?: KnownProductAlias[] | null;
  /** The products that it counts as. */
  knownProductProducts?: { id?: number; product: Product | null }[];
  products?: Product[] | null;
  created?: Instant;

  /* Only while lines are identified. */
  brand?: string | null;
  /** `NEW_ALIAS` for one that is not stored yet. */
  selectedAliasId?: number;
  selectedAlias?: Partial<KnownProductAlias> | null;
  /** A changed alias also marks the lines again that it has marked before. */
  force?: Flag;
}

export interface KnownProductBrand {
  id: number;
  name: string | null;
}

/**
 * A rule that maps invoice lines to a known product. The patterns are those of an SQL LIKE; the negative
 * ones may be several, separated by commas.
 */
export interface KnownProductAlias {
  id: number;
  knownProductId?: number;
  knownProduct?: KnownProduct;
  aliasGroupId: number;
  aliasGroup?: AliasGroup;
  priority: number;
  matchDescription?: string | null;
  noMatchDescription?: string | null;
  matchEan?: string | null;
  /** False for a line without a brand. */
  matchBrand?: string | false | null;
  noMatchBrand?: string | null;
  matchCode?: string | null;
  minValue?: Amount | null;
  maxValue?: Amount | null;
}

export interface AliasGroup {
  id: number;
  description: string;
}

/** The next line of an alias group that nothing identifies yet. */
export interface PendingAliasProduct {
  /** The group has none left; the other fields are missing then. */
  noPending?: Flag;
  /** "N/A" where the invoice gives none. */
  brand: string;
  description: string;
  code?: string | null;
  ean?: string | null;
  unity?: string | null;
  value?: number | string | null;
  type?: "INVOICE_PRODUCT" | Other;
  aliasGroup: AliasGroup;
}

/** A line that an alias would match, and how often it occurs. */
interface InvoiceProductRow {
  description: string;
  code: string | null;
  ean: string | null;
  brand: string | null;
  value: number | string;
  count: number;
}

/* Stores. */

class KnownProductCollection extends Collection<Model<KnownProduct>> {
  url = () => "known-products";

  @observable accessor pendingResult: PendingAliasProduct | null = null;
  @observable accessor countPendingResult: (AliasGroup & { count: number })[] | null = null;
  @observable accessor invoiceProductsResult: InvoiceProductRow[] | null = null;

  pending(aliasGroupId: Id) {
    return this.keep("pendingResult", this.rpcGet("pending", { aliasGroupId }));
  }
  countPending() {
    return this.keep("countPendingResult", this.rpcGet("count-pending"));
  }
  /** The counts are costly: they are asked for once, and lowered here as lines are identified. */
  countPendingOnce() {
    return this.countPendingResult ? undefined : this.countPending();
  }
  groupOf(aliasGroupId?: Id | null) {
    return this.countPendingResult?.find(({ id }) => id === Number(aliasGroupId));
  }
  lowerPending(aliasGroupId: Id) {
    const group = this.groupOf(aliasGroupId);
    if (group) runInAction(() => group.count--);
  }
  invoiceProducts(alias: Partial<KnownProductAlias>) {
    return this.keep("invoiceProductsResult", this.rpc("invoice-products", alias, READS));
  }
}

/** Also holds the state of the known-product browser, which survives leaving the page. */
class KnownProductBrandCollection extends Collection<Model<KnownProductBrand>> {
  url = () => "known-product-brands";

  @observable accessor selectedBrands: number[] = [];
  @observable accessor selectedGroups: number[] = [];
  @observable accessor currentFilter = "";

  select(
    choice: Partial<Pick<KnownProductBrandCollection, "selectedBrands" | "selectedGroups" | "currentFilter">>,
  ) {
    this.overwrite(choice);
  }
  /** The brands that have an alias in one of the selected groups, or all. */
  ofSelectedGroups() {
    const { selectedGroups: inq } = this;
    const where =
      inq.length > 0 ? { knownProducts: { knownProductAliases: { aliasGroupId: { inq } } } } : undefined;
    return this.scope().where(where, true).order("name").all();
  }
}

/* Shared instances. */

export const knownProductsStore = new KnownProductCollection({
  include: ["knownProductBrand", { knownProductAliases: "aliasGroup" }, { knownProductProducts: "product" }],
});
export const knownProductsBriefStore = new KnownProductCollection({
  include: ["knownProductBrand", "knownProductAliases"],
});
export const knownProductBrandsStore = new KnownProductBrandCollection();

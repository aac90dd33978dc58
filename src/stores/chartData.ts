/*
 * Declares the row shapes that the dashboard charts plot and creates the shared report collections
 * that hold them. Small factories bind a row type to a filter path, and the exports call them once
 * per chart. Several exports use the same path and differ only in being separate instances.
 */
import type { Amount } from "@trevon/core";
import type { Other } from "./records";
import { ReportRowsCollection } from "./reports";

/* The data sets of the dashboards: how a row is grouped, and the figures that a chart can plot. */

export interface SalesDataRow {
  /**
   * The grouping fields are optional, while both figures of a sales row are required, so code that
   * labels a chart must cope with an absent field.
   */
  created_day?: number;
  created_month?: number;
  created_year?: number;
  status_name?: "Aprovado" | "Processando" | "Rejeitado" | Other;
  product_name?: string | null;
  /** Chart colour of the product. */
  color?: string | null;
  regional_grupo?: string;
  regional_name?: string;
  shop_group?: string;
  loja?: string;
  seller_status?: string;
  sales_count: number;
  points_sum: Amount;
}

/**
 * Unlike a sales row, the figures are optional here too, so a sum has to allow for undefined.
 */
export interface InvoiceDataRow {
  created_month?: number;
  created_year?: number;
  status_name?: string;
  regional_name?: string;
  invoice_type?: string;
  /** How long ago the seller registered. */
  cadastro?: string;
  product_name?: string;
  sales_count?: number;
  count_user?: number;
  quantity?: number;
}

export interface PointsDataRow {
  created_month?: number;
  created_year?: number;
  regional_name?: string;
  award_name?: string;
  points_sum?: Amount;
  trade_points?: Amount;
}

/* Shared instances: the data sets, one per chart, so that each keeps its own rows. */

const salesData = () => new ReportRowsCollection<SalesDataRow>("re-sales-days/filter");

/**
 * Every call builds a new collection, so the daily and the monthly chart can filter the same
 * resource without replacing each other's rows.
 */
export const salesByDayFilterStore = salesData();
export const salesByMonthFilterStore = salesData();
export const saleQualityByDayFilterStore = salesData();
export const saleQualityByMonthFilterStore = salesData();
export const salesByRegionFilterStore = salesData();
export const salesByStoreFilterStore = salesData();
export const salesByNetworkFilterStore = salesData();
/**
 * Built without the factory because its path ends in "users" instead of "filter"; the row type is
 * the same.
 */
export const sellerStatusFilterStore = new ReportRowsCollection<SalesDataRow>("re-sales-days/users");

/**
 * Takes the resource without its suffix: "invoice-users" becomes "invoice-users/filter".
 */
const invoiceData = (resource: string) => new ReportRowsCollection<InvoiceDataRow>(`${resource}/filter`);

export const invoicesByMonthFilterStore = invoiceData("invoice-data");
export const invoicesByYearFilterStore = invoiceData("invoice-data");
export const invoiceTypesByRegionFilterStore = invoiceData("invoice-types-by-regionals");
export const invoiceUsersFilterStore = invoiceData("invoice-users");
export const invoiceProductsFilterStore = invoiceData("invoice-quantity-products");

const pointsData = (resource: string) => new ReportRowsCollection<PointsDataRow>(`${resource}/filter`);

export const pointsByMonthFilterStore = pointsData("re-sales-months");
export const pointsByYearFilterStore = pointsData("re-sales-months");
export const redemptionsByMonthFilterStore = pointsData("re-trades-months");
export const redemptionsByYearFilterStore = pointsData("re-trades-years");

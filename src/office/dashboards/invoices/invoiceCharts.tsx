/*
 * Builds the invoice charts from descriptions: each names its store, its request, and the fields
 * that form columns and series. `invoiceChart` turns a description into a component that loads
 * rows through `useChartRows`, and `drawing` then sums them by category and series. The filters
 * arrive as props, so a changed filter leads to a new request only if the chart's `fields` include
 * it.
 */
import { ColumnChart } from "draft";
import { distinct, named, sumsOver } from "draft/charts/sums";
import {
  type InvoiceDataRow,
  invoiceProductsFilterStore,
  invoicesByMonthFilterStore,
  invoicesByYearFilterStore,
  invoiceTypesByRegionFilterStore,
  invoiceUsersFilterStore,
  type ReportRowsCollection,
} from "stores";
import { type ChartFilters, requestFields, useChartRows } from "../common/useChartRows";

interface Chart {
  title: string;
  description: string;
  store: ReportRowsCollection<InvoiceDataRow>;
  /**
   * Must put every filter that matters into its result, because a new request is recognised by the
   * content of these fields.
   */
  fields: (filters: ChartFilters) => object;
  /** The fields that tell the columns and the series apart, and the one that is added up. */
  category: "created_year" | "created_month" | "regional_name" | "sales_count" | "quantity";
  series: "status_name" | "invoice_type" | "cadastro" | "product_name";
  /**
   * Without it `sales_count` is added up.
   */
  value?: "count_user";
  /** The series in their order; without it the rows name them. */
  colors?: Record<string, string>;
}

/**
 * Read in UTC because the end is the last millisecond of the year there: 2025-12-31T23:59:59.999Z
 * would already be 2026 in a time zone east of it.
 */
const yearOf = ({ endDate }: ChartFilters) => new Date(endDate).getUTCFullYear();

const groupedBy = (group_by: string) => (filters: ChartFilters) => ({ ...requestFields(filters), group_by });
/**
 * Carries the year as a number instead of two dates. Networks and merchant mode are not part of
 * it, so they do not affect the charts that use it.
 */
const ofYear = (filters: ChartFilters) => ({
  created_year: yearOf(filters),
  companyId: filters.companyId,
  regional_name: filters.regional,
  shop_ddd: filters.ddd,
  groupName: "created_year",
});

function drawing(answer: InvoiceDataRow[], year: number, { category, series, value, colors }: Chart) {
  // Rows of another year are dropped, as they would otherwise be added to the same month or
  // regional. `Number` lets a year that comes as text match too.
  const ofYear = answer.filter((row) => Number(row.created_year) === year);
  const rows = category === "regional_name" ? named(ofYear, category) : ofYear;
  // The yearly chart keeps its single column even when no row is left; the others have only the
  // categories found in the rows.
  const categories = category === "created_year" ? [year] : distinct(rows, category);
  // With colours, the series are fixed and appear even without rows, while a row whose name is not
  // among them is not drawn.
  const names = colors ? Object.keys(colors) : distinct(rows, series);
  return {
    categories,
    series: names.map((name) => {
      // Two March rows of 2 for Aprovado give 4 in that series, and 0 for March in Rejeitado and
      // Processando.
      const own = rows.filter((row) => row[series] === name);
      return {
        name,
        color: colors?.[name],
        data: sumsOver(categories, own, category, value ?? "sales_count"),
      };
    }),
  };
}

/**
 * Call it at module level only, so that each chart remains the same component between renderings.
 * The store is then fixed for the life of the chart.
 */
const invoiceChart = (chart: Chart) =>
  function InvoiceChart(filters: ChartFilters) {
    const { title, description, store, fields } = chart;
    const { rows, state } = useChartRows(store, {
      initialized: filters.initialized,
      fields: fields(filters),
      delay: 300,
    });
    // No rows means loading or failed, not empty; `state` tells the chart which of the two.
    const drawn = rows ? drawing(rows, yearOf(filters), chart) : { series: [] };
    return (
      <ColumnChart {...state} {...drawn} title={title} description={description} allowDecimals={false} />
    );
  };

/**
 * The order of the keys is the order of the series.
 */
const STATUS_COLORS = { Rejeitado: "#FF556F", Processando: "#F9F3D7", Aprovado: "#14E8B8" };

export const InvoiceStatusEvolutionChart = invoiceChart({
  title: "Evolução por Status",
  description: "Quantidade de notas por status",
  store: invoicesByMonthFilterStore,
  fields: groupedBy("MONTH"),
  category: "created_month",
  series: "status_name",
  colors: STATUS_COLORS,
});

export const InvoiceYearlyChart = invoiceChart({
  title: "Quantidade anual",
  description: "Total de notas no ano selecionado",
  store: invoicesByYearFilterStore,
  fields: groupedBy("YEAR"),
  category: "created_year",
  series: "status_name",
  colors: STATUS_COLORS,
});

export const InvoiceTypeByRegionChart = invoiceChart({
  title: "Tipo de nota por regional",
  description: "Quantidade aprovada em cada estado por tipo de nota",
  store: invoiceTypesByRegionFilterStore,
  fields: ofYear,
  category: "regional_name",
  series: "invoice_type",
  colors: { NFCE: "#90ed7d", NFE: "#00AFE3", SAT: "#f15c80", Outros: "#E45327" },
});

/**
 * Here `sales_count` is the column and not the sum: a row with 3 sales and a `count_user` of 5
 * adds 5 to column 3.
 */
export const InvoicesPerUserChart = invoiceChart({
  title: "Notas por usuários",
  description: "Quantidade de notas vendidas por usuários",
  store: invoiceUsersFilterStore,
  fields: ofYear,
  category: "sales_count",
  series: "cadastro",
  value: "count_user",
  colors: { Recente: "#F98", Novo: "#1E83B4", Antigo: "#F25" },
});

/**
 * Product names are not known beforehand, so the series come from the rows and have no colours set
 * here.
 */
export const InvoiceProductsChart = invoiceChart({
  title: "Produtos por notas",
  description: "Especifica os conjutos de produtos vendidos nas notas",
  store: invoiceProductsFilterStore,
  fields: ofYear,
  category: "quantity",
  series: "product_name",
});

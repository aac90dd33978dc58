/*
 * Turns the rows of the sales reports into chart series. Rows are first split into groups, by
 * product or by status with the approved ones split by product; then each group is summed along a
 * shared list of categories, so a value belongs to the category at its position. The exported
 * functions differ in which rows they count and how they order the categories. They keep no state:
 * the end date and the field to sum come in with the view.
 */
import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import { paletteColor, type Series } from "draft/charts/series";
import { distinct, named, runningTotals, sumsOver } from "draft/charts/sums";
import type { SalesDataRow } from "stores";
import type { ChartFilters } from "../common/useChartRows";

// Must run before the first call of dayjs.utc, which does not exist without the plugin.
dayjs.extend(utc);

type Rows = readonly SalesDataRow[];
type View = Pick<ChartFilters, "endDate" | "valueField">;
type Place = "regional_grupo" | "regional_name" | "shop_group" | "loja";

export interface Drawing {
  series: Series[];
  categories?: (string | number)[];
}

/** The rows of one series. */
interface Group {
  name: string;
  color: string;
  rows: Rows;
}

const withStatus = (rows: Rows, status: string) => rows.filter((row) => row.status_name === status);
/**
 * Number() lets a month that arrives as the text "1" match as well.
 */
const inMonth = (rows: Rows, month: number) => rows.filter((row) => Number(row.created_month) === month);
const daysUpTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);
/**
 * The leading 0 gives 0 for no rows, where Math.max of nothing would be -Infinity; daysUpTo then
 * yields an empty list.
 */
const lastDayOf = (rows: Rows) => Math.max(0, ...distinct(rows, "created_day"));

/** Follows from the name, so that it is the same in every chart. */
const spareColor = (name: string) =>
  paletteColor([...name].reduce((sum, sign) => sum + sign.charCodeAt(0), 0));

/** Every product that a row names, with its share of the counted rows. */
function byProduct(rows: Rows, counted = rows): Group[] {
  // Names come from all rows, values only from the counted ones, so a product without counted
  // sales stays as a series of zeros. Sorting makes the order independent of the answer. The color
  // is that of the product's first row, or the spare one if that row has none.
  return distinct(rows, "product_name")
    .sort()
    .map((name) => ({
      name,
      color: rows.find((row) => row.product_name === name)?.color || spareColor(name),
      rows: counted.filter((row) => row.product_name === name),
    }));
}

/** Only approved sales are told apart by product. */
const byStatus = (rows: Rows, counted = rows): Group[] => [
  { name: "Rejeitado", color: "#F9F3D7", rows: withStatus(counted, "Rejeitado") },
  { name: "Processando", color: "#14E8B8", rows: withStatus(counted, "Processando") },
  ...byProduct(rows, withStatus(counted, "Aprovado")),
];

/**
 * Takes the rows out of each group and passes on the rest, such as name, color and line type, to
 * the series.
 */
function over(categories: (string | number)[], key: keyof SalesDataRow, groups: Group[], view: View) {
  const series = groups.map(({ rows, ...group }) => ({
    ...group,
    data: sumsOver(categories, rows, key, view.valueField),
  }));
  return { categories, series };
}

/** The month up to its last sale, under a line of the month before. */
export function salesByDay(rows: Rows, view: View, accumulate: boolean): Drawing {
  const end = dayjs.utc(view.endDate);
  // dayjs counts months from 0 and the rows from 1. An end in March gives 2, so 3 is current and 2
  // is previous; in January the 0 falls back to 12. The year is not compared.
  const current = inMonth(rows, end.month() + 1);
  const previous = withStatus(inMonth(rows, end.month() || 12), "Aprovado");
  const line = { name: "Aprovado mês anterior", color: "#007AFF", type: "spline" as const, rows: previous };
  const days = daysUpTo(end.date());
  // Columns end at the last sale, so a running total does not run on flat to the end of the month.
  // The line covers all days up to the end date, and both start at day 1, which keeps them
  // aligned.
  const series = [
    ...over(daysUpTo(lastDayOf(current)), "created_day", byStatus(rows, current), view).series,
    ...over(days, "created_day", [line], view).series,
  ];
  return {
    categories: days,
    series: accumulate ? series.map((one) => ({ ...one, data: runningTotals(one.data) })) : series,
  };
}

export const salesByMonth = (rows: Rows, view: View): Drawing =>
  over(distinct(rows, "created_month"), "created_month", byStatus(rows), view);

export function qualityByDay(rows: Rows, view: View): Drawing {
  // Only the current month is counted, but products are named from all rows, so one sold only in
  // another month still appears with zeros.
  const current = inMonth(rows, dayjs.utc(view.endDate).month() + 1);
  return over(daysUpTo(lastDayOf(current)), "created_day", byProduct(rows, current), view);
}

export const qualityByMonth = (rows: Rows, view: View): Drawing =>
  over(distinct(rows, "created_month"), "created_month", byProduct(rows), view);

/** The product that sells in the most places lies at the foot of the columns. */
const bySize = (groups: Group[], key: Place) =>
  groups
    .map((group) => ({ group, size: distinct(group.rows, key).length }))
    .sort((a, b) => b.size - a.size)
    .map(({ group }) => group);

/** The places with the largest totals first. */
export function ranking(answer: Rows, key: Place, view: View, most?: number): Drawing {
  const rows = named(answer, key);
  const products = byProduct(rows);
  // Places are listed product by product, by name within each. The sort by total below is stable,
  // so this order decides between equal totals.
  const places = [...new Set(products.flatMap((product) => distinct(product.rows, key).sort()))];
  const counted = products.flatMap((product) => product.rows);
  const totals = sumsOver(places, counted, key, view.valueField);
  // Totals of Beta 5, Gama 6 and Alfa 5 with a limit of 2 leave Gama and Beta. Without a limit,
  // slice keeps them all.
  const categories = places
    .map((name, position) => ({ name, total: totals[position] ?? 0 }))
    .sort((a, b) => b.total - a.total)
    .slice(0, most)
    .map(({ name }) => name);
  // Grouped again after the cut, so that the order of products counts only places still shown. A
  // product sold only in dropped places remains, with zeros.
  const shown = counted.filter((row) => categories.includes(row[key] ?? ""));
  return over(categories, key, bySize(byProduct(rows, shown), key), view);
}

export function salesByStore(rows: Rows, view: View): Drawing {
  const products = bySize(byProduct(named(rows, "loja")), "loja");
  // Stores follow the order of the products, the most widespread first, and not their totals.
  const stores = distinct(
    products.flatMap((product) => product.rows),
    "loja",
  );
  return over(stores, "loja", products, view);
}

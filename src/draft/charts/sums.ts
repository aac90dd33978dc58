import { chartValue } from "./series";

/** The values of a field, in the order in which the rows first carry them. */
export const distinct = <Row, Field extends keyof Row>(rows: readonly Row[], field: Field) =>
  [...new Set(rows.map((row) => row[field]))].filter(
    (value): value is NonNullable<Row[Field]> => value != null,
  );

/** The rows, of which none lacks a name for its column or slice. */
export const named = <Row>(rows: readonly Row[], field: keyof Row) =>
  rows.map((row) => (row[field] ? row : { ...row, [field]: "Não informado" }));

/** One sum for each category, 0 where no row names it. */
export function sumsOver<Row>(
  categories: readonly unknown[],
  rows: readonly Row[],
  key: keyof Row,
  value: keyof Row,
) {
  const sums = new Map<string, number>();
  for (const row of rows) {
    const category = String(row[key]);
    sums.set(category, (sums.get(category) ?? 0) + (chartValue(row[value]) ?? 0));
  }
  return categories.map((category) => sums.get(String(category)) ?? 0);
}

/** Each value with all before it added. */
export function runningTotals(values: readonly unknown[]) {
  let total = 0;
  return values.map((value) => (total += chartValue(value) ?? 0));
}

import { writePath } from "../rest/paths";
import { cellValue, holdsCodes } from "./cells";
import type { Column } from "./DataGridColumn";
import { peek } from "./rows";

export interface SummaryEntry {
  /** A field of the rows, with or without a column. */
  field: string;
  /** Carries the value of the first row. */
  first?: boolean;
  /** Carries the sum. */
  numeric?: boolean;
  /** With `numeric`: the mean. */
  average?: boolean;
}

/** The row under the rows, or null when there is nothing to sum up. */
export function summarize(columns: Column[], entries: SummaryEntry[], rows: readonly any[]) {
  const summary: Record<string, any> = {};
  const named = new Set(entries.map(({ field }) => field));
  for (const column of columns) {
    // Postal codes and the like stand in numeric columns too.
    if (!column.numeric || !column.field || named.has(column.field) || holdsCodes(column)) continue;
    const values = rows
      .map((row) => cellValue(column, row, peek))
      .filter((value) => typeof value === "number");
    if (values.length > 0) writePath(summary, column.field, total(values, column.average));
  }
  for (const { field, first, average } of entries) {
    const values = rows.map((row) => peek(row, field)).filter((value) => (value ?? "") !== "");
    if (values.length > 0) writePath(summary, field, first ? values[0] : total(values.map(Number), average));
  }
  return Object.keys(summary).length > 0 ? summary : null;
}

function total(values: number[], average?: boolean) {
  const sum = values.reduce((sum, value) => sum + (value || 0), 0);
  return average ? sum / values.length : sum;
}

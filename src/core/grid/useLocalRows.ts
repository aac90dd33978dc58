import { compareShallow } from "mobx";
import { useMemo, useRef } from "react";
import { cellText, cellValue, isNumber } from "./cells";
import type { Column } from "./DataGridColumn";
import { type Sort, spellings } from "./query";
import { peek } from "./rows";

/** The rows as they are now; the same list as long as it holds the same rows. */
export function useSnapshot<R>(rows: readonly R[]): readonly R[] {
  const last = useRef<readonly R[]>([]);
  const now = rows.slice();
  if (!compareShallow(last.current, now)) last.current = now;
  return last.current;
}

/** Searches and sorts rows that are all here. Totals take `found`, which another order leaves as it is. */
export function useLocalRows(
  rows: readonly any[],
  columns: Column[],
  searchableFields: string[] | undefined,
  text: string,
  sort: Sort | null,
) {
  const fields = searchableFields?.includes("all") ? undefined : searchableFields;
  const searched = fields?.map((field) => columnOf(columns, field)) ?? columns.filter(({ field }) => field);
  const key = searched.map(({ field }) => field).join("\n");
  // biome-ignore lint/correctness/useExhaustiveDependencies: columns are new at each drawing; the key tells a change
  const texts = useMemo(() => {
    let texts: string[] | undefined;
    return () => (texts ??= rows.map((row) => searchText(searched, row)));
  }, [rows, key]);

  const found = useMemo(() => {
    const wanted = spellings(fold(text));
    return text ? rows.filter((_, i) => wanted.some((part) => texts()[i]!.includes(part))) : rows;
  }, [rows, texts, text]);

  const column = sort && columnOf(columns, sort.field);
  const { field, type } = column ?? {};
  const descending = sort?.descending ?? false;
  const sorted = useMemo(
    () => (field ? sortRows(found, { field, type, groups: [] }, descending) : found),
    [found, field, type, descending],
  );
  return { found, sorted };
}

const columnOf = (columns: Column[], field: string): Column =>
  columns.find((column) => column.field === field) ?? { field, groups: [] };

/** What is stored and what is shown: "2024-05-10" is also found as "10/05". */
function searchText(columns: Column[], row: any) {
  return fold(
    columns
      .map((column) => {
        const value = cellValue(column, row, peek) ?? "";
        return `${cellText(column, value) ?? ""}\n${typeof value === "object" ? "" : value}`;
      })
      .join("\n"),
  );
}

/** Capitals and accents do not matter. */
const fold = (text: string) => {
  const lower = text.toLowerCase();
  return /[^ -~\n]/.test(lower) ? lower.normalize("NFD").replace(/[\u0300-\u036f]/g, "") : lower;
};

const collator = new Intl.Collator("pt-BR", { numeric: true, sensitivity: "base" });

function sortRows(rows: readonly any[], column: Column, descending: boolean) {
  const sign = descending ? -1 : 1;
  return rows
    .map((row) => ({ row, value: cellValue(column, row, peek) ?? "" }))
    .sort((a, b) => {
      // Empty values come last either way.
      if (a.value === "" || b.value === "") return Number(a.value === "") - Number(b.value === "");
      return sign * compare(a.value, b.value);
    })
    .map(({ row }) => row);
}

function compare(a: any, b: any): number {
  return isNumber(a) && isNumber(b) ? a - b : collator.compare(String(a), String(b));
}

import writeFile, { type CellObject } from "write-excel-file/browser";
import { DateFormatter, DateTimeFormatter } from "../format/formatters";
import { ResourceLoader } from "../format/ResourceLoader";
import { cellText, cellValue, holdsCodes, isNumber } from "./cells";
import type { Column } from "./DataGridColumn";
import { type Batches, peek, rowOf } from "./rows";

/** More than this in one cell, and the file is taken for a broken one. */
const LONGEST_TEXT = 32_767;

/** Saves the rows as a spreadsheet, unless the signal comes first. */
export async function writeSheet(columns: Column[], batches: Batches, name: string, signal: AbortSignal) {
  // Action columns have neither a field nor a formula.
  const exported = columns.filter(({ noExport, field, formula }) => !noExport && (field || formula));
  const sheet = [exported.map(headerCell)];
  for await (const rows of batches) {
    if (signal.aborted) return;
    for (const row of rows) {
      const line = sheet.length + 1;
      sheet.push(exported.map((column) => sheetCell(column, row, line)));
    }
  }
  if (signal.aborted) return;
  const widths = exported.map((_, i) => ({ width: widthOf(sheet.slice(0, 500).map((line) => line[i]!)) }));
  await writeFile(sheet, { columns: widths, stickyRowsCount: 1 }).toFile(fileName(name));
}

/** In characters; a format adds some to the plain value. */
const widthOf = (cells: CellObject[]) =>
  Math.min(50, 2 + Math.max(...cells.map(({ value, format }) => (format ? 14 : String(value ?? "").length))));

/** The default name is a resource path, and a path is no file name. */
const fileName = (name: string) => `${name.replace(/\.xlsx$/i, "").replace(/[\\/:*?"<>|]+/g, "-")}.xlsx`;

function headerCell({ title = "", groups }: Column): CellObject {
  const titles = [...groups.map((group) => group.title), title].filter(Boolean);
  return { value: titles.join(" - "), type: String, fontWeight: "bold" };
}

function sheetCell(column: Column, row: any, line: number): CellObject {
  const { formula, format } = column;
  const cell = formula
    ? { value: formula.replaceAll("$i", String(line)), type: "Formula" as const }
    : dataCell(column, row);
  return format ? { ...cell, format } : cell;
}

function dataCell(column: Column, row: any): CellObject {
  const { render, formatter, renderer, formula, string, field = "" } = column;
  const value = cellValue(column, row, peek);
  if (string) return text(value);
  if (formula === "") return plain(value);
  if (render || formatter) {
    const shown = render ? render(value, field, rowOf(row)) : cellText(column, value);
    // Of a picture or a link only the value behind it can be exported.
    return typeof shown === "string"
      ? typed(shown, value, column)
      : plain(typeof shown === "number" ? shown : value);
  }
  if (renderer === "boolean") return plain(Boolean(value));
  if (renderer === "image") return text(value && new URL(ResourceLoader.load(value), location.href).href);
  const isCode = holdsCodes(column) || /^0\d/.test(String(value));
  if (column.numeric && !isCode && isNumber(value)) return number(Number(value));
  return taxNumber(field, String(value)) ?? plain(value);
}

/** A CPF or CNPJ that was kept as a number has lost its leading zeros. */
function taxNumber(field: string, value: string) {
  const size = /^cpf_|cpf$/i.test(field) ? 11 : /cnpj$/i.test(field) ? 14 : 0;
  return size && /^\d{8,}$/.test(value) ? text(value.padStart(size, "0")) : undefined;
}

const text = (value: unknown): CellObject => ({
  value: String(value ?? "").slice(0, LONGEST_TEXT) || undefined,
  type: String,
});

/** Long codes would else be shown like 1.2E+13. */
const number = (value: number): CellObject => ({
  value,
  type: Number,
  ...(Number.isInteger(value) && Math.abs(value) >= 1e11 && { format: "0" }),
});

const plain = (value: unknown): CellObject => {
  if (typeof value === "number") return number(value);
  const shown = String(cellText({ groups: [] }, value) ?? "");
  if (STORED_AMOUNT.test(shown)) return number(Number(shown));
  return date(STORED_DATE.test(shown) ? storedDate(shown) : shown) ?? text(shown);
};

/** As the backend sends them, in columns that only it knows. */
const STORED_AMOUNT = /^-?(0|[1-9]\d{0,11})\.\d\d$/;
const STORED_DATE = /^\d{4}-\d\d-\d\d([T ]\d\d:\d\d:[\d.]+Z?)?$/;
const storedDate = (value: string) =>
  /[T ](?!00:00:00)/.test(value) ? DateTimeFormatter(value) : DateFormatter(value);

const DATE = /^(\d\d)\/(\d\d)\/(\d{4})(?: (\d\d):(\d\d)(?::(\d\d))?)?$/;
const AMOUNT = /^-?(R\$ ?)?-?\d{1,3}(\.?\d{3})*(,\d+)?(%)?$/;

function date(shown: string): CellObject | undefined {
  const [, day, month, year, hour, minute, second] = DATE.exec(shown) ?? [];
  if (!day) return undefined;
  const value = new Date(Date.UTC(+year!, +month! - 1, +day, +(hour ?? 0), +(minute ?? 0), +(second ?? 0)));
  // "00/00/0000" and "31/04/2024" would turn into other days.
  if (value.getUTCMonth() !== +month! - 1) return undefined;
  return { value, type: Date, format: `dd/mm/yyyy${hour ? " hh:mm" : ""}${second ? ":ss" : ""}` };
}

/** What the screen shows as a date, money or a percentage is one in the sheet too. */
function typed(shown: string, value: unknown, { numeric }: Column): CellObject {
  // Formulas count on the number in "400 reais".
  const unit =
    typeof value === "number" && shown.startsWith(`${value} `) && /^\S+( \p{L}+)$/u.exec(shown)?.[1];
  if (unit) return { value: value as number, type: Number, format: `General"${unit}"` };
  const [isAmount, money, , decimals, percent] = AMOUNT.exec(shown) ?? [];
  if (!isAmount || !(numeric || money || percent || (decimals && typeof value === "number")))
    return date(shown) ?? text(shown);
  const amount = Number(shown.replace(/[^\d,-]/g, "").replace(",", "."));
  if (percent) return { value: amount / 100, type: Number, format: decimals ? "0.00%" : "0%" };
  if (!money && !decimals) return number(amount);
  return { value: amount, type: Number, format: money ? "[$R$-416] #,##0.00" : "#,##0.00" };
}

import { isValidElement, type ReactNode } from "react";
import type { CellObject } from "write-excel-file/browser";
import { ClockFormatter, DayFormatter } from "../format/formatters";
import { ResourceLoader } from "../format/ResourceLoader";
import { cellText, cellValue, digits, documentText, isBlank, isFigure, isNumber } from "./cells";
import type { Column } from "./DataGridColumn";
import { type Batches, peek, rowOf } from "./rows";
import { saveAs } from "./saveAs";
import SheetWorker from "./sheetWorker?worker&inline";

/** More than this in one cell, and the file is taken for a broken one. */
const LONGEST_TEXT = 32_767;

/** Saves the rows as a spreadsheet, unless the signal comes first. */
export async function writeSheet(columns: Column[], batches: Batches, name: string, signal: AbortSignal) {
  // Action columns have neither a field nor a formula.
  const exported = columns.filter(({ noExport, field, formula }) => !noExport && (field || formula));
  // A long list takes seconds to pack, in which the page would stand still.
  const worker = new SheetWorker();
  const ask = (lines?: CellObject[][]) =>
    new Promise<Blob>((resolve, reject) => {
      worker.onmessage = ({ data }) => resolve(data);
      worker.onerror = reject;
      worker.postMessage(lines);
    });
  signal.addEventListener("abort", () => worker.terminate());
  try {
    await ask([exported.map(headerCell)]);
    let written = 1;
    for await (const rows of batches) {
      if (signal.aborted) return;
      await ask(rows.map((row, i) => exported.map((column) => sheetCell(column, row, written + i + 1))));
      written += rows.length;
    }
    saveAs(fileName(name), await ask());
  } finally {
    worker.terminate();
  }
}

/** The default name is a resource path, and a path is no file name. */
const fileName = (name: string) => `${name.replace(/\.xlsx$/i, "").replace(/[\\/:*?"<>|]+/g, "-")}.xlsx`;

function headerCell({ title = "", groups }: Column): CellObject {
  const titles = [...groups.map((group) => group.title), title].filter(Boolean);
  return { value: titles.join(" - "), fontWeight: "bold" };
}

function sheetCell(column: Column, row: any, line: number): CellObject {
  const { formula, format } = column;
  const cell = formula
    ? { value: formula.replaceAll("$i", String(line)), type: "Formula" as const }
    : dataCell(column, row);
  return format ? { ...cell, format } : cell;
}

function dataCell(column: Column, row: any): CellObject {
  const { render, formatter, renderer, formula, string, field = "", replaceBlank } = column;
  const value = cellValue(column, row, peek);
  if (string) return text(value);
  if (formula === "") return plain(value, column);
  const shown = render ? contentOf(render(value, field, rowOf(row)), value) : cellText(column, value);
  if (replaceBlank && (isBlank(shown) || (isBlank(value) && !render)))
    // A "-" is no figure: formulas take an empty cell for 0.
    return text(/\p{L}/u.test(replaceBlank) ? replaceBlank : "");
  if (render || formatter) return typeof shown === "string" ? typed(shown, value, column) : plain(shown);
  if (renderer === "boolean") return plain(Boolean(value));
  if (renderer === "image") return text(value && address(ResourceLoader.load(value)));
  return plain(value, column);
}

const address = (path: string) => new URL(path, location.href).href;

/**
 * What a drawn cell says: its text, or else the address of its picture or link. Of marks, switches and all that
 * draws itself only the value behind it is known.
 */
function contentOf(drawn: ReactNode, value: unknown): unknown {
  if (!isValidElement(drawn) && !Array.isArray(drawn)) return drawn;
  let words = "";
  let source = "";
  const read = (node: any) => {
    if (Array.isArray(node)) node.forEach(read);
    else if (isValidElement<any>(node)) {
      source ||= node.props.src || node.props.href || "";
      read(node.props.children);
    } else if (typeof node !== "boolean") words += node ?? "";
  };
  read(drawn);
  return words.trim() || (source ? address(source) : value);
}

const text = (value: unknown): CellObject => ({
  value: String(value ?? "").slice(0, LONGEST_TEXT) || undefined,
});

/** Long codes would else be shown like 1.2E+13. */
const number = (value: number): CellObject => ({
  value,
  ...(Number.isInteger(value) && Math.abs(value) >= 1e11 && { format: "0" }),
});

const plain = (value: unknown, column: Column = { groups: [] }): CellObject => {
  const document = documentText(column, value);
  if (document) return text(document);
  if (typeof value === "number") return number(value);
  const shown = String(cellText({ groups: [] }, value) ?? "");
  return date(STORED_DATE.test(shown) ? storedDate(shown) : shown) ?? text(shown);
};

const STORED_DATE = /^\d{4}-\d\d-\d\d([T ]\d\d:\d\d:[\d.]+Z?)?$/;
const storedDate = (value: string) =>
  /[T ](?!00:00:00)/.test(value) ? ClockFormatter(value) : DayFormatter(value);

const DATE = /^(\d\d)\/(\d\d)\/(\d{4})(?: (\d\d):(\d\d)(?::(\d\d))?)?$/;
const AMOUNT = /^-?(R\$ ?)?-?\d{1,3}(\.?\d{3})*(,\d+)?(%)?$/;

function date(shown: string): CellObject | undefined {
  const [, day, month, year, hour, minute, second] = DATE.exec(shown) ?? [];
  if (!day) return undefined;
  const value = new Date(Date.UTC(+year!, +month! - 1, +day, +(hour ?? 0), +(minute ?? 0), +(second ?? 0)));
  // "00/00/0000" and "31/04/2024" would turn into other days.
  if (value.getUTCMonth() !== +month! - 1) return undefined;
  return { value, format: `dd/mm/yyyy${hour ? " hh:mm" : ""}${second ? ":ss" : ""}` };
}

/** What the screen shows as a date, money or a percentage is one in the sheet too. */
function typed(shown: string, value: unknown, column: Column): CellObject {
  // Formulas count on the number in "1.400 reais".
  const [, figure, unit] = /^(\S+)( \p{L}+)$/u.exec(shown) ?? [];
  if (isNumber(value) && [String(value), digits.format(Number(value))].includes(figure!))
    return { value: Number(value), format: `General"${unit}"` };
  // Some rates are written as "45.50%".
  const written = shown.replace(/\.(?=\d\d%$)/, ",");
  const [isAmount, money, , decimals, percent] = AMOUNT.exec(written) ?? [];
  const isMeant = column.numeric || money || percent || isFigure(value, shown);
  if (!isAmount || !isMeant || /^0\d/.test(written)) return date(shown) ?? text(shown);
  const amount = Number(written.replace(/[^\d,-]/g, "").replace(",", "."));
  if (percent) return { value: amount / 100, format: decimals ? "0.00%" : "0%" };
  if (!money && !decimals) return number(amount);
  return { value: amount, format: money ? "[$R$-416] #,##0.00" : "#,##0.00" };
}

import { CurrencyFormatter, PercentageFormatter } from "../format/formatters";
import { cellValue } from "./cells";
import type { Column, ColumnGroup } from "./DataGridColumn";
import { peek } from "./rows";

export interface PlacedColumn extends Column {
  /** Distance of a column that stays in view from its edge of the frame. */
  left?: number;
  right?: number;
  /** Beside it the others pass under the pinned ones. */
  isEdge?: boolean;
  /** Holds figures, which stand right-aligned. */
  figures: boolean;
}

export interface Header {
  column: ColumnGroup;
  columnSpan: number;
  rowSpan: number;
  /** The column whose edge the header keeps to. */
  first: PlacedColumn;
  isGroup: boolean;
}

const usualWidths = new Map<unknown, number>([
  ["date", 104],
  ["dateTime", 144],
  ["currency", 120],
  ["boolean", 88],
]);

/** Wide enough for the longest word of the header, whatever the column asks for. */
export function widthOf({ title = "", width, formatter, renderer }: Column): number {
  const word = Math.max(...title.split(/\s/).map((part) => part.length));
  const usual = usualWidths.get(formatter) ?? usualWidths.get(renderer) ?? 152;
  return Math.max(width ?? usual, Math.min(word * 7 + 32, 240), 64);
}

/** Pinned columns to the edges, as far as they leave half of the frame to the others. */
export function placeColumns(columns: Column[], rows: readonly any[], frame: number): PlacedColumn[] {
  let room = frame ? frame / 2 : Number.POSITIVE_INFINITY;
  const pin = (candidates: Column[]) => {
    let edge = 0;
    return candidates.flatMap((column) => {
      const offset = edge;
      room -= widthOf(column);
      edge += widthOf(column);
      return room < 0 ? [] : [{ column, offset }];
    });
  };
  const right = pin(columns.filter(({ pinned }) => pinned === "right").reverse()).reverse();
  const left = pin(columns.filter(({ pinned }) => pinned === "left"));
  const pinned = new Set([...left, ...right].map(({ column }) => column));
  return [
    ...left.map(({ column, offset }, i) => ({ ...column, left: offset, isEdge: i === left.length - 1 })),
    ...columns.filter((column) => !pinned.has(column)),
    ...right.map(({ column, offset }, i) => ({ ...column, right: offset, isEdge: i === 0 })),
  ].map((column) => ({ ...column, figures: holdsFigures(column, rows) }));
}

function holdsFigures(column: Column, rows: readonly any[]): boolean {
  const { numeric, formatter, render, field = "" } = column;
  if (numeric || formatter === "currency") return true;
  if (formatter) return formatter === CurrencyFormatter || formatter === PercentageFormatter;
  // Ids are names rather than figures.
  if (render || /(^|\.)id$|Id$/.test(field)) return false;
  const filled = rows.find((row) => (cellValue(column, row, peek) ?? "") !== "");
  return filled !== undefined && typeof cellValue(column, filled, peek) === "number";
}

/** Shares what the frame has left among the columns without a width of their own. */
export function columnWidths(columns: PlacedColumn[], frame: number): number[] {
  const widths = columns.map(widthOf);
  const free = columns.filter(({ left, right }) => left === undefined && right === undefined);
  const flexible = free.filter(({ width, formatter }) => !width && !usualWidths.has(formatter));
  const growing = new Set(flexible.length > 0 ? flexible : free);
  const rest = frame - widths.reduce((sum, width) => sum + width, 0);
  return rest > 0
    ? widths.map((width, i) => width + (growing.has(columns[i]!) ? rest / growing.size : 0))
    : widths;
}

/** One list per header row; a column without a group spans them all. */
export function headerRows(columns: PlacedColumn[]): Header[][] {
  const depth = Math.max(0, ...columns.map(({ groups }) => groups.length));
  return Array.from({ length: depth + 1 }, (_, level) => {
    const headers: Header[] = [];
    for (const column of columns) {
      const group = column.groups[level];
      const last = headers.at(-1);
      if (group && last?.column === group && isPinned(last.first) === isPinned(column)) last.columnSpan++;
      else if (group)
        headers.push({ column: group, columnSpan: 1, rowSpan: 1, first: column, isGroup: true });
      else if (level === column.groups.length)
        headers.push({ column, columnSpan: 1, rowSpan: depth - level + 1, first: column, isGroup: false });
    }
    return headers;
  });
}

const isPinned = ({ left, right }: PlacedColumn) => left !== undefined || right !== undefined;

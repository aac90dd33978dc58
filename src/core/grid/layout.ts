import {
  CpfFormatter,
  CurrencyFormatter,
  DateFormatter,
  DateTimeFormatter,
  PercentageFormatter,
} from "../format/formatters";
import { cellText, cellValue } from "./cells";
import type { Column, ColumnGroup } from "./DataGridColumn";
import { peek } from "./rows";

export interface PlacedColumn extends Column {
  /** Before the columns share what is left of the frame. */
  ownWidth: number;
  /** Distance of a column that stays in view from its edge of the frame. */
  left?: number;
  right?: number;
  /** Beside it the others pass under the pinned ones. */
  isEdge?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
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
  [DateFormatter, 104],
  [DateTimeFormatter, 144],
  [CurrencyFormatter, 136],
  [CpfFormatter, 136],
  ["boolean", 88],
]);

/** What a column needs, and at least the longest word of its header. */
export function widthOf({ title = "", width, formatter, renderer }: Column): number {
  const usual = usualWidths.get(formatter) ?? usualWidths.get(renderer) ?? 152;
  return Math.max(width ?? usual, Math.min(longestWord(title) * 7 + 32, 240), 64);
}

/** Enough for codes such as an EAN, which nobody can read in part. */
function codeWidth(column: Column, rows: readonly any[]): number {
  if (!column.width || column.render || column.renderer) return 0;
  const texts = rows.slice(0, 50).map((row) => cellText(column, cellValue(column, row, peek)) ?? "");
  const longest = Math.max(0, ...texts.map((text) => longestWord(String(text))));
  // In steps, so that the columns keep their place from page to page.
  return Math.min(Math.ceil(longest / 3) * 24 + 16, 200);
}

const longestWord = (text: string) => Math.max(...text.split(/\s/).map((word) => word.length));

/** Pinned columns to the edges, as far as they leave half of the frame to the others. */
export function placeColumns(columns: Column[], rows: readonly any[], frame: number): PlacedColumn[] {
  const placed: PlacedColumn[] = columns.map((column) => ({
    ...column,
    ownWidth: Math.max(widthOf(column), codeWidth(column, rows)),
    figures: holdsFigures(column, rows),
  }));
  let room = frame ? frame / 2 : Number.POSITIVE_INFINITY;
  /** Goes from the edge inwards. */
  const pin = (side: "left" | "right", candidates: PlacedColumn[]) => {
    let offset = 0;
    const pinned: PlacedColumn[] = [];
    for (const column of candidates) {
      if (column.pinned !== side || (room -= column.ownWidth) < 0) continue;
      column[side] = offset;
      offset += column.ownWidth;
      pinned.push(column);
    }
    const last = pinned.at(-1);
    if (last) last.isEdge = true;
    return pinned;
  };
  const right = pin("right", [...placed].reverse()).reverse();
  const left = pin("left", placed);
  const ordered = [...left, ...placed.filter((column) => !isPinned(column)), ...right];
  return ordered.map((column, i) => ({ ...column, isFirst: i === 0, isLast: i === ordered.length - 1 }));
}

const isPinned = ({ left, right }: PlacedColumn) => left !== undefined || right !== undefined;

function holdsFigures(column: Column, rows: readonly any[]): boolean {
  const { numeric, formatter, render, field = "" } = column;
  if (numeric) return true;
  if (formatter) return formatter === CurrencyFormatter || formatter === PercentageFormatter;
  // Ids are names rather than figures.
  if (render || /(^|\.)id$|Id$/.test(field)) return false;
  const filled = rows.find((row) => (cellValue(column, row, peek) ?? "") !== "");
  return filled !== undefined && typeof cellValue(column, filled, peek) === "number";
}

/** Shares what the frame has left among the text columns without a width of their own, else among all. */
export function columnWidths(columns: PlacedColumn[], frame: number): number[] {
  const widths = columns.map(({ ownWidth }) => ownWidth);
  const free = columns.filter((column) => !isPinned(column));
  const flexible = free.filter(
    ({ width, formatter, figures }) => !(width || figures || usualWidths.has(formatter)),
  );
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

/** How a cell keeps to its column. */
export function sideOf(column: PlacedColumn) {
  const { left, right, isEdge, isFirst, isLast, figures } = column;
  const names = {
    figures,
    pinned: isPinned(column),
    leftEdge: isEdge && left !== undefined,
    rightEdge: isEdge && right !== undefined,
    first: isFirst,
    last: isLast,
  };
  return {
    className: Object.keys(names)
      .filter((name) => names[name as keyof typeof names])
      .join(" "),
    style: { left, right },
  };
}

import { cellText, cellValue, holdsCodes, isFigure } from "./cells";
import type { Column, ColumnGroup } from "./DataGridColumn";
import { peek } from "./rows";

export interface PlacedColumn extends Column {
  /** Before the columns share what is left of the frame. */
  ownWidth: number;
  /** Some of its texts need more than that. */
  isCut: boolean;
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

/** What the content of the columns needs, by their keys. */
export type Needs = Record<string, number>;

/** Longer texts are cut off, unless the frame has room for them. */
const LONGEST_TEXT = 240;
/** Texts give way down to this, if the table then needs little scrolling to the side or none. */
const SHORTEST_TEXT = 100;
/** Between right-aligned figures and a left-aligned column, beside the usual padding. */
export const FIGURES_GAP = 12;
/** At both ends of a row, beside the usual padding. */
export const EDGE_GAP = 10;

/** In pixels, as a header is set. */
const letterWidth = (letter: string) => (/[fijlrtí]/.test(letter) ? 3.5 : /[A-ZÀ-Úm]/.test(letter) ? 8 : 6.3);

/** Enough for the header: on one line if it is short and there is room, else for its longest word. */
function headerWidth({ title = "", groups }: Column, isTight: boolean) {
  const titles = [title, ...groups.map(({ title }) => title)].join(" ");
  const words = titles.split(/\s/).map((word) => sum([...word].map(letterWidth)));
  const longestWord = Math.min(Math.max(...words) + 12, LONGEST_TEXT);
  if (isTight) return Math.max(40, longestWord);
  return Math.max(64, longestWord + 20, Math.min(title.length * 7 + 32, 152));
}

/** Pinned columns to the edges, as far as they leave two fifths of the frame to the others. */
export function placeColumns(
  columns: Column[],
  rows: readonly any[],
  needs: Needs,
  frame: number,
): PlacedColumn[] {
  const figures = columns.map((column) => holdsFigures(column, rows));
  const place = (isTight: boolean) =>
    columns.map((column, i): PlacedColumn => {
      const gap = figures[i - 1] && !figures[i] ? FIGURES_GAP : 0;
      const edge = i === 0 || i === columns.length - 1 ? EDGE_GAP : 0;
      const needed = needs[column.key!] ?? 0;
      const header = headerWidth(column, isTight) + gap + edge;
      const { width = 0 } = column;
      // What a screen draws itself may fill any width, so that its need cannot be measured.
      const wanted = isTight && !column.render ? 0 : width;
      const ownWidth = Math.max(wanted, header, Math.min(needed, Math.max(width, LONGEST_TEXT)));
      return { ...column, ownWidth, isCut: needed > ownWidth, figures: Boolean(figures[i]) };
    });
  const roomy = place(false);
  const placed = frame && sum(roomy.map(({ ownWidth }) => ownWidth)) > frame ? place(true) : roomy;
  let room = frame ? frame * 0.6 : Number.POSITIVE_INFINITY;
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
  // What finds no room at the left edge would keep the others out of view there.
  const isLate = ({ pinned }: PlacedColumn) => Number(pinned === "left");
  const free = placed.filter((column) => !isPinned(column)).sort((a, b) => isLate(a) - isLate(b));
  const ordered = [...left, ...free, ...right];
  return ordered.map((column, i) => ({ ...column, isFirst: i === 0, isLast: i === ordered.length - 1 }));
}

const isPinned = ({ left, right }: PlacedColumn) => left !== undefined || right !== undefined;

function holdsFigures(column: Column, rows: readonly any[]): boolean {
  if (column.numeric) return true;
  if (column.render || (holdsCodes(column) && !column.formatter)) return false;
  const valueIn = (row: any) => cellValue(column, row, peek) ?? "";
  const filled = rows.find((row) => valueIn(row) !== "");
  if (filled === undefined) return false;
  const value = valueIn(filled);
  const shown = String(cellText(column, value) ?? "");
  return isFigure(value, shown) ? /^-?(R\$ )?[\d.,]+%?$/.test(shown) : /^-?R\$ /.test(shown);
}

/** What the frame has left goes to the texts that are cut off, else to those without a width, else to all. */
export function columnWidths(columns: PlacedColumn[], frame: number): number[] {
  const free = columns.filter((column) => !isPinned(column));
  const cut = free.filter(({ isCut }) => isCut);
  const flexible = free.filter(({ width, formatter, figures }) => !(width || formatter || figures));
  const growing = [cut, flexible, free].find(({ length }) => length > 0) ?? [];
  const rest = frame - sum(columns.map(({ ownWidth }) => ownWidth));
  if (rest < 0) return narrowed(columns, -rest, frame);
  return columns.map((column) => column.ownWidth + (growing.includes(column) ? rest / growing.length : 0));
}

const sum = (widths: number[]) => widths.reduce((sum, width) => sum + width, 0);

function narrowed(columns: PlacedColumn[], lacking: number, frame: number) {
  const shortest = columns.map((column) =>
    Math.max(SHORTEST_TEXT, column.width ?? 0, headerWidth(column, true)),
  );
  const spares = columns.map((column, i) => {
    // A name can be guessed from its beginning; a CNPJ cannot.
    const { formatter, figures, render } = column;
    const isName = !(formatter || figures || render || isPinned(column) || holdsCodes(column));
    return isName ? Math.max(0, column.ownWidth - shortest[i]!) : 0;
  });
  const allSpare = sum(spares);
  const left = lacking - allSpare;
  // Names that have given much give a little more, where that saves the bar that scrolls to the side. Only a little:
  // people with the same first name would look the same.
  const reserves = spares.map((spare, i) => (shortest[i] === SHORTEST_TEXT ? Math.min(15, spare / 5) : 0));
  const shareOfReserves = left > 0 && left <= sum(reserves) ? left / sum(reserves) : 0;
  // Names are shortened only if hardly anything is left to scroll then: at most a fifth of the frame, and nothing where
  // the last column is pinned and so always in view.
  const scrolled = columns.at(-1)?.right === undefined ? frame / 5 : 0;
  const shareOfSpares = shareOfReserves > 0 || left <= scrolled ? Math.min(1, lacking / allSpare) : 0;
  return columns.map(
    ({ ownWidth }, i) => ownWidth - spares[i]! * shareOfSpares - reserves[i]! * shareOfReserves,
  );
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

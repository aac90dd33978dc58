import dayjs, { type Dayjs } from "dayjs";
import utc from "dayjs/plugin/utc";
import { escaped, grouped, paletteColor, readPoint, type Series, sum } from "./series";

dayjs.extend(utc);

export type Category = string | number | Date | Dayjs;

/** A series with one value for each category. */
export interface ColumnSeries {
  name: string;
  color: string;
  kind: "column" | "line" | "spline";
  values: (number | null)[];
  /** Of single points. */
  colors: (string | undefined)[];
}

const WEEKDAYS = ["Dom", "Seg", "Ter", "Qua", "Qui", "Sex", "Sáb"];

/** "03/08 Seg", of a date that is kept in UTC. */
export const dayLabel = (date: Category) => {
  const day = dayjs.utc(date);
  return `${day.format("DD/MM")} ${WEEKDAYS[day.day()]}`;
};

/** "3 Seg" for a day of the month, counted from 0. */
export const monthDayLabel = (day: Category, month: number, year: number) =>
  `${day} ${WEEKDAYS[new Date(year, month, Number(day)).getDay()]}`;

/** Puts the points under their categories; without any given, under those that they name. */
export function readColumns(series: readonly Series[], given?: readonly Category[]) {
  const categories = given ?? namedCategories(series);
  const positions = new Map(categories.map((category, position) => [String(category), position]));
  const columns = series.map(({ name = "", type, color, colorByPoint, data }, index): ColumnSeries => {
    const values: ColumnSeries["values"] = categories.map(() => null);
    const colors: ColumnSeries["colors"] = [];
    data.forEach((point, order) => {
      const { name: key, x, y, color: own } = readPoint(point);
      const isPosition = given && key === undefined && typeof x === "number";
      const named = key ?? x;
      const position = isPosition ? x : named === undefined ? order : positions.get(String(named));
      if (position === undefined || !(position in values)) return;
      // Two awards may share a name.
      if (y !== null) values[position] = (values[position] ?? 0) + y;
      colors[position] = own ?? (colorByPoint ? paletteColor(position) : undefined);
    });
    const kind = type === "line" || type === "spline" ? type : "column";
    return { name, color: color ?? paletteColor(index), kind, values, colors };
  });
  return { categories, columns: columns.filter(({ values }) => values.some((value) => value !== null)) };
}

/** Beyond this, one wrong date would fill the chart with empty columns. */
const MOST = 1000;

/** Days and other numbers come in order and without gaps. */
function namedCategories(series: readonly Series[]): Category[] {
  const keys = series.flatMap(({ data }) =>
    data.map((point, order) => {
      const { name, x } = readPoint(point);
      return name ?? x ?? order + 1;
    }),
  );
  const numbers = keys.filter((key) => typeof key === "number");
  if (numbers.length < keys.length || keys.length === 0) return [...new Set(keys.map(String))];
  return spanOf(numbers);
}

/** All whole numbers from the least to the greatest of these. */
export function spanOf(numbers: readonly number[]) {
  const [first, last] = [Math.min(...numbers), Math.max(...numbers)];
  if (last - first > MOST) return [...new Set(numbers)].sort((a, b) => a - b);
  return Array.from({ length: last - first + 1 }, (_, i) => first + i);
}

export interface TooltipSettings {
  /** Whole numbers. */
  round?: boolean;
  disablePercent?: boolean;
  /** Stands in for the computed text. */
  tooltip?: string;
}

/** As many as a small window has room for; more stand in several columns. */
const MOST_LINES = 35;

/** The values of one category with their shares of the stack. Lines lie over the stack and are no part of it. */
export function columnTooltip(
  columns: readonly ColumnSeries[],
  position: number,
  label: string,
  { round, disablePercent, tooltip }: TooltipSettings,
) {
  if (tooltip) return escaped(tooltip);
  const written = (value: number) => (round ? String(Math.round(value)) : grouped(value));
  const present = columns.filter(({ values }) => values[position] !== null);
  const stack = present.filter(({ kind }) => kind === "column");
  const total = sum((stack.length ? stack : present).map(({ values }) => values[position]!));
  const lines = present.map(({ name, color, colors, kind, values }) => {
    const value = values[position]!;
    const share = kind === "column" && !disablePercent && ` (${grouped(total && (value * 100) / total)}%)`;
    const bullet = `<span style="color:${escaped(colors[position] ?? color)}">●</span>`;
    return `${bullet} <span style="font-weight:500">${escaped(name)}</span>: ${written(value)}${share || ""}`;
  });
  const sections = Math.ceil(lines.length / MOST_LINES);
  return `<b>${escaped(label)}</b><div style="columns:${sections};line-height:16px">${lines.join("<br>")}</div><b>Total: ${written(total)}</b>`;
}

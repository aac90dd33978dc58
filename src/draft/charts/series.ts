import { darken, lighten } from "@mui/material";

/** The backend sends decimals as text: "800000.50". */
export type Figure = number | string | null;

interface ChartPoint {
  /** The category that the point belongs to, by its name. */
  name?: string | number;
  /** Or by its position, or a day. */
  x?: string | number | Date;
  y?: Figure;
  color?: string;
}

/**
 * A number stands under the category at its place in the list, a pair under the category that it names.
 * Undefined is a figure that the report does not have yet.
 */
export type Point = Figure | undefined | readonly [name: string | number, value: Figure] | ChartPoint;

export interface Series {
  name?: string;
  type?: "column" | "line" | "spline" | "pie";
  color?: string;
  /** Gives each point a colour of its own. */
  colorByPoint?: boolean;
  /** The hole of a ring: "50%". */
  innerSize?: string;
  data: readonly Point[];
}

const PALETTE = [
  "#2f7de1",
  "#14b8a6",
  "#f5a524",
  "#8b5cf6",
  "#ec6a9c",
  "#64748b",
  "#65a30d",
  "#ea6a34",
  "#0ea5c9",
  "#b45309",
];

/** Of labels in a drawing; with a colour of the library's choice they get a white outline, which no PDF can do. */
export const TEXT_COLOR = "#3d4249";

/** Enough for the 27 states, each with a colour of its own. */
const SHADES = [
  ...PALETTE,
  ...PALETTE.map((color) => lighten(color, 0.5)),
  ...PALETTE.map((color) => darken(color, 0.4)),
];

export const paletteColor = (position: number) => SHADES[position % SHADES.length]!;

/** Null for what is no number. */
export function chartValue(amount: unknown) {
  const value = Number.parseFloat(String(amount));
  return Number.isFinite(value) ? value : null;
}

export function readPoint(point: Point): ChartPoint & { y: number | null } {
  if (typeof point !== "object" || point === null) return { y: chartValue(point) };
  const given = Array.isArray(point) ? { name: point[0], y: point[1] } : (point as ChartPoint);
  return { ...given, y: chartValue(given.y) };
}

export const sum = (values: readonly (number | null)[]) =>
  values.reduce<number>((total, value) => total + (value ?? 0), 0);

/** Made once: a table of small lines writes thousands of numbers. */
const digits = new Intl.NumberFormat("pt-BR");

/** "1.234,567" */
export const grouped = (value: number, decimals?: number) =>
  decimals === undefined
    ? digits.format(value)
    : value.toLocaleString("pt-BR", { minimumFractionDigits: decimals, maximumFractionDigits: decimals });

const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;" };

/** Tooltips are drawn from markup, and the names in them come from the backend. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => ENTITIES[sign]!);

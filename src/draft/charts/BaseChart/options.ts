import type { EChartsCoreOption } from "echarts/core";

/** What the legend names: a series, or a slice of the only one. */
export interface Part {
  name: string;
  color: string;
}

/** The chart as rows, the first of them with the headers. */
export type Table = (string | number | null)[][];

/** Builds the drawing for the room that it gets, in pixels. */
export type Draw = (width: number, height: number) => EChartsCoreOption;

/** A chart as it stands on the screen, ready to be drawn again elsewhere. */
export interface Picture {
  title: string;
  description: string;
  /** Those that the legend names. */
  parts: readonly Part[];
  draw: Draw;
  table: Table;
}

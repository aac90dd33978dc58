/*
 * Stacks columns or bars over categories and lays lines over them. The columns go to the frame as
 * parts, and the frame calls draw and table with those to be shown, so totals and shares follow
 * that choice. drawStack prepares the series once and returns a function of the width, which
 * settles how the category labels fit. Values, labels and headers belong together by position, so
 * the three need the same order and length.
 */
import BaseChart, { type FrameProps } from "./BaseChart";
import type { Draw, Table } from "./BaseChart/options";
import { type ColumnSeries, columnTooltip, type TooltipSettings } from "./columns";
import { grouped, sum } from "./series";

/** The properties of all charts with columns or bars. */
export interface ColumnProps extends FrameProps, TooltipSettings {
  disabledLegend?: boolean;
  /** False: only whole numbers on the value axis. */
  allowDecimals?: boolean;
  onClick?: (column: ClickedColumn) => void;
}

export interface ClickedColumn {
  /** As it is written below the column. */
  category: string;
  position: number;
}

interface Props extends ColumnProps {
  columns: readonly ColumnSeries[];
  /** One for each category; "03/08 Seg" gets its weekday below the day. */
  labels: readonly string[];
  /** The same in more words, where there is room. */
  headers?: readonly string[];
  /** Stacks to 100 %. */
  percent?: boolean;
  /** Bars instead of columns. */
  isHorizontal?: boolean;
  hasPeriod?: boolean;
}

const WEEKDAY = / (Dom|Seg|Ter|Qua|Qui|Sex|Sáb)$/;

/** In pixels, about. */
const longestOf = (texts: readonly string[]) => 6.5 * Math.max(0, ...texts.map(({ length }) => length));

/** ColumnSeries on top of each other, with the lines over them. */
export default function StackedChart(props: Props) {
  const { columns, labels, headers = labels, onClick, disabledLegend, ...others } = props;
  // The derived hasPeriod stands before the spread so that a caller's own value wins; the
  // properties after the spread can't be overridden.
  return (
    <BaseChart
      hasPeriod={Boolean(others.currentSelection)}
      {...others}
      legend={disabledLegend ? "none" : "bottom"}
      parts={columns}
      draw={(shown) => drawStack({ ...props, columns: shown, headers })}
      table={(shown) => tableOf(shown, headers)}
      onClick={onClick && ((position) => onClick({ category: labels[position]!, position }))}
    />
  );
}

/**
 * The first row holds the names of the columns, and each further row a header with the values at
 * its position.
 */
export const tableOf = (columns: readonly ColumnSeries[], headers: readonly string[]): Table => [
  ["", ...columns.map(({ name }) => name)],
  ...headers.map((label, position) => [label, ...columns.map(({ values }) => values[position]!)]),
];

function drawStack(props: Props & { headers: readonly string[] }): Draw {
  const { columns, labels, headers, isHorizontal, percent, allowDecimals, onClick } = props;
  const stack = columns.filter(({ kind }) => kind === "column");
  // Lines are left out of the totals, so they don't change the shares of the columns.
  const totals = labels.map((_, position) => sum(stack.map(({ values }) => values[position]!)));
  const heightOf = ({ kind, values }: ColumnSeries, position: number) => {
    const value = values[position]!;
    // With percent, 30 and 10 in one stack become 75 and 25. A total of 0 is replaced by 1, which
    // gives 0 instead of NaN. A null stays null, and lines keep their own values.
    return percent && kind === "column" && value !== null ? (100 * value) / (totals[position] || 1) : value;
  };
  const series = columns.map((column) => ({
    name: column.name,
    itemStyle: { color: column.color },
    data: labels.map((_, position) => ({
      value: heightOf(column, position),
      itemStyle: { color: column.colors[position] },
    })),
    cursor: onClick ? "pointer" : "default",
    ...(column.kind === "column"
      ? { type: "bar", stack: "columns", barMaxWidth: 48, barCategoryGap: "25%" }
      : {
          type: "line",
          smooth: column.kind === "spline",
          symbolSize: 6,
          lineStyle: { color: column.color },
        }),
  }));
  // Without percent the library finds the upper end itself. Decimals are held back just by an
  // explicit false, not by a missing allowDecimals.
  const valueAxis = {
    type: "value",
    min: 0,
    max: percent ? 100 : undefined,
    minInterval: allowDecimals === false ? 1 : undefined,
    splitLine: { lineStyle: { color: "#ebecee" } },
    axisLabel: { formatter: (value: number) => grouped(value) + (percent ? "%" : "") },
    axisPointer: { show: true, type: "line", triggerTooltip: false, label: { show: false } },
  };
  return (width) => {
    // A category axis that stands upright starts at the bottom, so bars need the inverse to have
    // the first label on top. Their labels may take a third of the width.
    const categoryAxis = {
      type: "category",
      data: labels,
      inverse: isHorizontal,
      axisTick: { show: false },
      axisLine: { lineStyle: { color: "#c9ccd1" } },
      axisLabel: isHorizontal ? { width: width / 3, overflow: "truncate" } : labelLayout(labels, width),
    };
    return {
      grid: {
        left: 4,
        right: 12,
        top: 12,
        bottom: 4,
        outerBoundsMode: "same",
        outerBoundsContain: "axisLabel",
      },
      xAxis: isHorizontal ? valueAxis : categoryAxis,
      yAxis: isHorizontal ? categoryAxis : valueAxis,
      tooltip: {
        trigger: "axis",
        axisPointer: { type: "shadow" },
        // The library passes an entry for each series under the pointer; all share the index, so
        // the first will do.
        formatter: ([{ dataIndex }]: [{ dataIndex: number }]) =>
          columnTooltip(columns, dataIndex, headers[dataIndex]!, props),
      },
      series,
    };
  };
}

/** Names that find no room beside each other go on in a second line, or stand at an angle. */
function labelLayout(labels: readonly string[], width: number) {
  const room = (width - 60) / labels.length;
  if (labels.some((label) => WEEKDAY.test(label))) {
    const longest = longestOf(["Seg", ...labels.map((label) => label.replace(WEEKDAY, ""))]);
    // With a room of 20 and days like "03/08", about 32.5 wide, the interval is ceil(36.5 / 20) -
    // 1 = 1: every second label is written.
    return {
      interval: Math.ceil((longest + 4) / room) - 1,
      formatter: (label: string) => label.replace(WEEKDAY, "\n{weekday|$1}"),
      rich: { weekday: { fontWeight: 700, fontSize: 11, lineHeight: 16 } },
    };
  }
  if (longestOf(labels) <= room) return { interval: 0 };
  // Without an interval the library leaves out numbers that would overlap.
  if (labels.every((label) => /^\d+$/.test(label))) return {};
  // Wrapping helps only if the longest single word fits into the room.
  if (longestOf(labels.flatMap((label) => label.split(/[ -]/))) <= room) {
    // By itself the library breaks lines at spaces only.
    const formatter = (label: string) => (longestOf([label]) > room ? label.replaceAll("-", "-\n") : label);
    return { interval: 0, width: room, overflow: "break", lineHeight: 15, formatter };
  }
  // The steeper they stand, the closer they may.
  const isNarrow = room < 18;
  // A room of 15 turns the labels by 75 degrees and still shows them all, as ceil(13 / 15) - 1 is
  // 0; a room of 10 shows every second one.
  return {
    interval: Math.ceil((isNarrow ? 13 : 18) / room) - 1,
    rotate: isNarrow ? 75 : 40,
    width: 140,
    overflow: "truncate",
  };
}

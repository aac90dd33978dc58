/*
 * Draws percentages as lines over categories, on top of `BaseChart`. The series get their colours,
 * `readColumns` turns them into columns, and `BaseChart` hands those to `draw` for the picture and
 * to `tableOf` for the table.
 */
import { useTheme } from "@mui/material";
import { BaseChart } from "draft";
import type { Draw } from "draft/charts/BaseChart/options";
import { type ColumnSeries, readColumns } from "draft/charts/columns";
import { type ClickedColumn, tableOf } from "draft/charts/StackedChart";
import { grouped, type Series } from "draft/charts/series";

interface Props {
  series?: Series[];
  categories?: string[];
  loading?: boolean;
  /**
   * Concerns the steps of the axis only; the values are drawn as they come.
   */
  allowDecimals?: boolean;
  /**
   * Also makes the points smaller and gives them a pointer cursor.
   */
  onClick?: (point: ClickedColumn) => void;
}

const HEIGHT = 230;

/** Lines between 0 and 100 %, without a frame. */
export function PercentLineChart({ series = [], categories = [], loading, allowDecimals, onClick }: Props) {
  const { dark, main, light } = useTheme().palette.primary;
  // Three shades in turn, so the fourth series (3 % 3 = 0) is dark again. A colour that the series
  // brings along wins, because it is spread last.
  const coloured = series.map((one, i) => ({ color: [dark, main, light][i % 3], ...one }));
  const draw =
    (lines: readonly ColumnSeries[]): Draw =>
    () => ({
      grid: {
        left: 4,
        right: 12,
        top: 12,
        bottom: 4,
        outerBoundsMode: "same",
        outerBoundsContain: "axisLabel",
      },
      tooltip: { show: false },
      xAxis: { type: "category", data: categories, axisTick: { show: false } },
      yAxis: {
        min: 0,
        max: 100,
        minInterval: allowDecimals ? undefined : 1,
        axisLabel: { formatter: (value: number) => `${grouped(value)}%` },
        axisPointer: { show: true, triggerTooltip: false, label: { show: false } },
      },
      series: lines.map(({ name, color, values }) => ({
        type: "line",
        name,
        color,
        data: values,
        symbol: "circle",
        symbolSize: onClick ? 8 : 10,
        cursor: onClick ? "pointer" : "default",
      })),
    });
  // Without a handler `onClick` stays undefined. A position beyond the categories is reported with
  // an empty category.
  return (
    <BaseChart
      chartHeight={HEIGHT}
      loading={loading}
      noData={<span style={{ fontSize: 18 }}>Sem dados</span>}
      parts={readColumns(coloured, categories).columns}
      draw={draw}
      table={(lines) => tableOf(lines, categories)}
      onClick={onClick && ((position) => onClick({ category: categories[position] ?? "", position }))}
      frame={(content) => <div style={{ display: "flex", height: HEIGHT }}>{content}</div>}
    />
  );
}

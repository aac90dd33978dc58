import { BarChart, FunnelChart, LineChart, PieChart, ScatterChart } from "echarts/charts";
import { GridComponent, TooltipComponent } from "echarts/components";
import { type ECharts, type EChartsCoreOption, init, use } from "echarts/core";
import { LabelLayout } from "echarts/features";
import { SVGRenderer } from "echarts/renderers";

use([
  BarChart,
  FunnelChart,
  LineChart,
  PieChart,
  ScatterChart,
  GridComponent,
  TooltipComponent,
  LabelLayout,
  SVGRenderer,
]);

/** The library with all parts that the charts need. */
export const openChart = init;

/** Draws; what the chart already shows moves to its new place. */
export function drawOn(chart: ECharts, option: EChartsCoreOption) {
  chart.setOption(
    {
      animation: !matchMedia("(prefers-reduced-motion: reduce)").matches,
      animationDuration: 200,
      animationDurationUpdate: 200,
      ...option,
      textStyle: { fontFamily: "Roboto, sans-serif", ...(option.textStyle as object) },
      tooltip: {
        appendTo: "body",
        transitionDuration: 0.1,
        borderWidth: 0,
        padding: [8, 12],
        textStyle: { color: "#1f2328", fontSize: 13 },
        ...(option.tooltip as object),
      },
    },
    true,
  );
}

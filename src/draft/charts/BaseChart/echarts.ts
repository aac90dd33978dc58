/*
 * Registers the chart types and components with the library and wraps its drawing call with shared
 * defaults for animation, font and tooltip. A chart is first opened with `openChart` and then
 * passed to `drawOn` for each new option.
 */
import { BarChart, FunnelChart, LineChart, PieChart, ScatterChart } from "echarts/charts";
import { GridComponent, TooltipComponent, type TooltipComponentOption } from "echarts/components";
import { type ECharts, type EChartsCoreOption, init, use } from "echarts/core";
import { LabelLayout } from "echarts/features";
import { SVGRenderer } from "echarts/renderers";

// Must run before a chart is drawn, as the core brings none of these. Only the SVG renderer is
// registered here; the picture export adds the canvas one itself.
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

type TooltipPositionCallback = Extract<TooltipComponentOption["position"], (...args: any) => unknown>;

const GAP = 20;

/** Beside the pointer, and within the window however long the text is. */
export const placeTooltip =
  (drawing: HTMLElement): TooltipPositionCallback =>
  ([x, y], _params, _element, _shape, { contentSize: [width, height] }) => {
    // `x` and `y` count from the corner of the drawing, so its place in the window is added for
    // the comparison and taken off again in the result.
    const { left, top } = drawing.getBoundingClientRect();
    const right = left + x + GAP;
    // With left 100, x 700, a text 300 wide and a window of 1000, `right` is 820 and would end at
    // 1120; it flips to 480, which ends 20 before the pointer at 800.
    const start = right + width > innerWidth ? right - width - 2 * GAP : right;
    // The outer `Math.max` comes last, so a text larger than the window keeps its beginning in
    // view.
    return [Math.max(0, start) - left, Math.max(0, Math.min(top + y + GAP, innerHeight - height)) - top];
  };

/** Draws; what the chart already shows moves to its new place. */
export function drawOn(chart: ECharts, option: EChartsCoreOption) {
  // The final `true` replaces the previous option instead of merging, so series that are no longer
  // given disappear. Settings in `option` win over the defaults, with `textStyle` and `tooltip`
  // combined key by key.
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
        textStyle: { color: "#1f2328", fontSize: 12 },
        position: placeTooltip(chart.getDom()),
        ...(option.tooltip as object),
      },
    },
    true,
  );
}

import FormSection from "components/molecules/FormSection";
import BaseChart, { type FrameProps } from "../BaseChart";
import { type Figure, grouped, sum, TEXT_COLOR } from "../series";
import { type LabelPlace, readSlices, type Slice, shareOf, sliceTable, withShares } from "../slices";

interface Props extends Pick<FrameProps, "title" | "loading" | "errorMessage" | "onRetry" | "chartHeight"> {
  subtitle?: string;
  /** Fills the height of its row. */
  span?: boolean;
  serieName?: string;
  /** Stages with their counts, from the top down. */
  data: readonly (readonly [stage: string, count: Figure])[];
}

/** Hidden at first: this stage is so large that the others could not be seen. */
const INACTIVE = "Não visualizada - Usuários inativos";

const MENU = {
  png: "Exportar para PNG",
  jpeg: "Exportar para JPG",
  pdf: "Exportar para PDF",
  svg: "Exportar para SVG",
};

/** A funnel of stages, whose heights are their shares. */
export default function PyramidChart({ title, subtitle, span, serieName, data, ...others }: Props) {
  return (
    <BaseChart
      {...others}
      title={title}
      description={subtitle}
      legend="keys"
      hidden={[INACTIVE]}
      parts={readSlices({ data })}
      table={sliceTable(serieName)}
      draw={drawPyramid}
      exportLabel="more"
      exportEntries={MENU}
      frame={(content, exportMenu) => (
        <FormSection title={title} subtitle={subtitle} span={span} rightTitle={exportMenu}>
          {content}
        </FormSection>
      )}
    />
  );
}

/** The room that the names of the stages need beside them. */
const NAMES = 310;

const [LINE, LETTER, MARGIN] = [15, 6.6, 8];

/** The middles of labels with these heights: as near to the wanted ones as they get without meeting. */
export function spreadLabels(wanted: readonly number[], heights: readonly number[], room: number) {
  let edge = 0;
  const labels = heights.map((height, i) => {
    const top = Math.max(edge, (wanted[i] ?? 0) - height / 2);
    edge = top + height;
    return { top, height };
  });
  edge = room;
  return labels
    .reverse()
    .map(({ top, height }) => {
      edge = Math.min(top, edge - height);
      return edge + height / 2;
    })
    .reverse();
}

const drawPyramid = (shown: readonly Slice[]) => (width: number, height: number) => {
  const stages = withShares(shown);
  const total = sum(stages.map(({ value }) => value));
  // The library cuts the stages out of a triangle by their widths: that of a stage grows with all above it.
  let above = 0;
  const data = stages.map(({ name, value, color }) => {
    above += value;
    const itemStyle = { color, height: `${(100 * value) / total}%` };
    return { name, value: above, itemStyle };
  });
  const base = Math.max(0.3 * width, Math.min(0.7 * width, width - NAMES));
  const labelWidth = width - base - 50;
  // The library's own way of parting labels mixes up those of thin stages.
  const middles = stages.map(
    ({ value }, i) =>
      MARGIN + ((height - 2 * MARGIN) * (sum(stages.slice(0, i).map((s) => s.value)) + value / 2)) / total,
  );
  const heights = stages.map(({ name }) => LINE * (1 + Math.ceil((LETTER * name.length) / labelWidth)) + 4);
  const shifts = spreadLabels(middles, heights, height).map((middle, i) => middle - (middles[i] ?? 0));
  return {
    // It would show the running sums.
    tooltip: { show: false },
    series: [
      {
        type: "funnel",
        sort: "ascending",
        left: 0,
        top: MARGIN,
        bottom: MARGIN,
        width: base,
        min: 0,
        max: total,
        gap: 0,
        itemStyle: { borderColor: "#fff", borderWidth: 2 },
        labelLayout: ({ dataIndex, labelLinePoints: [start] }: LabelPlace) => {
          const [x, y] = [base + 40, start[1] + (shifts[dataIndex] ?? 0)];
          return { x, y, labelLinePoints: [start, [x - 32, start[1]], [x, y]] };
        },
        label: {
          color: TEXT_COLOR,
          width: labelWidth,
          overflow: "break",
          lineHeight: LINE,
          padding: [0, 0, 0, 6],
          formatter: ({ dataIndex }: { dataIndex: number }) => {
            const { name, value } = stages[dataIndex]!;
            return `{bold|${name}}\n(${grouped(Math.round(value))}) ${shareOf(value, stages, 1)}%`;
          },
          rich: { bold: { fontWeight: 700 } },
        },
        data,
      },
    ],
  };
};

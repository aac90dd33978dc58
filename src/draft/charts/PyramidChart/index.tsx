import FormSection from "components/molecules/FormSection";
import BaseChart, { type FrameProps } from "../BaseChart";
import { grouped, sum, TEXT_COLOR } from "../series";
import { readSlices, type Slice, shareOf, sliceTable } from "../slices";

interface Props extends Pick<FrameProps, "title" | "loading" | "chartHeight"> {
  subtitle?: string;
  /** Fills the height of its row. */
  span?: boolean;
  serieName?: string;
  /** Stages with their counts, from the top down. */
  data: readonly (readonly [stage: string, count: number])[];
}

/** So many more than the others that they would hide them. */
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

const drawPyramid = (stages: readonly Slice[]) => (width: number) => {
  const total = sum(stages.map(({ value }) => value));
  // The library cuts the stages out of a triangle by their widths: that of a stage grows with all above it.
  let above = 0;
  const data = stages.map(({ name, value, color }) => {
    above += value;
    const itemStyle = { color, height: `${(100 * value) / total}%` };
    return { name, value: above, itemStyle };
  });
  const base = Math.max(0.3 * width, Math.min(0.7 * width, width - NAMES));
  return {
    series: [
      {
        type: "funnel",
        sort: "ascending",
        left: 0,
        top: 8,
        bottom: 8,
        width: base,
        min: 0,
        max: total,
        gap: 0,
        itemStyle: { borderColor: "#fff", borderWidth: 2 },
        labelLayout: () => ({ x: base + 40, moveOverlap: "shiftY" }),
        labelLine: { length: 12 },
        label: {
          color: TEXT_COLOR,
          width: width - base - 50,
          overflow: "break",
          lineHeight: 15,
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

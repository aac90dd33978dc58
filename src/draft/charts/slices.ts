import type { Draw, Part, Table } from "./BaseChart/options";
import { grouped, paletteColor, readPoint, type Series, sum, TEXT_COLOR } from "./series";

export interface Slice extends Part {
  value: number;
}

/** None when there is nothing to share out: the drawing would make up equal shares. */
export const withShares = (slices: readonly Slice[]) => (slices.some(({ value }) => value > 0) ? slices : []);

/** The points of the one series of a pie. */
export function readSlices(series?: Series) {
  const slices = (series?.data ?? []).map((point, position) => {
    const { name = "", y, color = paletteColor(position) } = readPoint(point);
    return { name: String(name), value: y ?? 0, color };
  });
  return withShares(slices);
}

/** "25,00", in percent. */
export const shareOf = (value: number, slices: readonly Slice[], decimals: number) =>
  grouped((100 * value) / sum(slices.map((slice) => slice.value)), decimals);

export const sliceTable =
  (header = "") =>
  (slices: readonly Slice[]): Table => [["", header], ...slices.map(({ name, value }) => [name, value])];

interface Texts {
  /** Markup. */
  tooltip: (slice: Slice) => string;
  /** Texts beside the slices; "{bold|…}" is bold. */
  label?: (slice: Slice) => string;
}

/** In pixels. */
const NARROW = 420;

export interface LabelPlace {
  dataIndex: number;
  /** The first lies on the edge of what is labelled. */
  labelLinePoints: [[x: number, y: number]];
}

const rowOfLabels =
  (count: number, width: number, bottom: number) =>
  ({ dataIndex, labelLinePoints: [start] }: LabelPlace) => {
    const x = (width * (dataIndex + 0.5)) / count;
    return {
      x,
      y: bottom - 18,
      align: "center",
      verticalAlign: "middle",
      labelLinePoints: [start, [x, bottom], [x, bottom]],
    };
  };

/** A pie or ring, or the upper half of one. */
export function drawPie(shown: readonly Slice[], { innerSize }: Series, texts: Texts, isHalf = false): Draw {
  const { label, tooltip } = texts;
  const slices = withShares(shown);
  const write =
    (text: (slice: Slice) => string) =>
    ({ dataIndex }: { dataIndex: number }) =>
      text(slices[dataIndex]!);
  return (width, height) => {
    // Labels stand outside; those of the half are longer, and form a row above it where the sides are too near.
    const isAbove = isHalf && width < NARROW && slices.length * 56 <= width;
    const side = label && !isAbove ? (isHalf ? 110 : 64) : 8;
    const most = height * (isHalf ? 0.75 : 0.5) - (label ? 24 : 8);
    const radius = Math.max(40, Math.min(width / 2 - side, most));
    return {
      tooltip: { trigger: "item", formatter: write(tooltip) },
      series: [
        {
          type: "pie",
          radius: [(radius * Number.parseFloat(innerSize ?? "0")) / 100, radius],
          ...(isHalf && { startAngle: 180, endAngle: 360, center: ["50%", "75%"] }),
          itemStyle: { borderColor: "#fff", borderWidth: 1 },
          label: label
            ? {
                color: TEXT_COLOR,
                formatter: write((slice) => (isAbove ? label(slice).replace("} ", "}\n") : label(slice))),
                rich: { bold: { fontWeight: 700 } },
                overflow: "none",
                lineHeight: 15,
              }
            : { show: false },
          ...(isAbove && { labelLayout: rowOfLabels(slices.length, width, 0.75 * height - radius - 12) }),
          labelLine: { show: Boolean(label), length: 8, length2: 8 },
          emphasis: { scaleSize: 4 },
          data: slices.map(({ name, value, color }) => ({ name, value, itemStyle: { color } })),
        },
      ],
    };
  };
}

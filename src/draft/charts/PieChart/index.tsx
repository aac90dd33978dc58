/*
 * Draws the points of the first series as a pie or ring. The slices go to the frame as parts for
 * its legend, and the frame hands draw the ones to be drawn. Shares are taken of those, in the
 * tooltip and in the labels alike.
 */
import BaseChart, { type FrameProps } from "../BaseChart";
import { escaped, grouped, type Series, sum } from "../series";
import { drawPie, readSlices, type Slice, shareOf, sliceTable } from "../slices";

interface Props extends FrameProps {
  /** One series, whose points are the slices; with an inner size it becomes a ring. */
  series: readonly Series[];
  /** Writes the shares beside the slices. */
  dataLabel?: boolean;
  noPeriod?: boolean;
  disableLegend?: boolean;
}

export default function PieChart({ series, dataLabel, noPeriod, disableLegend, ...others }: Props) {
  const [first = { data: [] }] = series;
  return (
    <BaseChart
      {...others}
      hasPeriod={!noPeriod}
      legend={disableLegend ? "none" : "right"}
      parts={readSlices(first)}
      table={sliceTable(first.name)}
      draw={(slices) =>
        drawPie(slices, first, {
          tooltip: ({ value }) => pieTooltip(first.name, value, slices),
          label: dataLabel ? ({ value }) => `{bold|${shareOf(value, slices, 1)} %}` : undefined,
        })
      }
    />
  );
}

export function pieTooltip(name = "", value: number, slices: readonly Slice[]) {
  // The total covers just the slices passed in: a value of 3 among slices of 3 and 9 gives "3
  // (25,00 %)" and 12.
  const total = grouped(sum(slices.map((slice) => slice.value)));
  return `${escaped(name)}: <b>${grouped(value)} (${shareOf(value, slices, 2)} %)</b><br>Total: <b>${total}</b>`;
}

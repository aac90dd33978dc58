import type { ReactNode } from "react";
import BaseChart, { type FrameProps } from "../BaseChart";
import { escaped, grouped, type Series } from "../series";
import { drawPie, readSlices, shareOf, sliceTable } from "../slices";

interface Props extends Pick<FrameProps, "title" | "description" | "loading" | "errorMessage" | "onRetry"> {
  /** One series, whose points are the slices; with an inner size it becomes a ring. */
  series: readonly Series[];
  /** Controls beside the title. */
  toolbar?: ReactNode;
}

/** The upper half of a pie or ring. */
export default function HalfCircleChart({ series, toolbar, ...others }: Props) {
  const [first = { data: [] }] = series;
  return (
    <BaseChart
      {...others}
      toolBar={toolbar}
      parts={readSlices(first)}
      table={sliceTable(first.name)}
      draw={(slices) =>
        drawPie(
          slices,
          first,
          {
            tooltip: ({ value }) => `${escaped(first.name ?? "")}: <b>${shareOf(value, slices, 1)}%</b>`,
            label: ({ value }) => `{bold|${grouped(value)}} (${shareOf(value, slices, 1)} %)`,
          },
          true,
        )
      }
    />
  );
}

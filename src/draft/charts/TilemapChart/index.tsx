/*
 * Draws a map of equal square tiles, coloured by population. The tiles are sorted once into
 * classes, which serve as the legend's parts. The frame gives the classes to be shown to the table
 * and to drawTiles, where each becomes a scatter series of its own.
 */
import BaseChart, { type FrameProps } from "../BaseChart";
import { PICTURES } from "../BaseChart/ExportMenu";
import type { Part } from "../BaseChart/options";
import { grouped } from "../series";
import { tiles } from "./tiles";

interface Props extends FrameProps {
  serieName?: string;
  noPeriod?: boolean;
}

interface Class extends Part {
  tiles: typeof tiles;
}

/**
 * The lower bound is excluded and the upper one included, so neighbouring classes never share a
 * tile: exactly 5 million falls into "1M - 5M".
 */
const between = (low: number, high: number) =>
  tiles.filter(({ population }) => population > low && population <= high);

const CLASSES: Class[] = [
  { name: "< 1M", color: "#F9EDB3", tiles: between(0, 1e6) },
  { name: "1M - 5M", color: "#FFC428", tiles: between(1e6, 5e6) },
  { name: "5M - 20M", color: "#FF7987", tiles: between(5e6, 20e6) },
  { name: "> 20M", color: "#FF2371", tiles: between(20e6, Number.POSITIVE_INFINITY) },
];
const [COLUMNS, ROWS] = [11, 8];

/** One tile for each state of a country; so far over sample data. */
export default function TilemapChart({ serieName = "", noPeriod, ...others }: Props) {
  return (
    <BaseChart
      {...others}
      hasPeriod={!noPeriod}
      legend="right"
      exportEntries={PICTURES}
      parts={CLASSES}
      table={(classes) => [
        ["", serieName],
        ...classes.flatMap((one) => one.tiles.map(({ name, population }) => [name, population])),
      ]}
      draw={drawTiles}
    />
  );
}

const drawTiles = (classes: readonly Class[]) => (width: number, height: number) => {
  // The smaller side keeps the tiles square: 660 by 400 gives min(60, 50) = 50. The axes reach
  // half a unit beyond the outer tiles, so whole numbers are their centres.
  const side = Math.min(width / COLUMNS, height / ROWS);
  const axis = { type: "value", show: false, min: -0.5 };
  return {
    grid: { left: 0, top: 0, width: side * COLUMNS, height: side * ROWS },
    xAxis: { ...axis, max: COLUMNS - 0.5 },
    yAxis: { ...axis, max: ROWS - 0.5, inverse: true },
    tooltip: {
      trigger: "item",
      formatter: ({ name, value }: { name: string; value: number[] }) =>
        `The population of <b>${name}</b> is <b>${grouped(value[2]!)}</b>`,
    },
    series: classes.map(({ name: className, color, tiles }) => ({
      type: "scatter",
      name: className,
      symbol: "rect",
      symbolSize: side - 2,
      itemStyle: { color },
      label: {
        show: true,
        color: "#000",
        // The index counts within this class, and tiles here means the list of the class, not the
        // imported one.
        formatter: ({ dataIndex }: { dataIndex: number }) => tiles[dataIndex]!.code,
      },
      data: tiles.map(({ name, column, row, population }) => ({ name, value: [column, row, population] })),
    })),
  };
};

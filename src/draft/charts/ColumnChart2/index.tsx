import dayjs, { type ConfigType } from "dayjs";
import "dayjs/locale/pt-br";
import { dayLabel, readColumns } from "../columns";
import StackedChart, { type ColumnProps } from "../StackedChart";
import { readPoint, type Series } from "../series";

interface Props extends ColumnProps {
  series: readonly Series[];
  /** The day of the first point; the others follow day by day, unless they carry their own as `x`. */
  pointStart?: ConfigType;
  /** Stacks to 100 %. */
  percent?: boolean;
}

const DAY = 86_400_000;
/** Beyond this many days, weekdays say nothing any more. */
const QUARTER = 92;

/** Stacked columns, one for each day. */
export default function ColumnChart2({ series, pointStart, ...others }: Props) {
  // The backend keeps days in UTC.
  const dayOf = (date: ConfigType) => Math.floor(dayjs.utc(date).valueOf() / DAY);
  const dated = series.map((one) => ({
    ...one,
    data: one.data.map(readPoint).map((point, order) => ({
      ...point,
      name: undefined,
      x: point.x === undefined ? dayOf(pointStart) + order : dayOf(point.x),
    })),
  }));
  const { categories, columns } = readColumns(dated);
  const days = categories.map((day) => dayjs.utc(Number(day) * DAY).locale("pt-br"));
  return (
    <StackedChart
      {...others}
      columns={columns}
      labels={days.map((day) => (days.length > QUARTER ? day.format("D MMM") : dayLabel(day)))}
      headers={days.map((day) => day.format("DD [de] MMMM"))}
    />
  );
}

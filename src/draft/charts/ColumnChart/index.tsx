import { type Category, dayLabel, monthDayLabel, readColumns } from "../columns";
import StackedChart, { type ColumnProps } from "../StackedChart";
import type { Series } from "../series";

interface Props extends ColumnProps {
  series: readonly Series[];
  /** Without them the points name theirs. */
  categories?: readonly Category[];
  /** The categories are dates in UTC. */
  parseDate?: boolean;
  /** The categories are the days of this month, 0 for January. */
  currentMonth?: number;
  currentYear?: number;
  /** Stacks to 100 %. */
  percent?: boolean;
}

/** Stacked columns over categories; series of the type "line" or "spline" go over them. */
export default function ColumnChart({
  series,
  categories: given,
  parseDate,
  currentMonth,
  currentYear,
  ...others
}: Props) {
  const { categories, columns } = readColumns(series, given);
  const labelOf = (category: Category) => {
    if (parseDate) return dayLabel(category);
    if (currentMonth === undefined || currentYear === undefined) return String(category);
    return monthDayLabel(category, currentMonth, currentYear);
  };
  return <StackedChart {...others} columns={columns} labels={categories.map(labelOf)} />;
}

import { readColumns } from "../columns";
import StackedChart, { type ColumnProps } from "../StackedChart";
import type { Figure } from "../series";

type Figures = { data: readonly Figure[] };

interface Props extends ColumnProps {
  /** The names of the budgets, or one text for all; what is left of them; what is used. */
  series?: readonly [names: readonly string[] | string, available: Figures, used: Figures] | null;
  /** The first and the last budget shown: "1 - 10". */
  barChartIndex?: string;
}

const MOST = 10;

/** How much of each budget is left, as shares of 100 %. */
export default function PercentBarChart({ series, barChartIndex = "", ...others }: Props) {
  const [names = [], available, used] = series ?? [];
  const [first, last] = barChartIndex.split("-").map((text) => Number.parseInt(text, 10));
  const shown = <T,>(list: readonly T[] = []) =>
    first && last ? list.slice(first - 1, Math.min(last, first - 1 + MOST)) : [];

  const labels = typeof names === "string" ? [names] : shown(names);
  const { columns } = readColumns(
    [
      { name: "Disponível", color: "#14b8a6", data: shown(available?.data) },
      { name: "Consumido", color: "#f5a524", data: shown(used?.data) },
    ],
    labels,
  );
  const { currentSelection } = others;
  const selection = available && currentSelection && `${barChartIndex} de ${available.data.length}`;
  return (
    <StackedChart
      {...others}
      hasPeriod={Boolean(currentSelection)}
      currentSelection={selection}
      columns={columns}
      labels={labels}
      percent
      isHorizontal
    />
  );
}

/*
 * Draws monthly sales per product from data that the caller has already loaded.
 */
import { ColumnChart } from "draft";
import type { Series } from "draft/charts/series";

interface Props {
  salesLast12M: { chartData: { series: Series[]; categories: string[] } };
}

export function MonthlySalesChart({ salesLast12M: { chartData } }: Props) {
  // Only `name` and `data` of each series are passed on, so other settings it carries do not reach
  // the chart.
  return (
    <ColumnChart
      title="Total de vendas"
      description="Quantidade de vendas mensal por produto"
      allowDecimals={false}
      categories={chartData.categories}
      series={chartData.series.map(({ name, data }) => ({ name, data }))}
    />
  );
}

/*
 * Draws a chart of how many users fall in each range of points, loaded once when the page opens.
 */
import { useLoad } from "@trevon/core";
import { Center } from "components";
import { ColumnChart } from "draft";
import { paymentsQuantityReportStore } from "stores";
import { chartState } from "../common/useChartRows";

export const PointsPerUserPage = () => (
  <Center>
    <PointsPerUserChart />
  </Center>
);

function PointsPerUserChart() {
  // Until rows arrive the chart gets an empty series, along with the `state` of the load. Labels
  // are turned into strings so that they serve as category names.
  const { rows = [], state } = chartState(useLoad(() => paymentsQuantityReportStore.fetch({ data: {} }), []));
  return (
    <ColumnChart
      {...state}
      title="Pontos por usuários"
      description="Quantidade de usuários por faixa de pontos"
      allowDecimals={false}
      series={[
        { name: "Quantidade de vendedores", data: rows.map(({ label, qtd }) => [String(label), qtd]) },
      ]}
    />
  );
}

import { useLoad } from "@trevon/core";
import { Center } from "components";
import { ColumnChart } from "draft";
import { chartState } from "office/dashboards/common/useChartRows";
import { paymentsQuantityReportStore } from "stores";

export const PointsPerUserPage = () => (
  <Center>
    <PointsPerUserChart />
  </Center>
);

function PointsPerUserChart() {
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

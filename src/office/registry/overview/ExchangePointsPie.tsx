/*
 * Draws a user's point exchanges as a pie, loading while awards are missing and empty when they
 * come without chart data.
 */
import { PieChart } from "draft";
import type { UserResume } from "stores";

export function ExchangePointsPie({ awards }: { awards?: UserResume["awards"] }) {
  return (
    <PieChart
      title="Resgate de pontos"
      description="Distribuição dos pontos utilizados em trocas"
      series={[{ name: "Resgates", data: awards?.chartData ?? [] }]}
      loading={!awards}
      chartHeight={255}
      disableLegend
      disablePaper
      noPeriod
    />
  );
}

/*
 * Draws the report's charts of daily sales, joining participants, progress towards the target and
 * budget use. The two daily charts lay out the days of the campaign as categories and fill them
 * through dailyValues, which ends at the last reported day, so their actual figures stop there
 * while the axis runs on. Loading, error and retry props are handed through to the column charts.
 * The budget chart instead keeps its own page offset and takes no such state.
 */
import { ColumnChart, PercentBarChart, Switch } from "draft";
import { runningTotals } from "draft/charts/sums";
import { useState } from "react";
import { type CampaignPeriod, campaignDays } from "shared/campaign/campaignTime";
import type { BudgetLimitChart, DayCount } from "stores";
import { dailyValues, projection } from "./dailyFigures";

/** How the figures of a chart are coming along. */
export interface ChartState {
  loading?: boolean;
  errorMessage?: string | null;
  onRetry?: () => void;
}

interface DailyProps extends ChartState {
  data: DayCount[];
  campaign: CampaignPeriod;
}

const BY_DAY = { parseDate: true, disablePercent: true, round: true };

export function DailySalesProjectionChart({ data, campaign, ...state }: DailyProps) {
  // Accumulation is on at first and affects the sales columns alone: daily counts of 2, 0, 4, 2
  // show as 2, 2, 6, 8. The projection is a running total either way, so it compares directly with
  // the accumulated columns.
  const [acc, setAcc] = useState(true);
  const days = campaignDays(campaign);
  const sales = dailyValues(days, data);
  return (
    <ColumnChart
      {...state}
      {...BY_DAY}
      title="Vendas por dia"
      description="Quantidade de vendas por dia"
      toolBar={<Switch label="Acumular" fullWidth={false} checked={acc} onChange={setAcc} />}
      categories={days}
      series={[
        { name: "Vendas realizadas", data: acc ? runningTotals(sales) : sales },
        { name: "Projeção", type: "spline", data: projection(days, data) },
      ]}
    />
  );
}

export function ParticipationEvolutionChart({ data, campaign, ...state }: DailyProps) {
  const days = campaignDays(campaign);
  return (
    <ColumnChart
      {...state}
      {...BY_DAY}
      title="Evolução de participação"
      description="Quantidade de participantes que começaram a participar da campanha por dia"
      categories={days}
      series={[
        {
          name: "Aceites na campanha (acumulado)",
          type: "line",
          data: runningTotals(dailyValues(days, data)),
        },
      ]}
    />
  );
}

/**
 * Ten bands from "0-10%" to "90-100%" and an eleventh for the eligible. The counts are matched to
 * them by position, so the data has to come in this order.
 */
const BANDS = [...Array.from({ length: 10 }, (_, tenth) => `${tenth * 10}-${tenth * 10 + 10}%`), "Elegíveis"];

export const TargetProgressChart = ({ data, ...state }: ChartState & { data: number[] }) => (
  <ColumnChart
    {...state}
    disablePercent
    allowDecimals={false}
    title="Progresso dos participantes"
    description="Quantidade de participantes por realização da meta"
    categories={BANDS}
    series={[{ name: "Vendedores", data }]}
  />
);

const BARS = 10;

export function BudgetChart({ series }: { series: BudgetLimitChart }) {
  // Number of bars before the current page, moved in steps of BARS. Going back stops at 0, and
  // going on needs bars beyond the page: with 23 bars the offset reaches 20 and stays, because 23
  // > 30 is false.
  const [skipped, setSkipped] = useState(0);
  const count = series[1].data.length;
  // The upper end is not cut to the number of bars, so the last page of 23 reads "21 - 30".
  const barChartIndex = `${skipped + 1} - ${skipped + BARS}`;
  return (
    <PercentBarChart
      title="Limite de orçamento"
      description="Acompanhe os dados de orçamento da campanha"
      series={series}
      barChartIndex={barChartIndex}
      currentSelection={barChartIndex}
      chartHeight={count === 1 ? 200 : undefined}
      onBack={() => setSkipped(Math.max(0, skipped - BARS))}
      onNext={() => count > skipped + BARS && setSkipped(skipped + BARS)}
    />
  );
}

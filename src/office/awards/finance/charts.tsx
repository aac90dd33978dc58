/*
 * Builds four charts of points from one factory. Each call of panel fixes a store, the texts and
 * the measure, and returns a component that loads the rows of a company for its chosen year.
 * byMonth turns these rows into columns, slices into a pie.
 */
import { useLoad } from "@trevon/core";
import { ColumnChart, PieChart } from "draft";
import { observer } from "mobx-react-lite";
import { lastingPeriod } from "shared/period/Period";
import {
  pointsByMonthFilterStore,
  pointsByYearFilterStore,
  redemptionsByMonthFilterStore,
  redemptionsByYearFilterStore,
} from "stores";
import { byMonth, type Measure, slices } from "./series";

interface Panel extends Measure {
  /**
   * The type of one store stands for all four, so a store passed in must fit its shape.
   */
  store: typeof pointsByMonthFilterStore;
  title: string;
  description: string;
  /**
   * Goes into the request as it is; the two charts of redeemed points leave it undefined.
   */
  groupName?: string;
  isPie?: boolean;
}

/** A chart of one year of a company. Each keeps a year of its own. */
function panel({ store, title, description, groupName, isPie, ...measure }: Panel) {
  // Made when panel is called, outside the component, so the year outlasts an unmount and turning
  // one chart leaves the others where they are.
  const period = lastingPeriod({ unit: "year" });
  return observer(function PointsChart({ companyId }: { companyId: number }) {
    const year = Number(period.year);
    const load = useLoad(
      () => store.fetch({ data: { created_year: year, companyId, groupName } }),
      [year, companyId],
    );
    // Without a current answer the chart gets no rows, but its frame and year buttons stay.
    const rows = (!load.outdated && load.answer) || [];
    const frame = {
      title,
      description,
      loading: load.busy,
      errorMessage: load.errorMessage,
      onRetry: load.reload,
      currentSelection: period.year,
      onBack: period.back,
      onNext: period.next,
    };
    return isPie ? (
      <PieChart {...frame} series={slices(rows, measure)} />
    ) : (
      <ColumnChart {...frame} {...byMonth(rows, measure)} />
    );
  });
}

/**
 * "as const" keeps the field names as literals; as plain strings they would not fit Measure.
 */
const redeemed = { title: "Resgate de pontos", name: "award_name", points: "trade_points" } as const;
const delivered = {
  title: "Distribuição de pontos",
  description: "Distribuição dos pontos entregues à usuários",
  name: "regional_name",
  points: "points_sum",
} as const;

export const ExchangePointsByMonthChart = panel({
  ...redeemed,
  store: redemptionsByMonthFilterStore,
  description: "Distribuição dos pontos utilizados dividido por mês",
});

export const ExchangePointsByYearPie = panel({
  ...redeemed,
  store: redemptionsByYearFilterStore,
  description: "Distribuição dos pontos utilizados em trocas",
  isPie: true,
});

export const DeliveredPointsByMonthChart = panel({
  ...delivered,
  store: pointsByMonthFilterStore,
  groupName: "created_month",
  first: "RRJ",
});

export const DeliveredPointsByRegionPie = panel({
  ...delivered,
  store: pointsByYearFilterStore,
  groupName: "created_year",
  isPie: true,
});

/*
 * Prepares what the charts of a sales screen share: the regionals to choose from and two sets of
 * filters. The sets differ only in their start, one at the start of the period and one earlier,
 * and carry the chosen regional along.
 */
import { UserStore } from "@trevon/core";
import type { Period } from "shared/period/Period";
import { filterChoices } from "stores";
import { DDDS } from "../common/areaCodes";
import type { ChartFilters } from "../common/useChartRows";
import { useRegionals } from "../common/useRegionals";

export interface SalesContext extends Required<Pick<ChartFilters, "companyId" | "merchantMode">> {
  period: Period;
}

type OwnFilters = Pick<ChartFilters, "valueField"> & Partial<ChartFilters>;

/** The month and the regionals of a sales screen, joined with its own filters. For an observer. */
export function useSalesFilters({ companyId, merchantMode, period }: SalesContext, own: OwnFilters) {
  const { start: startDateLoja, end: endDate } = period;
  // Two months back from the first of the current one: in January this is November 1, so three
  // calendar months are covered.
  const startDate = period.currentDate.startOf("month").subtract(2, "month").toISOString();
  const scope = { date_start: startDate, date_end: endDate, company_id: companyId };
  const regionals = useRegionals(
    () => filterChoices.salesRegionals({ ...scope, merchant_mode: merchantMode }),
    [endDate, companyId, merchantMode, own.valueField],
  );
  const { regional, initialized } = regionals;
  const legacyId = UserStore.logged?.legacyId;
  // The screen's own filters come last and replace any default above them.
  const quarter: ChartFilters = {
    startDate,
    endDate,
    regional,
    ddd: DDDS,
    loja: [],
    merchantMode,
    legacyId,
    companyId,
    initialized,
    ...own,
  };
  return { period, regionals, scope, quarter, month: { ...quarter, startDate: startDateLoja } };
}

export type SalesFilters = ReturnType<typeof useSalesFilters>;

import { type Load, useLoad } from "@trevon/core";
import { useSettled } from "shared/hooks/useSettled";
import type { ReportRowsCollection } from "stores";

/** The filters that a dashboard hands to each of its charts. */
export interface ChartFilters {
  /** The first and the last millisecond, as ISO texts in UTC. */
  startDate: string;
  endDate: string;
  regional: string[];
  ddd: number[];
  /** Networks. */
  rede?: string[];
  loja?: string[];
  cpfs?: string[];
  codigosLoja?: string[];
  merchantMode?: boolean;
  legacyId?: number | null;
  companyId: number;
  valueField: "sales_count" | "points_sum";
  /** The regionals are those of this window and company. */
  initialized: boolean;
}

/** The filters as the analytics service names them. */
export const requestFields = (filters: ChartFilters) => ({
  legacy_id: filters.legacyId,
  regional_name: filters.regional,
  shop_ddd: filters.ddd,
  shop_group: filters.rede,
  loja: filters.loja,
  date_start: filters.startDate,
  date_end: filters.endDate,
  merchant_mode: filters.merchantMode,
  company_id: filters.companyId,
});

/** Rows only while they fit what was asked: a chart without any keeps its last drawing under the overlay. */
export function chartState<Row>({ answer, outdated, busy, errorMessage, reload }: Load<Row[]>) {
  const rows = outdated || busy || errorMessage ? undefined : answer;
  return { rows, state: { loading: !rows && !errorMessage, errorMessage, onRetry: reload } };
}

interface Request {
  initialized: boolean;
  /** From the filters; a burst of changes within `delay` milliseconds gives one request. */
  fields: object;
  delay: number;
  /** The chart's own, which take effect at once. */
  fixed?: object;
}

/** Loads the rows of one chart, and again whenever its request would read differently. */
export function useChartRows<Row extends object>(
  store: ReportRowsCollection<Row>,
  { initialized, fields, delay, fixed }: Request,
) {
  const query = useSettled(initialized ? JSON.stringify(fields) : "", delay);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the fields are compared by their content, and wait until the reader has made a choice
  const load = useLoad(
    () => (query ? store.fetch({ data: { ...fields, ...fixed } }) : undefined),
    [query, JSON.stringify(fixed)],
  );
  return chartState<Row>(load);
}

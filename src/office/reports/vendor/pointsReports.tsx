/*
 * Offers two views of the same points store, by sale and by hierarchy level, through one shared
 * grid. Each view picks its columns from the vendor's realm; the first asks the loaded realm
 * settings, the second uses fixed realm names. PointsGrid adds the company, a refresh time and the
 * company's own columns.
 */
import { useLoad } from "@trevon/core";
import { VendorOnly } from "components";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Period } from "shared/period/Period";
import { pointsReportStore, type Vendor, vendorsStore } from "stores";
import { platformMonth } from "../frame/periods";
import { MonthlyReport, NO_PERMISSION, type ReportProps } from "../frame/Report";
import { companyColumns, handleAppColumns, handleDefaultColumns } from "./pointsColumns";

/**
 * Two periods, so choosing a month in one report leaves the other where it was.
 */
const pointsMonth = platformMonth();
const hierarchyMonth = platformMonth();

/** One row for each registered sale. */
export function PointsReport() {
  const realms = useLoad(() => vendorsStore.realm(), []).answer;
  // Until the realms have loaded this gives undefined, so the default columns show first and may
  // then change.
  const showRealmInReport = (realm: string) => realms?.find(({ name }) => name === realm)?.showRealmInReport;
  return (
    <VendorOnly message={NO_PERMISSION}>
      {(vendor) => (
        <PointsGrid vendor={vendor} period={pointsMonth}>
          {showRealmInReport(vendor.realm) ? handleAppColumns() : handleDefaultColumns(vendor.realm)}
        </PointsGrid>
      )}
    </VendorOnly>
  );
}

/** One row for each person who earns from a sale. */
export const PointsByHierarchyReport = () => (
  <VendorOnly message={NO_PERMISSION}>
    {(vendor) => (
      <PointsGrid vendor={vendor} period={hierarchyMonth} filter={{ groupByPoint: true }}>
        {["brantel", "quenby"].includes(vendor.realm)
          ? handleAppColumns({ isGrouped: true })
          : handleDefaultColumns(vendor.realm, { isGrouped: true })}
      </PointsGrid>
    )}
  </VendorOnly>
);

interface Props extends Pick<ReportProps, "filter" | "children"> {
  vendor: Vendor;
  period: Period;
}

/**
 * The caller's filter is spread last, so its fields win over companyId and date.
 */
const PointsGrid = observer(function PointsGrid({ vendor, period, filter, children }: Props) {
  const { companyId } = vendor;
  const date = useRefreshTime(period.currentDate, companyId);
  return (
    <MonthlyReport
      store={pointsReportStore}
      period={period}
      navigator="picker"
      filter={{ companyId, date, ...filter }}
    >
      {children}
      {companyColumns(vendor)}
    </MonthlyReport>
  );
});

/** When a month or company was last chosen: with it, picking the month that is shown loads it again. */
function useRefreshTime(month: object, companyId: number) {
  const [last, setLast] = useState<{ month: object; companyId: number; time?: number }>({ month, companyId });
  // Months are compared by identity, so a new object for the same month also counts as a choice.
  // Setting state during render makes React render again at once; the stored values then match,
  // which ends the loop. Before the first change the time is undefined.
  if (last.month !== month || last.companyId !== companyId) setLast({ month, companyId, time: Date.now() });
  return last.time;
}

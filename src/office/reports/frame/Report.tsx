import { DataGridFetch, type DataGridFetchProps, type Model } from "@trevon/core";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import type { Period } from "shared/period/Period";
import type { ReportRow } from "stores";

export type ReportProps = DataGridFetchProps<Model<ReportRow>>;

/** Stands in place of a report that the user may not see, or that has no vendor to be about. */
export const NO_PERMISSION = "Solicite permissão";

/** The grid of a report. It has no totals: those of one page would be taken for the whole period's. */
export const Report = (props: ReportProps) => (
  <DataGridFetch searchableFields={["all"]} disableSummary {...props} />
);

interface MonthlyProps extends ReportProps {
  period: Period;
  /** How the user gets to another month. */
  navigator?: "picker" | "arrows" | "none";
}

/** A report of one month, which its requests and its file carry. */
export const MonthlyReport = observer(function MonthlyReport(props: MonthlyProps) {
  const { period, navigator = "arrows", filter, ...others } = props;
  const { year, month } = period;
  return (
    <Report
      {...others}
      filter={{ year, month, ...filter }}
      titleBar={
        navigator !== "none" && <PeriodNavigator period={period} showPicker={navigator === "picker"} />
      }
      exportFile={(name) => name.replace("reports-controller", `${year}-${month}`)}
    />
  );
});

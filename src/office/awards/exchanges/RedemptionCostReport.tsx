/*
 * Lists what redemptions cost in one month. The navigator in the title bar and the filter share
 * one period object, so moving to another month changes the filter. That works only while the
 * component is an observer that reads year and month as it draws.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { usePeriod } from "shared/period/Period";
import { exchangeFinancialReportStore } from "stores";

export const RedemptionCostReport = observer(function RedemptionCostReport() {
  const period = usePeriod();
  return (
    <DataGridFetch
      store={exchangeFinancialReportStore}
      filter={{ year: period.year, month: period.month }}
      orderBy="id asc"
      titleBar={<PeriodNavigator period={period} showPicker />}
    >
      <DataGridColumn title="Id" field="id" width={70} />
      <DataGridColumn title="Key" field="key" />
      <DataGridColumn title="Código do integrador" field="integrationCode" />
      <DataGridColumn title="Custo" field="custo" formatter="figure" />
      <DataGridColumn title="Data" field="created" formatter="date" />
    </DataGridFetch>
  );
});

/*
 * Turns the server's list of report views into one tab each. The list loads once on mount, and a
 * tab's grid then builds its own store, filter and columns from the view's options. Master
 * administrators also get a button to the access page.
 */
import SettingsIcon from "@mui/icons-material/SettingsOutlined";
import { Paper } from "@mui/material";
import { useLoad, useRouter } from "@trevon/core";
import { GridTabs, Span, SpanProgress } from "components";
import { Button, EmptyMessage, LoadFailures, PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { isMaster } from "shared/roles";
import { type ReportView, reportsStore, vendorsStore } from "stores";
import { NamedColumns } from "../frame/columns";
import { platformMonth } from "../frame/periods";
import { Report } from "../frame/Report";

/**
 * One month for the whole module: stepping it in one tab moves the other monthly tabs too.
 */
const period = platformMonth();

/** The reports that are defined on the server, as far as the user may see them. */
export const CustomReportTabs = observer(function CustomReportTabs() {
  const router = useRouter();
  const { loaded, errorMessage } = useLoad(() => reportsStore.list(), []);
  // A failure ends the wait as well, so the page goes on to show the failure and the empty message
  // instead of spinning on.
  if (!loaded && !errorMessage)
    return (
      <Span>
        <SpanProgress />
      </Span>
    );
  const tabs = (reportsStore.listResult ?? []).map((view) => ({
    value: view.viewName,
    label: view.name,
    page: <ViewGrid view={view} />,
  }));
  return (
    <Span vertical>
      {isMaster() && (
        <Button
          startIcon={<SettingsIcon />}
          sx={{ flexShrink: 0 }}
          onClick={() => router.pushSubpage("manage")}
        >
          Gerenciar relatórios
        </Button>
      )}
      <LoadFailures />
      {tabs.length > 0 ? (
        <GridTabs tabs={tabs} />
      ) : (
        <Paper>
          <EmptyMessage content="Nenhum relatório customizado encontrado" />
        </Paper>
      )}
    </Span>
  );
});

const ViewGrid = observer(function ViewGrid({ view }: { view: ReportView }) {
  // The initializer runs once per mount, so a new render keeps the store and its rows. A different
  // view needs a new mount.
  const [store] = useState(() => reportsStore.rowsOf(view));
  // The option called filter is a flag, not a filter. A view without options has no columns and no
  // month.
  const { filter: isMonthly, columns = [] } = view.options ?? {};
  // A monthly view gets the company, null while no vendor is current, and the month's label such
  // as 05/2024. Other views get an empty filter.
  return (
    <Report
      store={store}
      filter={
        isMonthly ? { companyId: vendorsStore.currentVendor?.companyId ?? null, Mês: period.label } : {}
      }
      searchableFields={columns}
      titleBar={!!isMonthly && <PeriodNavigator period={period} />}
    >
      <NamedColumns names={columns} untyped />
    </Report>
  );
});

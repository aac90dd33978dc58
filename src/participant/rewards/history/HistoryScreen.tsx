/*
 * Holds the state that the statement, redemptions and sales tabs share: the period filter, the
 * current tab and the sale being looked at. The filter is edited in the app bar and spread into
 * each tab, so one change reaches all the lists. A press on a sale travels up through resolveModal
 * and opens the dialog, which lies outside the tabs.
 */
import { UserStore } from "@trevon/core";
import { DateFilter, SwipeableTabs } from "components";
import type { PeriodFilter } from "components/molecules/DateFilter";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { useAppBar } from "shared/hooks/useAppBar";
import type { Sale } from "stores";
import { RedemptionsTab } from "./RedemptionsTab";
import { SaleDialog } from "./SaleDialog";
import { SaleStatusLegend } from "./SaleStatusLegend";
import { SalesHistoryTab } from "./SalesHistoryTab";
import { StatementTab } from "./StatementTab";

/**
 * Must equal the position of "Vendas" in the tabs below. It decides when the legend appears, and
 * slice(0, 2) relies on it to leave out the sales.
 */
const SALES_TAB = 2;

/** What has become of the participant's points, redemptions and sales. */
export const HistoryScreen = observer(function HistoryScreen() {
  const [filter, setFilter] = useState<PeriodFilter>({ dateFilter: 90, order: "desc" });
  const [tab, setTab] = useState(0);
  const [sale, setSale] = useState<Sale | null>(null);

  // Memoised so that opening or closing a sale does not hand useAppBar a new element; only the
  // filter and the tab change it.
  const buttonBar = useMemo(
    () => (
      <>
        <DateFilter defaultValue={filter} onChange={setFilter} />
        {tab === SALES_TAB && <SaleStatusLegend />}
      </>
    ),
    [filter, tab],
  );
  useAppBar("buttonBar", buttonBar);

  const tabs = [
    { name: "Extrato", page: <StatementTab {...filter} /> },
    { name: "Resgates", page: <RedemptionsTab {...filter} /> },
    { name: "Vendas", page: <SalesHistoryTab {...filter} resolveModal={setSale} /> },
  ];
  return (
    <>
      <SwipeableTabs
        variant="fullWidth"
        dataProvider={UserStore.customFlags?.onlyAwards ? tabs.slice(0, SALES_TAB) : tabs}
        itemRenderer={({ page }) => page}
        onChange={setTab}
      />
      <SaleDialog sale={sale} onClose={() => setSale(null)} />
    </>
  );
});

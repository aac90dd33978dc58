/*
 * Lays out what the sales screens share: a toolbar of filters and a grid of charts, with places
 * for each screen's own controls and charts. It keeps no filter state itself; everything comes in
 * through `filters`. The regionals and the period are changed here through those shared objects,
 * while `quarter` and `month` are spread into the charts as ready props. Some charts appear only
 * for certain companies.
 */
import { ModalBusy, Toolbar } from "components";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { BRANTEL_COMPANY, PRE_SALES_COMPANY } from "shared/companies";
import { useSettled } from "shared/hooks/useSettled";
import { hasRole } from "shared/roles";
import { makeStyles } from "tss-react/mui";
import { Cell, ChartGrid } from "../common/ChartGrid";
import { SelectMany } from "../common/SelectMany";
import { PreSalesByDayChart, PreSalesByProductChart } from "./preSalesCharts";
import { SalesByDayChart, SalesByMonthChart, SellerStatusChart } from "./salesCharts";
import type { SalesFilters } from "./useSalesFilters";

interface Props {
  filters: SalesFilters;
  /** The screen's own controls: before the regionals, before the month, and last. */
  pickers: ReactNode;
  /**
   * Optional, as is `last`: a screen that leaves them out simply has no control in that place.
   */
  select?: ReactNode;
  last?: ReactNode;
  /** The screen's own charts. */
  children: ReactNode;
}

/**
 * The controls wrap onto new lines on narrow screens. The `>` limits the growing width to
 * autocompletes that are direct children of the toolbar's div, so a picker wrapped in another
 * element would not stretch; a fragment adds no element and does no harm.
 */
const useStyles = makeStyles()((theme) => ({
  controls: {
    width: "100%",
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    gap: theme.spacing(1, 2),
    paddingTop: theme.spacing(0.5),
    "& > .MuiAutocomplete-root": { flex: "1 1 220px" },
  },
}));

/** The controls and charts that both sales screens have. */
export const SalesFrame = observer(function SalesFrame({ filters, pickers, select, last, children }: Props) {
  const { classes } = useStyles();
  // The object in `regionals` goes to both the picker and the grid, so the two work on the same
  // choice.
  const { period, regionals, quarter, month } = filters;
  // A quick answer comes without a flash of the cover.
  const isWaiting = useSettled(regionals.fetchingRegional, 200);
  // Needed only for the seller status chart, which also requires the matching company; either
  // condition alone does not show it.
  const isAdministrator = hasRole("master", "administrator");
  return (
    <>
      <Toolbar>
        <div className={classes.controls}>
          {pickers}
          <SelectMany
            label="Regional"
            noneText=""
            options={regionals.allRegional}
            value={regionals.regional}
            onChange={regionals.choose}
          />
          {select}
          <PeriodNavigator showPicker period={period} />
          {last}
        </div>
      </Toolbar>
      <ModalBusy busy={isWaiting} />
      <ChartGrid regionals={regionals}>
        {month.companyId === PRE_SALES_COMPANY && (
          <>
            <Cell width={8}>
              <PreSalesByDayChart />
            </Cell>
            <Cell width={4}>
              <PreSalesByProductChart />
            </Cell>
          </>
        )}
        <Cell width={8}>
          <SalesByDayChart {...quarter} />
        </Cell>
        <Cell width={4}>
          <SalesByMonthChart {...quarter} />
        </Cell>
        {children}
        {month.companyId === BRANTEL_COMPANY && isAdministrator && (
          <Cell width={4}>
            <SellerStatusChart {...month} />
          </Cell>
        )}
      </ChartGrid>
    </>
  );
});

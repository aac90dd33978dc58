/*
 * Shows a vendor's invoices for one year, with filters for regional and DDD above four charts. The
 * year and the company decide which regionals are loaded; those, the DDDs and the user's own
 * merchants form one set of filters that goes to every chart. The charts wait for `initialized`,
 * so none asks before the regionals fit the year and company.
 */
import { UserStore } from "@trevon/core";
import { Toolbar, VendorOnly } from "components";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { lastingPeriod } from "shared/period/Period";
import { filterChoices } from "stores";
import { INVOICE_DDDS } from "../common/areaCodes";
import { Cell, ChartGrid } from "../common/ChartGrid";
import { SelectMany } from "../common/SelectMany";
import type { ChartFilters } from "../common/useChartRows";
import { useRegionals } from "../common/useRegionals";
import {
  InvoiceStatusEvolutionChart,
  InvoicesPerUserChart,
  InvoiceTypeByRegionChart,
  InvoiceYearlyChart,
} from "./invoiceCharts";

/**
 * Kept outside the component, so the chosen year outlives the page and is there again on the next
 * visit.
 */
const year = lastingPeriod({ unit: "year" });

/** The invoices that participants registered for the current vendor, year by year. */
export const InvoiceDashboard = () => (
  <VendorOnly>{({ companyId }) => <Invoices companyId={companyId} />}</VendorOnly>
);

const Invoices = observer(function Invoices({ companyId }: { companyId: number }) {
  const { start: startDate, end: endDate } = year;
  const [ddd, setDdd] = useState(INVOICE_DDDS);
  // The end alone identifies the year, since the start moves along with it.
  const regionals = useRegionals(
    () => filterChoices.invoiceRegionals({ date_start: startDate, date_end: endDate, company_id: companyId }),
    [endDate, companyId],
  );
  const { regional, initialized } = regionals;
  // A user with merchants sends their names as networks and turns merchant mode on; without any,
  // the list is empty and the mode off.
  const merchants = UserStore.logged?.merchants ?? [];
  const filters: ChartFilters = {
    startDate,
    endDate,
    regional,
    ddd,
    companyId,
    initialized,
    rede: merchants.map(({ alternativeName }) => alternativeName),
    loja: [],
    merchantMode: merchants.length > 0,
    legacyId: UserStore.logged?.legacyId,
    valueField: "sales_count",
  };
  return (
    <>
      <Toolbar>
        <SelectMany
          label="Regional"
          options={regionals.allRegional}
          value={regional}
          onChange={regionals.choose}
        />
        <SelectMany label="DDD" options={INVOICE_DDDS} value={ddd} onChange={setDdd} />
        <PeriodNavigator period={year} />
      </Toolbar>
      <ChartGrid regionals={regionals}>
        <Cell width={8}>
          <InvoiceStatusEvolutionChart {...filters} />
        </Cell>
        <Cell width={4}>
          <InvoiceYearlyChart {...filters} />
        </Cell>
        <Cell width={12}>
          <InvoiceTypeByRegionChart {...filters} />
        </Cell>
        <Cell width={12}>
          <InvoicesPerUserChart {...filters} />
        </Cell>
      </ChartGrid>
    </>
  );
});

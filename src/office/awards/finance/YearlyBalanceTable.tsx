/*
 * Shows a year of balances in a grid with one row for each participant and twelve month columns.
 * The tab does not touch the filter: it changes which fields the month columns and their sums
 * read. The year goes into the filter as well as into the titles and field names of the months.
 */
import { DataGridColumn, DataGridFetch, UserStore } from "@trevon/core";
import { GridTabs } from "components";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { lastingPeriod } from "shared/period/Period";
import { legacyFinancialBalancesStore } from "stores";

/**
 * Made once for the module, not in the component, so the chosen year outlasts an unmount.
 */
const period = lastingPeriod({ unit: "year" });

/** By the letter that the month fields of the tab begin with. */
const TABS = [
  { value: "p", label: "Transferências" },
  { value: "t", label: "Trocas" },
  { value: "s", label: "Saldo" },
] as const;
/**
 * The tab state takes its type from these keys, so a new tab needs an entry here as well as in
 * TABS.
 */
const FILE_NAMES = { p: "transferencias", t: "trocas", s: "saldo" };

/**
 * "01" to "12", with the leading zero that the field names and titles need.
 */
const MONTHS = Array.from({ length: 12 }, (_, i) => String(i + 1).padStart(2, "0"));

/** What each participant received, exchanged and kept, month by month. */
export const YearlyBalanceTable = observer(function YearlyBalanceTable({ companyId }: { companyId: number }) {
  const [tab, setTab] = useState<keyof typeof FILE_NAMES>("p");
  const { year } = period;
  // Tab "p", month "03" and year "2024" give the title "03/2024" and the field "p0324". The title
  // is the same on every tab and so can serve as the column's key.
  const months = MONTHS.map((month) => ({ title: `${month}/${year}`, field: tab + month + year.slice(2) }));
  return (
    <GridTabs tabs={TABS} value={tab} onChange={setTab} height={714}>
      <DataGridFetch
        store={legacyFinancialBalancesStore}
        filter={{ ano: year, companyId, userId: UserStore.logged?.id }}
        orderBy="usuario_nome"
        searchableFields={["usuario_nome"]}
        titleBar={<PeriodNavigator period={period} />}
        fieldsToSummary={months.map(({ field }) => ({ field, numeric: true }))}
        exportFile={(name) => `${FILE_NAMES[tab]}_${name.replace("legacy-", "")}`}
      >
        <DataGridColumn title="Nome" field="usuario_nome" width={200} pinned="left" />
        <DataGridColumn title="CPF ou Código" field="cpf" width={200} pinned="left" />
        <DataGridColumn title="UF" field="regional" width={90} pinned="left" />
        <DataGridColumn title="PDV" field="pdv" width={220} pinned="left" />
        <DataGridColumn title="Código PDV" field="cod_pdv" width={120} pinned="left" />
        <DataGridColumn title="Rede" field="rede" width={150} pinned="left" />
        <DataGridColumn title="Nível" field="nivel" width={80} pinned="left" />
        <DataGridColumn title="Saldo" field="saldo_usuario" width={120} pinned="left" formatter="figure" />
        {months.map((month) => (
          <DataGridColumn key={month.title} {...month} formatter="figure" />
        ))}
      </DataGridFetch>
    </GridTabs>
  );
});

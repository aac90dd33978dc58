/*
 * Shows the ledger of user transactions in `StatementGrid`, for a month or for a single user, and
 * adds the columns of its own.
 */
import { DataGridColumn, type Id } from "@trevon/core";
import { useEffect } from "react";
import { lastingPeriod } from "shared/period/Period";
import { userTransactionsLedgerReportStore as store } from "stores";
import { FIRST_MONTH, StatementGrid } from "./StatementGrid";

const period = lastingPeriod({ min: FIRST_MONTH });

/** The movements of points of all participants in one month, or all those of one user. */
export function TransactionsStatementGrid({ userId }: { userId?: Id }) {
  // The store outlives the component, so its rows are dropped on leaving; otherwise the next
  // user's page could begin with them.
  useEffect(() => () => store.assign({ models: [] }), []);
  return (
    <StatementGrid key={userId} store={store} period={period} userId={userId} controlBar="Extrato">
      <DataGridColumn title="App" field="app" />
      <DataGridColumn title="Tipo" field="transactionType" />
      <DataGridColumn title="Detalhe" field="detail" />
      <DataGridColumn title="Situação do prêmio" field="description" />
    </StatementGrid>
  );
}

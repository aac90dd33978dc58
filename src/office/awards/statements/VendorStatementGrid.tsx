/*
 * Shows the transactions of the vendor in `StatementGrid`, which filters by month and company as
 * it gets no `userId`.
 */
import { DataGridColumn } from "@trevon/core";
import { lastingPeriod } from "shared/period/Period";
import { vendorTransactionsReportStore } from "stores";
import { FIRST_MONTH, StatementGrid } from "./StatementGrid";

/**
 * Made once for the module, so the grid keeps the same object between renders.
 */
const period = lastingPeriod({ min: FIRST_MONTH });

/** The movements of points on the current vendor's own account. */
export function VendorStatementGrid() {
  return (
    <StatementGrid store={vendorTransactionsReportStore} period={period}>
      <DataGridColumn title="Tipo" field="transactionType" />
      <DataGridColumn title="Descrição" field="description" />
    </StatementGrid>
  );
}

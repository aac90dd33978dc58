/*
 * Lists the transactions of one account through UserGrid, newest id first. The filter goes by the
 * account and not by the user, and without an `accountId` the grid stays empty and nothing is
 * requested.
 */
import { DataGridColumn } from "@trevon/core";
import { userTransactionsReportStore } from "stores";
import { UserGrid } from "./UserGrid";

export function UserTransactionsGrid({ accountId }: { accountId?: number }) {
  return (
    <UserGrid
      title="Transações"
      store={userTransactionsReportStore}
      filter={{ accountId }}
      searchableFields={["id", "description"]}
    >
      <DataGridColumn title="ID" field="id" width={80} />
      <DataGridColumn title="Descrição" field="description" />
      <DataGridColumn title="Data" field="transactionDate" formatter="dateTime" />
      <DataGridColumn title="Valor" field="amount" />
      <DataGridColumn title="Detalhe" field="typeDescription" />
      <DataGridColumn title="Fornecedor" field="companyName" />
      <DataGridColumn title="Campanha" field="campaignName" />
    </UserGrid>
  );
}

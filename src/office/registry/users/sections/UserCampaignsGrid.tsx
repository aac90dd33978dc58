/*
 * Shows a user's campaigns with their dates, validated sales and earnings, and empties the store's
 * rows when it leaves the screen. A missing balance is shown as zero.
 */
import { DataGridColumn, DataGridFetch, figure, type Id } from "@trevon/core";
import { useEffect } from "react";
import { campaignUsersStore } from "stores";

export function UserCampaignsGrid({ id }: { id: Id }) {
  // `campaignUsersStore` is shared with other grids, so the rows are dropped on unmount lest the
  // next one start with this user's. A change of `id` does not run this; there the `key` below
  // mounts a fresh grid instead.
  useEffect(() => () => campaignUsersStore.assign({ models: [] }), []);
  return (
    <DataGridFetch
      key={id}
      store={campaignUsersStore}
      filter={{ userId: id }}
      orderBy="id desc"
      searchableFields={["campaign.name", "campaign.company.name"]}
    >
      <DataGridColumn title="Campanha" field="campaign.name" />
      <DataGridColumn title="Fornecedor" field="campaign.company.name" />
      <DataGridColumn title="Data de aceite" field="agreementDate" formatter="date" />
      <DataGridColumn title="Data de rejeite" field="rejectionDate" formatter="date" />
      <DataGridColumn title="Data início" field="campaign.campaignStart" formatter="day" />
      <DataGridColumn title="Data fim" field="campaign.campaignEnd" formatter="day" />
      <DataGridColumn title="Vendas validadas" field="count" />
      <DataGridColumn
        title="Ganho financeiro"
        field="balance"
        formatter={(balance) => `${figure(balance ?? 0)} zerins`}
      />
      <DataGridColumn title="Status" field="campaignUserStatus.description" />
      <DataGridColumn title="Detalhe" field="campaignUserStatusDetail.description" />
    </DataGridFetch>
  );
}

/*
 * Lists the campaigns in a searchable grid, highest id first, and opens the subpage of the one
 * that is clicked. Loading is left to the grid, which gets the store, the order and the searchable
 * fields.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { campaignsStore } from "stores";

/** The campaigns of all companies. */
export function TrackedCampaignList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={campaignsStore}
        orderBy="id desc"
        searchableFields={["id", "name", "internalName"]}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={70} />
        <DataGridColumn title="Imagem" field="picture" width={80} renderer="image" />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Nome Interno" field="internalName" />
      </DataGridFetch>
    </Span>
  );
}

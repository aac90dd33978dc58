/*
 * Lists the plain stores, highest id first, and opens the subpage of a clicked row. Only id and
 * creation date are selected for the rows, although the search covers the name too.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { plainStoresStore } from "stores";

export function PlainStoreList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={plainStoresStore}
        select={["id", "created"]}
        orderBy="id desc"
        searchableFields={["name", "id"]}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={50} />
        <DataGridColumn title="Data de Criação" field="created" formatter="dateTime" />
      </DataGridFetch>
    </Span>
  );
}

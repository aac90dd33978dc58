/*
 * Lists the stores in a searchable grid, highest id first, with a button to add one. A click on a
 * row opens its subpage, and the last column draws an edit button from the row's id.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, EditButton, Span } from "components";
import { storesStore } from "stores";

export function StoreList() {
  const router = useRouter();
  // The search also covers the CPF of clients and sellers, which no column shows, so a row can
  // match without a visible reason.
  return (
    <Span>
      <DataGridFetch
        store={storesStore}
        orderBy="id desc"
        searchableFields={["name", "clientCpf", "sellerCpf"]}
        controlBar={<AddButton label="Adicionar loja" />}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={70} />
        <DataGridColumn title="Razão social" field="stateDocument" />
        <DataGridColumn title="Nome Fantasia" field="stateDocument" />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="CNPJ" field="cnpj" width={140} />
        <DataGridColumn title="" width={60} render={(_, __, { id }) => <EditButton id={id} />} />
      </DataGridFetch>
    </Span>
  );
}

/*
 * Lists the vendors, newest id first, with a button to add one above the grid and one to edit on
 * each row. Rows come from `vendorsStore`, and the search covers the id, the realm and the
 * company's name.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { AddButton, EditButton, Span } from "components";
import { vendorsStore } from "stores";

export function VendorList() {
  // The last column has no field and draws its button from the row's own id.
  return (
    <Span>
      <DataGridFetch
        store={vendorsStore}
        orderBy="id desc"
        searchableFields={["id", "realm", "company.name"]}
        controlBar={<AddButton label="Adicionar fornecedor" />}
      >
        <DataGridColumn title="Id Fornecedor" field="id" width={100} />
        <DataGridColumn title="Id Empresa" field="companyId" width={100} />
        <DataGridColumn title="APP" field="realm" width={120} />
        <DataGridColumn title="Empresa" field="company.name" />
        <DataGridColumn title="Criado em" field="created" formatter="date" />
        <DataGridColumn
          title=""
          width={60}
          render={(_, __, { id }) => <EditButton id={id} label="Editar Fornecedor" />}
        />
      </DataGridFetch>
    </Span>
  );
}

/*
 * Lists the networks in a searchable grid, where a click on a row goes to the router's pushSubpage
 * and the last column offers an edit button for the same row. The order puts managed networks
 * first, then validated ones, then goes by id, so a network that is only validated comes after a
 * managed one whatever their ids are. No filter is given, unlike in the checkpoint list, so the
 * grid is not narrowed to one company.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, EditButton, Span } from "components";
import { merchantsStore } from "stores";

export function MerchantList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={merchantsStore}
        orderBy="managed desc, validated desc, id"
        searchableFields={["company.name", "cnpjRoot", "alternativeName", "shortName"]}
        controlBar={<AddButton label="Adicionar Rede" />}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={40} />
        <DataGridColumn title="Imagem" field="company.picture" width={40} renderer="image" />
        <DataGridColumn title="Verificada" field="validated" width={40} renderer="boolean" />
        <DataGridColumn title="Gerênciada" field="managed" width={40} renderer="boolean" />
        <DataGridColumn title="Nome" field="company.name" />
        <DataGridColumn title="Nome Curto" field="shortName" />
        <DataGridColumn title="CNPJ Root" field="cnpjRoot" />
        <DataGridColumn title="Razão social" field="alternativeName" />
        <DataGridColumn title="Criado por" field="createdByUser.name" />
        <DataGridColumn title="Habilitado" field="company.enabled" width={80} renderer="boolean" />
        <DataGridColumn title="" width={60} render={(_, __, { id }) => <EditButton id={id} />} />
      </DataGridFetch>
    </Span>
  );
}

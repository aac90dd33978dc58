/*
 * Lists the sales of one seller, newest id first, with their product, campaign, payment status and
 * validation. The seller's id is the whole filter handed to UserGrid, which draws an empty grid
 * under the same title and columns when that id is undefined or 0.
 */
import { DataGridColumn } from "@trevon/core";
import { salesDetailedStore } from "stores";
import { UserGrid } from "./UserGrid";

/**
 * The id is optional because a user need not be a seller; pass undefined then, not the user's own
 * id.
 */
export function UserSalesGrid({ sellerId }: { sellerId?: number }) {
  return (
    <UserGrid
      title="Vendas"
      store={salesDetailedStore}
      filter={{ sellerId }}
      searchableFields={["id", "input"]}
    >
      <DataGridColumn title="ID" field="id" width={80} />
      <DataGridColumn title="CNPJ" field="store.cnpj" />
      <DataGridColumn title="Input" field="input" />
      <DataGridColumn title="Quantidade" field="quantity" />
      <DataGridColumn title="Produto" field="productCampaign.product.name" />
      <DataGridColumn title="Campanha" field="campaign.internalName" />
      <DataGridColumn title="Tipo" field="campaign.campaignType.name" />
      <DataGridColumn title="Criado em" field="created" formatter="dateTime" />
      <DataGridColumn title="Status pagamento" field="status.description" />
      <DataGridColumn title="Lote" field="validation.validationBatchId" />
      <DataGridColumn title="Pontos" field="validation.reward" />
      <DataGridColumn title="Motivo" field="validation.statusDetail.description" />
      <DataGridColumn title="Mensagem" field="validation.statusDetail.message" />
    </UserGrid>
  );
}

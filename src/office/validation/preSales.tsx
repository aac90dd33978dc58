/*
 * Holds what the pre-sale screens share: the notice for a missing file, the help on the sheet's
 * columns and the columns of the grid. The columns come as a fragment to be placed inside a grid,
 * and one flag switches them between the view of all pre-sales and that of a single batch.
 */
import { DataGridColumn } from "@trevon/core";
import { ColumnHelp } from "components";
import type { Product } from "stores";

export const MISSING_SHEET = "O upload do arquivo é obrigatório";

/**
 * Lists the headings a sheet must have apart from those it may have.
 */
export const PreSaleSheetHelp = () => (
  <ColumnHelp
    required="CPF, CNPJ, DESCRICAO_PRODUTO, DATA_VENDA"
    optional="ID_VENDA, NOME_VENDEDOR, TELEFONE, EMAIL, CODIGO_PRODUTO, QUANTIDADE_PRODUTO, MARCA_PRODUTO, PRECO_PRODUTO"
  />
);

/** Within a batch the codes of seller and store take the place of the load. */
export function PreSaleColumns({ ofBatch = false }: { ofBatch?: boolean }) {
  // With ofBatch the columns "Cód Vendedor" and "Cód Loja" are visible and "Carga" is not; without
  // it the reverse holds. The formatter of the campaign products joins names, so A and B read "A,
  // B". A missing list reads "N/A", but an empty one gives an empty text, because ?? replaces only
  // null and undefined.
  return (
    <>
      <DataGridColumn title="Id" field="id" width={90} />
      <DataGridColumn title="IdVenda " field="saleId" width={90} />
      <DataGridColumn title="Carga" field="preSaleLoad.description" visible={!ofBatch} />
      <DataGridColumn title="Status" field="preSaleStatus.description" />
      <DataGridColumn title="Origem" field="preSaleSource.description" />
      <DataGridColumn title="Id Origem" field="sourceIdentification" width={110} />
      <DataGridColumn title="Produto Identificado" field="knownProductAlias.knownProduct.name" />
      <DataGridColumn
        title="Produtos da campanha"
        field="knownProductAlias.knownProduct.products"
        formatter={(products?: Product[]) => products?.map(({ name }) => name).join(", ") ?? "N/A"}
      />
      <DataGridColumn title="App" field="realm" />
      <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
      <DataGridColumn title="Cód Vendedor" field="sellerKey" visible={ofBatch} />
      <DataGridColumn title="CNPJ" field="cnpj" />
      <DataGridColumn title="Cód Loja" field="storeKey" visible={ofBatch} />
      <DataGridColumn title="Telefone" field="mobile" />
      <DataGridColumn title="Email" field="email" />
      <DataGridColumn title="Marca do produto" field="productBrand" />
      <DataGridColumn title="Descrição do produto" field="productDescription" />
      <DataGridColumn title="Código do produto" field="productCode" />
      <DataGridColumn title="Quantidade do produto" field="quantity" />
      <DataGridColumn title="Valor do produto" field="price" formatter="currency" />
      <DataGridColumn title="data da venda" field="saleDate" formatter="clock" />
      <DataGridColumn title="Expira em" field="expirationDate" formatter="dateTime" />
      <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
    </>
  );
}

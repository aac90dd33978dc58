/*
 * Shows the pre-sales in a searchable grid, highest id first, with a button that leads to loading
 * more.
 */
import { DataGridFetch } from "@trevon/core";
import { AddButton } from "components";
import { preSalesStore } from "stores";
import { PreSaleColumns } from "../preSales";

/**
 * The dotted entry searches the description of the related status, not a field of the pre-sale
 * itself.
 */
const SEARCHED = [
  "id",
  "saleId",
  "preSaleStatus.description",
  "productBrand",
  "productDescription",
  "productCode",
  "cpf",
];

/** All pre-sales that the user may see, whatever their batch. */
export function PreSalesGrid() {
  return (
    <DataGridFetch
      title="Pré Vendas"
      store={preSalesStore}
      orderBy="id desc"
      searchableFields={SEARCHED}
      controlBar={<AddButton label="Carregar pré vendas" />}
      disablePaper
    >
      <PreSaleColumns />
    </DataGridFetch>
  );
}

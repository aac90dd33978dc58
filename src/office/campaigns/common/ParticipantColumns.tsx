import { DataGridColumn } from "@trevon/core";
import { vendorsStore } from "stores";

/** This client divides its stores in a way of its own. */
export const hasOwnRegions = () => vendorsStore.currentVendor?.realm === "quenby";

/** Where a participant works and what was sold there. */
export const StoreAndSalesColumns = ({ ownRegions }: { ownRegions: boolean }) => (
  <>
    <DataGridColumn title="Loja" field="store" />
    <DataGridColumn title="CNPJ" field="cnpj" />
    <DataGridColumn title="Código Loja" field="storeKey" />
    <DataGridColumn title="Regional" field={ownRegions ? "regionalQuenby" : "regional"} />
    <DataGridColumn title="Qtd Vendas" field="countPre" width={100} replaceBlank="-" />
    <DataGridColumn title="Valor Vendas" field="sumPrice" width={110} replaceBlank="-" formatter="currency" />
  </>
);

export const PARTICIPANT_ORDER = "eligible desc, position, balance desc, sumPrice desc";
export const PERSON_SEARCH = ["name", "clientCpf", "sellerCpf"];

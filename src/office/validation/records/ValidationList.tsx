/*
 * Lists the validations of one vendor, newest id first. VendorOnly supplies the vendor, whose id
 * goes into a filter that reaches it through campaign and company. The grid fetches from
 * validationsDetailedStore, and a click on a row hands over to the router, which opens the subpage
 * of that validation.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { validationsDetailedStore } from "stores";

export function ValidationList() {
  const router = useRouter();
  return (
    <VendorOnly>
      {({ id }) => (
        <Span>
          <DataGridFetch
            store={validationsDetailedStore}
            filter={{ campaign: { company: { vendor: { id } } } }}
            orderBy="id desc"
            searchableFields={["id", "validationBatchId"]}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="ID" field="id" width={80} />
            <DataGridColumn title="ID Lote" field="validationBatchId" width={80} />
            <DataGridColumn title="Descrição Lote" field="validationBatch.description" />
            <DataGridColumn title="Status" field="status.description" />
            <DataGridColumn title="Detalhe Status" field="statusDetail.description" />
            <DataGridColumn title="Data de Criação" field="created" formatter="dateTime" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}

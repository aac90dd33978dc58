/*
 * Lists the sales whose campaign belongs to a company of the vendor that `VendorOnly` hands down,
 * highest id first.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { salesPlainStore } from "stores";

export function SaleList() {
  // A click on a row pushes the subpage of that sale, which `SaleRegistrationRoutes` maps to the
  // tracking page through `/:id`.
  const router = useRouter();
  return (
    <VendorOnly>
      {({ id }) => (
        <Span>
          <DataGridFetch
            store={salesPlainStore}
            filter={{ campaign: { company: { vendor: { id } } } }}
            orderBy="id desc"
            searchableFields={["id", "input"]}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={80} />
            <DataGridColumn title="Checkpoint Id" field="checkpointId" width={120} />
            <DataGridColumn title="Status Id" field="statusId" width={100} />
            <DataGridColumn title="Registro" field="input" />
            <DataGridColumn title="Data de Criação" field="created" formatter="dateTime" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}

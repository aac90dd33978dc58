/*
 * Shows a company's products in a grid, highest id first. `VendorOnly` supplies the company id,
 * which becomes the grid's filter, and the grid fetches the rows from the store with the order and
 * search fields given here. A click on a row goes to the router, which opens the subpage.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, EnabledMark, Span, VendorOnly } from "components";
import { productsStore } from "stores";

/** The products of the current vendor. */
export function ProductList() {
  // Its `pushSubpage` is handed to the grid as a bare function, so the grid decides which
  // arguments it gets.
  const router = useRouter();
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span>
          <DataGridFetch
            store={productsStore}
            filter={{ companyId }}
            orderBy="id desc"
            searchableFields={["name", "clientCpf", "sellerCpf"]}
            controlBar={<AddButton label="Adicionar produto" />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={70} />
            <DataGridColumn title="Imagem" field="picture" width={80} renderer="image" />
            <DataGridColumn title="Nome" field="name" />
            <DataGridColumn title="Premiação" field="reward" width={100} />
            <DataGridColumn title="Preço mínimo" field="minPrice" width={120} />
            <DataGridColumn title="Preço máximo" field="maxPrice" width={120} />
            <DataGridColumn
              title="Habilitado"
              field="enabled"
              width={80}
              render={(enabled) => <EnabledMark enabled={enabled} />}
            />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}

/*
 * Leads a manager from the stores down to single sales: the sellers of a store, the products of a
 * seller, the sales of a product. All levels read the records that came in as data, so opening one
 * loads nothing. Each level is a selection that may be null: a click on a row sets it and opens
 * the next dialog, and closing sets it back to null and leaves the level above in place.
 */
import Storefront from "@mui/icons-material/Storefront";
import { Paper } from "@mui/material";
import { DateFormatter } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { CampaignStoreRow, Seller, StoreRecord } from "stores";
import { DetailTable, RowPicture } from "../DetailTable";
import { Notice } from "../Section";
import { PersonPicture, SalesDialog, SellerDialog, scoreColumns } from "./SalesDialog";
import { cleanInput, type ProductSales, salesByProduct, sortSellers } from "./storeSales";

/**
 * Rows without a custom store are dropped before drawing, so the table can be empty although data
 * is not.
 */
interface Props {
  data: CampaignStoreRow[];
  /**
   * While this is true, an empty list means that the stores are not known yet, not that there are
   * none.
   */
  busy: boolean;
}

/**
 * The picture is that of the company behind the store; any link missing on the way gives
 * undefined.
 */
const pictureOf = (store?: StoreRecord) => store?.merchant?.company?.picture;
/**
 * Sellers without sales add nothing: with 2, none and 3 sales the figure is 5. Without a store or
 * a list of sellers it is 0.
 */
const countSales = (store?: StoreRecord) => store?.sellers?.flatMap(({ sales }) => sales ?? []).length ?? 0;

/** The stores of a manager in a campaign: whom they sell through, and what. */
export const ManagerStoresPanel = ({ data, busy }: Props) => (
  <ManagerStoreSalesTable stores={data.flatMap(({ customStore }) => customStore ?? [])} busy={busy} />
);

const ManagerStoreSalesTable = observer(function ManagerStoreSalesTable({
  stores,
  busy,
}: {
  /**
   * The custom store carries the key shown as PDV; sellers and sales hang on the store inside it.
   */
  stores: NonNullable<CampaignStoreRow["customStore"]>[];
  busy: boolean;
}) {
  // Holds the inner store of the clicked row. A row that has none leaves the dialog shut.
  const [store, setStore] = useState<StoreRecord | null>(null);
  // While busy, the empty list goes on to the table as undefined instead, so that it is not taken
  // for a result.
  if (!busy && stores.length === 0) {
    return <Notice>Não há vendedores participando da campanha.</Notice>;
  }
  return (
    <Paper variant="outlined" sx={{ overflow: "hidden" }}>
      <DetailTable
        columns={[
          { title: "", kind: "picture", value: ({ store }) => <RowPicture file={pictureOf(store)} /> },
          { title: "PDV", kind: "name", value: ({ key }) => key },
          { title: "Vendedores", kind: "figure", value: ({ store }) => store?.sellers?.length ?? 0 },
          { title: "Vendas", kind: "figure", value: ({ store }) => countSales(store) },
        ]}
        rows={stores.length > 0 ? stores : undefined}
        onClick={(customStore) => setStore(customStore.store ?? null)}
      />
      <StoreDialog store={store} onClose={() => setStore(null)} />
    </Paper>
  );
});

/**
 * Stays mounted with a null store, so that it opens and closes by its props alone. The three
 * dialogs are siblings, each with its own condition to be open.
 */
const StoreDialog = observer(function StoreDialog({
  store,
  onClose,
}: {
  store: StoreRecord | null;
  onClose: () => void;
}) {
  // The last dialog takes name and CPF from this seller and the sales from the product, so both
  // selections are needed there. A product can be picked only from within the seller's dialog.
  const [seller, setSeller] = useState<Seller | null>(null);
  const [product, setProduct] = useState<ProductSales | null>(null);
  // Null without a store and undefined without a picture; either way the storefront icon is drawn.
  const picture = store && pictureOf(store);
  return (
    <>
      <SalesDialog
        open={Boolean(store)}
        onClose={onClose}
        picture={
          picture ? (
            <RowPicture file={picture} size={60} />
          ) : (
            <Storefront sx={{ fontSize: 60, color: "grey.400" }} />
          )
        }
        name={store?.name}
        subtitle="Vendedores participando da campanha"
      >
        <DetailTable
          columns={[
            ...scoreColumns((seller: Seller) => seller),
            { title: "Vendedor", kind: "name", value: ({ user }) => user?.name },
            { title: "Vendas", kind: "figure", value: ({ sales }) => sales?.length ?? 0 },
          ]}
          rows={sortSellers(store?.sellers)}
          onClick={setSeller}
        />
      </SalesDialog>
      <SellerDialog seller={seller} onClose={() => setSeller(null)}>
        <DetailTable
          columns={[
            { title: "", kind: "picture", value: ({ picture }) => picture && <RowPicture file={picture} /> },
            { title: "Produto", kind: "name", value: ({ label }) => label },
            { title: "Vendas", kind: "figure", value: ({ sales }) => sales.length },
          ]}
          rows={salesByProduct(seller?.sales)}
          onClick={setProduct}
          opens={({ sales }) => sales.length > 0}
        />
      </SellerDialog>
      <SalesDialog
        open={Boolean(product)}
        onClose={() => setProduct(null)}
        picture={<PersonPicture />}
        name={seller?.user?.name}
        subtitle={product?.label}
      >
        <DetailTable
          columns={[
            {
              title: "Identificador único",
              // The rows here are sales, so the CPF comes from the selected seller; a missing one
              // is passed as null.
              value: ({ input }) => cleanInput(input, seller?.user?.cpf ?? null),
            },
            { title: "Data", kind: "figure", value: ({ saleDate }) => DateFormatter(saleDate) },
          ]}
          rows={product?.sales}
        />
      </SalesDialog>
    </>
  );
});

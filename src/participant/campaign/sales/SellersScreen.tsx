/*
 * Lists sellers under a heading, with the loader, the heading and the table chosen by the caller.
 * LoadedRows runs the load and passes the sellers on; while they are undefined, a skeleton takes
 * the place of the heading and the table is given no rows.
 */
import { Paper, Skeleton, Typography } from "@mui/material";
import type { ComponentType } from "react";
import type { Seller } from "stores";
import { type Column, DetailTable } from "../DetailTable";
import { LoadedRows } from "./LoadedRows";

interface Props {
  load: () => Promise<Seller[]>;
  /**
   * Read from the first seller alone, so it has to be something the whole list shares, and the
   * list must not be empty.
   */
  title: (first: Seller) => string | null | undefined;
  Table: ComponentType<{ data?: Seller[] }>;
  emptyMessage: string;
}

const name: Column<Seller> = { title: "Usuário", value: ({ user }) => user?.name };
const store: Column<Seller> = { title: "PDV", value: ({ store }) => store?.name };
/**
 * Counts the sales, not the units in them; a seller without a list shows 0.
 */
const sales: Column<Seller> = { title: "Vendas", kind: "figure", value: ({ sales }) => sales?.length ?? 0 };

export const ProductSellersTable: Props["Table"] = ({ data }) => (
  <DetailTable columns={[name, store, sales]} rows={data} />
);
export const StoreSellersTable: Props["Table"] = ({ data }) => (
  <DetailTable columns={[name, sales]} rows={data} />
);

/** Who sold a product, or who sold in a store. */
export function SellersScreen({ load, title, Table, emptyMessage }: Props) {
  return (
    <LoadedRows load={load} emptyMessage={emptyMessage}>
      {(sellers) => (
        <Paper square sx={{ width: 1, maxWidth: 700, mx: "auto", pt: 2 }}>
          <Typography component="h1" variant="subtitle1" align="center">
            {sellers ? title(sellers[0]!) : <Skeleton width="60%" sx={{ mx: "auto" }} />}
          </Typography>
          <Table data={sellers} />
        </Paper>
      )}
    </LoadedRows>
  );
}

import { Paper, Skeleton, Typography } from "@mui/material";
import type { Seller } from "stores";
import { type Column, DetailTable } from "../DetailTable";
import { LoadedRows } from "./LoadedRows";

interface Props {
  load: () => Promise<Seller[]>;
  title: (first: Seller) => string | null | undefined;
  showsStore?: boolean;
  emptyMessage: string;
}

/** Who sold a product, or who sold in a store. */
export function SellersScreen({ load, title, showsStore, emptyMessage }: Props) {
  const columns: Column<Seller>[] = [
    { title: "Usuário", value: ({ user }) => user?.name },
    { title: "Vendas", kind: "figure", value: ({ sales = [] }) => sales.length },
  ];
  if (showsStore) columns.splice(1, 0, { title: "PDV", value: ({ store }) => store?.name });
  return (
    <LoadedRows load={load} emptyMessage={emptyMessage}>
      {(sellers) => (
        <Paper square sx={{ width: 1, maxWidth: 700, mx: "auto", pt: 2 }}>
          <Typography component="h1" variant="subtitle1" align="center">
            {sellers ? title(sellers[0]!) : <Skeleton width="60%" sx={{ mx: "auto" }} />}
          </Typography>
          <DetailTable columns={columns} rows={sellers} />
        </Paper>
      )}
    </LoadedRows>
  );
}

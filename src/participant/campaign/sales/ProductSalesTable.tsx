/*
 * Draws what was sold of each product and, for a manager, opens who sold it. The lines are split
 * into groups, one table each with the same columns, and productRows turns a line into its rows. A
 * click keeps the product campaign in state; ProductSellersDialog then loads its sellers, and a
 * click on one of them loads what that seller sold in the campaign. The tables live on the data
 * passed in, while the dialogs load their own.
 */
import RocketLaunch from "@mui/icons-material/RocketLaunch";
import { Paper } from "@mui/material";
import { DayFormatter, figure } from "@trevon/core";
import { CurrencyHandler, CustomRealmOptions } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import {
  campaignsStore,
  type Participation,
  type ProductCampaign,
  type ProductSellerRow,
  type Seller,
} from "stores";
import { makeStyles } from "tss-react/mui";
import { type Column, DetailTable, RowPicture } from "../DetailTable";
import { Section } from "../Section";
import { LoadedRows } from "./LoadedRows";
import { groupLines, type ProductLine, type ProductRow, productRows } from "./productLines";
import { SalesDialog, SellerDialog, scoreColumns } from "./SalesDialog";

interface Props {
  /** Drawn in outline until they are there. */
  data?: ProductLine[];
  /**
   * Zero and undefined both leave out the strip above the tables.
   */
  countProcessing?: number;
  /**
   * Read for its campaign alone, which decides on the columns and on how many rows to expect.
   */
  campaignUser: Participation;
  /** Opens who sold a product, and what else they sold. */
  isManager?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: { overflow: "hidden", border: `1px solid ${theme.palette.grey[300]}` },
  processing: {
    padding: theme.spacing(1, 1.5),
    textAlign: "right",
    fontSize: 13,
    background: theme.palette.primary.transparency,
  },
}));

/** What was sold of each product of a campaign, and what it brought. */
export const ProductSalesTable = observer(function ProductSalesTable({
  data,
  countProcessing,
  campaignUser,
  isManager,
}: Props) {
  const { classes } = useStyles();
  // The whole product campaign is kept, since the dialog needs its id, its campaignId and its
  // product. Null means closed.
  const [productCampaign, setProductCampaign] = useState<ProductCampaign | null>(null);
  const campaign = campaignUser.g("campaign")!;
  // Where there are no products, there will be no sales either: nothing holds their place meanwhile.
  if ((data ?? campaign.productCampaigns)?.length === 0) return null;
  // Before the lines arrive there is one group with nothing in it, so that a table is drawn all
  // the same: its rows are undefined, and the campaign's own number of products goes along as
  // expected. A title is shown only where there is more than one group.
  const groups: { title?: string; lines?: ProductLine[] }[] = data ? groupLines(data) : [{}];

  // Each cell has to cope with two kinds of row: a product, or an accelerated period of one. The
  // period shows a rocket and its two dates where the product has its picture and name; it is
  // highlighted and does not open.
  const columns: Column<ProductRow>[] = [
    {
      title: "",
      kind: "picture",
      // The product's own picture comes first, then that of its category; an empty value falls
      // through like a missing one.
      value: ({ boost, productCampaign: { product } }) =>
        boost ? (
          <RocketLaunch color="primary" titleAccess="Período acelerado" />
        ) : (
          <RowPicture file={product?.picture || product?.productCategory?.picture} alt="imagem produto" />
        ),
    },
    {
      title: "Produto",
      kind: "name",
      value: ({ boost, productCampaign: { product } }) =>
        boost ? `${DayFormatter(boost.boostStart)} até ${DayFormatter(boost.boostEnd)}` : product?.name,
    },
    { title: "Qtd", kind: "figure", value: ({ quantity }) => figure(quantity) },
  ];
  // A campaign with nothing but a target keeps the three columns above, without points or total.
  if (!hasTargetOnly(campaign)) {
    // Ranking points are counted, not paid.
    const points = (value: number) =>
      isRanking(campaign) ? figure(value) : <CurrencyHandler value={value} />;
    // A ranking has a fixed word for its points; the others take the first entry of walletName.
    const title = isRanking(campaign) ? "Pontos" : CustomRealmOptions.walletName()[0]!;
    // Index 2 lies between Produto and Qtd, and Total is added at the end, so a row reads product,
    // points for one, quantity, total. A new column in front of these would shift the index.
    columns.splice(2, 0, { title, kind: "figure", value: ({ reward }) => points(reward) });
    columns.push({
      title: "Total",
      kind: "figure",
      // A quantity of 3 with a reward of 40 makes 120, which then passes through points like the
      // single value, so both columns are written the same way.
      value: ({ quantity, reward }) => points(quantity * reward),
    });
  }
  return (
    <Section title="Produtos">
      <Paper className={classes.root}>
        {Boolean(countProcessing) && (
          <div className={classes.processing}>
            Vendas processando: <strong>{countProcessing}</strong>
          </div>
        )}
        {groups.map(({ title, lines }, i) => (
          <DetailTable
            key={i}
            title={groups.length > 1 ? title : undefined}
            columns={columns}
            rows={lines?.flatMap((line) => productRows(line))}
            expected={campaign.productCampaigns?.length}
            onClick={isManager ? (row) => setProductCampaign(row.productCampaign) : undefined}
            opens={({ boost }) => Boolean(isManager && !boost)}
            isHighlighted={({ boost }) => Boolean(boost)}
          />
        ))}
      </Paper>
      <ProductSellersDialog productCampaign={productCampaign} onClose={() => setProductCampaign(null)} />
    </Section>
  );
});

/**
 * First the sellers of the product, then what the chosen seller sold. The second list covers the
 * whole campaign, not just this product, which is why the row with the product's id is highlighted
 * in it.
 */
const ProductSellersDialog = observer(function ProductSellersDialog({
  productCampaign,
  onClose,
}: {
  productCampaign: ProductCampaign | null;
  onClose: () => void;
}) {
  // Each list is mounted only when its selection is there, so the ids marked with ! are set by the
  // time load runs. The keys matter: LoadedRows loads on entry only, and without a new key another
  // product or seller would keep the rows of the one before.
  const [seller, setSeller] = useState<Seller | null>(null);
  // The empty object stands in while no product is chosen, so the closed dialog can still be
  // drawn; all three values are undefined then.
  const { id, campaignId, product } = productCampaign ?? {};
  return (
    <>
      <SalesDialog
        open={Boolean(productCampaign)}
        onClose={onClose}
        picture={<RowPicture file={product?.picture} size={60} alt="imagem produto" />}
        name={product?.name}
        subtitle="Somente vendas validadas"
      >
        {productCampaign && (
          <LoadedRows
            key={id}
            load={() => campaignsStore.productSales(campaignId!, id!)}
            emptyMessage="Ainda não há vendas validadas."
          >
            {(rows) => (
              <DetailTable
                columns={[
                  { title: "Vendedor", kind: "name", value: ({ name }) => name },
                  ...scoreColumns(({ seller }: ProductSellerRow) => seller),
                  {
                    title: "PDV",
                    kind: "code",
                    // An empty key gives way to the name just as a missing one does.
                    value: ({ seller }) => seller.store?.customStore?.key || seller.store?.customStore?.name,
                  },
                  { title: "Vendas", kind: "figure", value: ({ seller }) => seller.sales?.length ?? 0 },
                ]}
                rows={rows}
                onClick={(row) => setSeller(row.seller)}
              />
            )}
          </LoadedRows>
        )}
      </SalesDialog>
      <SellerDialog seller={seller} onClose={() => setSeller(null)}>
        {productCampaign && seller && (
          <LoadedRows
            key={seller.id}
            load={() => campaignsStore.sellerSales(campaignId!, seller.id)}
            emptyMessage="Ainda não há vendas."
          >
            {(rows) => (
              <DetailTable
                columns={[
                  {
                    title: "",
                    kind: "picture",
                    // Without a picture the cell has no RowPicture at all, unlike the main table,
                    // which draws one even when no file is found.
                    value: ({ picture }) => picture && <RowPicture file={picture} alt="imagem produto" />,
                  },
                  { title: "Produto", value: ({ product }) => product.name },
                  { title: "Vendas", kind: "figure", value: ({ sales }) => sales.length },
                ]}
                rows={rows}
                isHighlighted={(row) => row.id === id}
              />
            )}
          </LoadedRows>
        )}
      </SellerDialog>
    </>
  );
});

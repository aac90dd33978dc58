/*
 * Draws a card that says how many sales unlock a prize and how far they have come, and on a press
 * opens a dialog with the target split up by product. Nothing is loaded here: the caller passes
 * all figures, and the only state is whether the dialog is open. The card shows the total, while
 * each row of the table has a target and sales of its own.
 */
import { ButtonBase } from "@mui/material";
import { figure } from "@trevon/core";
import { SaleTarget, StdPicture } from "draft";
import { useState } from "react";
import type { PrizeRow } from "stores";
import { makeStyles } from "tss-react/mui";
import { DetailTable } from "../DetailTable";
import { SalesDialog } from "../sales/SalesDialog";
import { DetailTableFrame } from "./DetailTableFrame";

interface Props {
  /** The address of the award's picture. */
  img: string;
  /**
   * Appears both in the card's sentence and in the dialog's title.
   */
  reward?: string;
  target: number;
  /**
   * Taken as the caller gives it and not added up from productTargets, so the two have to agree
   * before they get here.
   */
  currentSales: number;
  /** What has to be sold. */
  product?: string | null;
  /**
   * Gives one table row for each entry. The type is derived from PrizeRow, so it follows the
   * store; NonNullable is needed because a prize may have no target.
   */
  productTargets: NonNullable<PrizeRow["target"]>["productTargets"];
}

const useStyles = makeStyles()((theme) => ({
  line: {
    display: "flex",
    gap: theme.spacing(2),
    width: "100%",
    padding: theme.spacing(2),
    font: "inherit",
    fontSize: 14,
    textAlign: "left",
  },
  picture: { flexShrink: 0, width: 70, maxHeight: 70, objectFit: "contain" },
  content: { display: "flex", flexDirection: "column", gap: theme.spacing(1), flex: 1, minWidth: 0 },
}));

/** A prize that has to be unlocked first: what for, and how far it is. */
export function AwardTargetCard({ img, reward, target, currentSales, product, productTargets }: Props) {
  const { classes } = useStyles();
  const [modal, setModal] = useState(false);
  return (
    <DetailTableFrame>
      <ButtonBase component="div" className={classes.line} onClick={() => setModal(true)}>
        <StdPicture src={img} className={classes.picture} />
        <span className={classes.content}>
          <span>
            Para liberar o prêmio <b>{reward}</b> é necessário bater a meta de vendas de{" "}
            <b>{figure(target)}</b> unidades de <b>{product}</b>
          </span>
          <SaleTarget current={currentSales} target={target} rounded />
        </span>
      </ButtonBase>
      <SalesDialog
        open={modal}
        onClose={() => setModal(false)}
        picture={
          <StdPicture src={img} alt="imagem" width={60} height={60} style={{ objectFit: "contain" }} />
        }
        name={`Meta para liberação de ${reward}`}
        subtitle={`${figure(target)} ${product ?? ""}`}
      >
        <DetailTable
          rows={productTargets}
          columns={[
            {
              title: "Produto",
              // The description wins; a null or empty one falls back to the names of the products.
              // Products A and B without a description read "A ou B".
              value: ({ description, productTargetProducts }) =>
                description || productTargetProducts?.map(({ product }) => product.name).join(" ou "),
            },
            { title: "Meta", kind: "figure", value: (part) => part.target },
            { title: "Vendas", kind: "figure", value: ({ sales }) => sales },
          ]}
        />
      </SalesDialog>
    </DetailTableFrame>
  );
}

/*
 * Shows what a vendor has acquired, transferred and still has available, side by side from the
 * "sm" width up. The amounts come from the balance handed in, while an option of the current
 * vendor's company can hide the lines about pre-sales. The first button leaves the calculation to
 * the parent; the second goes to the subpage "detail" itself.
 */
import Calculate from "@mui/icons-material/CalculateOutlined";
import Receipt from "@mui/icons-material/ReceiptLongOutlined";
import { Typography } from "@mui/material";
import { RowButton, twoDecimals, useRouter } from "@trevon/core";
import { type VendorBalance, vendorsStore } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  balance: VendorBalance;
  onCalculation: () => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "grid",
    gap: theme.spacing(2),
    minHeight: 140,
    padding: theme.spacing(2),
    textAlign: "center",
    [theme.breakpoints.up("sm")]: { gridTemplateColumns: "repeat(3, 1fr)" },
  },
  figure: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    minHeight: 44,
    fontSize: 24,
    fontWeight: 700,
    fontVariantNumeric: "tabular-nums",
  },
}));

export function BalanceFigures({ balance: figures, onCalculation }: Props) {
  const { classes } = useStyles();
  const router = useRouter();
  const { addedCredits, payment, transaction, preSale, ranking, balance } = figures;
  const { hidePreSaleInfo } = vendorsStore.currentVendor?.company?.companyConfig?.customOptions ?? {};
  // Number comes first because a text such as "0.00" would count as true; zero, null and a missing
  // value all leave the line out.
  const showsPreSale = Boolean(Number(preSale)) && !hidePreSaleInfo;
  // Tied to the pre-sale because the last line takes off both: with 100 available, 20 pre-sold and
  // 5 for the ranking, the lines say 80 and 75.
  const showsRanking = showsPreSale && Boolean(Number(ranking));

  // A detail that does not apply is false and is filtered out below; the others are joined by line
  // breaks, which "pre-line" keeps visible.
  const columns = [
    {
      caption: "Adquiridos",
      amount: addedCredits,
      button: (
        <RowButton label="Memória de cálculo" icon={Calculate} color="secondary" onClick={onCalculation} />
      ),
      details: [Boolean(Number(payment)) && `${twoDecimals(payment)} validando`],
    },
    {
      caption: "Transferidos",
      amount: transaction,
      button: (
        <RowButton
          label="Extratos"
          icon={Receipt}
          color="secondary"
          onClick={() => router.pushSubpage("detail")}
        />
      ),
      details: [
        showsPreSale && `${twoDecimals(preSale)} pré-validados`,
        showsRanking && `${twoDecimals(ranking)} provisionado para ranking`,
      ],
    },
    {
      caption: "Disponíveis",
      amount: balance,
      details: [
        showsPreSale && `${twoDecimals(balance - preSale)} considerando pré-validados`,
        showsRanking && `${twoDecimals(balance - preSale - ranking)} considerando provisionado`,
      ],
    },
  ];
  return (
    <div className={classes.root}>
      {columns.map(({ caption, amount, button, details }) => (
        <section key={caption} aria-label={caption}>
          <div className={classes.figure}>
            {twoDecimals(amount)}
            {button}
          </div>
          <Typography>{caption}</Typography>
          <Typography variant="caption" component="p" color="textSecondary" sx={{ whiteSpace: "pre-line" }}>
            {details.filter(Boolean).join("\n")}
          </Typography>
        </section>
      ))}
    </div>
  );
}

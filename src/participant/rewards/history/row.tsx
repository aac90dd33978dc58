import { CurrencyHandler, CustomRealmOptions } from "draft";
import { pointsName } from "shared/rewards/prices";
import { makeStyles } from "tss-react/mui";

/** The three lists look alike: a sign, texts, and a figure at the right. */
export const useRowStyles = makeStyles()((theme) => ({
  card: {
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.background.paper,
    fontSize: 14,
    // Rows far from the screen are not laid out, however long the list has grown.
    contentVisibility: "auto",
    containIntrinsicSize: "auto 84px",
  },
  button: { display: "block", "&.Mui-focusVisible": { outlineOffset: -2, borderRadius: "inherit" } },
  line: { display: "flex", alignItems: "center", gap: theme.spacing(1.5), padding: theme.spacing(1.5) },
  below: {
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: theme.spacing(0, 1),
    paddingBlock: theme.spacing(1),
    borderTop: `1px solid ${theme.palette.divider}`,
  },
  icons: {
    display: "flex",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 2,
    flex: "0 0 24px",
    fontSize: 20,
  },
  picture: { width: 48, height: 36, objectFit: "contain" },
  texts: { flex: 1, minWidth: 0, overflowWrap: "anywhere" },
  strong: { fontWeight: 500 },
  small: { fontSize: 12, color: theme.palette.text.secondary },
  right: { maxWidth: "40%", textAlign: "right" },
  amount: { fontSize: 16, fontWeight: 700, whiteSpace: "nowrap", fontVariantNumeric: "tabular-nums" },
  negative: { color: theme.palette.error.dark },
}));

/** An amount in points, with their short name. */
export function Points({ amount }: { amount?: number }) {
  return (
    <>
      <CurrencyHandler value={amount} /> {pointsName(amount, CustomRealmOptions.walletShortName())}
    </>
  );
}

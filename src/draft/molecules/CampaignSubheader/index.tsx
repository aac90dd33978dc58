/*
 * Draws the statistics of a campaign as a wrapping row of boxes of equal height, each with a small
 * label above a large value. The label follows the value into singular or plural, and the font
 * shrinks as the value gets longer so that the figure keeps to its one line. It is an observer, so
 * observable data read while rendering updates the boxes.
 */
import { type Flag, figure } from "@trevon/core";
import WalletIcon from "draft/atoms/WalletIcon";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

export interface Statistic {
  label?: string;
  /** Without it the plural is the label with an "s". */
  plural?: string;
  /**
   * Numbers are formatted by `figure`, other nodes are shown as they are, and a missing, null or
   * empty value appears as 0.
   */
  value?: ReactNode;
  /**
   * Keeps the label unchanged whatever the value is.
   */
  noPluralize?: Flag;
  highlight?: Flag;
  /**
   * Puts a wallet icon before the value.
   */
  isCurrency?: Flag;
}

export interface Props {
  info: Statistic[];
}

const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", flexWrap: "wrap", justifyContent: "space-evenly", gap: theme.spacing(1) },
  box: {
    boxSizing: "border-box",
    minWidth: 99,
    height: 59,
    border: `1px solid ${theme.palette.grey[200]}`,
    borderRadius: 15,
    background: theme.palette.grey[100],
    textAlign: "center",
    overflow: "hidden",
  },
  highlight: {
    borderColor: theme.palette.primary.main,
    background: theme.palette.primary.transparency,
    color: theme.palette.primary.readable,
    "& > div": { color: "inherit" },
  },
  label: {
    // The figure alone may widen the box.
    width: 0,
    minWidth: "100%",
    height: 17,
    overflow: "hidden",
    fontSize: 10,
    // "Produtos participantes" just fits.
    letterSpacing: "-0.04em",
    lineHeight: "19px",
    color: theme.palette.text.secondary,
    whiteSpace: "nowrap",
    textOverflow: "ellipsis",
    "&::first-letter": { textTransform: "uppercase" },
  },
  value: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    gap: 3,
    height: 40,
    padding: theme.spacing(0, 0.75),
    fontWeight: 700,
    letterSpacing: "-0.03em",
    fontVariantNumeric: "tabular-nums",
  },
}));

/**
 * Only the number 1 is singular. With the label "venda", 1 gives "venda", while 0, 3 and a missing
 * value give "vendas"; the text "1" counts as plural too, since the comparison is strict.
 */
const labelOf = ({ label = "", plural, value, noPluralize }: Statistic) =>
  value === 1 || noPluralize ? label : plural || `${label}s`;

/**
 * Picks the font size in pixels from the raw value, before `figure` formats it: 12345 has five
 * characters and gets 30, 123456 gets 26, 1234567 gets 20. The length of an element cannot be
 * measured here, so it counts as infinite and gets the smallest size.
 */
function sizeOf(value: ReactNode) {
  const isText = typeof value === "number" || typeof value === "string";
  const length = isText ? String(value).length : Number.POSITIVE_INFINITY;
  return length <= 5 ? 30 : length === 6 ? 26 : 20;
}

/** The figures of a campaign, a box each. */
export default observer(function CampaignSubheader({ info }: Props) {
  const { classes, cx } = useStyles();
  return (
    <div className={classes.root}>
      {info.map((item, i) => {
        // The label still sees the original `item.value`; the zero is for display and for the font
        // size.
        const value = item.value || 0;
        return (
          <div key={i} className={cx(classes.box, !!item.highlight && classes.highlight)}>
            <div className={classes.label}>{labelOf(item)}</div>
            <div className={classes.value} style={{ fontSize: sizeOf(value) }}>
              {!!item.isCurrency && <WalletIcon size={12} />}
              {typeof value === "number" ? figure(value) : value}
            </div>
          </div>
        );
      })}
    </div>
  );
});

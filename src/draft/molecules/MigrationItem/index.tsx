/*
 * Draws a phone plan as a radio button with its title, prices and details. The whole row is a
 * label tied to the radio by id, so a press anywhere on it picks the plan. Whether it is picked is
 * up to the caller, whose `checked` also tints the row. Other radio properties pass straight
 * through.
 */
import { Radio, type RadioProps } from "@mui/material";
import { Fragment, type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends Omit<RadioProps, "classes" | "title"> {
  title: ReactNode;
  currentPrice: number | string;
  /**
   * Struck through beside the current price when the two differ; null or undefined counts as no
   * change. The comparison is strict, so 49.9 and "49.90" would both be shown. As text, 49.9
   * becomes "49.90", while 50 and strings stay as they are.
   */
  previousPrice?: number | string | null;
  internetDetail?: ReactNode;
  minutosDetail?: ReactNode;
  wifiDetail?: ReactNode;
  extrasDetail?: ReactNode;
  classes?: { root?: string };
}

const GREY = "#C7C7CD";

/**
 * Two columns, the second twice as wide. The radio and the header fill the first row, and each
 * detail then adds a row with its label on the left and its text on the right.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    display: "grid",
    gridTemplateColumns: "minmax(0, 1fr) minmax(0, 2fr)",
    gridTemplateRows: "minmax(70px, auto)",
    gridAutoRows: "minmax(40px, auto)",
    columnGap: theme.spacing(2),
    paddingRight: theme.spacing(2),
    borderBottom: `1px solid ${GREY}`,
    fontSize: 14,
    backgroundColor: theme.palette.background.paper,
    cursor: "pointer",
  },
  checked: { backgroundColor: theme.palette.primary.transparency },
  radio: { placeSelf: "center end", marginRight: -11 },
  header: { display: "flex", alignItems: "center", gap: theme.spacing(1), fontSize: 16 },
  title: { flex: 1, minWidth: 0, overflowWrap: "anywhere" },
  prices: { display: "grid", textAlign: "right" },
  previous: { color: GREY },
  label: { textAlign: "right", color: theme.palette.text.secondary, "& + span": { paddingBottom: 12 } },
}));

/** "49.90", as offers carry their prices; a number has lost the last zero. */
const priceText = (price?: number | string | null) =>
  typeof price !== "number" || Number.isInteger(price) ? price : price.toFixed(2);

/** A phone plan that can be picked. */
export default function MigrationItem({
  title,
  currentPrice,
  previousPrice,
  internetDetail,
  minutosDetail,
  wifiDetail,
  extrasDetail,
  classes: own,
  ...others
}: Props) {
  const { classes, cx } = useStyles(undefined, { props: { classes: own } });
  const id = useId();
  // The keys are the labels on screen, and their order is the order of the rows. A detail that is
  // null, undefined or an empty string gets no row.
  const details = {
    Internet: internetDetail,
    Minutos: minutosDetail,
    Wifi: wifiDetail,
    Extras: extrasDetail,
  };
  return (
    <label htmlFor={id} className={cx(classes.root, others.checked && classes.checked)}>
      <Radio id={id} name="radio-button-demo" {...others} className={classes.radio} />
      <span className={classes.header}>
        <b className={classes.title}>{title}</b>
        <span className={classes.prices}>
          {(previousPrice ?? currentPrice) !== currentPrice && (
            <s className={classes.previous}>R${priceText(previousPrice)}</s>
          )}
          <b>R${priceText(currentPrice)}</b>
        </span>
      </span>
      {Object.entries(details).map(
        ([label, text]) =>
          text && (
            <Fragment key={label}>
              <span className={classes.label}>{label}</span>
              <span>{text}</span>
            </Fragment>
          ),
      )}
    </label>
  );
}

/*
 * Draws one indicator of the commission: its title and text, a bar with the amounts reached and
 * wanted, and three percentages below. The bar gets the target fields together with the target
 * value, which it needs to resolve its legends. The percentage format is exported, and the
 * commission screen uses it for its disc, so a change here shows in both places.
 */
import { twoDecimals } from "@trevon/core";
import { resolveNumbers } from "shared/format/resolveNumbers";
import type { CommissionIndicator } from "stores";
import { makeStyles } from "tss-react/mui";
import { HandicapTargetBar } from "./HandicapTargetBar";

/**
 * The amounts keep a minimum width, so that shorter numbers do not make one bar longer than the
 * next; the line wraps when there is no room for both. The middle one of the three figures carries
 * the dividing lines on its left and right.
 */
const useStyles = makeStyles()((theme) => ({
  root: { padding: theme.spacing(2, 0), borderTop: "1px solid #E0E0E0" },
  title: { margin: 0, fontSize: 16, fontWeight: 700, color: theme.palette.primary.main },
  description: { fontSize: 14, fontWeight: 300 },
  line: {
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: theme.spacing(2),
    fontSize: 14,
  },
  // The bars of all indicators are equally long.
  amounts: { minWidth: 108, marginLeft: "auto", textAlign: "right" },
  figures: {
    display: "grid",
    gridTemplateColumns: "repeat(3, 1fr)",
    margin: 0,
    textAlign: "center",
    "& > :nth-of-type(2)": { border: "solid #7F7F7F", borderWidth: "0 1px" },
    "& dt": { fontSize: 12, color: theme.palette.text.secondary },
    "& dd": { margin: 0, fontWeight: 700, fontVariantNumeric: "tabular-nums" },
  },
}));

/** "12,50%" */
export const percentage = (value: number | string | null) => `${twoDecimals(value ?? 0)}%`;

/** One indicator of the commission: where it stands and what it brings. */
export function IndicatorRow({
  title,
  description,
  target,
  targetValueCurrent,
  targetValueTarget,
  ...figures
}: CommissionIndicator) {
  // What the parameters do not name is gathered in "figures", from which the weight, the
  // achievement and the result are read.
  const { classes } = useStyles();
  // Both amounts are resolved against the target value, the target thus against itself, so that
  // they follow the same rule. An indicator without a target passes no fields to the bar, which
  // then shows its message instead.
  return (
    <section className={classes.root}>
      <h3 className={classes.title}>{title}</h3>
      <div className={classes.description}>{description}</div>
      <div className={classes.line}>
        <HandicapTargetBar {...target} targetValueTarget={targetValueTarget} />
        <strong className={classes.amounts}>
          {resolveNumbers(targetValueCurrent, targetValueTarget)}/
          {resolveNumbers(targetValueTarget, targetValueTarget)}
        </strong>
      </div>
      <dl className={classes.figures}>
        <div>
          <dt>Peso</dt>
          <dd>{percentage(figures.weight)}</dd>
        </div>
        <div>
          <dt>Atingimento</dt>
          <dd>{percentage(figures.achievement)}</dd>
        </div>
        <div>
          <dt>Resultado</dt>
          <dd>{percentage(figures.result)}</dd>
        </div>
      </dl>
    </section>
  );
}

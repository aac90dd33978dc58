/*
 * Draws a list of labels as round dots that wrap onto further rows. `size` sets the diameter and,
 * through the line height, the vertical centring of the label; `look` picks the colours.
 */
import { makeStyles } from "tss-react/mui";

/**
 * Each look is also the name of a rule in `useStyles`, picked by `classes[look]`, so a new one
 * needs a rule of the same name.
 */
export type DotLook = "done" | "open" | "outlined" | "dark" | "black";

interface Props {
  /**
   * Labels may repeat, since the position of a dot serves as its key.
   */
  dots: { label: number | string; look: DotLook }[];
  size?: number;
}

/**
 * With `border-box` the outline lies within `size`: of 22 pixels it leaves 20, hence the smaller
 * line height of `outlined`.
 */
const useStyles = makeStyles<{ size: number }>()((theme, { size }) => ({
  root: { display: "flex", flexWrap: "wrap", gap: 4, margin: 0, padding: 0, listStyle: "none" },
  dot: {
    boxSizing: "border-box",
    width: size,
    height: size,
    borderRadius: "50%",
    fontSize: 12,
    lineHeight: `${size}px`,
    textAlign: "center",
    fontVariantNumeric: "tabular-nums",
  },
  done: { background: theme.palette.primary.main, color: theme.palette.primary.contrastText },
  open: { background: theme.palette.grey[200], color: theme.palette.text.secondary },
  outlined: {
    border: `1px solid ${theme.palette.grey[400]}`,
    lineHeight: `${size - 2}px`,
    color: theme.palette.text.secondary,
  },
  dark: { background: theme.palette.grey[700], color: theme.palette.common.white },
  black: { background: theme.palette.common.black, color: theme.palette.common.white },
}));

/** Units or days in a wrapping row. */
export default function NumberedDots({ dots, size = 22 }: Props) {
  const { classes, cx } = useStyles({ size });
  return (
    <ol className={classes.root}>
      {dots.map(({ label, look }, i) => (
        <li key={i} className={cx(classes.dot, classes[look])}>
          {label}
        </li>
      ))}
    </ol>
  );
}

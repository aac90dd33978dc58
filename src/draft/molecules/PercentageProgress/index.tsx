/*
 * Stacks two rings in one square: a full grey one as the track and, over it, one drawn as far as
 * `value`, with the figure on top. Only the second ring is left for screen readers. `value` is a
 * percentage from 0 to 100 and is printed as given, without rounding.
 */
import { CircularProgress } from "@mui/material";
import { makeStyles } from "tss-react/mui";

const SIZE = 45;

const useStyles = makeStyles()((theme) => ({
  root: { position: "relative", flexShrink: 0, width: SIZE, height: SIZE },
  ring: { position: "absolute", inset: 0 },
  done: { color: theme.palette.primary.main, strokeLinecap: "round" },
  text: {
    position: "absolute",
    top: 13,
    fontSize: 18,
    lineHeight: 1,
    fontWeight: 700,
    textAlign: "center",
  },
  sign: { display: "block", fontSize: 9 },
}));

/**
 * Left offset in pixels that keeps the figure near the middle as it gains digits: 7 gets 18, 42
 * gets 12 and 100 gets 7.
 */
const indent = (value: number) => (value < 10 ? 18 : value > 99 ? 7 : 12);

/** A share as a ring around its figure. */
export default function PercentageProgress({ value }: { value: number }) {
  const { classes, cx } = useStyles();
  const ring = { variant: "determinate", size: SIZE } as const;
  return (
    <div className={classes.root}>
      <CircularProgress
        {...ring}
        value={100}
        className={classes.ring}
        style={{ color: "#cccccc" }}
        aria-hidden
      />
      <CircularProgress
        {...ring}
        value={value}
        className={cx(classes.ring, classes.done)}
        aria-label="Concluído"
      />
      <div className={classes.text} style={{ left: indent(value) }} aria-hidden>
        {value}
        <span className={classes.sign}>%</span>
      </div>
    </div>
  );
}

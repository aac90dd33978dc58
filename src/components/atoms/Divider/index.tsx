/*
 * Draws a thin vertical line, coloured and spaced by the theme.
 */
import { makeStyles } from "tss-react/mui";

/**
 * Stretching takes the height of the surrounding flex row, with 32 pixels as the least; without
 * flexShrink 0 a crowded row could squeeze the one-pixel line away.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    flexShrink: 0,
    alignSelf: "stretch",
    width: 1,
    minHeight: 32,
    margin: theme.spacing(0, 2),
    backgroundColor: theme.palette.divider,
  },
}));

/** Stands between the controls of a bar. */
export default function Divider() {
  return <div className={useStyles().classes.root} />;
}

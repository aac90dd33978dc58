/*
 * Draws a pale pin over two grey bars that stand in for texts, all hidden from screen readers.
 */
import { makeStyles } from "tss-react/mui";
import { EMPTY } from "../TimelineEvent/Disc";
import { Pin } from "../TimelineEvent/Pin";

const useStyles = makeStyles()({
  root: { flexShrink: 0, width: 225 },
  bar: { height: 14, margin: "8px auto 0", borderRadius: 7, background: EMPTY },
});

/** An empty place of the default timeline. */
export default function TimelinePlaceholder() {
  const { classes } = useStyles();
  // The inline margin replaces the 8px of the class: the first bar starts at 187 - 36 = 151, under
  // the band that ends at 140.
  return (
    <div className={classes.root} aria-hidden>
      <Pin color={EMPTY} width={225} />
      <div className={classes.bar} style={{ width: 120, marginTop: -36 }} />
      <div className={classes.bar} style={{ width: 80 }} />
    </div>
  );
}

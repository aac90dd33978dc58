/*
 * Sets a small caption above its children in a single-column grid; the column may shrink to
 * nothing, so that wide content does not stretch the card.
 */
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: { display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: theme.spacing(0.75) },
  text: { fontSize: 12, lineHeight: "16px", color: theme.palette.text.secondary },
}));

/** Names what follows on a campaign card. */
export function Legend({ text, children }: { text: string; children?: ReactNode }) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <div className={classes.text}>{text}</div>
      {children}
    </div>
  );
}

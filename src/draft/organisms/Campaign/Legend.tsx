import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  text: { fontSize: 12, lineHeight: "16px", color: theme.palette.text.secondary },
}));

/** Names what follows on a campaign card. */
export function Legend({ text, children }: { text: string; children: ReactNode }) {
  const { classes } = useStyles();
  return (
    <div>
      <div className={classes.text}>{text}</div>
      {children}
    </div>
  );
}

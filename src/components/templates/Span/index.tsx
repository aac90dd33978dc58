import { GAP } from "components/columns";
import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends ComponentProps<"div"> {
  /** Below each other instead of side by side. */
  vertical?: boolean;
}

const useStyles = makeStyles()({
  root: { display: "flex", gap: GAP, height: "calc(100dvh - 64px)", minWidth: 0, padding: GAP },
  vertical: { flexDirection: "column" },
});

/** An office page that fills the window, mostly around a grid. */
export default function Span({ vertical, className, ...others }: Props) {
  const { classes, cx } = useStyles();
  return <div {...others} className={cx(classes.root, vertical && classes.vertical, className)} />;
}

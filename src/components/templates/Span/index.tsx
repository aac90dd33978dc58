import { GAP } from "components/columns";
import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends ComponentProps<"div"> {
  /** Below each other instead of side by side. */
  vertical?: boolean;
}

const WINDOW = "calc(100dvh - 64px)";

const useStyles = makeStyles()({
  root: { display: "flex", gap: GAP, height: WINDOW, minWidth: 0, padding: GAP },
  // Whatever stands above a grid leaves three of its rows in view: on a low window the page grows, and scrolls.
  vertical: {
    flexDirection: "column",
    height: "auto",
    minHeight: WINDOW,
    "--sheet-height": "none",
    "--table-height": "151px",
    // With many columns the headers have more lines, and there is a bar that scrolls to the side.
    "&:has(table.wide)": { "--table-height": "181px" },
  },
});

/** An office page that fills the window, mostly around a grid. */
export default function Span({ vertical, className, ...others }: Props) {
  const { classes, cx } = useStyles();
  return <div {...others} className={cx(classes.root, vertical && classes.vertical, className)} />;
}

/*
 * Centres the content of a page in a column and, when there are buttons for either side, fixes a
 * bar to the bottom of the window. The bar starts at `AppStore.menuWidth`, which leaves the menu
 * uncovered.
 */
import { AppStore } from "@trevon/core";
import { columns, GAP } from "components/columns";
import { observer } from "mobx-react-lite";
import type { ComponentProps, ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends ComponentProps<"div"> {
  /** Stand in a bar at the bottom of the window. */
  leftButtons?: ReactNode;
  /**
   * With these alone the empty left box is still drawn, so `space-between` keeps them at the
   * right.
   */
  rightButtons?: ReactNode;
}

/**
 * A fixed bar takes up no room in the page: the 72px under the content keep its end from being
 * hidden.
 */
const useStyles = makeStyles()((theme) => ({
  root: { width: "100%" },
  // A form around the sections of a page keeps their columns.
  content: {
    maxWidth: 1200 + 2 * GAP,
    margin: "0 auto",
    padding: `${GAP}px ${GAP}px 72px`,
    "&, & > form": columns,
  },
  bar: {
    position: "fixed",
    bottom: 0,
    right: 0,
    zIndex: theme.zIndex.appBar,
    padding: theme.spacing(1, 2),
    borderTop: `1px solid ${theme.palette.divider}`,
    backgroundColor: theme.palette.background.paper,
  },
  buttons: {
    display: "flex",
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: 8,
    maxWidth: 960,
    margin: "0 auto",
    "& > div": { display: "flex", gap: 8 },
  },
}));

/** An office page of forms and details: a centred column. */
export default observer(function Center({
  className,
  leftButtons,
  rightButtons,
  children,
  ...others
}: Props) {
  // `className` goes to the outer box, while other properties, such as `style`, land on the inner
  // column.
  const { classes, cx } = useStyles();
  return (
    <div className={cx(classes.root, className)}>
      <div {...others} className={classes.content}>
        {children}
      </div>
      {(leftButtons || rightButtons) && (
        <div className={classes.bar} style={{ left: AppStore.menuWidth }}>
          <div className={classes.buttons}>
            <div>{leftButtons}</div>
            <div>{rightButtons}</div>
          </div>
        </div>
      )}
    </div>
  );
});

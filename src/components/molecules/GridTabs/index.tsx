import { Paper, Tab, Tabs } from "@mui/material";
import { Fragment, type ReactNode, useId, useState } from "react";
import { makeStyles } from "tss-react/mui";

interface GridTab<Key> {
  value: Key;
  label: ReactNode;
  /** Built afresh each time that its tab is chosen. */
  page?: ReactNode;
}

interface Props<Key> {
  /** What is `false` is left out. */
  tabs: readonly (GridTab<Key> | false)[];
  /** Without it the tabs keep the choice themselves, and open on the first. */
  value?: Key;
  onChange?: (value: Key) => void;
  /** Stays in place under all tabs: one grid whose columns follow the tab. */
  children?: ReactNode;
  /** In pixels; without it the sheet fills its `Span`. */
  height?: number;
}

// Up to here the labels stay readable on the narrowest office screen.
const MOST_SHARING = 6;

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    flex: "1 1 auto",
    minWidth: 0,
    minHeight: 0,
    maxHeight: "var(--sheet-height, calc(100dvh - 96px))", // As that of a grid.
    overflow: "hidden",
  },
  bar: { flexShrink: 0, boxShadow: `inset 0 -1px ${theme.palette.divider}` },
  tab: { flexGrow: 1, maxWidth: "none" },
  page: { display: "flex", flexDirection: "column", flex: "1 1 auto", minHeight: 0, overflow: "auto" },
}));

/** An office sheet with tabs across its width, and under them a grid that takes the rest. */
export default function GridTabs<Key extends string | number>({
  tabs,
  value,
  onChange,
  children,
  height,
}: Props<Key>) {
  const { classes } = useStyles();
  const id = useId();
  const [chosen, setChosen] = useState<Key>();
  const offered = tabs.filter((tab) => tab !== false);
  // Another company may not have the tab that was chosen.
  const shown = offered.find((tab) => tab.value === (value ?? chosen)) ?? offered[0];
  if (!shown) return null;

  const handleChange = (_: unknown, next: Key) => {
    setChosen(next);
    onChange?.(next);
  };
  return (
    <Paper className={classes.root} style={{ height }}>
      <Tabs
        className={classes.bar}
        variant={offered.length > MOST_SHARING ? "scrollable" : "fullWidth"}
        value={shown.value}
        onChange={handleChange}
      >
        {offered.map((tab) => (
          <Tab
            key={tab.value}
            id={`${id}${tab.value}`}
            className={classes.tab}
            value={tab.value}
            label={tab.label}
          />
        ))}
      </Tabs>
      <div role="tabpanel" aria-labelledby={`${id}${shown.value}`} className={classes.page}>
        <Fragment key={shown.value}>{shown.page}</Fragment>
        {children}
      </div>
    </Paper>
  );
}

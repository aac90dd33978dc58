import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: {
    margin: 0,
    padding: 0,
    listStyle: "none",
    "& > li + li": { borderTop: `1px solid ${theme.palette.divider}` },
    // The card around would cut off an outline that lies outside.
    "& .MuiListItemButton-root.Mui-focusVisible": { outlineOffset: -2 },
  },
}));

/** The rows of a card, parted by thin lines. */
export const RowList = ({ children }: { children: ReactNode }) => (
  <ul className={useStyles().classes.root}>{children}</ul>
);

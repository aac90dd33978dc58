/*
 * Lays its children in one row that sticks below the header, with a divider between neighbours.
 */
import { Paper } from "@mui/material";
import Divider from "components/atoms/Divider";
import { Children, Fragment, type ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

/**
 * Children keep their width, so a row that is too long scrolls sideways and is not squeezed.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    position: "sticky",
    top: 64, // the header of the office
    zIndex: theme.zIndex.appBar - 1,
    display: "flex",
    alignItems: "center",
    minHeight: 60,
    padding: theme.spacing(1.5, 2),
    overflowX: "auto",
    "& > *": { flexShrink: 0 },
    borderBottom: `1px solid ${theme.palette.divider}`,
  },
}));

/** The filters of an office page, always in reach. */
export default function Toolbar({ children }: { children?: ReactNode }) {
  const { classes } = useStyles();
  // `toArray` drops null, undefined and booleans, so a filter left out by a condition brings no
  // stray divider: two filters and a `false` give one.
  return (
    <Paper square className={classes.root}>
      {Children.toArray(children).map((child, position) => (
        <Fragment key={position}>
          {position > 0 && <Divider />}
          {child}
        </Fragment>
      ))}
    </Paper>
  );
}

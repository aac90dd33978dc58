/*
 * Renders a third-level heading for a part of a form, in a normal and a small size.
 */
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  small?: boolean;
  children?: ReactNode;
}

/**
 * `small` overrides just the top margin and font size of `root`.
 */
const useStyles = makeStyles()((theme) => ({
  root: { margin: "12px 0 0", fontSize: 20, fontWeight: 500, color: theme.palette.text.primary },
  small: { marginTop: 4, fontSize: 14 },
}));

export default function FormHeader({ small, children }: Props) {
  const { classes, cx } = useStyles();
  return <h3 className={cx(classes.root, small && classes.small)}>{children}</h3>;
}

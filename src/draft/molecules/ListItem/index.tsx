/*
 * Lays out a pressable row: icon, then one or two lines of text, then an extra element at the end.
 * Other properties, such as `onClick`, pass to the Material UI button that forms the row. Rows are
 * parted by a thin line or framed one by one, depending on `dividerType`.
 */
import { ListItemButton, type ListItemButtonProps } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends ListItemButtonProps {
  icon?: ReactNode;
  primaryText?: ReactNode;
  secondaryText?: ReactNode;
  /**
   * Sits inside the button, so a click on it also reaches the row's `onClick` unless it stops the
   * event.
   */
  secondaryAction?: ReactNode;
  /** "full" draws a border all round in place of a line between the rows. */
  dividerType?: "full";
}

const useStyles = makeStyles()((theme) => {
  // Shared by both looks. The selectors that spare the last row count siblings with the same tag,
  // so another such element after the list brings its line back.
  const line = `1px solid ${theme.palette.grey[300]}`;
  return {
    root: {
      width: "100%",
      minHeight: 56,
      gap: theme.spacing(2),
      backgroundColor: theme.palette.background.paper,
      "&:hover": { backgroundColor: theme.palette.grey[100] },
    },
    line: { "&:not(:last-of-type)": { borderBottom: line } },
    full: {
      border: line,
      borderRadius: theme.shape.borderRadius,
      margin: "5px 0",
      "&:last-of-type": { marginBottom: 0 },
    },
    texts: { flex: 1, minWidth: 0, fontSize: 14, overflowWrap: "break-word" },
    secondary: { marginTop: 5, fontSize: 12, color: theme.palette.text.secondary },
  };
});

/** A row of a list that opens something. */
export default function ListItem({
  icon,
  primaryText,
  secondaryText,
  secondaryAction,
  dividerType,
  className,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  return (
    <ListItemButton
      {...others}
      className={cx(classes.root, dividerType === "full" ? classes.full : classes.line, className)}
    >
      {icon}
      <div className={classes.texts}>
        {primaryText}
        {secondaryText && <div className={classes.secondary}>{secondaryText}</div>}
      </div>
      {secondaryAction}
    </ListItemButton>
  );
}

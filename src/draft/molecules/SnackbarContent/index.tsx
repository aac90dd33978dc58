/*
 * Restyles the toolkit's snackbar content as a flat notice with an optional icon and an optional
 * button. The remaining props are spread after the built-in action but before the class name and
 * the message, so a caller can replace the button through "action" but not the markup around the
 * message.
 */
import Info from "@mui/icons-material/InfoOutlined";
import { Button, type SnackbarContentProps, SnackbarContent as ToolkitContent } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends SnackbarContentProps {
  showIcon?: boolean;
  onClickAction?: () => void;
  /**
   * Seen only together with onClickAction, as the button is not drawn without it.
   */
  actionLabel?: ReactNode;
  highlight?: boolean;
}

/**
 * The side padding leaves a column of 700px in the middle: it is 150px at a width of 1000px, and
 * stays at 16px below 732px.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    // In line with what stands below in the middle of a wide page.
    padding: theme.spacing(0.75, "max(16px, 50% - 350px)"),
    boxShadow: "none",
    borderRadius: 0,
    flexWrap: "nowrap",
  },
  highlight: { color: theme.palette.common.white, backgroundColor: theme.palette.warning.dark },
  message: { display: "flex", alignItems: "center", gap: theme.spacing(2) },
  icon: { fontSize: 32 },
  action: { lineHeight: 1.3 },
  strongAction: { color: theme.palette.common.white, fontSize: 16, textDecoration: "underline" },
}));

/** The body of a notice that spans the width of the page. */
export default function SnackbarContent({
  message,
  showIcon,
  onClickAction,
  actionLabel,
  highlight,
  className,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  return (
    <ToolkitContent
      action={
        onClickAction && (
          <Button
            color="inherit"
            className={cx(classes.action, highlight && classes.strongAction)}
            onClick={() => onClickAction()}
          >
            {actionLabel}
          </Button>
        )
      }
      {...others}
      className={cx(classes.root, highlight && classes.highlight, className)}
      message={
        showIcon ? (
          <span className={classes.message}>
            <Info className={classes.icon} />
            <span>{message}</span>
          </span>
        ) : (
          message
        )
      }
    />
  );
}

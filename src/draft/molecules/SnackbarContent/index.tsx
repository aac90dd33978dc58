import Info from "@mui/icons-material/InfoOutlined";
import { Button, type SnackbarContentProps, SnackbarContent as ToolkitContent } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends SnackbarContentProps {
  showIcon?: boolean;
  onClickAction?: () => void;
  actionLabel?: ReactNode;
  highlight?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: { boxShadow: "none", borderRadius: 0, flexWrap: "nowrap" },
  highlight: { color: theme.palette.common.white, backgroundColor: theme.palette.warning.dark },
  message: { display: "grid", gridTemplateColumns: "1fr 2fr", alignItems: "center" },
  icon: { justifySelf: "center", fontSize: 40 },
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
            className={cx(highlight && classes.strongAction)}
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

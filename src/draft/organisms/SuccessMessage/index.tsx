/*
 * Puts a confirmation into the shared dialog: a headline with icon and message, details below if
 * there are children, and one button. The same callback serves the button and the dialog's way
 * back. Further dialog props come after the defaults and may replace them, but not the open state
 * or the content class.
 */
import CheckCircle from "@mui/icons-material/CheckCircleOutlined";
import { Button } from "@mui/material";
import Dialog, { type Props as DialogProps } from "draft/molecules/Dialog";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

/**
 * open and onClick are left out of the inherited props and declared anew, so that open may be
 * missing and onClick gets no event.
 */
interface Props extends Omit<DialogProps, "content" | "open" | "onClick"> {
  open?: boolean;
  message?: ReactNode;
  /** True is the check mark; an element takes its place. */
  icon?: ReactNode;
  messageButton?: ReactNode;
  onClick?: () => void;
}

/**
 * With details below, the headline is a coloured band with a smaller icon; alone it has no
 * background and a larger one.
 */
const useStyles = makeStyles()((theme) => ({
  content: { padding: 0, textAlign: "center" },
  headline: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: theme.spacing(1),
    padding: theme.spacing(3),
    fontWeight: 700,
  },
  band: {
    fontSize: 24,
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
    "& > svg": { fontSize: 70 },
  },
  alone: { fontSize: 24, color: theme.palette.primary.main, "& > svg": { fontSize: 100 } },
  details: { padding: theme.spacing(3), fontSize: 14, color: theme.palette.text.secondary },
}));

/** Tells that an action is done. */
export default function SuccessMessage({
  open = false,
  message = "Sucesso!",
  icon = true,
  messageButton = "OK",
  onClick,
  children,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  // The button calls onClick through an arrow so that the click event is not handed on. An icon of
  // false or null leaves the place of the icon empty.
  return (
    <Dialog
      fullScreen={false}
      fullWidth
      maxWidth="xs"
      actions={
        <Button variant="contained" autoFocus onClick={() => onClick?.()}>
          {messageButton}
        </Button>
      }
      // Neither Escape nor a press beside it dismisses what has not been read.
      onBack={onClick}
      {...others}
      open={open}
      contentClass={classes.content}
    >
      <div className={cx(classes.headline, children ? classes.band : classes.alone)}>
        {icon === true ? <CheckCircle /> : icon}
        <div>{message}</div>
      </div>
      {children && <div className={classes.details}>{children}</div>}
    </Dialog>
  );
}

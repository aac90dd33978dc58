import { Alert, type AlertProps } from "@mui/material";
import TimedSnackbar from "draft/molecules/TimedSnackbar";
import type { ReactNode } from "react";
import { useKept } from "shared/hooks/useKept";

interface Props {
  open?: boolean;
  message?: ReactNode;
  severity?: AlertProps["severity"];
  onClose?: () => void;
  /** Milliseconds; null keeps the message until the user closes it. */
  autoHideDuration?: number | null;
  alertProps?: AlertProps;
}

/** A passing message at the top of the screen. */
export default function SnackBarAlert({
  open = false,
  message,
  severity = "success",
  onClose,
  autoHideDuration = 6000,
  alertProps,
}: Props) {
  const shown = useKept(open, { message, severity });
  return (
    <TimedSnackbar
      // It may take the place of one that is about to close.
      key={`${shown.severity} ${shown.message}`}
      open={open}
      autoHideDuration={autoHideDuration}
      anchorOrigin={{ vertical: "top", horizontal: "center" }}
      onClose={onClose}
    >
      <Alert
        variant="filled"
        elevation={6}
        sx={{ alignItems: "center" }}
        {...alertProps}
        severity={shown.severity}
        onClose={onClose && (() => onClose())}
      >
        {shown.message}
      </Alert>
    </TimedSnackbar>
  );
}

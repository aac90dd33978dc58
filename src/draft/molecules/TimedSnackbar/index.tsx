import { Snackbar, type SnackbarProps } from "@mui/material";
import { useEffect, useEffectEvent } from "react";

interface Props extends Omit<SnackbarProps, "onClose"> {
  onClose?: () => void;
}

/**
 * A passing message that closes on time. The toolkit's own timer stands still while the pointer rests on the
 * message or the window is out of focus, and some screens go on only once it has closed.
 */
export default function TimedSnackbar({ autoHideDuration = null, onClose, ...others }: Props) {
  const { open, message } = others;
  const handleTimeout = useEffectEvent(() => onClose?.());
  // A message that takes the place of another has a time of its own.
  useEffect(() => {
    if (!open || autoHideDuration === null) return;
    const timer = setTimeout(() => handleTimeout(), autoHideDuration);
    return () => clearTimeout(timer);
  }, [open, message, autoHideDuration]);
  return (
    <Snackbar
      anchorOrigin={{ vertical: "bottom", horizontal: "center" }}
      {...others}
      onClose={(_, reason) => reason !== "clickaway" && onClose?.()}
    />
  );
}

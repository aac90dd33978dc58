import { Button, DialogContentText } from "@mui/material";
import Dialog, { type Props as DialogProps } from "draft/molecules/Dialog";
import type { ReactNode } from "react";

interface Props extends Omit<DialogProps, "content" | "children" | "actions" | "onClose"> {
  message?: ReactNode;
  onClose?: () => void;
  /** Follows `onClose` when the button was pressed. */
  onConfirm?: () => void;
  okButtonMessage?: ReactNode;
}

/** A message with one button. */
export default function AlertDialog({ message, onClose, onConfirm, okButtonMessage, ...others }: Props) {
  return (
    <Dialog
      role="alertdialog"
      fullScreen={false}
      {...others}
      onClose={onClose && (() => onClose())}
      actions={
        <Button
          autoFocus
          // The next message has the same button: a double click would close it unread.
          data-once
          onClick={() => {
            onClose?.();
            onConfirm?.();
          }}
        >
          {okButtonMessage || "Ok"}
        </Button>
      }
    >
      {message && (
        <DialogContentText component="div" sx={{ whiteSpace: "pre-line" }}>
          {message}
        </DialogContentText>
      )}
    </Dialog>
  );
}

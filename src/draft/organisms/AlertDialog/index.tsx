import { Button, DialogContentText } from "@mui/material";
import Dialog, { type Props as DialogProps } from "draft/molecules/Dialog";
import { type ReactNode, useState } from "react";

interface Props extends Omit<DialogProps, "content" | "children" | "actions" | "onClose"> {
  message?: ReactNode;
  onClose?: () => void;
  /** Follows `onClose` when the button was pressed. */
  onConfirm?: () => void;
  okButtonMessage?: ReactNode;
}

/** A message with one button. */
export default function AlertDialog({ message, onClose, onConfirm, okButtonMessage, ...others }: Props) {
  const [count, setCount] = useState(0);
  return (
    <Dialog
      role="alertdialog"
      fullScreen={false}
      {...others}
      onClose={onClose && (() => onClose())}
      actions={
        <Button
          // The next message has a button of its own: a double click would else close it unread.
          key={count}
          autoFocus
          onClick={() => {
            setCount(count + 1);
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

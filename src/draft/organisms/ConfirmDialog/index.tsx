import { Button, CircularProgress, DialogContentText } from "@mui/material";
import Dialog, { type Props as DialogProps } from "draft/molecules/Dialog";
import type { ReactNode } from "react";

interface Props extends Omit<DialogProps, "content" | "actions" | "onClose"> {
  message?: ReactNode;
  /** The caller closes the dialog. */
  onConfirm?: () => void;
  onClose: () => void;
  /** Follows `onClose` when the question was answered, not dismissed. */
  onDisagree?: () => void;
  agreeButtonMessage?: ReactNode;
  disagreeButtonMessage?: ReactNode;
  agreeButtonDisabled?: boolean;
  agreeButtonHidden?: boolean;
  /** False where a field takes the focus, or the question opens late: an impatient second Enter would agree unread. */
  agreeButtonFocused?: boolean;
  busy?: boolean;
}

/** A question with two answers. */
export default function ConfirmDialog({
  message,
  onConfirm,
  onClose,
  onDisagree,
  agreeButtonMessage = "Sim",
  disagreeButtonMessage = "Não",
  agreeButtonDisabled = false,
  agreeButtonHidden = false,
  agreeButtonFocused = true,
  busy,
  children,
  ...others
}: Props) {
  const actions = busy ? (
    <CircularProgress size={28} aria-label="Carregando..." sx={{ m: 1 }} />
  ) : (
    <>
      <Button
        onClick={() => {
          onClose();
          onDisagree?.();
        }}
      >
        {disagreeButtonMessage}
      </Button>
      {!agreeButtonHidden && (
        <Button
          variant="contained"
          autoFocus={agreeButtonFocused}
          disabled={agreeButtonDisabled}
          onClick={() => onConfirm?.()}
        >
          {agreeButtonMessage}
        </Button>
      )}
    </>
  );
  return (
    <Dialog
      role="alertdialog"
      fullScreen={false}
      {...others}
      onClose={() => !busy && onClose()}
      actions={actions}
    >
      {children ??
        (message && (
          <DialogContentText component="div" sx={{ whiteSpace: "pre-line" }}>
            {message}
          </DialogContentText>
        ))}
    </Dialog>
  );
}

/*
 * Puts a yes-or-no question into the shared Dialog: the message is its body, the two full-width
 * buttons are its actions. A button calls only its own handler and closes nothing, so the caller
 * has to change `open` itself.
 */
import { Button, Typography } from "@mui/material";
import type { ReactNode } from "react";
import Dialog, { type Props as DialogProps } from "../Dialog";

interface Props extends Omit<DialogProps, "content" | "children" | "actions" | "onClose"> {
  message?: ReactNode;
  /**
   * Runs for whatever makes Dialog call `onClose`, and gets no arguments.
   */
  onBackdropClick?: () => void;
  onClickYes?: () => void;
  onClickNot?: () => void;
  yesText?: ReactNode;
  notText?: ReactNode;
}

/** A small question with one answer above the other; neither is chosen by a hasty Enter. */
export default function ModalYesNot({
  message = "Insira algo na prop message para ser exibido aqui.",
  onBackdropClick,
  onClickYes,
  onClickNot,
  yesText = "Sim",
  notText = "Não",
  ...others
}: Props) {
  // Props spread after `role`, `fullScreen` and `slotProps` can replace them; a caller's
  // `slotProps` is not merged, so it also drops the 350 px limit.
  return (
    <Dialog
      role="alertdialog"
      fullScreen={false}
      slotProps={{ paper: { sx: { maxWidth: 350 } } }}
      {...others}
      onClose={() => onBackdropClick?.()}
      actions={
        <>
          <Button variant="outlined" fullWidth onClick={onClickYes}>
            {yesText}
          </Button>
          <Typography variant="caption" color="textSecondary" align="center" sx={{ width: 1 }}>
            ou
          </Typography>
          <Button variant="outlined" fullWidth onClick={onClickNot}>
            {notText}
          </Button>
        </>
      }
    >
      <Typography variant="body2" align="center">
        {message}
      </Typography>
    </Dialog>
  );
}

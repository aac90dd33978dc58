/*
 * Puts a few fields into a form inside a small dialog. Ok submits that form, so pressing Enter in
 * a field and clicking the button take the same path to onConfirm.
 */
import { Button, Stack } from "@mui/material";
import { Form } from "@trevon/core";
import { Dialog } from "draft";
import { type ReactNode, useId } from "react";

interface Props {
  open: boolean;
  title: string;
  /** While something is wrong. */
  disabled?: boolean;
  /**
   * Confirming does not close the dialog; the caller does, by changing open.
   */
  onConfirm: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** A few fields that are asked on the way to saving. */
export function QuestionDialog({ disabled, onConfirm, children, ...others }: Props) {
  // The Ok button is handed over among the actions, outside the form element, and reaches it
  // through this id. It must be unique, as MyDataScreen renders two of these dialogs.
  const id = useId();
  return (
    <Dialog
      {...others}
      fullScreen={false}
      fullWidth
      maxWidth="xs"
      actions={
        <>
          <Button onClick={others.onClose}>Cancelar</Button>
          <Button variant="contained" type="submit" form={id} disabled={disabled}>
            Ok
          </Button>
        </>
      }
    >
      <Form id={id} noValidate onSubmit={onConfirm}>
        <Stack spacing={2}>{children}</Stack>
      </Form>
    </Dialog>
  );
}

import { Button, Stack } from "@mui/material";
import { Form, UserStore } from "@trevon/core";
import { RestingFields } from "components";
import { BusyButton, Dialog } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useId } from "react";

export interface FormDialogProps {
  busy?: boolean;
  /** Its button was pressed; the fields rest meanwhile. */
  isPressed?: boolean;
  onClose: () => void;
}

interface Props extends FormDialogProps {
  title: string;
  closeLabel?: string;
  confirmLabel?: string;
  /** While something is missing. */
  disabled?: boolean;
  onConfirm: () => void;
  children: ReactNode;
}

/** A few fields and their confirmation. It is open for as long as it is drawn, so it begins empty each time. */
export const FormDialog = observer(function FormDialog(props: Props) {
  const {
    title,
    closeLabel = "Fechar",
    confirmLabel = "Confirmar",
    disabled,
    busy,
    isPressed = false,
    onConfirm,
    onClose,
    children,
  } = props;
  const id = useId();
  const actions = (
    <>
      <Button disabled={busy} onClick={onClose}>
        {closeLabel}
      </Button>
      <BusyButton
        type="submit"
        form={id}
        variant="contained"
        fullWidth={false}
        sx={{ minWidth: 120 }}
        busy={busy}
        disabled={disabled || UserStore.adminLogin}
      >
        {confirmLabel}
      </BusyButton>
    </>
  );
  return (
    <Dialog open fullWidth title={title} actions={actions} onClose={() => busy || onClose()}>
      <Form id={id} onSubmit={onConfirm}>
        <RestingFields rest={isPressed}>
          <Stack spacing={2} sx={{ pt: 1 }}>
            {children}
          </Stack>
        </RestingFields>
      </Form>
    </Dialog>
  );
});

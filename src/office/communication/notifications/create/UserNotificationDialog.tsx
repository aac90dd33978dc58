/*
 * Shows a button and a dialog that send a notification to the user given by userId. The draft
 * outlives each opening of the dialog, and the user is added at submit. A success sets created,
 * which shows the notice over the still open dialog; closing the notice closes both.
 */
import { Button, FormHelperText } from "@mui/material";
import { Form, UserStore } from "@trevon/core";
import { FormSection } from "components";
import { BusyButton, Dialog } from "draft";
import { observer } from "mobx-react-lite";
import { useId, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { CreatedNotice, ExpiryField, MessageField, PushBox, TypeSelect } from "./fields";
import { NotificationMessage } from "./NotificationMessage";

/** A button that writes a notification to one user. What was typed stays for the next opening. */
export const UserNotificationDialog = observer(function UserNotificationDialog({
  userId,
}: {
  /**
   * Read at submit and not stored in the draft, so after a rerender from user 1 to user 2 the same
   * text goes to user 2.
   */
  userId: number;
}) {
  // The submit button sits in the dialog's actions, outside the form element. This id ties the two
  // together through the button's form attribute.
  const formId = useId();
  const [draft] = useState(() => new NotificationMessage({ audience: "sendToUsers", app: "", send: 1 }));
  const [open, setOpen] = useState(false);
  const [created, setCreated] = useState(false);
  const { busy, errorMessage, send } = useRequest();
  // Both texts are required here whether or not push is ticked.
  const { title, message } = draft.request.attributes;

  const handleFormSubmit = () =>
    send(async () => {
      // An empty answer is thrown so that it appears as an error in the dialog; created stays
      // false and the text can be sent again.
      if (!(await draft.submit({ ids: [userId] }))) throw new Error("A notificação não foi criada.");
      setCreated(true);
    });

  // While a request is busy, neither the cancel button nor onClose closes the dialog, so its
  // outcome is shown where it was started.
  return (
    <>
      <Button variant="outlined" disabled={busy || UserStore.adminLogin} onClick={() => setOpen(true)}>
        Enviar notificação
      </Button>
      <Dialog
        open={open}
        fullWidth
        aria-label="Enviar notificação"
        onClose={() => !busy && setOpen(false)}
        actions={
          <>
            <Button disabled={busy} onClick={() => setOpen(false)}>
              Cancelar
            </Button>
            <BusyButton
              type="submit"
              form={formId}
              variant="contained"
              fullWidth={false}
              busy={busy}
              disabled={!title || !message || created}
            >
              Criar Notificação
            </BusyButton>
          </>
        }
      >
        <Form id={formId} onSubmit={handleFormSubmit}>
          <FormSection
            title="Notificação"
            subtitle="Selecione o tipo de notificação e seu conteúdo"
            padding={false}
          >
            <TypeSelect draft={draft} text="description" />
            <MessageField draft={draft} name="title" label="Título" />
            <MessageField draft={draft} name="message" label="Descrição" />
            <ExpiryField draft={draft} label="Expira em" />
            <PushBox draft={draft} label="Enviar notificação nativa" />
          </FormSection>
        </Form>
        {errorMessage && (
          <FormHelperText error role="alert">
            {errorMessage}
          </FormHelperText>
        )}
      </Dialog>
      <CreatedNotice
        open={created}
        onClose={() => {
          // Clearing created also enables the submit button again. The draft is left as it is, so
          // the next opening starts with the same text.
          setCreated(false);
          setOpen(false);
        }}
      />
    </>
  );
});

/*
 * Takes a new ticket from the choice of a reason to sending. First the category dialog fills in
 * the category, then the form collects subject, description and an optional photo. All of it is
 * written straight to the ticket model, which both steps share and sendMessage finally receives.
 */
import PhotoCamera from "@mui/icons-material/PhotoCameraOutlined";
import { Stack, Typography } from "@mui/material";
import { type Load, type Model, ResourceLoader, type TypedText, UserStore, useRouter } from "@trevon/core";
import { Field, PhotoButton, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Ticket } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { TicketCategoryDialog } from "./TicketCategoryDialog";
import { reasonOf, sendMessage } from "./ticketMessage";

interface Props {
  ticket: Model<Ticket>;
  categories: Load<unknown>;
}

export const NewTicket = observer(function NewTicket({ ticket, categories }: Props) {
  const router = useRouter();
  const { run, busy, dialogs } = useAction();
  // Kept apart from the category itself, because choosing a reason already sets the category while
  // the dialog must stay open until Ok.
  const [isReasonConfirmed, setReasonConfirmed] = useState(false);
  const [uploading, setUploading] = useState(false);
  if (!isReasonConfirmed) {
    return (
      <TicketCategoryDialog
        categories={categories}
        selectedValue={ticket.g("category")}
        setValue={(category) => ticket.set({ category })}
        action={() => setReasonConfirmed(true)}
      />
    );
  }

  // Builds the props for a text field bound to the ticket attribute of the same name; a missing
  // value is shown as empty text.
  const field = (name: "subject" | "description") => ({
    name,
    value: ticket.g(name) ?? "",
    onChange: ({ target }: TypedText) => ticket.set({ [name]: target.value }),
  });
  // The ticket's id is read in onSuccess, after sending, and not when the form is drawn.
  return (
    <AccountForm
      title={`Novo Ticket sobre: ${reasonOf(ticket)}`}
      label="Enviar"
      busy={busy}
      disabled={uploading}
      dialogs={dialogs}
      onSubmit={() =>
        run({ send: () => sendMessage(ticket), onSuccess: () => router.replaceSubpage(ticket.id) })
      }
    >
      <Field {...field("subject")} label="Título" autoFocus autoComplete="off" />
      <Field {...field("description")} label="Mensagem" multiline minRows={8} maxRows={10} />
      <Stack spacing={1} sx={{ alignItems: "center", p: 2, pt: 0 }}>
        <PhotoButton
          showPreview
          variant="outlined"
          label="Anexar foto"
          icon={<PhotoCamera />}
          disabled={busy || UserStore.adminLogin}
          onUploading={(uploading) => {
            // The ticket goes without the photo before it as soon as there is another.
            if (uploading) ticket.set({ attachment: null });
            // Sending is disabled during an upload. The old attachment is already gone by then, so
            // a ticket sent now would have no photo.
            setUploading(uploading);
          }}
          onFinish={({ filename }) => ticket.set({ attachment: ResourceLoader.load(filename) })}
        />
        {ticket.has("attachment") && (
          <Typography variant="caption" color="textSecondary">
            Toque na imagem para substituí-la
          </Typography>
        )}
      </Stack>
    </AccountForm>
  );
});

/*
 * Shows one ticket with its comments and, until it is closed, the bar for the next message. What
 * is being typed lives in the description of the ticket model, so typing, sending and restoring
 * work on that one field. Texts and photos both go through addMessage, which sends a separate
 * model built from the ticket, and then the comments are loaded again.
 */
import { ListItemText, Typography } from "@mui/material";
import { type Model, ResourceLoader, UserStore, useLoad } from "@trevon/core";
import { CommentBubbles, Loaded, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { type Ticket, ticketsStore } from "stores";
import { AccountPage, Card } from "../frame/AccountPage";
import { PictureDialog } from "./PictureDialog";
import { TicketChatBar } from "./TicketChatBar";
import { addMessage, reasonOf } from "./ticketMessage";

export const TicketThread = observer(function TicketThread({ ticket }: { ticket: Model<Ticket> }) {
  const { id, subject, status, closed, authorId, description } = ticket.attributes;
  const { run, watch, busy, dialogs } = useAction();
  const [picture, setPicture] = useState<string | null>(null);
  const load = useLoad(() => ticketsStore.comments(id), [id]);
  const comments = load.answer ?? [];
  // Runs for a reload's answer too, so a message just sent comes into view. The browser stops at
  // the end of the page, however large the number.
  useEffect(() => {
    if (load.answer) window.scrollTo(0, 99999);
  }, [load.answer]);

  const handleSubmit = () => {
    // Taken out before the request, so that the field is free for the next message at once. If
    // "Obrigada" fails after "Até logo" was typed, the field gets both, on two lines in that
    // order; the filter drops an empty part.
    const { description } = ticket.attributes;
    ticket.set({ description: null });
    run({
      send: () => addMessage(ticket, { description }),
      onSuccess: load.reload,
      // Before what was typed meanwhile.
      onFailure: () =>
        ticket.set({ description: [description, ticket.g("description")].filter(Boolean).join("\n") }),
    });
  };
  // Leaves the ticket's description alone, so a half-typed text survives the photo. The promise is
  // also returned, because handleStored in the bar has to tell success from failure.
  const handlePhoto = (filename: string) => {
    const sent = addMessage(ticket, { attachment: ResourceLoader.load(filename) }).then(load.reload);
    watch(sent);
    return sent;
  };
  // The first comment's author stands for the one who opened the ticket. Authors 7, 3, 7 give true
  // and 7, 3 give false; a single comment counts as well, being first and last at once.
  const awaitsAnswer =
    status === "Aberto" && comments.length > 0 && comments.at(-1)?.authorId === comments[0]?.authorId;
  return (
    <>
      <AccountPage>
        <Card sx={{ display: "flex", gap: 2, px: 2, py: 1, overflowWrap: "anywhere" }}>
          <ListItemText
            primary="Título"
            secondary={subject}
            slotProps={{
              primary: { variant: "caption", color: "textSecondary" },
              secondary: {
                variant: "subtitle1",
                component: "h2",
                color: "textPrimary",
                sx: { lineHeight: 1.3 },
              },
            }}
          />
          <Typography
            variant="caption"
            color="textSecondary"
            align="right"
            sx={{ flex: "none", maxWidth: "50%", my: 1 }}
          >
            Motivo: {reasonOf(ticket)}
            <br />
            Ticket: {id}
          </Typography>
        </Card>
        <Loaded load={load}>
          <CommentBubbles
            comments={comments}
            authorId={authorId}
            authorName={UserStore.logged?.name}
            onPicture={setPicture}
          />
          {awaitsAnswer && (
            <Typography variant="caption" color="textSecondary" align="right">
              Responderemos o seu chamado em até 24 horas.
            </Typography>
          )}
        </Loaded>
      </AccountPage>
      {!closed && (
        <TicketChatBar
          value={description ?? ""}
          busy={busy}
          onChange={(text) => ticket.set({ description: text })}
          onClick={handleSubmit}
          onPhoto={({ filename }) => handlePhoto(filename)}
        />
      )}
      {picture && <PictureDialog address={picture} onClose={() => setPicture(null)} />}
      {dialogs}
    </>
  );
});

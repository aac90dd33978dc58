/*
 * Lets participants open tickets, add messages, read the conversation and rate the help. The text
 * of a ticket lives in ticket-comments, built by messageOf, while the ticket itself carries the
 * status. Operations on an existing ticket reach it through own, which decides who may see it.
 */
import { fail } from "../core/failure.ts";
import type { Call, Operations } from "../core/operations.ts";
import { authorOf, categories, helpDesk, ratingFields } from "../data/tickets.ts";

export default {
  "GET tickets/categories": () => categories,
  /** The help desk waits for an answer. */
  "GET tickets/pending": ({ db, user }) =>
    db.by("tickets", "userId", user.id).filter(({ status }) => status === "Pendente").length,

  "POST tickets": ({ body, db, user }) => {
    const { subject, category } = body ?? {};
    if (!subject) fail(422, "Informe o título do chamado.");
    // Built before the ticket is inserted, so an empty message fails without leaving a ticket that
    // has no comment.
    const message = messageOf(body);
    const ticket = db.insert("tickets", {
      userId: user.id,
      subject,
      description: null,
      category,
      status: "Aberto",
      closed: false,
      solvedAt: null,
      authorId: authorOf(user.id),
      custom_fields: ratingFields.map((id) => ({ id, value: null })),
    });
    db.insert("ticket-comments", { ...message, ticketId: ticket.id, authorId: ticket.authorId });
    return ticket;
  },
  /** The next message of the participant travels as the description of the ticket. */
  "PUT tickets/:id": (call) => {
    const { id, closed } = own(call);
    if (closed) fail(422, "Este chamado já foi encerrado.");
    const authorId = authorOf(call.user.id);
    call.db.insert("ticket-comments", { ...messageOf(call.body), ticketId: id, authorId });
    // A new message moves a ticket from "Pendente" back to "Aberto", which takes it out of the
    // pending count.
    return call.db.update("tickets", id, { status: "Aberto", solvedAt: null });
  },

  "GET tickets/:id/comments": (call) => call.db.by("ticket-comments", "ticketId", own(call).id),
  "GET tickets/:id/user-comments": (call) => {
    const { id, userId } = own(call);
    const { name } = call.db.find("users", userId)!;
    return [call.db.by("ticket-comments", "ticketId", id), [{ name: helpDesk.name }, { name }]];
  },
  "POST tickets/:id/rating": (call) => {
    const { rate, comment } = call.body ?? {};
    if (!["Bom", "Ruim"].includes(rate)) fail(422, "Escolha Bom ou Ruim.");
    // The order matters: values are matched to ratingFields by position, the rate first and the
    // comment second. An empty comment is stored as null.
    const values = [rate, comment || null];
    const custom_fields = ratingFields.map((id, i) => ({ id, value: values[i] }));
    call.db.update("tickets", own(call).id, { custom_fields });
  },
} satisfies Operations;

function own({ params, db, user }: Call) {
  const ticket = db.find("tickets", params.id);
  // Another user's ticket gives the same 404 as one that does not exist, so the answer does not
  // reveal which ids are in use.
  return ticket && (user.isOfficeUser || ticket.userId === user.id)
    ? ticket
    : fail(404, "Chamado não encontrado.");
}

function messageOf(body: any) {
  const text = String(body?.description ?? "").trim() || fail(422, "Escreva a mensagem do chamado.");
  const pictures = body.attachment ? [body.attachment] : [];
  // The text becomes HTML, so markup typed by the user has to lose its meaning: "a<b" is stored as
  // "<p>a&#60;b</p>".
  const description = `<p>${text.replace(/[<>&]/g, (letter) => `&#${letter.charCodeAt(0)};`)}</p>`;
  return { description, thumbnails: pictures, attachments: pictures };
}

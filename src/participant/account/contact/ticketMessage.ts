import type { Model } from "@trevon/core";
import { type Ticket, ticketsStore } from "stores";
import { refuse } from "../frame/useSaving";

export const reasonOf = (ticket: Model<Ticket>) =>
  ticketsStore.categoriesResult.find(({ value }) => value === ticket.g("category"))?.name ?? "";

/** Opens the ticket, or adds to its thread: the next message travels as its description. */
export async function sendMessage(ticket: Model<Ticket>) {
  const { subject, description: typed, attachment } = ticket.attributes;
  // Nobody can name a thread that was opened without one.
  if (ticket.isNew && !subject?.trim()) refuse("Digite um título para poder abrir o ticket.");
  const description = [typed, attachment && "Imagem: "].filter(Boolean).join("\n");
  if (!description.trim()) refuse("Digite uma mensagem para poder abrir o ticket.");
  await ticket.save({ description }, { patch: false, optimistic: false });
  ticket.set({ description: null, attachment: null });
  ticketsStore.reset([]);
  // The menu counts the tickets that wait for an answer.
  ticketsStore.pending().catch(() => {});
}

/** Adds a text or a photo to the thread, while the next message is being typed. */
export async function addMessage(
  ticket: Model<Ticket>,
  content: Partial<Pick<Ticket, "description" | "attachment">>,
) {
  const message = ticketsStore.build({ ...ticket.toJS(), description: null, attachment: null, ...content });
  await sendMessage(message);
  ticket.accept({ status: message.g("status") });
}

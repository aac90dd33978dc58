import { type Model, ResourceLoader } from "@trevon/core";
import { type Ticket, ticketsStore } from "stores";
import { refuse } from "../frame/useSaving";

export const reasonOf = (ticket: Model<Ticket>) =>
  ticketsStore.categoriesResult.find(({ value }) => value === ticket.g("category"))?.name ?? "";

const PHOTO = "Imagem: ";

/** Names the photo behind what was typed; another one in its place is not named again. */
export function attach(ticket: Model<Ticket>, filename: string) {
  const typed = ticket.g("description") ?? "";
  const description = typed.includes(PHOTO) ? typed : [typed, PHOTO].filter(Boolean).join("\n");
  ticket.set({ attachment: ResourceLoader.load(filename), description });
}

/** Opens the ticket, or adds to its thread: the next message travels as its description. */
export async function sendMessage(ticket: Model<Ticket>) {
  if (!ticket.g("subject")?.trim()) refuse("Digite um título para poder abrir o ticket.");
  if (!ticket.g("description")?.trim()) refuse("Digite uma mensagem para poder abrir o ticket.");
  await ticket.save(null, { patch: false });
  ticket.set({ description: null, attachment: null });
  ticketsStore.reset([]);
  // The menu counts the tickets that wait for an answer.
  ticketsStore.pending().catch(() => {});
}

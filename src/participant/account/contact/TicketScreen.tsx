/*
 * Loads the ticket of the route's id and shows its thread, or begins a new one and shows its form
 * if there is no id.
 */
import { LinearProgress } from "@mui/material";
import { useLoad, useParams } from "@trevon/core";
import { Loaded } from "draft";
import { ticketsStore } from "stores";
import { NewTicket } from "./NewTicket";
import { TicketThread } from "./TicketThread";

export function TicketScreen() {
  const { id } = useParams();
  // Asked for only while the store holds none. An existing ticket needs them too, as reasonOf
  // looks up its category there.
  const categories = useLoad(
    () => (ticketsStore.categoriesResult.length ? undefined : ticketsStore.categories()),
    [],
  );
  const load = useLoad(
    () => (id ? ticketsStore.open(id) : ticketsStore.begin()),
    [id],
    () => ticketsStore.assign({ workingModel: null }),
    { isEdited: true },
  );
  return (
    <Loaded load={load} placeholder={<LinearProgress color="secondary" aria-label="Carregando..." />}>
      {(ticket) =>
        id ? <TicketThread ticket={ticket} /> : <NewTicket ticket={ticket} categories={categories} />
      }
    </Loaded>
  );
}

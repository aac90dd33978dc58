import { Collection, type Flag, type Id, type Instant, type Model, path } from "@trevon/core";
import { observable } from "mobx";
import type { Other } from "./records";

/* Support tickets. */

export interface Ticket {
  id: number;
  subject: string;
  /** Text of a new ticket, or of the next message. */
  description: string | null;
  /** The `value` of a category. */
  category: string;
  status: "Aberto" | "Resolvido" | Other;
  closed: Flag;
  created: Instant;
  /** Whose comments are the participant's own. */
  authorId: number;
  /** Address of a picture that goes with the message. */
  attachment?: string | null;
  comments?: TicketComment[] | null;
  custom_fields?: { id: number; value: unknown }[] | null;
}

export interface TicketComment {
  authorId: number;
  /** HTML of the help desk. */
  description: string;
  created: Instant;
  /** Addresses of pictures, small and whole, in the same order. */
  thumbnails?: string[];
  attachments?: string[];
}

export type TicketRate = "Bom" | "Ruim";

interface TicketCategory {
  name: string;
  value: string;
}

class TicketCollection extends Collection<Model<Ticket>> {
  url = () => "tickets";

  @observable accessor categoriesResult: TicketCategory[] = [];
  /** How many tickets wait for the participant. */
  @observable accessor pendingResult: number | null = null;

  categories() {
    return this.keep("categoriesResult", this.rpcGet("categories"));
  }
  pending() {
    return this.keep("pendingResult", this.rpcGet("pending"));
  }
  /** The help desk behind this resource is asked for one ticket by its path. */
  async find(id: Id) {
    return this.build(await this.rpcGet(path`${id}`));
  }
  /** Makes a new ticket the working one. */
  begin() {
    return this.keep(
      "workingModel",
      Promise.resolve(this.build({ subject: "", description: "", closed: false })),
    );
  }
  comments(id: Id): Promise<TicketComment[]> {
    return this.rpcGet(path`${id}/comments`);
  }
  rating(id: Id, rate: TicketRate, comment: string) {
    return this.rpc(path`${id}/rating`, { rate, comment });
  }
  /** A ticket as the office reads it: with its comments, and the name of who opened it. */
  async thread(id: Id) {
    const ticket = this.build({ id: id as number });
    const [{ authorId }, [comments = [], users]] = await Promise.all([
      ticket.fetch(),
      ticket.rpcGet<[TicketComment[]?, { name: string }[]?]>("user-comments"),
    ]);
    return { authorId, comments, authorName: users?.[1]?.name };
  }
}

export const ticketsStore = new TicketCollection();

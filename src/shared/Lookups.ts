import { failureMessage } from "@trevon/core";
import { observable } from "mobx";
import { assign } from "./assign";

/** Texts of one field that are looked up while the next one is typed. */
export class Lookups {
  @observable accessor pending = 0;
  /** Why texts were refused. It stands in the page: a window would take the keys of the next one. */
  @observable accessor missed = "";
  #last?: Promise<unknown>;

  /** Gives the answers in the order of their texts, and none for a text that was refused. */
  async run<A>(text: string, find: () => Promise<A>): Promise<A | undefined> {
    assign(this, { pending: this.pending + 1 });
    const turn = Promise.allSettled([Promise.resolve().then(find), this.#last]);
    this.#last = turn;
    const [outcome] = await turn;
    assign(this, { pending: this.pending - 1 });
    if (outcome.status === "fulfilled") return outcome.value;
    assign(this, { missed: `${this.missed}${text}: ${failureMessage(outcome.reason)}\n` });
  }

  dismiss = () => assign(this, { missed: "" });
}

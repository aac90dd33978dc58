import { failureMessage } from "@trevon/core";
import { observable } from "mobx";
import { assign } from "./assign";

/** Texts of one field that are looked up while the next one is typed. */
export class Lookups {
  @observable accessor pending = 0;
  /** Objections to texts that have given way to the next one. They stand in the page: a window would take its keys. */
  @observable accessor missed = "";

  /** `find` may answer with an objection, too. Gives the one to a text that is to stand in its field again. */
  async run(text: string, find: () => Promise<string | undefined>, isNextBegun: () => boolean) {
    assign(this, { pending: this.pending + 1 });
    const objection = await find().catch(failureMessage);
    assign(this, { pending: this.pending - 1 });
    if (!objection || !isNextBegun()) return objection;
    assign(this, { missed: `${this.missed}${text}: ${objection}\n` });
  }
}

import { Model } from "@trevon/core";

/** Any text, while the editor still proposes the known ones. */
export type Other = string & {};

/** The base of a record class: it knows its resource also where no collection has built the record. */
export const recordOf = <T extends object = any>(resource: string) =>
  class extends Model<T> {
    urlRoot() {
      return resource;
    }
  };

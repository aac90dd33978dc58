import { observable, toJS } from "mobx";
import { type Attributes, Model } from "../rest/Model";
import { readPath } from "../rest/paths";

/** A row as callers get it: plain fields and the operations of a record alike. */
export type GridRow<R> = R extends Model
  ? R & Readonly<Omit<Attributes<R>, keyof R>>
  : R & Pick<Model<R & object>, "g" | "get" | "has" | "toJS">;

const views = new WeakMap<object, any>();

export function rowOf<R extends object>(item: R): GridRow<R> {
  if (item instanceof Model) return withFields(item) as GridRow<R>;
  if (!views.has(item)) views.set(item, withOperations(item));
  return views.get(item);
}

/** Stays the record itself, so that it can become a working record or be found in its list. */
function withFields(record: Model) {
  for (const field of Object.keys(record.attributes)) {
    if (field in record) continue;
    Object.defineProperty(record, field, { get: () => record.attributes[field], configurable: true });
  }
  return record;
}

function withOperations(item: any) {
  const operations: Record<string | symbol, unknown> = {
    g: (path: string) => readPath(item, path),
    get: (field: string) => toJS(item[field]),
    has: (field: string) => (item[field] ?? null) !== null,
    toJS: () => toJS(observable(item)),
  };
  return new Proxy(item, {
    get: (_, key) => (Object.hasOwn(operations, key) ? operations[key] : item[key]),
  });
}

/** The rows of an export, some at a time. */
export type Batches = Iterable<readonly any[]> | AsyncIterable<readonly any[]>;
/** Those on all pages that the text finds. */
export type AllRows = (onProgress: (done: number, total: number) => void, search: string) => Batches;

/** Reads for drawing: a later change of the record draws the cell again. */
export const look = (item: any, path: string) =>
  item instanceof Model ? item.g(path) : readPath(item, path);

/** Reads for sorting and searching, which must not make every row of a long list observable. */
export const peek = (item: any, path: string) =>
  item instanceof Model ? item.peek(path) : readPath(item, path);

const keys = new WeakMap<object, string>();
let lastKey = 0;

/** A key that stays with its entry, for lists whose entries have no id, or may share one. */
export function keyOf(item: object): string {
  if (!keys.has(item)) keys.set(item, `row ${++lastKey}`);
  return keys.get(item)!;
}

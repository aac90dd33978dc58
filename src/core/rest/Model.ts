import { compareStructural, observable, runInAction, toJS } from "mobx";
import { path, type RequestOptions } from "./api";
import { bodyOf } from "./bodyOf";
import { detailsOf } from "./failure";
import type { Include } from "./filter";
import { type At, type Path, readPath, writePath } from "./paths";
import { Requester } from "./Requester";
import { isWriting } from "./writes";

export type Id = number | string;

export interface SaveOptions {
  /** False sends the whole record instead of what changed. */
  patch?: boolean;
  /** False shows the given fields only once the backend has accepted them. */
  optimistic?: boolean;
}

/** The plain record behind a record class. */
export type Attributes<M> = M extends Model<infer T> ? T : never;

/**
 * What a value says, in one spelling: a field that was filled in and emptied again, or switched on and off, says
 * nothing, and a typed "25" is the stored 25.
 */
function gist(value: unknown): unknown {
  if (typeof value === "boolean") return value ? "1" : "";
  if (typeof value !== "object" || value === null) return String(value ?? "");
  const entries = Object.entries(value).map(([key, part]) => [key, gist(part)]);
  const said = entries.filter(([, part]) => part !== "");
  return said.length > 0 ? Object.fromEntries(said) : "";
}

/**
 * One record of a resource: `Model<Campaign>` knows the fields of a campaign. Its private ones have no "#", which
 * the build replaces for older phones by something too slow for long lists.
 */
export class Model<T extends object = any> extends Requester {
  /** The resource path that the building collection gave; `urlRoot` wins over it. */
  private readonly resource: string;
  private plain: T | null;
  private live: T | null = null;
  /** As the backend knows the record. */
  private stored: Partial<T>;
  /** As it was last sent without an answer. */
  private unanswered: Partial<T> = {};

  constructor(attributes?: Partial<T> | null, resource = "") {
    super();
    this.plain = (attributes ? toJS(attributes) : {}) as T;
    this.stored = this.plain;
    this.resource = resource;
  }

  urlRoot(): string {
    return this.resource;
  }

  /** Made observable at the first look: most rows of a long list are never looked at. */
  get attributes(): T {
    this.live ??= observable(this.plain!);
    this.plain = null;
    return this.live;
  }

  get id(): At<T, "id"> {
    return readPath(this.plain, "id") ?? readPath(this.attributes, "id");
  }

  /** Not stored yet. */
  get isNew(): boolean {
    return this.id === undefined || this.id === null;
  }

  /** Something has been typed since the record was loaded or stored. */
  get isEdited(): boolean {
    return !compareStructural(gist(this.toJS()), gist(this.stored));
  }

  /** Nothing has changed in the backend since the record was loaded or stored. */
  isLike(fresh: Model<T>): boolean {
    return compareStructural(this.stored, fresh.stored);
  }

  /** For an observer: whether a change to the record is under way, whichever page has sent it. */
  get isWriting(): boolean {
    return !this.isNew && isWriting(this.path());
  }

  /** The value at a dotted path; live, so that a change to it changes the record. */
  g<P extends string>(path: Path<T, P>): At<T, P> {
    return readPath(this.attributes, path);
  }

  /** The value at a path, for sorting and searching long lists: it does not make the record observable. */
  peek(path: string): any {
    return readPath(this.plain ?? this.attributes, path);
  }

  get<K extends keyof T & string>(field: K): T[K] {
    return toJS(this.attributes[field]);
  }

  /** Whether the field holds a value. */
  has(field: keyof T & string): boolean {
    return (this.attributes[field] ?? null) !== null;
  }

  s<P extends string>(path: Path<T, P>, value: At<T, P> | null) {
    runInAction(() => writePath(this.attributes, path, value));
  }

  set(fields: { [K in keyof T]?: T[K] | null }) {
    runInAction(() => Object.assign(this.attributes, toJS(fields)));
  }

  /** Takes over fields that the backend has changed already: they are no edits that wait for a save. */
  accept(fields: Partial<T>) {
    this.set(fields);
    this.stored = { ...this.stored, ...toJS(fields) };
  }

  toJS(): T {
    return toJS(this.attributes);
  }

  /** For drawing a record once: that makes it observable, which slows sorting and searching down. */
  copy(): this {
    return new (this.constructor as any)(this.plain ?? this.live, this.resource);
  }

  /**
   * Stores the record with the given fields; without any, with those changed since it was last stored. Gives what the
   * backend answers, if that is a record.
   */
  async save(
    fields?: Partial<T> | null,
    { patch = true, optimistic = true }: SaveOptions = {},
  ): Promise<T | undefined> {
    const before = this.toJS();
    const given = fields && Object.keys(fields).length > 0;
    if (fields && optimistic) this.set(fields);
    const sent = this.toJS();
    const body =
      this.isNew || !patch ? { ...sent, ...toJS(fields) } : given ? toJS(fields) : this.changes(sent);
    try {
      const told = await this.request<T | string>(this.isNew ? this.urlRoot() : this.path(), {
        method: this.isNew ? "POST" : patch ? "PATCH" : "PUT",
        body: bodyOf(body, this.stored),
      });
      // Some operations answer with a text in place of the record.
      const answer = typeof told === "object" ? told : undefined;
      this.take({ ...(optimistic ? {} : fields), ...answer }, sent);
      this.stored = { ...this.stored, ...body, ...answer };
      return answer;
    } catch (failure) {
      if (detailsOf(failure).unanswered) this.unanswered = sent;
      if (given) this.take(before, sent, Object.keys(fields));
      throw failure;
    }
  }

  /** Back to the record as it was last loaded or stored. */
  discardChanges() {
    runInAction(() => {
      for (const key of Object.keys(this.attributes)) {
        if (!(key in this.stored)) delete (this.attributes as any)[key];
      }
      Object.assign(this.attributes, structuredClone(toJS(this.stored)));
    });
  }

  /** Takes over what was read anew; what has been typed and not stored stays. */
  renew(fresh: Model<T>): this {
    const edits = this.changes(this.toJS());
    const stored = fresh.toJS();
    for (const key of Object.keys(edits) as (keyof T)[]) {
      // It was sent without an answer, and has arrived: what was read holds it, with the ids of its new entries.
      const hasArrived =
        key in stored &&
        compareStructural(edits[key], this.unanswered[key]) &&
        !compareStructural(stored[key], this.stored[key]);
      if (hasArrived) delete edits[key];
    }
    this.stored = stored;
    runInAction(() => {
      this.discardChanges();
      this.set(edits);
    });
    return this;
  }

  async fetch(options?: RequestOptions): Promise<T> {
    return this.load(options);
  }

  /** Continues with `one`, which loads the record again with these relations. */
  include(include: Include) {
    return { one: () => this.load({ query: { filter: { include } } }).then(() => this) };
  }

  async destroy(): Promise<void> {
    await this.request(this.path(), { method: "DELETE" });
  }

  rpc<A = any>(operation: string, body?: unknown, options?: RequestOptions): Promise<A> {
    return this.request(join(this.path(), operation), {
      ...options,
      method: "POST",
      body: toJS(body) ?? {},
    });
  }

  rpcGet<A = any>(operation: string, query?: Record<string, any>, options?: RequestOptions): Promise<A> {
    return this.request(join(this.path(), operation), { ...options, query: toJS(query) });
  }

  private path = () => `${this.urlRoot()}/${path`${this.id as Id}`}`;

  private load(options?: RequestOptions): Promise<T> {
    const before = this.toJS();
    return this.newest("load", this.request<T>(this.path(), options), (answer) => {
      this.take(answer, before);
      this.stored = { ...this.stored, ...answer };
    });
  }

  private changes(now: T): Partial<T> {
    const changed = Object.entries(now).filter(
      ([key, value]) => !compareStructural(value, (this.stored as any)[key]),
    );
    return Object.fromEntries(changed) as Partial<T>;
  }

  /** Writes the values, but keeps what was typed since the request went out and not discarded. */
  private take(values: Partial<T>, sent: T, keys = Object.keys(values)) {
    const now = this.attributes as any;
    runInAction(() => {
      for (const key of keys) {
        const isKnown = [sent, this.stored].some((known: any) => compareStructural(now[key], known[key]));
        if (isKnown) now[key] = (values as any)[key];
      }
    });
  }
}

/** The empty operation and "/" address the resource itself. */
export function join(resource: string, operation: string): string {
  const rest = operation.replace(/^\//, "");
  return rest ? `${resource}/${rest}` : resource;
}

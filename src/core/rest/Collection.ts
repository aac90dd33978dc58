import { observable, runInAction, toJS } from "mobx";
import { path, type RequestOptions } from "./api";
import { detailsOf, Failure } from "./failure";
import { type Filter, type Include, type ListParams, QueryBuilder, type Where } from "./filter";
import { firstState } from "./firstState";
import { requireLogin, whenLoginEnds } from "./login";
import { type Attributes, type Id, join, Model } from "./Model";
import { Requester } from "./Requester";
import { countWrites, isWriting, writeOnce } from "./writes";

type RecordClass<M> = new (attributes?: any, resource?: string) => M;

export interface OpenOptions {
  /** Asks the backend, even if the store holds the record. */
  fresh?: boolean;
  /** Relations in place of the store's own; a held record lacks them, so it is asked for afresh. */
  include?: Include;
}

/** Held weakly: a store that is made for the rows of one report goes with its screen. */
const stores = new Set<WeakRef<Collection<any>>>();
whenLoginEnds(() => {
  for (const reference of stores) {
    const store = reference.deref();
    if (store) store.clear();
    else stores.delete(reference);
  }
});

/** A REST resource: the records that screens draw, and the operations that load and change them. */
export abstract class Collection<M extends Model = Model> extends Requester {
  /** The resource path below the API base: "campaigns". */
  abstract url: () => string;
  model: () => RecordClass<M> = () => Model as unknown as RecordClass<M>;
  /** Reports whose rows carry no id. */
  withoutId = () => false;
  /** Row fields that the backend sends as text, but that hold numbers. */
  numericFields = (): string[] => [];

  @observable accessor models: M[] = [];
  /** The record being edited or shown. */
  @observable accessor workingModel: M | null = null;

  /** The count of writes when the records were asked for. */
  #readAt = countWrites();
  readonly #oldListeners = new Set<() => void>();
  readonly #defaults: Filter;
  #standing: QueryBuilder;
  #firstState = (): object => ({ models: [], workingModel: null });

  constructor(defaults: Filter = {}) {
    super();
    this.#defaults = defaults;
    this.#standing = new QueryBuilder(defaults);
    stores.add(new WeakRef(this));
    // The fields of the subclass do not exist yet.
    queueMicrotask(() => {
      this.#firstState = firstState(this);
    });
  }

  /** Back to the store as it was made. The end of a login does this to every store. */
  clear() {
    this.#standing = new QueryBuilder(this.#defaults);
    this.overwrite(this.#firstState());
  }

  get isEmpty() {
    return this.models.length === 0;
  }
  get length() {
    return this.models.length;
  }

  /** The standing query, which shapes every `all` of this store. */
  protected get query(): ListParams {
    return this.#standing.params;
  }

  /** Lets `all` repeat this query until the returned function gives the standing one back. */
  lendQuery(params: ListParams): () => void {
    const standing = this.#standing;
    const own = standing.params;
    standing.params = params;
    return () => {
      standing.params = own;
    };
  }

  /** A query for one request; what it loads lands in `models`, what it sets is gone afterwards. */
  scope() {
    return new Scope<M>(this, this.#defaults);
  }
  /** Likewise, but with what screens have set on the standing query. */
  narrow() {
    return new Scope<M>(this, this.query.filter);
  }

  where(conditions?: Where, replace?: boolean): this {
    this.#standing.where(conditions, replace);
    return this;
  }
  include(include: Include): this {
    this.#standing.include(include);
    return this;
  }
  order(order: string | string[]): this {
    this.#standing.order(order);
    return this;
  }
  limit(limit: number): this {
    this.#standing.limit(limit);
    return this;
  }
  offset(offset: number): this {
    this.#standing.offset(offset);
    return this;
  }

  all(): Promise<Attributes<M>[]> {
    return this.fetch({ data: this.query });
  }

  /** A list request with these parameters: a `filter`, or the flat keys of a report. */
  fetch(options?: { data?: Record<string, any> }): Promise<Attributes<M>[]> {
    const readAt = countWrites();
    return this.newest("models", this.rows(options?.data ?? this.query), (rows) => {
      this.models = rows.map((row) => this.build(row));
      this.#readAt = readAt;
    });
  }

  /** The plain rows of a list request; the store's own records stay as they are. */
  async rows(params: Record<string, any>, options?: RequestOptions): Promise<Attributes<M>[]> {
    const rows = await this.request<any[]>(this.url(), { ...options, query: toJS(params) });
    for (const field of this.numericFields()) {
      for (const row of rows) if (row[field] != null) row[field] = Number(row[field]);
    }
    return rows;
  }

  async count(where?: Where, options?: RequestOptions): Promise<number> {
    const answer = await this.request<{ count: number }>(`${this.url()}/count`, {
      ...options,
      query: { where: toJS(where) },
    });
    return answer.count;
  }

  /**
   * Makes the record with this id the working one: the held record, else a query for it. `choose` gets what was
   * read, and may give the record that is shown already.
   */
  open(
    id: Id,
    { fresh, include, choose = (read) => read }: OpenOptions & { choose?: (read: M) => M } = {},
  ): Promise<M> {
    // Those that are held may be old, by a write or while they are being read again.
    const isOld = fresh || include || this.busy() || this.#readAt !== countWrites();
    const held = isOld ? undefined : this.get(id);
    held?.discardChanges();
    return this.keep("workingModel", held ? Promise.resolve(held) : this.find(id, include).then(choose));
  }

  /** Asks for one record, which is the caller's own. */
  async find(id: Id, include?: Include): Promise<M> {
    const query = this.scope().where({ id: Number(id) || id });
    const [row] = await (include ? query.include(include) : query).rows();
    if (!row) throw new Failure({ message: "Registro não encontrado.", statusCode: 404 });
    return this.build(row);
  }

  get(id: Id): M | undefined {
    return this.models.find((record) => String(record.id) === String(id));
  }
  at(position: number): M | undefined {
    return this.models[position];
  }
  map<R>(draw: (record: M, position: number) => R): R[] {
    return this.models.map(draw);
  }

  add(rows: Attributes<M>[]) {
    runInAction(() => this.models.push(...rows.map((row) => this.build(row))));
  }
  reset(records: M[]) {
    this.overwrite({ models: records });
    if (records.length === 0) this.readAgain();
  }
  /** Lets the grid of these records load them again; the old ones stay until the answer is there. */
  readAgain() {
    for (const listener of this.#oldListeners) listener();
  }
  /** Tells of every `readAgain` and `reset` to no records, until the returned function is called. */
  whenOld(listener: () => void): () => void {
    this.#oldListeners.add(listener);
    return () => void this.#oldListeners.delete(listener);
  }
  clean(): this {
    this.reset([]);
    return this;
  }

  build(attributes?: Partial<Attributes<M>> | null): M {
    return new (this.model())(attributes, this.url());
  }

  /** A new working record. */
  init(attributes?: Partial<Attributes<M>> | M | null) {
    const fields = attributes instanceof Model ? attributes.toJS() : attributes;
    this.overwrite({ workingModel: this.build(fields as Partial<Attributes<M>>) });
  }

  rpc<A = any>(operation: string, body?: unknown, options?: RequestOptions): Promise<A> {
    return this.request(join(this.url(), operation), { ...options, method: "POST", body: toJS(body) ?? {} });
  }
  rpcGet<A = any>(operation: string, query?: Record<string, any>, options?: RequestOptions): Promise<A> {
    return this.request(join(this.url(), operation), { ...options, query: toJS(query) });
  }
  /** For an observer: whether this operation is under way, whichever page has sent it; without one, any change. */
  isWriting(operation = "") {
    return isWriting(join(this.url(), operation));
  }
  /**
   * For what takes several requests: whoever comes back between them finds the operation under way. What it has to
   * wait for, or to read, is given as `first`: once that has ended, `send` gets its answer. If the login has ended by
   * then, nothing is sent.
   */
  asOneWrite<T>(operation: string, send: () => Promise<T>): Promise<T>;
  asOneWrite<T, R>(operation: string, first: Promise<R>, send: (read: R) => Promise<T>): Promise<T>;
  async asOneWrite<T, R>(
    operation: string,
    first: Promise<R> | ((read: R) => Promise<T>),
    send = first as (read: R) => Promise<T>,
  ): Promise<T> {
    const checkLogin = requireLogin();
    const sendNext = async () =>
      send((first instanceof Promise ? await first.finally(checkLogin) : undefined) as R);
    try {
      // Each press is one of its own: what another one has sent must not pass for its success.
      return await writeOnce(sendNext, join(this.url(), operation), sendNext);
    } catch (failure) {
      throw new Failure({ ...detailsOf(failure), isWrite: true });
    }
  }
  async rpcDelete(id: Id): Promise<void> {
    await this.request(join(this.url(), path`${id}`), { method: "DELETE" });
  }

  protected async buildAll(rows: Promise<Attributes<M>[]>): Promise<M[]> {
    return (await rows).map((row) => this.build(row));
  }
}

/** A one-off query of a store. */
class Scope<M extends Model> extends QueryBuilder {
  constructor(
    private readonly store: Collection<M>,
    defaults: Filter,
  ) {
    super(defaults);
  }

  all = () => this.store.fetch({ data: this.params });
  /** Leaves the store's records as they are. */
  rows = () => this.store.rows(this.params);
  count = () => this.store.count(this.params.filter.where);

  get = (id: Id) => this.store.get(id);
  reset = (records: M[]) => this.store.reset(records);
  clean = () => this.store.clean();
  build = (attributes?: Partial<Attributes<M>>) => this.store.build(attributes);
}

export type Where = Record<string, any>;
export type Include = string | Include[] | { relation: string; scope?: Filter } | { [relation: string]: any };

/** The list filter of the backend. */
export interface Filter {
  where?: Where;
  include?: Include;
  /** "name", "id desc", or several keys: "year desc, month desc". */
  order?: string | string[];
  limit?: number;
  offset?: number;
  fields?: string[];
  /** Some resources know more, such as "dateFilter". */
  [extra: string]: any;
}

/** Query parameters of a list request. */
export interface ListParams {
  filter: Filter;
  [name: string]: any;
}

/** The steps that build a list query; each returns the query, so that the next can follow. */
export class QueryBuilder {
  params: ListParams;

  constructor(defaults: Filter = {}) {
    this.params = { filter: { ...defaults } };
  }

  /** Sets the given conditions and keeps the others; with `replace` they become the whole condition. */
  where(conditions?: Where, replace = false): this {
    return this.change({ where: replace ? conditions : { ...this.params.filter.where, ...conditions } });
  }
  include(include: Include): this {
    return this.change({ include });
  }
  order(order: string | string[]): this {
    return this.change({ order });
  }
  limit(limit: number): this {
    return this.change({ limit });
  }
  offset(offset: number): this {
    return this.change({ offset });
  }

  /** A query under way keeps the filter it was sent with. */
  protected change(filter: Filter): this {
    this.params = { ...this.params, filter: { ...this.params.filter, ...filter } };
    return this;
  }
}

import { Collection, type Filter, type Model } from "@trevon/core";
import { observable, runInAction } from "mobx";

/**
 * A participant's list, which grows as it is scrolled. Its filter takes a bare direction as `order`, and the age of the rows in days as
 * `dateFilter`.
 */
export abstract class PaginatedCollection<M extends Model = Model> extends Collection<M> {
  @observable accessor loadingPage = false;
  /** Nothing follows the rows that are held. */
  @observable accessor lastPage = false;
  /** Rows that came a second time, because newer ones had pushed them onto the next page. */
  #repeated = 0;

  /** Lists from the start, with these members added to the filter. */
  all(extra: Filter = {}) {
    this.query.filter = { ...this.query.filter, ...extra };
    return this.fetch();
  }

  fetch(options?: { data?: Record<string, any> }) {
    this.offset(0);
    this.#repeated = 0;
    return this.#take(options?.data ?? this.query, () => []);
  }

  /** Adds the next page. One that arrives after the list has begun anew is dropped. */
  async paginate() {
    if (this.busy()) return;
    this.offset(this.length + this.#repeated);
    this.#setLoadingPage(true);
    try {
      await this.#take(this.query, () => this.models);
    } finally {
      this.#setLoadingPage(false);
    }
  }

  #take(params: Record<string, any>, held: () => M[]) {
    return this.newest("models", this.rows(params), (rows) => {
      const known = new Set(held().map(({ id }) => id));
      const added = rows.map((row) => this.build(row)).filter(({ id }) => !known.has(id));
      this.#repeated += rows.length - added.length;
      this.models = [...held(), ...added];
      this.lastPage = rows.length < (params.filter?.limit ?? Number.POSITIVE_INFINITY);
    });
  }

  #setLoadingPage(loading: boolean) {
    runInAction(() => {
      this.loadingPage = loading;
    });
  }
}

import { observableRef, runInAction } from "mobx";
import { type RequestOptions, request } from "./api";
import { watchLogin } from "./login";

/** An untyped answer has the type of the field that keeps it, which is null before the first one only. */
type Kept<Answer, Field> = 0 extends 1 & Answer ? NonNullable<Field> : Answer;

/** Counts the requests under way and lets only the newest answer of an operation through. */
export class Requester {
  /** Of each, whether its login has ended: the next one waits for none. What must not go out twice asks `isWriting`. */
  @observableRef accessor #pending: (() => boolean)[] = [];
  readonly #newest = new Map<string, number>();

  /** True while at least one request issued here is pending. */
  busy = () => this.#pending.some((hasEnded) => !hasEnded());

  protected async request<T = any>(path: string, options?: RequestOptions): Promise<T> {
    if (options?.background) return request<T>(path, options);
    const hasEnded = watchLogin();
    runInAction(() => (this.#pending = [...this.#pending, hasEnded]));
    try {
      return await request<T>(path, options);
    } finally {
      runInAction(() => (this.#pending = this.#pending.filter((other) => other !== hasEnded)));
    }
  }

  /**
   * Puts the answer into the result field when it arrives. An answer that a newer call of the same
   * operation, or `forget`, has overtaken still reaches its caller, but not the field.
   */
  protected keep<S extends Requester, K extends keyof S & string, V extends S[K]>(
    this: S,
    field: K,
    answer: Promise<V>,
  ): Promise<Kept<V, S[K]>> {
    return this.newest(field, answer as Promise<any>, (value) => {
      this[field] = value;
    });
  }

  protected async newest<T>(operation: string, answer: Promise<T>, write: (value: T) => void): Promise<T> {
    const isNewest = this.#begin(operation);
    const value = await answer;
    if (isNewest()) runInAction(() => write(value));
    return value;
  }

  /** Writes these fields; answers still on their way no longer change them. */
  assign(fields: Partial<this>) {
    this.overwrite(fields);
  }
  /** Likewise, for what a screen leaves behind. */
  forget(fields: Partial<this>) {
    this.overwrite(fields);
  }

  protected overwrite(fields: object) {
    for (const field of Object.keys(fields)) this.#begin(field);
    runInAction(() => Object.assign(this, fields));
  }

  #begin(operation: string) {
    const call = (this.#newest.get(operation) ?? 0) + 1;
    this.#newest.set(operation, call);
    return () => this.#newest.get(operation) === call;
  }
}

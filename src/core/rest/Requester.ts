import { observable, runInAction } from "mobx";
import { type RequestOptions, request } from "./api";
import { watchLogin } from "./login";

/** An untyped answer has the type of the field that keeps it, which is null before the first one only. */
type Kept<Answer, Field> = 0 extends 1 & Answer ? NonNullable<Field> : Answer;

/**
 * The requests under way, by the store or record that sent them: a function for each tells whether its login has ended.
 * They are no field, as a long list has thousands of records that never send one.
 */
const pending = observable.map<Requester, (() => boolean)[]>({}, { deep: false });
/** How often each operation was called. As a field it would start anew with the next login, and let late answers in. */
const calls = new WeakMap<Requester, Map<string, number>>();

/** The result tells later whether this call of the operation is still the newest. */
function countCall(requester: Requester, operation: string) {
  const counts = calls.get(requester) ?? new Map<string, number>();
  const call = (counts.get(operation) ?? 0) + 1;
  calls.set(requester, counts.set(operation, call));
  return () => counts.get(operation) === call;
}

/** Counts the requests under way and lets only the newest answer of an operation through. */
export class Requester {
  /**
   * True while at least one request issued here is pending. Those of an ended login do not count, so that the next user
   * of the tab need not wait for them; whether a write is still on its way tells `isWriting`.
   */
  busy() {
    return !!pending.get(this)?.some((hasEnded) => !hasEnded());
  }

  protected async request<T = any>(path: string, options?: RequestOptions): Promise<T> {
    if (options?.background) return request<T>(path, options);
    const hasEnded = watchLogin();
    const others = () => pending.get(this)?.filter((other) => other !== hasEnded) ?? [];
    runInAction(() => pending.set(this, [...others(), hasEnded]));
    try {
      return await request<T>(path, options);
    } finally {
      runInAction(() => (others().length ? pending.set(this, others()) : pending.delete(this)));
    }
  }

  /**
   * Puts the answer into the result field when it arrives. An answer that a newer call of the same
   * operation, or `assign`, has overtaken still reaches its caller, but not the field.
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
    const isNewest = countCall(this, operation);
    const value = await answer;
    if (isNewest()) runInAction(() => write(value));
    return value;
  }

  /** Writes these fields; answers still on their way no longer change them. */
  assign(fields: Partial<this>) {
    this.overwrite(fields);
  }

  protected overwrite(fields: object) {
    for (const field of Object.keys(fields)) countCall(this, field);
    runInAction(() => Object.assign(this, fields));
  }
}

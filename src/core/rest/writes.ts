import { computed, observable, runInAction } from "mobx";
import { handleWrites } from "./api";
import { detailsOf } from "./failure";

type Reader = () => Promise<unknown>;

/** Those under way, by what they send. They belong to the application: the page that sent one may be gone. */
const running = observable.map<unknown, { path: string; answer: Promise<any> }>({}, { deep: false });
/** Those that have ended, until the pages that read their data again show it. */
const unseen = observable.map<Promise<unknown>, { path: string }>({}, { deep: false });

/** How each open page reads its data again, and when it came. */
const readers = new Map<Reader, number>();

let moment = 0;
/** Grows whenever a write begins or ends: what was read at another count may be old. */
export const countWrites = () => moment;

/** How long a press waits at most for the pages to read their data again. */
const PATIENCE = 15_000;
const pause = (time?: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Sends the write, unless the one with this key is under way: then its answer serves both. */
export function writeOnce<T>(key: unknown, path: string, send: () => Promise<T>): Promise<T> {
  const same = running.get(key)?.answer;
  if (same) return same;
  const begin = ++moment;
  const end = (isBehind: (arrival: number) => boolean) => {
    moment++;
    const pages = [...readers].filter(([, arrival]) => isBehind(arrival)).map(([read]) => read());
    runInAction(() => {
      running.delete(key);
      if (pages.length === 0) return;
      const shown = Promise.race([Promise.allSettled(pages), pause(PATIENCE)]);
      unseen.set(shown, { path });
      shown.then(() => runInAction(() => unseen.delete(shown)));
    });
  };
  const answer = send().then(
    (value) => {
      // A page that came while it was under way shows what was stored before it.
      end((arrival) => arrival >= begin);
      return value;
    },
    (failure) => {
      end(() => detailsOf(failure).unanswered === true);
      throw failure;
    },
  );
  runInAction(() => running.set(key, { path, answer }));
  return answer;
}
handleWrites(writeOnce);

/**
 * For an observer: whether a write to the record at this path, or to something of it, is under way. It is drawn again
 * only when that changes, since others may run by the thousand.
 */
export const isWriting = (path: string) =>
  computed(() =>
    [...running.values(), ...unseen.values()].some((write) => `${write.path}/`.startsWith(`${path}/`)),
  ).get();

/** When the pages show again what is stored. */
export const whenReadAgain = () => Promise.all(unseen.keys());

/**
 * Reads again when what a page shows may be older than what is stored: after a write without an answer, and
 * after one that was already under way when the page came. The returned function ends that.
 */
export function followWrites(read: () => unknown): () => void {
  let leave = () => {};
  const left = new Promise<void>((resolve) => (leave = resolve));
  let last: Promise<unknown> = Promise.resolve();
  let next: Promise<unknown> | undefined;
  const reader = () => {
    // In a moment: whoever sent the write first takes back what it has shown ahead of the answer. And one after
    // the other: a slow answer would never be shown while many writes end.
    next ??= Promise.all([last, pause()]).then(() => {
      next = undefined;
      if (readers.has(reader)) last = Promise.allSettled([Promise.race([read(), left])]);
      return last;
    });
    return next;
  };
  readers.set(reader, moment);
  return () => {
    readers.delete(reader);
    leave();
  };
}

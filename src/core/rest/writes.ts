import { observable, runInAction } from "mobx";
import { handleWrites } from "./api";
import { detailsOf } from "./failure";

type Reader = () => Promise<unknown>;

interface Write {
  path: string;
  answer: Promise<any>;
  /** Pages that came while it was under way: they show what was stored before it. */
  latecomers: Set<Reader>;
}

/** Those under way, by what they send. They belong to the application: the page that sent one may be gone. */
const writes = observable.map<unknown, Write>({}, { deep: false });
/** Those that have ended, but are not seen yet on the pages that read them again. */
const unseen = observable.set<Write>([], { deep: false });
const readers = new Set<Reader>();
let reading: Promise<unknown> = Promise.resolve();

let begun = 0;
/** How many writes have begun so far: whether a press has sent one. */
export const countWrites = () => begun;

/** How long the press that got no answer waits at most for the page to read its data again. */
const PATIENCE = 15_000;
const pause = (time?: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Sends the write, unless the one with this key is under way: then its answer serves both. */
export function writeOnce<T>(key: unknown, path: string, send: () => Promise<T>): Promise<T> {
  const same = writes.get(key);
  if (same) return same.answer;
  begun++;
  const latecomers = new Set<Reader>();
  const end = (pages: Set<Reader>) =>
    runInAction(() => {
      writes.delete(key);
      if (pages.size === 0) return;
      unseen.add(write);
      const read = Promise.allSettled([...pages].map((reader) => reader()));
      read.then(() => runInAction(() => unseen.delete(write)));
      reading = Promise.race([read, pause(PATIENCE)]);
    });
  const answer = send().then(
    (value) => {
      end(latecomers);
      return value;
    },
    (failure) => {
      end(detailsOf(failure).unanswered ? readers : new Set());
      throw failure;
    },
  );
  const write = { path, answer, latecomers };
  runInAction(() => writes.set(key, write));
  return answer;
}
handleWrites(writeOnce);

/** For an observer: whether a write to the record at this path, or to something of it, is under way. */
export const isWriting = (path: string) =>
  [...writes.values(), ...unseen].some((write) => `${write.path}/`.startsWith(`${path}/`));

/** After a write without an answer: when the page shows again what is stored. */
export const whenReadAgain = () => reading;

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
  readers.add(reader);
  for (const { latecomers } of writes.values()) latecomers.add(reader);
  return () => {
    readers.delete(reader);
    leave();
  };
}

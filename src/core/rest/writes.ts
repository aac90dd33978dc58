import { observable, runInAction } from "mobx";
import { handleWrites } from "./api";
import { detailsOf } from "./failure";
import { whenLoginEnds } from "./login";

interface Write {
  path: string;
  answer: Promise<any>;
}

/** Those under way, by what they send. They belong to the application: the page that sent one may be gone. */
const writes = observable.map<string, Write>({}, { deep: false });
const readers = new Set<() => unknown>();
whenLoginEnds(() => writes.clear());
let reading: Promise<unknown> = Promise.resolve();

/** How long a press waits at most for the page to read its data again. */
const PATIENCE = 15_000;

/** Sends the write, unless the same one is under way: then its answer serves both. */
function writeOnce<T>(key: string, path: string, send: () => Promise<T>): Promise<T> {
  const same = writes.get(key);
  if (same) return same.answer;
  const answer = send().finally(() => runInAction(() => writes.delete(key)));
  answer.catch((failure) => {
    if (detailsOf(failure).unanswered) readAgain();
  });
  runInAction(() => writes.set(key, { path, answer }));
  return answer;
}
handleWrites(writeOnce);

/** For an observer: whether a write to the record at this path, or to something of it, is under way. */
export const isWriting = (path: string) =>
  [...writes.values()].some((write) => `${write.path}/`.startsWith(`${path}/`));

function readAgain() {
  // Whoever sent the write first takes back what it has shown ahead of the answer.
  const read = new Promise((resolve) => setTimeout(resolve)).then(() =>
    Promise.allSettled([...readers].map((reader) => reader())),
  );
  reading = Promise.race([read, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
}

/** After a write without an answer: when the page shows again what is stored. */
export const whenReadAgain = () => reading;

/**
 * Reads again when what a page shows may be older than what is stored: after a write without an answer, and
 * after one that was already under way when the page came. The returned function ends that.
 */
export function followWrites(read: () => unknown): () => void {
  // One of its own: a page that follows a second time, with other inputs, must not be called twice.
  const reader = () => read();
  readers.add(reader);
  const follow = () => readers.has(reader) && reader();
  for (const { answer } of writes.values()) answer.then(follow, () => {});
  return () => void readers.delete(reader);
}

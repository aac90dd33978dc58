import { countWrites, detailsOf, type Id, RouterStore, tellInFrame, whenReadAgain } from "@trevon/core";
import type { ReactNode } from "react";

export interface Options<T> {
  /** What users read above the part of the page that sends it, where the page has several. */
  heading?: string;
  /** Tells the parts apart that have the same heading. */
  key?: Id;
  /** Draws an answer that is the only account of what was done, for whoever has left the page. */
  report?: (answer: T) => ReactNode;
  /** Only who is still on the same page is led on by the answer. */
  onSuccess?: (answer: T) => void;
  /** Whether the page that shows the failure is still open. If not, the frame tells of it. */
  isThere?: () => boolean;
}

/** The presses that write, by the address and the part of their page, until that shows the result. */
const presses = new Map<string, Promise<unknown>>();
const placeOf = (heading = "", key: Id = "") => `${RouterStore.pathname} ${heading} ${key}`;

/** The presses of an earlier visit, until this page shows what has become of them. */
export const earlierPress = (heading?: string, key?: Id) => presses.get(placeOf(heading, key));

/**
 * Sends what a press asks for, and tells of its failure at once. Ends when the page shows what has become of it:
 * until then nothing is to be offered anew.
 */
export function sendPress<T>(
  request: () => Promise<T> | T,
  onFailure: (reason: unknown) => void,
  { heading, key, report, onSuccess, isThere = watchVisit() }: Options<T> = {},
): Promise<void> {
  const isSameVisit = watchVisit();
  const tellAway = tellInFrame(heading);
  const before = countWrites();
  let isWrite = false;
  const perform = async () => {
    try {
      const sent = request();
      // A press that writes does so at once.
      isWrite = countWrites() > before;
      const answer = await sent;
      if (isSameVisit()) onSuccess?.(answer);
      else if (isWrite) tellAway(undefined, report?.(answer));
    } catch (failure) {
      if (!isThere()) tellAway(failure);
      onFailure(failure);
      if (detailsOf(failure).unanswered) await whenReadAgain();
    }
    // Whoever is back sees the outcome only then.
    if (!isThere()) await whenReadAgain();
  };
  const press = perform();
  if (isWrite) note(placeOf(heading, key), press);
  return press;
}

function note(place: string, press: Promise<void>) {
  const all = Promise.allSettled([presses.get(place), press]).then(() => {
    if (presses.get(place) === all) presses.delete(place);
  });
  presses.set(place, all);
}

function watchVisit() {
  const { visit } = RouterStore;
  return () => RouterStore.visit === visit;
}

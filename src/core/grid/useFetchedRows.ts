import { reaction } from "mobx";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import type { Collection } from "../rest/Collection";
import { failureMessage } from "../rest/failure";
import type { Filter } from "../rest/filter";
import { watchLogin } from "../rest/login";
import { followWrites } from "../rest/writes";
import { nameOf } from "./query";

interface Answer {
  store: Collection<any>;
  /** The request that it answers. */
  request: string;
  failure?: string;
  /** The list whose rows the store holds for this grid, perhaps that of an earlier request. */
  list?: string;
}

/** Loads the rows of a filter into the store, again whenever its content changes or a screen empties the store. */
export function useFetchedRows(store: Collection<any>, filter: Filter) {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer>();
  const isLoading = useRef(false);
  const awaited = useRef<(() => void)[]>([]);
  const request = JSON.stringify({ filter, attempt });
  const latest = answer?.store === store ? answer : undefined;
  const isAnswered = latest?.request === request;

  useLayoutEffect(() => {
    const data = { filter: JSON.parse(request).filter };
    const giveBack = store.lendQuery(data);
    let isCurrent = true;
    const end = (failure?: string) => {
      if (!isCurrent) return;
      isLoading.current = false;
      for (const resolve of awaited.current.splice(0)) resolve();
      setAnswer((last) => {
        const before = last?.store === store ? last.list : undefined;
        return { store, request, failure, list: failure === undefined ? nameOf(data.filter) : before };
      });
    };
    isLoading.current = true;
    store.fetch({ data }).then(
      () => end(),
      (reason) => end(failureMessage(reason)),
    );
    return () => {
      isCurrent = false;
      giveBack();
    };
  }, [store, request]);

  useEffect(
    () =>
      store.whenOld(() => {
        if (store.isEmpty) setAnswer(undefined);
        setAttempt((attempt) => attempt + 1);
      }),
    [store],
  );

  // A press after a lost answer waits for these rows as well.
  useEffect(() => {
    const read = () =>
      new Promise<void>((resolve) => {
        awaited.current.push(resolve);
        setAttempt((attempt) => attempt + 1);
      });
    return followWrites(read);
  }, []);

  // The request leaves first; the grid is drawn while it is on its way, and still before the first paint.
  const [hasAsked, setHasAsked] = useState(false);
  useLayoutEffect(() => setHasAsked(true), []);

  const count = useCount(store, filter, attempt, isLoading);
  const { limit = 0, offset = 0 } = filter;
  const { length } = store;
  // The last page tells the total by itself.
  const isLastPage = length < limit && (length > 0 || offset === 0);
  const total = useRef<number | null>(null);
  // As long as the old rows are shown, their number is too.
  if (isAnswered) total.current = isLastPage ? offset + length : count;
  return {
    hasAsked,
    loading: !isAnswered,
    failure: isAnswered ? latest.failure : undefined,
    hasRows: latest?.list !== undefined,
    /** The rows are of another filter or page than the one asked for, such as those of the last company. */
    isOtherList: latest?.list !== nameOf(filter),
    /** Null while it is not known. */
    total: total.current,
    retry: () => setAttempt(attempt + 1),
  };
}

/** Counts the rows on all pages. */
function useCount(
  store: Collection<any>,
  { where, limit }: Filter,
  attempt: number,
  isLoading: { current: boolean },
) {
  const [count, setCount] = useState<{ store: unknown; request: string; total: number }>();
  const request = JSON.stringify({ where, attempt });
  const hasPages = limit !== undefined;

  useEffect(() => {
    if (!hasPages) return;
    let newest = 0;
    const load = () => {
      const call = ++newest;
      store.count(JSON.parse(request).where, { background: true }).then(
        (total) => call === newest && setCount({ store, request, total }),
        // The rows are there all the same; only their number is not.
        () => {},
      );
    };
    load();
    // A screen that loads the rows again after a change may find more or fewer of them.
    // The end of the login empties the store too, before the grid has left the page.
    const hasEnded = watchLogin();
    const stop = reaction(
      () => store.models,
      () => !isLoading.current && !hasEnded() && load(),
    );
    return () => {
      newest++;
      stop();
    };
  }, [store, request, hasPages, isLoading]);

  return count?.store === store && count.request === request ? count.total : null;
}

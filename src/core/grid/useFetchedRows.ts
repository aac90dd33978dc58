import { reaction } from "mobx";
import { useEffect, useRef, useState } from "react";
import type { Collection } from "../rest/Collection";
import { failureMessage } from "../rest/failure";
import type { Filter } from "../rest/filter";

interface Answer {
  store: Collection<any>;
  /** The request that it answers. */
  request: string;
  failure?: string;
  /** The store holds rows of this grid, perhaps of an earlier request. */
  hasRows: boolean;
}

/** Loads the rows of a filter into the store, again whenever its content changes. */
export function useFetchedRows(store: Collection<any>, filter: Filter) {
  const [attempt, setAttempt] = useState(0);
  const [answer, setAnswer] = useState<Answer>();
  const loading = useRef(false);
  const request = JSON.stringify({ filter, attempt });
  const latest = answer?.store === store ? answer : undefined;

  useEffect(() => {
    const data = { filter: JSON.parse(request).filter };
    const giveBack = store.lendQuery(data);
    let current = true;
    const end = (failure?: string) => {
      if (!current) return;
      loading.current = false;
      setAnswer((last) => ({
        store,
        request,
        failure,
        hasRows: failure === undefined || (last?.store === store && last.hasRows),
      }));
    };
    loading.current = true;
    store.fetch({ data }).then(
      () => end(),
      (reason) => end(failureMessage(reason)),
    );
    return () => {
      current = false;
      giveBack();
    };
  }, [store, request]);

  const isAnswered = latest?.request === request;
  return {
    loading: !isAnswered,
    failure: isAnswered ? latest.failure : undefined,
    hasRows: latest?.hasRows ?? false,
    total: useTotal(store, filter, attempt, loading),
    retry: () => setAttempt(attempt + 1),
  };
}

/** How many rows there are on all pages; null while that is not known. */
function useTotal(
  store: Collection<any>,
  { where, limit, offset = 0 }: Filter,
  attempt: number,
  loading: { current: boolean },
): number | null {
  const [counted, setCounted] = useState<{ store: unknown; request: string; total: number }>();
  const request = JSON.stringify({ where, attempt });
  const hasPages = limit !== undefined;

  useEffect(() => {
    if (!hasPages) return;
    let newest = 0;
    const count = () => {
      const call = ++newest;
      store.count(JSON.parse(request).where, { background: true }).then(
        (total) => call === newest && setCounted({ store, request, total }),
        // The rows are there all the same; only their number is not.
        () => {},
      );
    };
    count();
    // A screen that loads the rows again after a change may find more or fewer of them.
    const stop = reaction(
      () => store.models,
      () => !loading.current && count(),
    );
    return () => {
      newest++;
      stop();
    };
  }, [store, request, hasPages, loading]);

  const known = counted?.store === store ? counted : undefined;
  // The old rows, and with them their number, stay until the new ones are there.
  if (loading.current) return known?.total ?? null;
  const held = store.length;
  if (held < (limit ?? 0) && (held > 0 || offset === 0)) return offset + held;
  return known?.request === request ? known.total : null;
}

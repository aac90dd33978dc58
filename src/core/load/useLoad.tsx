import { observable, runInAction } from "mobx";
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { failureMessage } from "../rest/failure";
import { followWrites } from "../rest/writes";

export interface Load<T> {
  /** The newest answer. It stays while a later request runs. */
  answer?: T;
  /** An answer has arrived, or none is needed. */
  loaded: boolean;
  /** The answer belongs to inputs that have changed since. */
  outdated: boolean;
  busy: boolean;
  errorMessage: string | null;
  /** Loads again in place; never fails, since `errorMessage` tells of that. */
  reload: () => Promise<void>;
}

type Reload = () => Promise<void>;
const Failures = createContext(observable.map<Reload, string>());

/** Gathers what the loads within it could not get. Every screen of a `Router` has one. */
export function LoadScope({ children }: { children: ReactNode }) {
  const [failures] = useState(() => observable.map<Reload, string>());
  return <Failures value={failures}>{children}</Failures>;
}

/** For an observer: the messages of the screen's failed loads, and one way to try all of them again. */
export function useLoadFailures() {
  const failures = useContext(Failures);
  const retry = () => {
    for (const reload of [...failures.keys()]) reload();
  };
  return { messages: [...new Set(failures.values())], retry };
}

const START = { loaded: false, busy: false, errorMessage: null, inputs: [] };

/**
 * Loads on entry and whenever an input changes; only the newest answer counts. A request may return nothing, where
 * there is nothing to load. `leave` clears what it has put into a shared store. After a write that the page may not
 * show yet it loads by itself, with `isUnasked`; but not an answer that `isEdited` on the screen.
 */
export function useLoad<T>(
  request: (isUnasked: boolean) => Promise<T> | undefined,
  inputs: readonly unknown[],
  leave?: () => void,
  { isEdited = false } = {},
): Load<T> {
  const failures = useContext(Failures);
  const [state, setState] = useState<Omit<Load<T>, "reload" | "outdated"> & { inputs: readonly unknown[] }>(
    START,
  );
  const current = useRef<((isUnasked?: boolean) => Promise<void>) | null>(null);
  const reload = useCallback(async () => current.current?.(), []);
  const newestRequest = useRef(request);
  useLayoutEffect(() => {
    newestRequest.current = request;
  });

  // Before the first paint: what a store holds already needs no placeholder.
  useLayoutEffect(() => {
    let newest = 0;
    const begin = () => {
      runInAction(() => failures.delete(reload));
      return ++newest;
    };
    current.current = async (isUnasked = false) => {
      const call = begin();
      const write = (fields: Partial<typeof state>) => {
        if (call === newest)
          setState((before) => ({ ...before, busy: false, errorMessage: null, ...fields }));
      };
      try {
        const loading = newestRequest.current(isUnasked);
        if (loading) write({ busy: true });
        write({ answer: loading && (await loading), loaded: true, inputs });
      } catch (failure) {
        const errorMessage = failureMessage(failure);
        if (call === newest) runInAction(() => failures.set(reload, errorMessage));
        write({ errorMessage });
      }
    };
    const stopFollowing = isEdited ? undefined : followWrites(() => current.current?.(true));
    reload();
    return () => {
      stopFollowing?.();
      begin();
      current.current = null;
      leave?.();
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what the request depends on
  }, inputs);

  const { inputs: answered, ...load } = state;
  return {
    ...load,
    outdated: load.loaded && inputs.some((input, i) => !Object.is(input, answered[i])),
    reload,
  };
}

import { failureMessage } from "@trevon/core";
import { RetryAlert } from "draft";
import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ComponentProps, useLayoutEffect, useState } from "react";

interface Load {
  /** An answer has arrived, or none is needed; a later request leaves it in place. */
  loaded: boolean;
  busy: boolean;
  errorMessage: string | null;
}

/** What the panels of the page could not load, with the message of each. */
const failures = observable.map<() => void, string>();

const handleRetry = () => {
  for (const load of [...failures.keys()]) load();
};

/**
 * Loads what a panel shows: on entry, and anew when one of the inputs changes. The answer to an older request
 * changes nothing any more. Where there is nothing to ask for, the request gives nothing.
 */
export function useLoad<T>(request: () => Promise<T> | undefined, inputs: unknown[]) {
  const [state, setState] = useState<Load & { answer?: T }>({
    loaded: false,
    busy: false,
    errorMessage: null,
  });
  // Before the first paint: what the cards have loaded needs no placeholder.
  useLayoutEffect(() => {
    let isNewest = true;
    const write = (fields: Partial<typeof state>) => {
      if (isNewest) setState((before) => ({ ...before, ...fields }));
    };
    const fail = (errorMessage: string | null) => {
      if (!isNewest) return;
      runInAction(() => (errorMessage ? failures.set(load, errorMessage) : failures.delete(load)));
      write({ errorMessage });
    };
    const load = async () => {
      fail(null);
      const loading = request();
      if (!loading) return write({ loaded: true });
      write({ busy: true });
      try {
        write({ answer: await loading, loaded: true });
      } catch (failure) {
        fail(failureMessage(failure));
      }
      write({ busy: false });
    };
    load();
    return () => {
      fail(null);
      isNewest = false;
    };
  }, inputs);
  return state;
}

/** Says once what a lost connection has done to all panels; one press loads all of them again. */
export const LoadFailures = observer(function LoadFailures() {
  const messages = [...new Set(failures.values())];
  if (messages.length === 0) return null;
  return (
    <LoadFailure
      message={messages.join(" ")}
      sx={{
        // Within sight of the panel that failed, wherever that is.
        position: "sticky",
        top: 72,
        zIndex: 1,
        // What will not come does not look as if it did.
        "& ~ * .MuiSkeleton-root": { animation: "none" },
      }}
    />
  );
});

type FailureProps = Omit<ComponentProps<typeof RetryAlert>, "onRetry">;

/** Within a window, which covers what the page says. */
export const LoadFailure = (props: FailureProps) => <RetryAlert {...props} onRetry={handleRetry} />;

/*
 * Sends `load` once on mounting and shows a loading page until the children or an error can take
 * its place. Retrying calls `start` again; a changed `load` alone sends nothing.
 */
import { PageError, PageLoading } from "@trevon/core";
import { type ReactNode, useEffect, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";

interface Props {
  load: () => Promise<unknown>;
  children: ReactNode;
}

/** Loads on entry, then shows its content, or why there is none. */
export function Loaded({ load, children }: Props) {
  const { errorMessage, send } = useRequest();
  const [isLoaded, setIsLoaded] = useState(false);
  const start = () => {
    send(load, () => setIsLoaded(true));
  };
  useEffect(start, []);
  if (isLoaded) return children;
  return errorMessage ? <PageError message={errorMessage} onRetry={start} /> : <PageLoading />;
}

import { useLoad } from "@trevon/core";
import { NoInfoMessage, RetryAlert } from "draft";
import type { ReactNode } from "react";

interface Props<Row> {
  load: () => Promise<Row[]>;
  emptyMessage: string;
  /** Draws the rows; undefined until they have arrived. */
  children: (rows?: Row[]) => ReactNode;
}

/** Loads on entry what only this place shows. Another key loads anew. */
export function LoadedRows<Row>({ load, emptyMessage, children }: Props<Row>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function at each drawing
  const { answer, errorMessage, reload } = useLoad(load, []);
  if (errorMessage) return <RetryAlert message={errorMessage} onRetry={reload} sx={{ m: 1 }} />;
  return answer?.length === 0 ? <NoInfoMessage message={emptyMessage} /> : children(answer);
}

import { NoInfoMessage } from "draft";
import type { ReactNode } from "react";
import { LoadFailure, useLoad } from "../useLoad";

interface Props<Row> {
  load: () => Promise<Row[]>;
  emptyMessage: string;
  /** Draws the rows; undefined until they have arrived. */
  children: (rows?: Row[]) => ReactNode;
}

/** Loads on entry what only this place shows. Another key loads anew. */
export function Loaded<Row>({ load, emptyMessage, children }: Props<Row>) {
  const { answer, errorMessage } = useLoad(load, []);
  if (errorMessage) return <LoadFailure message={errorMessage} sx={{ m: 1 }} />;
  return answer?.length === 0 ? <NoInfoMessage message={emptyMessage} /> : children(answer);
}

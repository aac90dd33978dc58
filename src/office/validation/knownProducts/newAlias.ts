import type { PendingAliasProduct } from "stores";

/** A rule begins with the description of the line that waits for it. */
export const newAlias = (line: PendingAliasProduct | null) => ({
  matchDescription: line?.description ?? null,
  minValue: 0,
  maxValue: 0,
  priority: 10,
});

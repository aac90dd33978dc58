import type { Attributes, Collection, Model } from "@trevon/core";
import { useLayoutEffect, useState } from "react";

/** For the form of one entry of a list, an observer: begins an empty entry and gives it. */
export function useNewEntry<M extends Model>(store: Collection<M>, attributes?: Partial<Attributes<M>>) {
  const [first] = useState(attributes);
  useLayoutEffect(() => store.init(first), [store, first]);
  return store.workingModel;
}

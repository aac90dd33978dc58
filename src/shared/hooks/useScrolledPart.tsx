import { useEffect, useEffectEvent, useState } from "react";
import { useNearView } from "./useNearView";

/** The items of a long list as far as a phone has scrolled, and the element that belongs below them. */
export function useScrolledPart<T>(list: readonly T[], step: number) {
  const [count, setCount] = useState(step);
  const end = list.length > count && <End key={count} onReach={() => setCount(count + step)} />;
  return [list.slice(0, count), end] as const;
}

function End({ onReach }: { onReach: () => void }) {
  const [place, isNear] = useNearView<HTMLDivElement>();
  const reach = useEffectEvent(onReach);
  useEffect(() => {
    if (isNear) reach();
  }, [isNear]);
  return <div ref={place} style={{ height: 1 }} />;
}

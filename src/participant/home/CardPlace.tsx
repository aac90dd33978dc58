import { type ReactElement, useLayoutEffect, useRef } from "react";
import { useNearView } from "shared/hooks/useNearView";

/** Of the cards when the home was left: who comes back finds the page as long as before, and the same place of it. */
const heights = new Map<string | null, number>();

export const wasDrawn = (card: ReactElement) => heights.has(card.key);

/** Keeps the place of a card until it is its turn to be drawn, or until it is looked at. */
export function CardPlace({ isDue, children: card }: { isDue: boolean; children: ReactElement }) {
  const [place, isNear] = useNearView<HTMLDivElement>();
  const isDrawn = useRef(false);
  isDrawn.current ||= isDue || isNear;
  useLayoutEffect(() => {
    const element = place.current!;
    return () => void heights.set(card.key, element.offsetHeight);
  }, [place, card.key]);
  return (
    <div ref={place} style={isDrawn.current ? undefined : { height: heights.get(card.key) }}>
      {isDrawn.current && card}
    </div>
  );
}

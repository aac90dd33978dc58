import { useEffect, useReducer } from "react";

/** Draws the component again after so many milliseconds, so that a page left open does not show what is over. */
export function useRedrawAfter(delay: number) {
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  useEffect(() => {
    const timer = setTimeout(redraw, delay);
    // Timers stand still while a device sleeps.
    document.addEventListener("visibilitychange", redraw);
    return () => {
      clearTimeout(timer);
      document.removeEventListener("visibilitychange", redraw);
    };
  });
}

import { type CSSProperties, useEffect, useState } from "react";

/** The part of the window that the keyboard of a phone leaves free; the page itself is not told of it. */
export function useVisibleArea(open: boolean): CSSProperties | undefined {
  const [area, setArea] = useState<CSSProperties>();
  useEffect(() => {
    const viewport = window.visualViewport;
    if (!open || !viewport) return;
    const measure = () => {
      const { scale, offsetTop, height } = viewport;
      setArea(scale > 1 ? undefined : { top: offsetTop, height, bottom: "auto" });
    };
    viewport.addEventListener("resize", measure);
    viewport.addEventListener("scroll", measure);
    return () => {
      viewport.removeEventListener("resize", measure);
      viewport.removeEventListener("scroll", measure);
      setArea(undefined);
    };
  }, [open]);
  return area;
}

import { useEffect, useRef, useState } from "react";

/** Whether the element is on the screen or at most one screen away from it. */
export function useNearView<E extends Element>() {
  const element = useRef<E>(null);
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    const observer = new IntersectionObserver((entries) => setIsNear(entries.at(-1)!.isIntersecting), {
      rootMargin: "100% 0px",
      scrollMargin: "100% 0px",
    });
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, []);
  return [element, isNear] as const;
}

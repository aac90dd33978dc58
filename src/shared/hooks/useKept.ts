import { useRef } from "react";

/** Screens clear a message as they close its window; it stays readable until the window is gone. */
export function useKept<T>(open: boolean, value: T): T {
  const kept = useRef(value);
  if (open) kept.current = value;
  return kept.current;
}

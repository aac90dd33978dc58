import { useEffect, useState } from "react";

/** The value, once it has stood for so many milliseconds; until then nothing. The first one counts at once. */
export function useSettled<T>(value: T, delay: number): T | undefined {
  const [settled, setSettled] = useState<T | undefined>(value);
  if (settled !== undefined && settled !== value) setSettled(undefined);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled === value ? value : undefined;
}

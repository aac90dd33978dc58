import { useEffect, useRef } from "react";

/** For a field whose text means nothing: the form around is not submitted, or it would be saved as empty. */
export function useRefusal(reason: string) {
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => input.current?.setCustomValidity(reason), [reason]);
  return input;
}

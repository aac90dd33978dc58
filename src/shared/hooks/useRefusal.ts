import { useEffect, useRef } from "react";

/** For a field whose text means nothing: the form around is not submitted, or it would be saved as empty. */
export function useRefusal(reason: string) {
  const input = useRef<HTMLInputElement>(null);
  useEffect(() => input.current?.setCustomValidity(reason), [reason]);
  return input;
}

/** For what is added or sent without a form of its own: whether a field refuses its text, which it then says. */
export function hasRefusal(fields: HTMLElement | null) {
  const refused = [...(fields?.querySelectorAll("input") ?? [])].find(({ validity }) => validity.customError);
  return refused ? !refused.reportValidity() : false;
}

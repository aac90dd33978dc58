import { useLayoutEffect, useRef } from "react";

/**
 * The `ref` of a field that has the focus as it appears: what is typed or pasted first replaces the text from before.
 * Later on, it is added where the user has put the caret.
 */
export const selectText = (input: HTMLInputElement | null) => input?.select();

/** The `inputRef` of a field in which a refused text stands again: what is typed next replaces that. */
export function useReturnedText(isReturned: boolean) {
  const input = useRef<HTMLInputElement>(null);
  useLayoutEffect(() => {
    if (isReturned) selectText(input.current);
  }, [isReturned]);
  return input;
}

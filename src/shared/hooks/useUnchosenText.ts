import { type FocusEvent, type KeyboardEvent, useEffect, useEffectEvent, useState } from "react";
import { plainText } from "shared/format/plainText";
import { useRefusal } from "shared/hooks/useRefusal";

interface Options<T> {
  /** What was typed since the last choice. */
  text: string;
  /** What it finds. */
  matches: readonly T[];
  /** The choice before it. */
  chosen?: T | null;
  labelOf: (item: T) => string;
  loading?: boolean;
  /** Why the matches are not known. */
  failure?: string;
  /**
   * When the field has been left: gets what the text can only mean. Null stands for a text that may mean
   * several things or none, which ends the choice before it.
   */
  onLeave: (item: T | null, form: HTMLFormElement | null) => void;
}

/**
 * Keeps a text that is typed into a picker, but not chosen from its list, from being taken for the choice
 * before it. Such a text stays in the field, and the form around is not submitted.
 */
export function useUnchosenText<T>(options: Options<T>) {
  const { text, matches, chosen, labelOf, loading, failure, onLeave } = options;
  const [left, setLeft] = useState("");
  const isTyped = text.trim() !== "";
  // It is being typed again.
  if (left !== "" && text !== left) setLeft("");

  const isUnchosen = isTyped && text === left;
  const hint = matches.length > 0 ? "Escolha uma opção da lista" : "Nenhuma informação encontrada";
  const message = isUnchosen ? (loading ? "Buscando..." : failure || hint) : "";
  const input = useRefusal(message);

  const isNamed = (item: T) => isTyped && plainText(labelOf(item)) === plainText(text.trim());
  const named = matches.filter(isNamed);

  const settle = () => {
    const form = input.current?.form ?? null;
    // Its name was changed and put back.
    if (chosen && isNamed(chosen)) return onLeave(chosen, form);
    const [item, ...others] = named.length > 0 ? named : matches;
    const isCertain = item !== undefined && others.length === 0 && !loading && !failure;
    onLeave(isCertain ? item : null, form);
  };
  const settleLate = useEffectEvent(() => isUnchosen && settle());
  useEffect(() => {
    if (!loading) settleLate();
  }, [loading, matches.length]);

  return {
    /** Says under the field why its text is no choice. */
    hint: message && { error: !loading, helperText: message },
    /** The matches; Enter takes the first, which has the typed name where one has it. */
    offered: [...named, ...matches.filter((item) => !named.includes(item))],
    /** For the toolkit's field. */
    typing: {
      autoHighlight: isTyped,
      clearOnBlur: !isTyped,
      // Enter chooses. Also when there is nothing to choose yet, it must not send the form without the choice.
      onKeyDown: (event: KeyboardEvent & { defaultMuiPrevented?: boolean }) => {
        if (event.key !== "Enter" || !(event.target instanceof HTMLInputElement)) return;
        event.preventDefault();
        // What the list still shows was found for an earlier text.
        event.defaultMuiPrevented = loading;
      },
      onBlur: ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
        if (!isTyped || currentTarget.contains(relatedTarget)) return;
        input.current = currentTarget.querySelector("input");
        setLeft(text);
        settle();
      },
    },
  };
}

import { useState } from "react";

interface Typed {
  text: string;
  /** What the text was reported as, in the form in which the field shows values; empty for nothing. */
  meaning: string;
  left?: boolean;
}

/**
 * The text of a field that reports something else than what is typed. The typed text stands for as long as
 * the screen's value is what it meant, and an unfinished one at least until the field is left.
 */
export function useTypedText(shown: string, isSame: (meaning: string, shown: string) => boolean = Object.is) {
  const [typed, setTyped] = useState<Typed | null>(null);
  const stands = typed && (isSame(typed.meaning, shown) || (!typed.meaning && !typed.left));
  return {
    text: stands ? typed.text : shown,
    type: (text: string, meaning: string) => setTyped({ text, meaning }),
    leave: () => setTyped(stands && !typed.meaning ? { ...typed, left: true } : null),
  };
}

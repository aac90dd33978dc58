import type { KeyboardEvent } from "react";

/** A handler of `onKeyDown`. */
export const onEnter = (action: () => void) => (event: KeyboardEvent) => {
  if (event.key !== "Enter") return;
  // The key would go on to send the form around, or to press the button that gets the focus next.
  event.preventDefault();
  action();
};

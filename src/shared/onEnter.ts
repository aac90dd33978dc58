import type { KeyboardEvent } from "react";

/** A handler of `onKeyDown`, for one field or for those of a section. */
export const onEnter = (action: () => void) => (event: KeyboardEvent) => {
  // On a button, a select or a picker the key has its own meaning, and who ticks a box is not done yet.
  const isTyping =
    event.target instanceof Element && event.target.matches("input:not([type=checkbox]), textarea");
  // A window that was opened from the section reports its keys here too.
  const isWithin = event.currentTarget.contains(event.target as Element);
  if (event.key !== "Enter" || event.defaultPrevented || !isTyping || !isWithin) return;
  // The key would go on to send the form around, or to press the button that gets the focus next.
  event.preventDefault();
  action();
};

import type { KeyboardEvent } from "react";

export const onEnter = (action: () => void) => (event: KeyboardEvent) => {
  if (event.key !== "Enter") return;
  // The key would go on to press the button that gets the focus next.
  event.preventDefault();
  action();
};

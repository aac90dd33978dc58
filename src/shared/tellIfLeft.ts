import { RouterStore, tellInFrame } from "@trevon/core";

/**
 * For what a plain class sends: notes the page. The returned function tells of the failure in the frame, if that
 * page has been left by then.
 */
export function tellIfLeft() {
  const { visit } = RouterStore;
  const tellAway = tellInFrame();
  return (failure: unknown) => {
    if (RouterStore.visit !== visit) tellAway(failure);
  };
}

import { runInAction } from "mobx";
import { useLayoutEffect } from "react";
import { type AppUiState, appStateStore } from "stores";
import { useCover } from "./useCover";

/** Puts something of the screen into the app bar, for as long as the screen stands. */
export function useAppBar<Place extends "buttonBar" | "overrideBack">(
  place: Place,
  value: AppUiState[Place],
) {
  useLayoutEffect(() => {
    const put = (shown: AppUiState[Place] | null) =>
      runInAction(() => {
        Object.assign(appStateStore, { [place]: shown });
      });
    put(value);
    return () => put(null);
  }, [place, value]);
}

/**
 * Takes the place of the way back, in the app bar and in the browser. What lies on top is closed first, also where it
 * has no `useCover` of its own, like the windows on a desktop.
 */
export function useOverrideBack(goBack: (() => void) | null) {
  useAppBar("overrideBack", goBack);
  useCover(goBack !== null, () => {
    const onTop = document.activeElement?.closest(".MuiModal-root");
    if (!onTop) return goBack?.();
    onTop.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
  });
}

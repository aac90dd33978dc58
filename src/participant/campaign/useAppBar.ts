import { runInAction } from "mobx";
import { useLayoutEffect } from "react";
import { type AppUiState, appStateStore } from "stores";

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

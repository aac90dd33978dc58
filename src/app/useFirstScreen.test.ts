import { renderHook } from "@testing-library/react";
import { RealmStore, RouterStore, UserStore } from "@trevon/core";
import { enter } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { useFirstScreen } from "./useFirstScreen";

/** Where a participant who opens the path ends up. */
function open(path: string) {
  RouterStore.push(path);
  const entries = window.history.length;
  renderHook(() => useFirstScreen());
  expect(window.history.length).toBe(entries);
  return RouterStore.pathname;
}

// A page prescribes a first screen only once, so this is one story.
test("the first screen of the store's network goes before the realm's, once; awards-only users have no home", async () => {
  await enter("10000000108");
  expect(open("/terms/4")).toBe("/terms/4");

  vi.spyOn(RealmStore, "customFlags", "get").mockReturnValue({ firstScreen: "news" });
  const { merchant } = UserStore.logged!.seller!.store!;
  UserStore.customFlags = { onlyAwards: true };
  merchant!.firstScreen = "history";
  expect(open("/")).toBe("/history");
  expect(open("/terms/4")).toBe("/terms/4");

  expect(open("/")).toBe("/award-list");
  expect(open("/")).toBe("/award-list");
});

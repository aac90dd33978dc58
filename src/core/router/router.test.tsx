/*
 * Checks the matching of paths, the navigation against the real history of the test's window, and
 * the drawing of nested tables. Steps back in the history take effect later, so the tests wait for
 * their result, whereas `push` and `replace` can be read immediately. The window and its history
 * are shared by the tests, and a navigation goes on listening to them after its test has ended,
 * which makes their order matter.
 */
import { act, render, waitFor } from "@testing-library/react";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { matchPath } from "./matchPath";
import { Router, useParams } from "./Router";
import { Navigation, RouterStore } from "./RouterStore";

// An optional segment that is absent leaves no key in the parameters, as `type` in the third row.
// The pattern "/" matches the empty beginning of any path unless it has to be exact.
test.each([
  ["/terms/7", "terms/:id", false, "/terms/7", { id: "7" }],
  ["/terms/banner/4", "terms/banner/:id", false, "/terms/banner/4", { id: "4" }],
  [
    "/campaign/12/sale-register",
    "campaign/:id/sale-register/:type?",
    false,
    "/campaign/12/sale-register",
    { id: "12" },
  ],
  [
    "/campaign/12/sale-register/image-key/",
    "/campaign/:id/sale-register/:type?",
    false,
    "/campaign/12/sale-register/image-key",
    { id: "12", type: "image-key" },
  ],
  ["/campaigns", "campaign", false, null, null],
  ["/commission/x", "commission", true, null, null],
  ["/commission/", "commission", true, "/commission", {}],
  ["/news/a%2Fb", "news/:id", false, "/news/a%2Fb", { id: "a/b" }],
  ["/anything", "/", false, "", {}],
  ["/anything", "/", true, null, null],
])("%s against %s", (pathname, pattern, exact, url, params) => {
  expect(matchPath(pathname, pattern, exact)).toEqual(url === null ? null : { url, params });
});

test("a nested table continues behind the enclosing match and sees its parameters", () => {
  const section = matchPath("/validations/42/aliases/play_17", "/validations/:id/aliases")!;
  expect(matchPath("/validations/42/aliases/play_17", "/play_:alias", false, section)?.params).toEqual({
    id: "42",
    alias: "17",
  });
});

// Comes before the tests with routers of their own, which would go back as well.
test("what covers the first page of a visit keeps the way back inside; uncovered, one step leads out", async () => {
  window.history.replaceState(null, "", "/elsewhere");
  window.history.pushState(null, "", "/quiz/45");
  // `cover` adds an entry only where nothing of ours lies behind. The second round finds the one
  // from the first, so entries do not pile up and a single step leads out at the end.
  for (let time = 0; time < 2; time++) {
    const goBack = vi.fn();
    const uncover = RouterStore.cover(goBack);
    window.history.back();
    await waitFor(() => expect(goBack).toHaveBeenCalledOnce());
    // The browser had already gone back; it is returned to the page before `goBack` is called.
    expect(window.location.pathname).toBe("/quiz/45");
    uncover();
  }
  // This page was not opened from one of ours, so the start takes its place and no step back is
  // made.
  RouterStore.goBack();
  expect(RouterStore.pathname).toBe("/");
  // Lands on the entry below the added one, from where the navigation goes back once more by
  // itself.
  window.history.back();
  await waitFor(() => expect(window.location.pathname).toBe("/elsewhere"));
});

test("sub-pages, with and without a final slash", () => {
  const router = new Navigation();
  const after = (start: string, move: () => void) => {
    router.push(start);
    move();
    return router.pathname;
  };
  expect(after("/contact", () => router.pushSubpage("new"))).toBe("/contact/new");
  expect(after("/contact/", () => router.pushSubpage(42))).toBe("/contact/42");
  expect(after("/contact/new/", () => router.replaceSubpage(42))).toBe("/contact/42");
  expect(after("/checklist/5/2", () => router.pushBack())).toBe("/checklist/5");
  expect(after("/a", () => router.pushBack())).toBe("/");
  expect(after("/", () => router.push("//evil.example/x"))).toBe("/evil.example/x");
});

test("back leads to the page before, and to the start where a link opened the page", async () => {
  window.history.replaceState(null, "", "/campaign/7");
  const router = new Navigation();
  router.push("/campaign/7/sale-register");
  // The same address again replaces the entry, and `replace` keeps its state. One step therefore
  // still leads to "/campaign/7".
  router.push("/campaign/7/sale-register");
  router.replace("/campaign/7/sale-register/image");
  router.goBack();
  await waitFor(() => expect(router.pathname).toBe("/campaign/7"));
  // The first page has no `from`, so "/" is put in its place, without waiting for the browser.
  router.goBack();
  expect(router.pathname).toBe("/");
});

test("the phone's way back closes the sheet on top, then the next, and only then leaves", async () => {
  window.history.replaceState(null, "", "/");
  const router = new Navigation();
  router.push("/campaign/7");
  const closed: string[] = [];
  for (const sheet of ["store", "seller"]) {
    // `uncover` is assigned by the time a step back calls this. Without it the same sheet would be
    // asked again at the next step.
    const uncover = router.cover(() => {
      closed.push(sheet);
      uncover();
    });
  }
  // The newest cover comes first, and the address is the same after both steps.
  for (const expected of [["seller"], ["seller", "store"]]) {
    window.history.back();
    await waitFor(() => expect(closed).toEqual(expected));
    expect(router.pathname).toBe("/campaign/7");
  }
  window.history.back();
  await waitFor(() => expect(router.pathname).toBe("/"));
});

test("the way back asks first where there is something to lose", async () => {
  window.history.replaceState(null, "", "/");
  const router = new Navigation();
  router.push("/contact");
  const ask = vi.fn<(leave: () => void) => void>();
  const stop = router.guard({ isNeeded: () => true, ask });
  window.history.back();
  await waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(router.pathname).toBe("/contact");
  // The user agrees. The guard still says that it is needed, but a leave under way is not
  // questioned again, so `ask` remains at one call.
  ask.mock.lastCall![0]();
  await waitFor(() => expect(router.pathname).toBe("/"));
  expect(ask).toHaveBeenCalledOnce();
  stop();
});

test("another record is a new screen, another page within the record is not", () => {
  let drawn = 0;
  const Tab = () => useParams().tab;
  function Record() {
    // The initial value is computed once for each mounting, so the number tells whether the screen
    // was kept or mounted anew.
    const [mount] = useState(() => ++drawn);
    // The inner table matches what is left behind "/records/1", and its screen receives `tab`
    // together with the outer `id`.
    return [`${mount}: ${useParams().id} `, <Router key="" routes={[{ path: "/:tab", component: Tab }]} />];
  }
  const { container } = render(<Router routes={[{ path: "records/:id", component: Record }]} />);
  const open = (path: string) => {
    act(() => RouterStore.push(path));
    return container.textContent;
  };
  // The key of the outer screen contains the matched part: "/records/1" for both tabs, so mount 1
  // stays, and "/records/2" for the other record, which gives mount 2.
  expect(open("/records/1/sales")).toBe("1: 1 sales");
  expect(open("/records/1/goals")).toBe("1: 1 goals");
  expect(open("/records/2/goals")).toBe("2: 2 goals");
});

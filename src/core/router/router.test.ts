/*
 * Checks how patterns are matched against paths, alone and below an enclosing match, and how the
 * navigation derives sub-pages and parents from the current path.
 */
import { expect, test } from "vitest";
import { matchPath } from "./matchPath";
import { Navigation } from "./RouterStore";

// Columns: path, pattern, exact, matched part, parameters. Without `exact` a pattern must still
// end at a "/" or at the end, so "campaign" does not match "/campaigns". The matched part loses
// its final slash but stays encoded, while parameters are decoded.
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
  // Only "/play_17" is left behind the matched part, and the pattern applies to that.
  const section = matchPath("/validations/42/work/play_17", "/validations/:id/work")!;
  expect(matchPath("/validations/42/work/play_17", "/play_:alias", false, section)?.params).toEqual({
    id: "42",
    alias: "17",
  });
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
  // Several leading slashes become one, since the browser would read "//evil.example" as another
  // host.
  expect(after("/", () => router.push("//evil.example/x"))).toBe("/evil.example/x");
});

import { figure } from "@trevon/core";
import { expect, test } from "vitest";
import { written } from "./written";

test.each([
  [figure(2056), "2.056"],
  ["900.50", "900.50"],
  [0.25, "0,25"],
  [2026, 2026],
])("%s is shown as %s", (value, text) => {
  expect(written(value)).toBe(text);
});

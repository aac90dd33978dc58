import { expect, test } from "vitest";
import { resolveNumbers } from "./resolveNumbers";

test.each([
  [999, undefined, "999.00"],
  [2500, undefined, "2.50K"],
  [999_999, null, "1000.00K"],
  [1_000_000, undefined, "1.00M"],
  [-5000, undefined, "-5000.00"],
  [800, 2500, "0.80K"],
  [800_000, 5_000_000, "0.80M"],
  [5000, 900, "5000.00"],
])("%s beside %s reads %s", (value, reference, text) => {
  expect(resolveNumbers(value, reference)).toBe(text);
});

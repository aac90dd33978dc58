/*
 * Checks the buckets, the number of answers and the mean for each type.
 */
import { expect, test } from "vitest";
import { countAnswers } from "./answers";

// In the first row null and "ok" are no ratings and land in the first bucket; 4 and 5 give 9 / 2 =
// 4.5.
test.each([
  ["RATE", ["4", "5", null, "ok"], [2, 0, 0, 0, 1, 1], 2, "4.5"],
  ["RATE", [null], [1, 0, 0, 0, 0, 0], 0, undefined],
  ["QUESTION", ["confirm", "confirm", "deny", "ok", null], [2, 1, 2], 3, undefined],
  ["MESSAGE", ["ok", null, "deny"], [2, 1], 1, undefined],
])("%s with %j", (typeKey, results, counts, answered, mean) => {
  const notifications = results.map((result) => ({ result }));
  const { buckets, ...totals } = countAnswers(typeKey, notifications, true);
  expect(buckets.map(({ y }) => y)).toEqual(counts);
  expect(totals).toEqual({ answered, mean });
});

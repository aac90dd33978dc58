import { DateFormatter } from "@trevon/core";
import { expect, test } from "vitest";

test.each([
  ["2026-12-26T01:29:00.000Z", "25/12/2026"],
  ["2026-12-26T00:00:00.000Z", "26/12/2026"],
  ["2026-12-26T23:59:59Z", "26/12/2026"],
  ["2026-12-26", "26/12/2026"],
])("in São Paulo the day of %s is %s", (value, day) => {
  expect(DateFormatter(value)).toBe(day);
});

/*
 * Pins how a period opens, steps, stops at its limits and falls back to the calendar. Tests that
 * depend on today set the clock first, because the opening month is read from it only when needed.
 * An autorun stands in for a page that is showing the period.
 */
import { endLogin } from "@trevon/core";
import { autorun } from "mobx";
import { afterEach, expect, test, vi } from "vitest";
import { lastingPeriod, Period, type PeriodOptions } from "./Period";

afterEach(() => vi.useRealTimers());

// Local 31 January 23:30 becomes the same wall time in UTC, and a month added to the 31st is cut
// to 28 February.
test("opens on the local month, whose window is cut in UTC, and steps over short months", () => {
  vi.setSystemTime(new Date(2026, 0, 31, 23, 30));
  const period = new Period();
  expect([period.start, period.end]).toEqual(["2026-01-01T00:00:00.000Z", "2026-01-31T23:59:59.999Z"]);
  period.next();
  expect([period.label, period.date]).toEqual(["02/2026", "2026-02-28T23:30:00.000Z"]);
});

test.each<[PeriodOptions, "back" | "next", string]>([
  [{ opensAt: "2019-02", min: "2019-01" }, "back", "01/2019"],
  [{ opensAt: "2018-11", max: "2018-12" }, "next", "12/2018"],
  [{ opensAt: "2019-01" }, "back", "10/2018"],
  [{ unit: "year", opensAt: "2025", max: "now" }, "next", "2026"],
])("%j: three steps %s end at %s", (options, step, label) => {
  vi.setSystemTime(new Date(2026, 5, 15));
  const period = new Period(options);
  for (let count = 0; count < 3; count++) period[step]();
  expect(period.label).toBe(label);
});

test("the next user does not find the month of the last one", () => {
  const period = lastingPeriod({ opensAt: "2018-12" });
  period.back();
  endLogin();
  expect(period.label).toBe("12/2018");
});

test("a month that nobody has chosen follows the calendar from visit to visit, but not on an open page", () => {
  vi.setSystemTime(new Date(2026, 11, 30, 9));
  const period = lastingPeriod();
  const visit = () => autorun(() => period.date);
  const leave = visit();
  const { date } = period;
  leave();

  // Same month, so the earlier moment is kept; in January the observed computed value stays cached
  // until the autorun is disposed.
  vi.setSystemTime(new Date(2026, 11, 31, 23, 50));
  const leaveLate = visit();
  expect(period.date).toBe(date);
  vi.setSystemTime(new Date(2027, 0, 1, 8));
  expect(period.date).toBe(date);
  leaveLate();
  expect(period.label).toBe("01/2027");

  // Coming back to the opening month clears the choice, so February is followed; the single step
  // back below stays chosen in March.
  period.back();
  period.next();
  vi.setSystemTime(new Date(2027, 1, 1, 8));
  expect(period.label).toBe("02/2027");

  period.back();
  vi.setSystemTime(new Date(2027, 2, 1, 8));
  expect(period.label).toBe("01/2027");
});

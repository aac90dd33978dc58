/*
 * Checks the Portuguese texts for time distances against a fixed clock.
 */
import dayjs from "dayjs";
import "dayjs/locale/pt-br";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { formatDaysSince, formatFromNow } from "./relativeTime";

/**
 * The locale is global to dayjs, so it is put back afterwards.
 */
const locale = dayjs.locale();
beforeAll(() => {
  dayjs.locale("pt-br");
  vi.setSystemTime("2026-03-10T12:00:00Z");
});
afterAll(() => {
  dayjs.locale(locale);
  vi.useRealTimers();
});

// At noon on 10 March, midnight UTC on the 14th is 3.5 days ahead, cut to -3.
test.each([
  ["2026-03-09", "1 dia"],
  ["2026-03-11", "0 dias"],
  ["2026-03-14", "-3 dias"],
  ["", null],
])("days since %j", (date, text) => expect(formatDaysSince(date)).toBe(text));

test.each([
  [20260110, "2 meses"],
  ["", ""],
])("distance of %j", (value, text) => expect(formatFromNow(value)).toBe(text));

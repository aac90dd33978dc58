/*
 * Pins how stored dates and CNPJs read, for a reader whose clock is three hours behind UTC.
 */
import {
  ClockFormatter,
  CnpjFormatter,
  DateFormatter,
  DateTimeFormatter,
  DayFormatter,
  KnownTimeFormatter,
} from "@trevon/core";
import { expect, test } from "vitest";

/**
 * The order is that of the expected texts in each row below.
 */
const formatters = [DateFormatter, DateTimeFormatter, DayFormatter, ClockFormatter];

test.each([
  ["2026-12-26T00:00:00.000Z", "26/12/2026", "25/12/2026 21:00", "26/12/2026", "26/12/2026 00:00"],
  ["2026-12-26T23:59:59Z", "26/12/2026", "26/12/2026 20:59", "26/12/2026", "26/12/2026 23:59"],
  ["2026-12-26T23:59:00Z", "26/12/2026", "26/12/2026 20:59", "26/12/2026", "26/12/2026 23:59"],
  ["2026-12-27T01:30:00.000Z", "26/12/2026", "26/12/2026 22:30", "27/12/2026", "27/12/2026 01:30"],
  ["2026-12-26", "26/12/2026", "26/12/2026 00:00", "26/12/2026", "26/12/2026 00:00"],
])("in São Paulo %s reads as an instant, a day and a wall clock", (value, ...texts) => {
  expect(formatters.map((format) => format(value))).toEqual(texts);
});

test("where only a day is stored, no hour is shown", () => {
  // 01:30 UTC on the 27th is 22:30 on the 26th in São Paulo; the other two values match the
  // pattern of a stored day.
  const values = ["2026-12-26T00:00:00.000Z", "2026-12-26", "2026-12-27T01:30:00.000Z"];
  expect(values.map(KnownTimeFormatter)).toEqual(["26/12/2026", "26/12/2026", "26/12/2026 22:30"]);
});

test.each([
  [191, "00.000.000/0001-91"],
  ["12ABC34501DE35", "12.ABC.345/01DE-35"],
])("the CNPJ %s reads %s", (value, text) => {
  expect(CnpjFormatter(value)).toBe(text);
});

import type { DayCount } from "stores";

/** One value per day, up to the last day that is reported. */
export function dailyValues(days: string[], data: DayCount[]) {
  const counts = new Map(data.map(({ date, count }) => [date.slice(0, 10), Number(count)]));
  const last = data.at(-1)?.date.slice(0, 10) ?? "";
  return days.filter((day) => day <= last).map((day) => counts.get(day) ?? 0);
}

/** The running total that the average day leads to, until the campaign ends. */
export function projection(days: string[], data: DayCount[]) {
  if (data.length === 0) return [];
  const average = data.reduce((sum, { count }) => sum + Number(count), 0) / data.length;
  return days.map((_, position) => average * (position + 1));
}

import dayjs, { type ConfigType } from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";
import utc from "dayjs/plugin/utc";

dayjs.extend(relativeTime);
dayjs.extend(utc);

/** "3 dias"; negative for a date that is yet to come. */
export function formatDaysSince(date: ConfigType) {
  if (!date) return null;
  const days = dayjs.utc().diff(dayjs.utc(date), "day");
  return `${days} ${days === 1 ? "dia" : "dias"}`;
}

/** "2 meses", of a day written as "YYYYMMDD". */
export const formatFromNow = (value?: string | number | null) =>
  value ? dayjs(String(value)).fromNow(true) : "";

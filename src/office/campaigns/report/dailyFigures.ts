import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import type { CampaignRecord, DayCount } from "stores";

dayjs.extend(utc);

export type CampaignPeriod = Pick<CampaignRecord, "campaignStart" | "campaignEnd">;

/** The backend counts its days in Brasília, three hours behind UTC. */
const HOURS_BEHIND = 3;

/** "YYYY-MM-DD" for each day of the campaign. */
export function campaignDays({ campaignStart, campaignEnd }: CampaignPeriod) {
  const days: string[] = [];
  const last = dayjs.utc(campaignEnd).subtract(HOURS_BEHIND, "hour").valueOf();
  for (let day = dayjs.utc(campaignStart); day.valueOf() <= last; day = day.add(1, "day")) {
    days.push(day.format("YYYY-MM-DD"));
  }
  return days;
}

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

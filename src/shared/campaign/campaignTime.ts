import type { WallClock } from "@trevon/core";
import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import "dayjs/locale/pt-br";
import type { CampaignRecord, ProductBoost } from "stores";

dayjs.extend(utc);

const DAY = 24 * 60 * 60 * 1000;
/** Milliseconds, for comparing. */
export const moment = (date: WallClock) => dayjs.utc(date).valueOf();

/**
 * The time to compare the dates of campaigns with. They are kept in UTC but mean the clock on the wall: a
 * campaign that ends at 18:00 ends at six wherever the participant is.
 */
export const wallClock = (now = new Date()) => now.getTime() - now.getTimezoneOffset() * 60_000;

export const hasEnded = ({ campaignEnd }: Pick<CampaignRecord, "campaignEnd">, now = wallClock()) =>
  moment(campaignEnd) < now;

/** A boost that is kept from the participants until it starts. */
export const isSecret = ({ boostStart, showOnlyOnDay }: ProductBoost, now = wallClock()) =>
  Boolean(showOnlyOnDay) && moment(boostStart) > now;

interface CampaignTime {
  /** Whole days until the boost ends or, without one, the campaign; -1 once the campaign has ended. */
  days: number;
  /** The end that the days are counted to. */
  countedTo: WallClock;
  isBoosted: boolean;
  /** Milliseconds until any of this changes, a day at most. */
  changesIn: number;
}

export function campaignTime(
  { campaignEnd, productCampaigns }: Pick<CampaignRecord, "campaignEnd" | "productCampaigns">,
  now = wallClock(),
): CampaignTime {
  const turns = [campaignEnd];
  let reward = 0;
  let rate = 1;
  let boost: ProductBoost | undefined;
  for (const product of productCampaigns ?? []) {
    const boosts = product.productBoosts ?? [];
    turns.push(...boosts.flatMap(({ boostStart, boostEnd }) => [boostStart, boostEnd]));
    if (!(product.reward > reward)) continue;
    reward = product.reward;
    boost = boosts.find(({ boostStart, boostEnd }) => moment(boostStart) < now && now < moment(boostEnd));
    // The card stays accelerated when a better product without a boost follows.
    if (boost) rate = boost.rate;
  }

  const left = moment(campaignEnd) - now;
  // A boost that was copied from a longer campaign ends with this one.
  const countedTo = boost && moment(boost.boostEnd) < moment(campaignEnd) ? boost.boostEnd : campaignEnd;
  const waits = turns.map((date) => moment(date) - now).filter((wait) => wait >= 0);
  return {
    days: left < 0 ? -1 : Math.trunc((moment(countedTo) - now) / DAY),
    countedTo,
    isBoosted: !(left < 0) && rate > 1,
    changesIn: Math.min(DAY, ...waits.map((wait) => wait % DAY)) + 1,
  };
}

export type CampaignPeriod = Pick<CampaignRecord, "campaignStart" | "campaignEnd">;

/** "YYYY-MM-DD" for each day of the campaign, the first and the last at whatever hour. */
export function campaignDays({ campaignStart, campaignEnd }: CampaignPeriod, now = Infinity) {
  const days: string[] = [];
  const last = Math.min(now, moment(campaignEnd));
  for (let day = dayjs.utc(campaignStart).startOf("day"); day.valueOf() <= last; day = day.add(1, "day"))
    days.push(day.format("YYYY-MM-DD"));
  return days;
}

/** The days of the month on which the campaign has run so far. */
export const pastDays = (campaign: CampaignPeriod, now = wallClock()) =>
  campaignDays(campaign, now).map((day) => Number(day.slice(8)));

/** "05 mai" */
export const dayAndMonth = (date: WallClock) => dayjs.utc(date).locale("pt-br").format("DD MMM");

/** "26:04:09" until the date. */
export function countdown(date: WallClock, now = wallClock()) {
  const seconds = Math.max(Math.floor((moment(date) - now) / 1000), 0);
  const [minutes, rest] = [Math.floor(seconds / 60) % 60, seconds % 60];
  return [Math.floor(seconds / 3600), ...[minutes, rest].map((part) => String(part).padStart(2, "0"))].join(
    ":",
  );
}

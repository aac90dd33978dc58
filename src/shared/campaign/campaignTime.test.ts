/*
 * Checks how the dates of campaigns become days left, boosts and texts. Dates are built as hours
 * before or after one fixed moment, which is also passed in as the clock, so the results do not
 * depend on when the tests run. Products carry just a reward and their boosts, which decide the
 * end that the days are counted to.
 */
import type { ProductCampaign } from "stores";
import { expect, test, vi } from "vitest";
import { campaignTime, countdown, dayAndMonth, hasEnded, pastDays, wallClock } from "./campaignTime";

const now = Date.parse("2026-05-10T10:00:00Z");
const after = (hours: number) => new Date(now + hours * 3_600_000).toISOString();
const product = (reward: number, ...boosts: [from: number, to: number, rate: number][]) =>
  ({
    reward,
    productBoosts: boosts.map(([from, to, rate]) => ({ boostStart: after(from), boostEnd: after(to), rate })),
  }) as ProductCampaign;

test.each([
  ["UTC−3", 180, "2026-05-10T20:30:00.000Z"],
  ["UTC−4", 240, "2026-05-10T19:30:00.000Z"],
])("at %s the clock on the wall is read as UTC", (_, offset, read) => {
  const time = new Date("2026-05-10T23:30:00Z");
  // The offset is mocked on this one date, so the zone of the machine plays no part: 23:30 less
  // 180 minutes is 20:30.
  vi.spyOn(time, "getTimezoneOffset").mockReturnValue(offset);
  expect(new Date(wallClock(time)).toISOString()).toBe(read);
});

// Days are truncated, so 5.99 days count as 5. Half an hour past the end would truncate to zero as
// well, hence the separate -1.
test.each([
  [-0.5, -1],
  [0.5, 0],
  [24 * 1.9, 1],
  [24 * 5.99, 5],
  [24 * 6, 6],
])("a campaign that ends in %d hours has %d days left", (hours, days) => {
  const campaign = { campaignEnd: after(hours) };
  expect(campaignTime(campaign, now).days).toBe(days);
  expect(hasEnded(campaign, now)).toBe(days < 0);
});

const [end, boosted] = [240, 72];
// A higher reward replaces the boost that is counted to, even with none, but leaves the rate. So
// reward 10 after a boosted 5 gives 10 days and still isBoosted; in the reverse order the 5 is
// skipped altogether.
test.each<[string, ProductCampaign[], days: number, isBoosted: boolean]>([
  ["an active boost", [product(5, [-1, boosted, 2])], 3, true],
  ["a boost at the usual rate", [product(5, [-1, boosted, 1])], 3, false],
  ["a boost to come", [product(5, [1, boosted, 2])], 10, false],
  ["a better product without a boost after it", [product(5, [-1, boosted, 2]), product(10)], 10, true],
  ["a better product without a boost before it", [product(10), product(5, [-1, boosted, 2])], 10, false],
])("%s decides what the days are counted to", (_, productCampaigns, days, isBoosted) => {
  expect(campaignTime({ campaignEnd: after(end), productCampaigns }, now)).toMatchObject({ days, isBoosted });
  expect(campaignTime({ campaignEnd: after(-1), productCampaigns }, now).isBoosted).toBe(false);
});

test("what is shown is renewed when a boost begins", () => {
  // The waits modulo a day are 10, 1 and 8 hours, so the start of the boost wins. One millisecond
  // is added because a boost is not yet active at its exact start.
  const campaign = { campaignEnd: after(250), productCampaigns: [product(5, [1, 80, 2])] };
  const { isBoosted, changesIn } = campaignTime(campaign, now);
  expect([isBoosted, campaignTime(campaign, now + changesIn).isBoosted]).toEqual([false, true]);
});

test.each([
  [-1, -1],
  [30, 1],
])("a boost does not outlive its campaign, which ends in %d hours", (hours, days) => {
  // With 30 hours left the boost would run to hour 72, so the days are counted to the campaign's
  // end: 1, not 3.
  const campaign = { campaignEnd: after(hours), productCampaigns: [product(5, [-9, boosted, 2])] };
  expect(campaignTime(campaign, now).days).toBe(days);
});

test("dates read the same wherever the participant is", () => {
  expect(dayAndMonth("2026-05-05T23:59:00Z")).toBe("05 mai");
  // 26.069 hours are 93,848.4 seconds; the fraction is dropped and the hours run on past 24.
  expect(countdown(after(26.069), now)).toBe("26:04:08");
  expect(countdown(after(-1), now)).toBe("0:00:00");
  // The campaign starts at 18:00 and now is 10:00, so the 10th counts only because days are
  // stepped from midnight.
  expect(pastDays({ campaignStart: "2026-05-08T18:00:00Z", campaignEnd: after(99) }, now)).toEqual([
    8, 9, 10,
  ]);
});

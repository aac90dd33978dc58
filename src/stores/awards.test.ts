/*
 * Checks the arithmetic of open values, then runs the award stores after entering the sandbox
 * under a role. Favourites are toggled through one store and read from another, because each
 * answer replaces the whole list there.
 */
import { enter, fail, hold } from "sandbox/testing";
import { expect, test } from "vitest";
import { awardRealmsStore, awardUsersStore, enabledAwardsStore, inCentavos, openValuePrice } from "./awards";

// In floating point 1.15 * 100 is 114.99999999999999, so cutting off the fraction would send 114;
// rounding gives 115.
test.each([
  [1.15, 115],
  [8.2, 820],
  [1.1, 110],
  [1234.56, 123456],
])("sends R$ %d as %d centavos", (reais, centavos) => {
  expect(inCentavos(reais)).toBe(centavos);
});

// A rate of null or 0 counts as 1, so the last case is 100 * 1 + 3.5 = 103.5.
test.each([
  [{ fee: 2, feeRate: 1.1 }, 112],
  [{ fee: null, feeRate: null }, 100],
  [{ fee: 3.5, feeRate: 0 }, 103.5],
])("charges for R$ 100 with %j", (award, points) => {
  expect(openValuePrice(award, 100)).toBeCloseTo(points);
});

test("keeps the favourites as the backend answers them to a toggle", async () => {
  await enter("seller");
  const ids = () => awardUsersStore.myResult.map(({ awardId }) => awardId);
  await awardUsersStore.my();
  const before = ids();
  await enabledAwardsStore.favorite(40);
  expect(ids()).toEqual([...before, 40]);
  await enabledAwardsStore.favorite(40);
  expect(ids()).toEqual(before);
});

test("a second mark waits for the first one, whose answer lacks it, and goes on after a refusal", async () => {
  await enter("seller");
  const ids = () => awardUsersStore.myResult.map(({ awardId }) => awardId);
  await awardUsersStore.my();
  const before = ids();
  const markBoth = () => Promise.allSettled([40, 20].map((id) => enabledAwardsStore.favorite(id)));
  const release = hold("awards/40/favorite");
  const marked = markBoth();
  release();
  await marked;
  expect(ids()).toEqual([...before, 40, 20]);
  await fail("awards/40/favorite");
  await markBoth();
  // Both were marked before: the refused toggle leaves 40 in place, while the one after it still
  // runs and takes 20 away.
  expect(ids()).toEqual([...before, 40]);
});

test("offers the awards of one realm", async () => {
  await enter("master");
  await awardRealmsStore.availableAwards("vek");
  const offers = awardRealmsStore.availableAwardResult;
  // Comparing sets also fails on an empty list, which the check below would let through.
  expect(new Set(offers.map((offer) => offer.g("realm.name")))).toEqual(new Set(["vek"]));
  expect(offers.every((offer) => offer.g("enabled") && offer.g("award.enabled"))).toBe(true);
});

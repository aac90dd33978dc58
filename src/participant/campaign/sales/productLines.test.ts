/*
 * Checks how sales, boosts and reward distributions become the lines and rows of the product
 * tables. The boost cases run productRows against a fixed clock, while the reward tests share one
 * product between sellerLines and managerLines. The fixtures are partial objects holding little
 * more than the fields these calculations read.
 */
import { expect, test } from "vitest";
import { groupLines, managerLines, productRows, sellerLines } from "./productLines";

/**
 * Months count from 0 in Date.UTC, so this is 10 May 2026, between yesterday and tomorrow below.
 */
const now = Date.UTC(2026, 4, 10);
const line = { productCampaign: { id: 1 }, reward: 1.5 };
const [before, yesterday, tomorrow, later] = ["01", "09", "11", "20"].map((day) => `2026-05-${day}`);
const sale = (quantity: number, productBoostId: number | null = null) => ({ quantity, productBoostId });

// Each case gives the boost's period, the sales added to the common ones and the expected
// [quantity, reward] rows, the product first. In the first, 1 + 4 + 3 = 8 units are sold; the
// boost takes 3 at 1.5 × 2 = 3, which leaves 5 at 1.5.
test.each([
  [
    "runs",
    { boostStart: yesterday, boostEnd: tomorrow },
    [sale(3, 7)],
    [
      [5, 1.5],
      [3, 3],
    ],
  ],
  [
    "is still to come",
    { boostStart: tomorrow, boostEnd: later },
    [],
    [
      [5, 1.5],
      [0, 3],
    ],
  ],
  [
    "is kept secret until its day",
    { boostStart: tomorrow, boostEnd: later, showOnlyOnDay: true },
    [sale(2, 7)],
    [[7, 1.5]],
  ],
  ["is over without a sale", { boostStart: before, boostEnd: yesterday }, [], [[5, 1.5]]],
  [
    "is over with two sales",
    { boostStart: before, boostEnd: yesterday },
    [sale(1, 7), sale(2, 7)],
    [
      [5, 1.5],
      [3, 3],
    ],
  ],
])("a boost that %s", (_, boost, boosted, rows) => {
  const productCampaign = { id: 1, productBoosts: [{ id: 7, rate: 2, ...boost }] };
  // The sale with boost 8 matches no boost of the product, so its 4 units stay in the product's
  // own row. A secret boost leaves its 2 units there as well: 5 + 2 = 7.
  const sales = [sale(1), sale(4, 8), ...boosted];
  const drawn = productRows({ ...line, productCampaign, sales } as any, now);
  expect(drawn.map(({ quantity, reward }) => [quantity, reward])).toEqual(rows);
});

/** A distribution with shares of [target, level, reward]. */
const distribution = (...details: [string, unknown, number][]) => ({
  rewardDistribution: {
    rewardDistributionDetails: details.map(([key, level, reward]) => ({
      rewardDistributionTarget: { key },
      targetConfig: level === null ? null : { level },
      reward,
    })),
  },
});
/**
 * Levels come as numbers and as text, and two shares of the first distribution fit a seller, so
 * both the comparison and the choice of the first match are put to the test.
 */
const product: any = {
  reward: 100,
  productCampaignRewardDistributions: [
    distribution(
      ["MANAGER", 1, 7],
      ["SELLER", null, 10],
      ["SELLER", null, 20],
      ["MANAGER", "2", 3],
      ["MANAGER", 2, 4],
    ),
    distribution(["SELLER", null, 1], ["MANAGER", 2, 0.5]),
    distribution(["MANAGER", null, 9]),
  ],
  sales: [{ validation: { statusId: 2 } }, { validation: { statusId: 3 } }, {}],
};

test("each distribution pays its first share that fits", () => {
  const shareOf = (managerKind: string, managerLevel: any) =>
    managerLines([product], { managerKind, managerLevel })[0]!.reward;
  // 10 from the first distribution and 1 from the second; the share of 20 is passed over because
  // 10 came first.
  expect(sellerLines([product], false).lines[0]!.reward).toBe(11);
  // The text "2" matches the number 2 and pays 3 before the share of 4 is reached; the second
  // distribution adds 0.5. The third has no level and pays nothing.
  expect(shareOf("MANAGER", 2)).toBe(3.5);
  expect(shareOf("MANAGER", "1")).toBe(7);
  expect(shareOf("DIRECTOR", 2)).toBe(0);
});

test("a boost for sellers alone promises nothing to their managers", () => {
  // The second boost is for sellers alone, so its rate becomes 1 for a manager and leaves the
  // reward unmultiplied.
  const boosted = { ...product, productBoosts: [0, 1].map((onlySeller) => ({ onlySeller, rate: 2 })) };
  const [line] = managerLines([boosted], { managerKind: "MANAGER", managerLevel: 1 });
  expect(line!.productCampaign.productBoosts!.map(({ rate }) => rate)).toEqual([2, 1]);
});

test("what is not distributed goes to the seller alone", () => {
  const product: any = { reward: 40, productCampaignRewardDistributions: [] };
  expect(sellerLines([product], false).lines[0]!.reward).toBe(40);
  expect(managerLines([product], { managerKind: "MANAGER", managerLevel: 1 })[0]!.reward).toBe(0);
});

test("in a ranking the product has points of its own; only approved sales count for the participant", () => {
  // With the ranking flag the product's own 100 is used, although its distributions would give 11.
  // The second product has no list of sales, which counts as none.
  const { lines, countProcessing } = sellerLines([product, { reward: 5 } as any], true);
  expect(lines.map(({ reward, sales }) => [reward, sales.length])).toEqual([
    [100, 1],
    [5, 0],
  ]);
  // Three sales less the one approved; the sale without a validation is among the two.
  expect(countProcessing).toBe(2);
});

test("categories stand in the order of their numbers, products without a named one last", () => {
  const names: Record<string, string> = { 8: "", 9: "C9", 10: "C10" };
  // Ids may be text or numbers. They are compared as numbers, so 9 stands before 10, where text
  // order would turn them round. The line without a category joins the last group.
  const lines = [null, 10, "9", 8].map((productCategoryId) => ({
    productCampaign: {
      product: {
        productCategoryId,
        productCategory: productCategoryId && { name: names[productCategoryId] },
      },
    },
  }));
  expect(groupLines(lines as any).map(({ title, lines }) => [title, lines.length])).toEqual([
    ["C9", 1],
    ["C10", 1],
    ["Outros", 2],
  ]);
});

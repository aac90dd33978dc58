/*
 * Checks how targets and budgets are turned into the numbers of a bar and the text beside it.
 * Small builders supply the least that the readers need, and each case overrides just the fields
 * it is about. The expected texts follow Brazilian notation, with a point for thousands and a
 * comma for decimals.
 */
import type { BudgetProgress, TargetProgress } from "stores";
import { expect, test } from "vitest";
import { meanRate, readBudget, readTarget } from "./progress";

/**
 * The group is there by default because readTarget looks into it without a check.
 */
const target = (fields: object, group: object = {}) =>
  ({ rate: 0, targetGroup: group, ...fields }) as TargetProgress;

// Without figures of its own a target sums its products: 3 + 5 of 10 + 10. The target alone picks
// the format of both numbers, so 150.5 makes 120 read "120,00". As a share, 100 times 0.8 gives
// 80.
test.each([
  [
    "from its products",
    target({
      productTargets: [
        { sales: 3, target: 10 },
        { sales: 5, target: 10 },
      ],
    }),
    "8/20",
  ],
  ["in whole units", target({ current: 1200.5, target: 3000 }), "1.200,5/3.000"],
  ["with centavos as the target has them", target({ current: 120, target: 150.5 }), "120,00/150,50"],
  [
    "as a share of the target",
    target({ target: 100, handcap: 0.8 }, { targetCalculationMethod: { usePercentual: true } }),
    "0/80",
  ],
])("a target is written %s", (_, item, text) => {
  const { currentText, targetText } = readTarget(item);
  expect(`${currentText}/${targetText}`).toBe(text);
});

test("the mean of no targets is no figure", () => {
  // Rates above 1 are not capped: (0.5 + 1.2) / 2 is 0.85.
  expect(meanRate([target({ rate: 0.5 }), target({ rate: 1.2 })])).toBe("85%");
  expect(meanRate([])).toBe("-");
  expect(meanRate(null)).toBe("-");
});

const budget = (item: object, fields: object = {}) =>
  ({
    indicatorRenderer: "PROGRESS_BAR",
    fromProvisioned: false,
    budgetItems: [
      { current: 30, currentProvisioned: 60, target: 50, budget: 100, isSoldOut: false, ...item },
    ],
    ...fields,
  }) as BudgetProgress;
const rest = { indicatorRenderer: "REGRESS_BAR" };

// Provisional amounts stop at the item's target: the lesser of 60 and 50. A share multiplies
// before it divides, since 0.29 * 100 falls just below 29 and would truncate to 28. Overspending
// leaves 0, not -30%, and an amount of zero loses its "R$ ".
test.each<[string, BudgetProgress, bar: number, text: string]>([
  ["used", budget({}), 30, "R$ 30/R$ 100"],
  ["used, provisional amounts up to their cap", budget({}, { fromProvisioned: true }), 50, "R$ 50/R$ 100"],
  ["used as a share", budget({ current: 29 }, { hideBudget: true }), 29, "29%"],
  ["sold out", budget({ isSoldOut: true }), 100, "R$ 30/R$ 100"],
  ["left", budget({}, rest), 70, "R$ 70/R$ 100"],
  ["left as a share", budget({}, { ...rest, hideBudget: true }), 70, "70%"],
  ["left when it is overspent", budget({ current: 130 }, { ...rest, hideBudget: true }), 0, "0%"],
  ["left when it is sold out", budget({ isSoldOut: true }, rest), 0, "0/R$ 100"],
])("a budget shows what is %s", (_, progress, bar, text) => {
  expect(readBudget(progress)).toMatchObject({ current: bar, target: 100, text });
});

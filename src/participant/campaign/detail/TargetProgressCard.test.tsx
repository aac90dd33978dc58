/*
 * Checks the complete text of a target card for different kinds of figures. Each case merges its
 * figures and group settings into one target, renders it and compares textContent, so wording,
 * number format and order are all fixed at once.
 */
import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import { TargetProgressCard } from "./TargetProgressCard";

/**
 * Sales add up to 3 + 4 = 7 and targets to 4 + 6 = 10, hence "7/10".
 */
const parts = [
  { sales: 3, target: 4 },
  { sales: 4, target: 6 },
];
const circular = { isCircular: true, sufix: "<i>planos</i>" };

// In the percentage case the target of 50 is multiplied by the factor 2, giving "20/100".
// textContent joins neighbouring elements without a space, which is why "planos", "1x" and "Você"
// run together.
test.each([
  ["the parts count where the whole is missing", { current: 0, productTargets: parts }, {}, "7/10"],
  ["a fraction in the target shows in both figures", { current: 3, target: 10.5 }, {}, "3,00/10,50"],
  ["a fraction in the current figure alone does not", { current: 3.25, target: 10 }, {}, "3,25/10"],
  [
    "a percentage target is shown with its factor",
    { current: 20, target: 50, handcap: 2 },
    { targetCalculationMethod: { usePercentual: true } },
    "20/100",
  ],
  ["a plain figure has no target", { current: 12 }, { indicatorRenderer: "NO_TARGET" }, "12"],
  [
    "a circular target names what each round brings",
    { current: 1, target: 2, circularMultiplier: 1, reward: 1 },
    circular,
    "1/2\u202fplanos1xVocê atingiu a meta 1 vez. Receba 1 Zerin a cada 2 planos acumulados",
  ],
  [
    "an inconsistent target still tells its rounds",
    { notDefined: true, circularMultiplier: 0 },
    circular,
    "Foi encontrada uma inconsistência com suas metas. Entre em contato com o anunciante da campanha.0xVocê ainda não atingiu a meta nenhuma vez.",
  ],
])("%s", (_, figures, group, text) => {
  // The group of a case is spread last, so it can replace the default progress bar, as the case
  // without a target does.
  const target: any = { ...figures, targetGroup: { indicatorRenderer: "PROGRESS_BAR", ...group } };
  expect(render(<TargetProgressCard target={target} />).container.textContent).toBe(text);
});

/*
 * Renders the three kinds of target bar from one table of cases and compares the whole text of
 * each, so a case pins the wording, the number format and the absence of any other text. A second
 * test reads the filled share from an inline style inside the slider.
 */
import { render, screen } from "@testing-library/react";
import type { BudgetProgress } from "stores";
import { expect, test } from "vitest";
import BudgetTarget from "../BudgetTarget";
import QuantityTarget from "../QuantityTarget";
import SaleTarget from ".";

/**
 * Holds the one field that the cases vary; the cast lets the others be absent.
 */
const budget = (indicatorRenderer: string) => ({ indicatorRenderer }) as BudgetProgress;

test.each([
  ["no target", <SaleTarget current={3} target={0} />, "Não existe meta definida."],
  ["a reached target", <SaleTarget current="12" target="10" />, "A meta foi atingida."],
  ["a target under way", <SaleTarget current="3" target="10" />, "3 / 10"],
  ["a target of one", <SaleTarget current={0} target={1} />, "Meta: 1 venda"],
  ["a target that waits", <SaleTarget current={0} target={1200} sufix={["TV", "TVs"]} />, "Meta: 1.200 TVs"],
  [
    "a spent budget",
    <BudgetTarget current={9} target={9} budget={budget("BAR")} />,
    "O orçamento foi atingido.",
  ],
  ["an untouched budget", <BudgetTarget current={9} target={9} budget={budget("REGRESS_BAR")} />, ""],
  ["more units than asked for", <QuantityTarget current={6} target={5} />, "Meta alcançada!"],
  ["some of the units", <QuantityTarget current={3} target={5} />, "12345"],
])("%s", (_, bar, text) => {
  const { container } = render(bar);
  expect(container.textContent).toBe(text);
});

test("the bar is filled to the share that is reached", () => {
  render(<SaleTarget current={250} target={1000} rounded hideTargetLabel />);
  // 100 * 250 / 1000 is 25, and toContain leaves room for a calc() around it.
  expect(screen.getByRole("slider").querySelector<HTMLElement>("[style]")!.style.width).toContain("25%");
});

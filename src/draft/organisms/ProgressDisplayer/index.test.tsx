/*
 * Draws the component with a single target and checks the colour of its bar, the marks on it and
 * the texts that replace it.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import ProgressDisplayer from ".";

afterEach(cleanup);

const draw = (target: { current: number; target: number; handcap?: number[]; handcapLegend?: string[] }) =>
  render(<ProgressDisplayer eligibilities={[{ name: "Vendas", ...target }]} />);

/**
 * Compared as a string, so it has to be spelled as in ProgressBar.
 */
const GREY = "#C4C4C4";

// An empty list differs from none: its missing first threshold counts as infinity, so the bar
// stays grey.
test.each([
  ["below the first threshold", { current: 4, target: 10, handcap: [5, 10] }, true],
  ["on the first threshold", { current: 5, target: 10, handcap: [5, 10] }, false],
  ["with an empty list of thresholds", { current: 4, target: 10, handcap: [] }, true],
  ["without thresholds", { current: 4, target: 10 }, false],
])("%s the bar is grey: %#", (_, target, isGrey) => {
  draw(target);
  const { borderColor } = getComputedStyle(screen.getByRole("slider", { name: "Vendas" }));
  expect(borderColor === GREY).toBe(isGrey);
});

// 5 of 10 stands at 50%. The empty legend still displaces the figure 8, and the threshold equal to
// the target gets no mark.
test("marks the thresholds on the way, by their legends where there are any", () => {
  draw({ current: 1, target: 10, handcap: [5, 8, 10], handcapLegend: ["R$ 50", "", "R$ 90"] });
  const mark = screen.getByText("R$ 50").parentElement!;
  expect(mark.style.left).toBe("50%");
  expect(screen.queryByText("8")).toBeNull();
  expect(screen.queryByText("R$ 90")).toBeNull();
});

test.each([
  [{ current: 3, target: 0 }, "Não existe meta definida."],
  [{ current: 10, target: 10 }, "A meta foi atingida."],
])("%j needs no bar", (target, text) => {
  draw(target);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByRole("slider")).toBeNull();
});

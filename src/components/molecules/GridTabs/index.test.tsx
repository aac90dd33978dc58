/*
 * Covers two rules of the tabs that keep their own choice: a page starts afresh when its tab is
 * chosen, and a vanished tab is replaced.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import GridTabs from ".";

const sheet = (hasSecond: boolean) => (
  <GridTabs
    tabs={[
      { value: "a", label: "Vendas", page: <input aria-label="Busca" /> },
      hasSecond && { value: "b", label: "Trocas", page: <input aria-label="Busca" /> },
    ]}
  />
);

test("pages of one kind share no state, and a tab that is gone gives way to the first", async () => {
  const { rerender } = render(sheet(true));
  await userEvent.type(screen.getByLabelText("Busca"), "Ana");
  await userEvent.click(screen.getByRole("tab", { name: "Trocas" }));
  // Both pages are the same input element, so without a key per tab "Ana" would still stand here.
  expect(screen.getByLabelText<HTMLInputElement>("Busca").value).toBe("");
  rerender(sheet(false));
  screen.getByRole("tabpanel", { name: "Vendas" });
});

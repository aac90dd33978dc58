/*
 * Renders the whole application on answers with a null where a record, a name or a list is
 * expected. The address is set before the render, so the first page drawn is the one under test.
 * One row with a gap must not take the rows beside it off the screen.
 */
import { cleanup, render } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import { answer, enter, screen, type } from "sandbox/testing";
import { afterEach, expect, test } from "vitest";
import { AppRoot } from "./AppRoot";

afterEach(() => {
  cleanup();
  UserStore.logout();
});

/**
 * Serves both as an award and as a row of brands.
 */
const product = { id: 7, name: "TV Luz" };

test.each<[string, string, string, unknown[], string]>([
  [
    "seller",
    "/news",
    "news/available",
    [{ news: null }, { newsId: 2, news: { title: "Ofertas" } }],
    "Ofertas",
  ],
  ["seller", "/award-list", "award-users/my", [{ award: null }, { award: product }], "TV Luz"],
  [
    "manager",
    "/checklist",
    "checklists/in-my-stores",
    [{ id: 1, name: "Centro", checklists: null }],
    "Centro",
  ],
  ["master", "/master/known-products", "known-product-brands", [{ name: null }, product], "TV Luz"],
])("as the %s, %s shows the rest of what arrives with a gap", async (account, address, call, rows, text) => {
  // Only the checklist is opened in the other realm.
  await enter(account, { realm: address === "/checklist" ? "somvi" : "lumora" });
  answer(call, rows);
  RouterStore.replace(address);
  render(<AppRoot />);
  await screen.findByText(text);
  expect(screen.queryByText("Algo deu errado")).toBeNull();
});

// "luz" has to bring up "Rede Luz" although the first entry of the list is null.
test("a sale without a network is no suggestion for one", async () => {
  await enter("master", { company: "Aurik" });
  answer("re-sales-days/distinct", [null, "Rede Luz"]);
  RouterStore.replace("/dashboards/sales");
  render(<AppRoot />);
  await type("Rede", "luz");
  await screen.findByText("Rede Luz");
});

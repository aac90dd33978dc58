/*
 * Checks how the points of a realm are named and how amounts in them are written. Each test goes
 * through `enterRealm`, which answers `fetch` with a configuration and waits for the store to
 * resolve before anything is read.
 */
import { render } from "@testing-library/react";
import { RealmStore } from "@trevon/core";
import { afterEach, expect, test, vi } from "vitest";
import CurrencyHandler from "../CurrencyHandler";
import CustomRealmOptions from ".";

async function enterRealm(config: object) {
  vi.stubGlobal("fetch", async () => Response.json({ key: "lumora", ...config }));
  await RealmStore.resolve();
}

afterEach(() => vi.unstubAllGlobals());

test("points are named as the realm names them", async () => {
  // The list runs from the short singular to the long plural, so the long names are read from
  // indexes 3 and 2.
  await enterRealm({ walletConfig: { walletName: ["pt", "pts", "Ponto", "Pontos"] } });
  expect(CustomRealmOptions.walletName()).toEqual(["Pontos", "Ponto"]);
  expect(CustomRealmOptions.walletShortName()).toEqual(["pts", "pt"]);

  await enterRealm({});
  expect(CustomRealmOptions.walletName()).toEqual(["Zerins", "Zerin"]);
  expect(CustomRealmOptions.walletShortName()).toEqual(["zrns", "zrn"]);
  expect(CustomRealmOptions.walletIcon()).toBeUndefined();
});

// An amount is multiplied by the quotation: 2.5 times 0.333 is 0.8325, shown as "0,83". A null
// becomes NaN and shows dots.
test.each([
  [1, 1250, "1.250"],
  [1, 0, "0"],
  [2.5, 0.333, "0,83"],
  [10, "12.5", "125"],
  [1, null, "..."],
])("with a quotation of %s an amount of %s reads %s", async (walletQuotation, value, shown) => {
  await enterRealm({ walletQuotation });
  expect(render(<CurrencyHandler value={value} />).container.textContent).toBe(shown);
});

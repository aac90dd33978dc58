/*
 * Checks what the stores keep, drop or refuse depending on who is logged in. These tests draw no
 * page: they call the stores directly and look at the requests that went out.
 */
import { READ_ONLY_LOGIN, UserStore } from "@trevon/core";
import { enter, hold, logInAs, requests } from "sandbox/testing";
import {
  awardExchangesStore,
  awardsStore,
  campaignsStore,
  productsStore,
  storesStore,
  vendorsStore,
} from "stores";
import { expect, test } from "vitest";

test("nothing that one user loaded, typed or still waits for reaches the next", async () => {
  await enter("master");
  await productsStore.where({ enabled: true }).all();
  (await productsStore.open(productsStore.at(0)!.id)).s("name", "Segredo");
  await vendorsStore.balance();
  const release = hold("campaigns");
  // The catch is attached at once, because the change of login rejects this call before the test
  // awaits it.
  const late = campaignsStore.all().catch(({ error }) => error.code);

  await logInAs("admin");
  release();
  expect(await late).toBe("LOGIN_ENDED");
  expect([productsStore.length, campaignsStore.length]).toEqual([0, 0]);
  expect([productsStore.workingModel, vendorsStore.balanceResult]).toEqual([null, null]);
  await productsStore.all();
  // The first user's filter on enabled products must not shape the next user's list.
  expect(requests("products")[0]!.query.filter.where).toBeUndefined();
});

test("an administrative login reads by any method and writes by none", async () => {
  await enter("master");
  UserStore.loggedInstance!.set({ adminLogin: true });
  const product = productsStore.build({ id: 17 });
  const writes = [
    productsStore.build({ name: "Novo" }).save(),
    product.save({ name: "Outro" }),
    product.save(null, { patch: false }),
    product.destroy(),
    vendorsStore.deleteUserVendor(1, 1),
    vendorsStore.updateBudget(2026, 1, 10, "false", false, false, false),
    awardExchangesStore.chargeback(1),
    awardsStore.favorite(1),
  ];
  // Saves, removals and the stores' own actions must all be refused.
  for (const write of writes) await expect(write).rejects.toThrow(READ_ONLY_LOGIN);
  await storesStore.exist("11222333000181");
  // The check of a store reads although it is a POST, so it passes; being the sole request, it
  // proves that no write was sent.
  expect(requests().map(({ method, path }) => `${method} ${path}`)).toEqual(["POST stores/exist"]);
});

// The details are saved through one view of the user and read through another.
test("what is saved of the user's details shows wherever the user is read", async () => {
  await enter("seller");
  await UserStore.loggedInstance!.userDetail.save({ pis: "12056412545" });
  expect(UserStore.logged!.userDetail!.pis).toBe("12056412545");
});

/*
 * Checks how the stores for vendors, networks, shops and people depend on the current company, and
 * what their result fields hold after a failed read. Each test calls `enter` first; where a
 * company matters, `workFor` then sets or clears it. The last test covers lists that are split
 * over several requests.
 */
import { enter, fail, requests, workFor } from "sandbox/testing";
import { expect, test } from "vitest";
import { currentCompanyId, managersStore, sellersStore, storesStore, vendorsStore } from "./organisation";

test("takes the company from the current vendor, else from the merchant", async () => {
  await enter("master");
  workFor("merchant");
  expect(currentCompanyId()).toBe(21);
  workFor("Brantel");
  expect(currentCompanyId()).toBe(3);
  await vendorsStore.balance();
  const { addedCredits, transaction, balance } = vendorsStore.balanceResult!;
  expect(balance).toBe(addedCredits - transaction);
});

test("sends nothing that needs a company while none is current", async () => {
  await enter("master");
  workFor(null);
  // The calls are wrapped so that each starts inside its own `expect`. One lacks a vendor and the
  // other a company, and both reject before a request is made.
  for (const call of [
    () => vendorsStore.updateBudget(2024, 1, 10, "false", false, false, false),
    () => sellersStore.overview("2024-01-01", []),
  ]) {
    await expect(call()).rejects.toMatchObject({ error: { message: expect.stringMatching(/^Escolha/) } });
  }
  expect(requests()).toEqual([]);
});

test("shows no figures of another month while the overview loads, nor after it failed", async () => {
  await enter("master");
  await sellersStore.overview("2024-01-01", []);
  expect(sellersStore.overviewResult?.total).toBeGreaterThan(0);
  await fail("sellers/overview");
  const loading = sellersStore.overview("2024-02-01", []);
  // Looks before awaiting, since `overview` empties the field at once; January's figures would
  // otherwise stand under February.
  expect(sellersStore.overviewResult).toBeNull();
  await expect(loading).rejects.toThrow();
  expect(sellersStore.overviewResult).toBeNull();
});

test("keeps the network and the special name that the form of a store gives", async () => {
  await enter("master");
  const store = await storesStore.open(2);
  const { key } = store.g("customStore")!;
  store.s("merchant.alternativeName", "Rede do Largo");
  store.s("customStore.name", "Loja modelo");
  await store.save(store.toJS());
  const [saved] = await storesStore.scope().where({ id: 2 }).rows();
  expect(saved).toMatchObject({
    merchant: { alternativeName: "Rede do Largo" },
    customStore: { key, name: "Loja modelo" },
  });
});

test("has no hierarchy levels when they cannot be read", async () => {
  await enter("master");
  // Fills `levels` first, so that the empty list below cannot be just its initial value.
  expect(await managersStore.distinct({})).toEqual([2, 3]);
  await fail("managers/distinct");
  expect(await managersStore.distinct({})).toEqual([]);
  expect(managersStore.levels).toEqual([]);
});

test.each([
  ["10000000108", { id: 1, customStore: { key: expect.any(String) } }],
  ["10000000604", null],
])("finds the store where %s works", async (cpf, store) => {
  await enter(cpf);
  const found = await storesStore.current();
  // `current` asks for id 0 when the user has no store id, and an empty answer becomes null.
  store ? expect(found).toMatchObject(store) : expect(found).toBeNull();
  expect(storesStore.sellerStore).toEqual(found);
});

test("asks about more stores than one address has room for", async () => {
  await enter("master");
  const { cnpj } = (await storesStore.find(1)).toJS();
  // With the known CNPJ these make 801 entries, so portions of 200 give five requests and the
  // match is alone in the fifth.
  const unknown = Array.from({ length: 800 }, (_, i) => String(i).padStart(14, "0"));
  expect(await storesStore.checkStoresExists([...unknown, cnpj])).toMatchObject([{ cnpj }]);
  const ids = Array.from({ length: 3000 }, (_, i) => 1000 + i);
  // Here 3002 ids make 16 portions, with 1 in the first and 2 in the last; the answers are joined
  // in the order of the list.
  expect(await storesStore.withIds([1, ...ids, 2])).toMatchObject([{ id: 1 }, { id: 2 }]);
});

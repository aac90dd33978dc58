/*
 * Tests the plain functions behind the store screens, without rendering: sorting sellers, grouping
 * sales by product, shortening sale identifiers and filtering stores by toggles.
 */
import { expect, test } from "vitest";
import { cleanInput, salesByProduct, sortSellers } from "./storeSales";
import { filterStores } from "./storeTargets";

test("sellers are sorted in a list of their own", () => {
  const sellers: any[] = ["bia", "Caio", "Bia"].map((name) => ({ user: { name } }));
  // Plain text order puts capitals before small letters, so "bia" comes after "Caio".
  expect(sortSellers(sellers).map(({ user }) => user?.name)).toEqual(["Bia", "Caio", "bia"]);
  expect(sellers[0].user.name).toBe("bia");
});

test("what is not approved stands before the products", () => {
  const sale = (statusId: number, productId?: number) => ({
    statusId,
    productCampaign: productId && { productId, product: { name: `P${productId}` } },
  });
  // Both sale(1, 9), which is not approved, and sale(2), which has no product, land in
  // "Processando". P9 precedes P10 by its id, although a sale of 10 came first.
  const sales: any[] = [sale(2, 10), sale(1, 9), sale(2, 9), sale(2), sale(2, 10)];
  expect(salesByProduct(sales).map(({ label, sales }) => [label, sales.length])).toEqual([
    ["Processando", 2],
    ["P9", 1],
    ["P10", 2],
  ]);
  // Without any sales the "Processando" group is still there, empty.
  expect(salesByProduct()).toHaveLength(1);
});

// In the first identifier the CPF is repeated as a number, which drops its leading zeros:
// 00123456789 becomes 123456789. An identifier that does not contain the CPF stays whole.
test.each([
  ["00123456789-123456789 A-17", "00123456789", "A-17"],
  ["00123456789 A-17", "00123456789", "A-17"],
  ["35261248726451", "10000000108", "35261248726451"],
  [" A-17 ", null, "A-17"],
  [null, "00123456789", undefined],
])("the identifier %j of the seller %s reads %s", (input, cpf, text) => {
  expect(cleanInput(input, cpf)).toBe(text);
});

test("a toggle that is off hides its agencies; other groups always show", () => {
  // The third store belongs to a group without a toggle, so turning off all four leaves it. A
  // store without the achieved flag counts as not achieved.
  const stores = [
    { name: "a", grupo: "GRUPO1", invalid: 1 },
    { name: "b", grupo: "GRUPO2", achieved: true },
    { name: "c", grupo: "GRUPO5", invalid: 0 },
  ];
  const shown = (...off: string[]) => filterStores(stores, new Set(off)).map(({ name }) => name);
  expect(shown("Grupo1", "Grupo2", "Grupo3", "Grupo4")).toEqual(["c"]);
  expect(shown("Cadastr.")).toEqual(["a"]);
  expect(shown("Não atingida")).toEqual(["b"]);
});

import { accounts } from "sandbox/accounts";
import { enter, fail } from "sandbox/testing";
import { expect, test } from "vitest";
import { adminUsersStore, realmRoleDetailsStore, usersStore } from "./users";

test("knows the seller's role and the one above it, or asks for a choice", async () => {
  await enter("seller");
  const roles = realmRoleDetailsStore;
  await roles.where({ realmId: 1 }).order("level asc").all();
  roles.findCurrent();
  expect([roles.current?.g("key"), roles.next?.g("key"), roles.editingRoleDetail]).toEqual([
    "VENDEDOR",
    "GERENTE",
    false,
  ]);
  roles.reset(roles.models.filter((role) => role.g("key") !== "VENDEDOR").concat(roles.build({ level: 1 })));
  roles.findCurrent();
  expect([roles.current, roles.next?.g("level"), roles.editingRoleDetail]).toEqual([null, 1, true]);
});

test("leaves readers of the PIS without one when it cannot be asked", async () => {
  await enter("seller");
  expect((await usersStore.requestPis()).pis).toMatch(/^\d{11}$/);
  await fail("users/request-pis");
  await usersStore.requestPis();
  expect(usersStore.requestPisResult).toEqual({});
});

test("compares documents with names as people type them", async () => {
  await enter("seller");
  const photo = { file: "/9j/", type: "front" };
  const person = {
    name: " Marina   Duarte Alves ",
    motherName: "Ana",
    cpf: accounts.seller,
    birthdate: "1993-08-21",
  };
  expect(await usersStore.documentValidation(person, photo, photo, photo)).toEqual({ infoIsValid: true });
});

test("grants and withdraws a company on a user of the office list", async () => {
  await enter("master");
  const user = await adminUsersStore.open(4);
  expect(await user.rpc("company/21")).toMatchObject({ merchant: { companyId: 21 } });
  expect(await user.rpc("company/21")).toMatchObject({ merchant: { companyId: 21 }, deleted: true });
});

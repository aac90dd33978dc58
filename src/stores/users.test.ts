/*
 * Runs the shared user stores against a sandbox backend and checks what they and their records
 * hold afterwards. Each test enters as a sandbox account first, since the calls depend on who is
 * logged in. Some then stage a failure or a fixed answer for one address, or count the requests
 * sent to it.
 */
import { accounts } from "sandbox/accounts";
import { answer, enter, fail, requests } from "sandbox/testing";
import { expect, test } from "vitest";
import { adminUsersStore, realmRoleDetailsStore, usersStore } from "./users";

test("knows the seller's role and the one above it, or asks for a choice", async () => {
  await enter("seller");
  const roles = realmRoleDetailsStore;
  await roles.where({ realmId: 1 }).order("level asc").all();
  // Searches only the loaded roles, so the list must be read first.
  roles.findCurrent();
  expect([roles.current?.g("key"), roles.above(roles.current)?.g("key"), roles.editingRoleDetail]).toEqual([
    "VENDEDOR",
    "GERENTE",
    false,
  ]);
  // With the seller's own role gone, no key matches; `above(null)` then looks for level 0 + 1 = 1.
  roles.reset(roles.models.filter((role) => role.g("key") !== "VENDEDOR").concat(roles.build({ level: 1 })));
  roles.findCurrent();
  expect([roles.current, roles.above(null)?.g("level"), roles.editingRoleDetail]).toEqual([null, 1, true]);
});

test("leaves readers of the PIS without one when it cannot be asked", async () => {
  await enter("seller");
  expect((await usersStore.requestPis()).pis).toMatch(/^\d{11}$/);
  // A PIS is already held here, so the empty object below proves that a failure replaces the
  // earlier answer.
  await fail("users/request-pis");
  await usersStore.requestPis();
  expect(usersStore.requestPisResult).toEqual({});
});

test("compares documents with names as people type them", async () => {
  await enter("seller");
  const photo = { file: "/9j/", type: "front" };
  // The outer and repeated spaces are deliberate: the name is sent as "Marina Duarte Alves".
  const person = {
    name: " Marina   Duarte Alves ",
    motherName: "Ana",
    cpf: accounts.seller,
    birthdate: "1993-08-21",
  };
  expect(await usersStore.documentValidation(person, photo, photo, photo)).toEqual({ infoIsValid: true });
});

test("grants and withdraws a company once, whatever the record still shows", async () => {
  await enter("master");
  const user = await adminUsersStore.open(4);
  const companies = () =>
    [...user.get("vendors")!, ...user.get("merchants")!].map(({ companyId }) => companyId);
  const before = companies();
  // Read before the grant, this copy lacks company 21. The request toggles access, so sending it
  // again from here would withdraw the grant.
  const outdated = await adminUsersStore.find(4);
  await user.allowCompany(21, true);
  expect(companies()).toEqual([...before, 21]);
  await outdated.allowCompany(21, true);
  expect(requests("users/4/company/21")).toHaveLength(1);
  await user.allowCompany(21, false);
  expect(companies()).toEqual(before);
  // A change that stands is no edit, which would cover what is read later.
  expect(user.isEdited).toBe(false);

  // This answer carries no link, so the company is dropped from both lists and nothing takes its
  // place.
  answer("users/4/company/*", { deleted: true });
  await user.allowCompany(before[0]!, false);
  expect(companies()).toEqual(before.slice(1));
});

/*
 * Tests three sections of the user form against the sandbox's data, with user 1 opened in
 * `usersStore` beforehand. Two tests pass a mock as `handleChange` and check the path and value
 * reported; the third works on the store search and reads the result from the working model.
 */
import { choose, draw, enter, hold, press, requests, screen, type } from "sandbox/testing";
import { usersStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { UserBankSection } from "./UserBankSection";
import { UserProfileSection } from "./UserProfileSection";
import { UserStoreSearchSection } from "./UserStoreSearchSection";

beforeEach(async () => {
  await enter("master");
  await usersStore.open(1);
});

test("a bank is reported by its id, for its path", async () => {
  const write = vi.fn();
  // `handleChange` takes the path first and the value later; the mock joins them into one call
  // that can be checked.
  draw(<UserBankSection model={usersStore} handleChange={(path) => (value) => write(path, value)} />);
  await screen.findByText(usersStore.workingModel!.g("userDetail.bank.name"));
  screen.getByText("Conta Corrente");
  await choose("Banco", "Sicoob");
  expect(write).toHaveBeenCalledWith("userDetail.bankId", 10);
});

test("a role is reported as the list that users have", async () => {
  // Opens another user in place of the one from the setup, as this test needs one who already has
  // a role.
  await usersStore.open(3);
  const write = vi.fn();
  draw(<UserProfileSection model={usersStore} handleChange={(path) => (value) => write(path, value)} />);
  await screen.findByText("Administrador Master");
  await choose("Perfil de acesso", "Administrador");
  expect(write).toHaveBeenCalledWith("roles", [{ id: 2 }]);
});

test("the search begins with the fifth character, and the newest one gives the store", async () => {
  draw(<UserStoreSearchSection model={usersStore} />);
  // The answer to the first search is held back until the second has been shown, so it arrives
  // last and must not replace the newer store.
  const release = hold("stores/SAP/40249");
  await type("SAP", "40249");
  await type("SAP", "40236");
  await screen.findByText("Resultado da busca");
  release();
  await press("Definir PDV consultado");
  // One request for each five-character text: the shorter beginnings sent none.
  expect(requests("stores/SAP/*")).toHaveLength(2);
  expect(usersStore.workingModel?.get("seller")).toEqual({ store: expect.objectContaining({ id: 2 }) });
});

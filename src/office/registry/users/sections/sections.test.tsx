import { choose, draw, enter, hold, press, requests, screen, type } from "sandbox/testing";
import { usersStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { UserBankSection } from "./UserBankSection";
import { UserStoreSearchSection } from "./UserStoreSearchSection";

beforeEach(async () => {
  await enter("master");
  await usersStore.open(1);
});

test("a bank is reported by its id, for its path", async () => {
  const write = vi.fn();
  draw(<UserBankSection model={usersStore} handleChange={(path) => (value) => write(path, value)} />);
  await screen.findByText(usersStore.workingModel!.g("userDetail.bank.name"));
  screen.getByText("Conta Corrente");
  await choose("Banco", "Sicoob");
  expect(write).toHaveBeenCalledWith("userDetail.bankId", 10);
});

test("the search begins with the fifth character, and the newest one gives the store", async () => {
  draw(<UserStoreSearchSection model={usersStore} />);
  const release = hold("stores/SAP/40249");
  await type("SAP", "40249");
  await type("SAP", "40236");
  await screen.findByText("Resultado da busca");
  release();
  await press("Definir PDV consultado");
  expect(requests("stores/SAP/*")).toHaveLength(2);
  expect(usersStore.workingModel?.get("seller")).toEqual({ store: expect.objectContaining({ id: 2 }) });
});

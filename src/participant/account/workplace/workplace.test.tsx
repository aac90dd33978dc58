/*
 * Walks through the work-place screen as a participant would and checks the requests that leave
 * it. Each test enters as a prepared user, opens the routes, presses its way through the steps and
 * then reads the recorded requests. Answers can be held back, refused or lost; this has to be set
 * up before the press that sends the request. The texts are those on the screen, so a changed
 * label breaks the walk.
 */
import { act } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import { HomeDataBanner } from "participant/home/HomeDataBanner";
import { StrictMode } from "react";
import {
  answer,
  button,
  dialog,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  loseAnswer,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { storesStore } from "stores";
import { expect, test, vi } from "vitest";
import { WorkplaceScreen } from "./WorkplaceScreen";

const PATH = "/my-account/work-place";
/**
 * The home is a route too, since some tests begin there and others leave for it and come back.
 */
const routes = [
  {
    path: PATH,
    // In development StrictMode runs state initializers and effects twice, so a visit has to bear
    // being opened, left and opened again.
    component: () => (
      <StrictMode>
        <WorkplaceScreen />
      </StrictMode>
    ),
  },
  { path: "/", component: HomeDataBanner },
];
const LOOKUP = /CNPJ ou código da loja/;
/**
 * Waits for the choice to appear, so a step may follow a request without a wait of its own. A name
 * given as a string has to match in full.
 */
const pick = async (name: string | RegExp) => user.click(await screen.findByRole("radio", { name }));
/**
 * The body of the latest registration, so after a refused try it is the repeated one that counts.
 */
const sent = async () => (await lastRequest("POST users/store")).body;

async function takeRole(name: string) {
  await pick(name);
  await press("Próximo");
}
/**
 * Names no one for a level, which is sent as NOT_FOUND. A level that the store does not have is
 * another choice and is sent as NOT_HAVE.
 */
async function nameNobody(role: string) {
  await pick(`Meu ${role} não está aparecendo na lista`);
  await press("Próximo");
  await press("Continuar");
}

// After the refusal the second walk meets no consent step: writeConsents has noted the first
// success in the visit, and needsConsent then answers false.
test("a newcomer names role, store and managers; consents are written once although the request fails", async () => {
  await enter("withoutStore", { realm: "brantel" });
  // Held before the screen opens, because opening the visit already starts loading the companies.
  const release = hold("companies");
  open(routes, PATH);
  await takeRole("Gerente de loja");
  await type(LOOKUP, "40223{Enter}");
  const walk = async () => {
    await press("Confirmar");
    await pick("Minha loja não possui Supervisor regional");
    await press("Próximo");
    await press("Continuar");
  };
  await walk();
  // The walk is through while the companies are still on their way, so the question of consent has
  // to wait for them instead of being skipped.
  await waitFor(() => expect(requests("custom-stores/manager/*")).toHaveLength(2));
  release();

  const brantel = await screen.findByRole("checkbox", { name: /Brantel/ });
  // Enter must not send the form: consents written before the click below would differ from the
  // rows expected.
  await user.keyboard("{Enter}");
  await user.click(brantel);
  // Counts for one request: the second walk succeeds without anything being taken back.
  await fail("POST users/store", "Fora do ar");
  await press("Permitir");
  await screen.findByText("Fora do ar");
  await press("Ok");
  await walk();
  await screen.findByText("Local de trabalho registrado com sucesso!");

  // One POST with both rows. A company left unticked goes with enabled: false, a ticked one
  // without the field.
  expect(requests("POST user-consents").map(({ body }) => body)).toEqual([
    [
      { userId: 6, consentId: 1 },
      { userId: 6, consentId: 2, enabled: false },
    ],
  ]);
  expect(await sent()).toMatchObject({
    stores: [{ id: 1 }],
    editReason: "",
    userId: null,
    roleDetail: "GERENTE",
    userSellerManagers: [{ userId: "NOT_HAVE" }],
  });
  await press("OK");
  await waitFor(() => expect(RouterStore.pathname).toBe("/"));
  RouterStore.push(PATH);
  await screen.findByText(/Aguarde a análise de seu gestor/);
});

// The rows arrive but their answer does not. As writeConsents drops the loaded lists before it
// sends, the second press reads them anew, finds the rows and goes straight on to the store.
test("consents whose answer got lost are not written again", async () => {
  await enter("withoutStore");
  open(routes, PATH);
  await type(LOOKUP, "40223{Enter}");
  await press("Confirmar");
  loseAnswer("POST user-consents");
  await press("Permitir");
  await press("Ok");
  await press("Permitir");
  await screen.findByText("Seu local de trabalho foi alterado com sucesso!");
  expect(requests("POST user-consents")).toHaveLength(1);
  expect(UserStore.logged?.seller?.storeId).toBe(1);
});

// The store is registered although the participant sees an error, so the page has to offer the
// change without a second confirmation.
test("a registration whose answer got lost shows in the page", async () => {
  await enter("withoutStore", { realm: "simples" });
  open(routes, PATH);
  await type(LOOKUP, "40223{Enter}");
  loseAnswer("POST users/store");
  await press("Confirmar");
  await press("Ok");
  await button("Alterar local de trabalho");
});

test("whoever comes back waits for the registration of the earlier visit, from its consents on", async () => {
  await enter("withoutStore");
  open(routes, PATH);
  await type(LOOKUP, "40223{Enter}");
  await press("Confirmar");
  const release = hold("POST user-consents");
  // Set up now, but met only after the held consents are released, as the store is sent after
  // them.
  await fail("POST users/store", "Fora do ar");
  await press("Permitir");
  // Unticked now, the company would get the consent all the same.
  expect((await screen.findByRole<HTMLInputElement>("checkbox", { name: /Aurik/ })).disabled).toBe(true);
  // Two separate acts: within one, both moves could end in a single render and the screen would
  // never be left.
  act(() => RouterStore.push("/"));
  act(() => RouterStore.push(PATH));
  expect((await field(LOOKUP)).readOnly).toBe(true);
  // Else it would lose the focus, and what follows a lookup would not get it.
  expect((await field(LOOKUP)).closest("[inert]")).toBeNull();
  release();
  await waitFor(async () => expect((await field(LOOKUP)).readOnly).toBe(false));
  // The registration went on and was sent although its screen had been left.
  expect((await sent()).stores).toMatchObject([{ id: 1 }]);
  // The consents of that visit count, although its registration was refused.
  await type(LOOKUP, "40223{Enter}");
  await press("Confirmar");
  await screen.findByText("Seu local de trabalho foi alterado com sucesso!");
});

test("a seller moves to a store that is unknown so far", async () => {
  await enter("seller");
  open(routes, PATH);
  await press("Alterar local de trabalho");
  expect((await button("Continuar")).disabled).toBe(true);
  await pick("Mudei de empresa");
  await press("Continuar");
  await press("Consultar");
  expect(await notice()).toBe("Você deve preencher o campo com o CNPJ ou código da loja.");

  // Another text takes back what was found for the one before.
  await type(LOOKUP, "40236{Enter}");
  await screen.findByText("Loja encontrada:");
  await type(LOOKUP, "11.222.333/0001-81{Enter}");
  await press("Confirmar");
  // The slash is taken out, since it would split the path in two. The body below keeps the value
  // as it was typed.
  expect(requests("stores/cnpj_or_sap/*").at(-1)?.path).toBe("stores/cnpj_or_sap/11.222.3330001-81");
  // An unknown store cannot be confirmed before its merchant is filled in.
  expect(await notice()).toBe("Informe a rede para atualizar sua loja.");
  await type(/Nome da rede/, "Lojas Sol{Enter}");

  await screen.findByText("Seu local de trabalho foi alterado com sucesso!");
  // toEqual instead of toMatchObject, so that an additional field, such as a roleDetail in this
  // realm without roles, would fail the test.
  expect(await sent()).toEqual({
    stores: [
      {
        requiredMerchant: true,
        findValue: "11.222.333/0001-81",
        busyFindStore: false,
        merchant: "Lojas Sol",
      },
    ],
    editReason: "ANOTHER_COMPANY",
    userSellerManagers: [],
    userId: null,
  });
  expect(storesStore.editReason).toBe("");
});

test("a role for several stores builds a new list", async () => {
  await enter("seller", { realm: "brantel" });
  open(routes, PATH);
  await press("Alterar local de trabalho");
  await pick("Minha loja atual está incorreta");
  await press("Continuar");
  await takeRole("Supervisor regional");
  expect((await button("Confirmar")).disabled).toBe(true);
  const find = hold("stores/cnpj_or_sap/40249");
  // The first lookup is still held while the rest is typed. The second Enter meets an empty field
  // and must not complain, and 40223 entered twice is listed once: two stores remain to be
  // removed.
  await user.type(await field(LOOKUP), "40249{Enter}{Enter}40223{Enter}40223{Enter}");
  expect(screen.queryByText(/Você deve preencher/)).toBeNull();
  find();
  await waitFor(() => expect(screen.getAllByRole("button", { name: "remove" })).toHaveLength(2));
  // The first entry is 40249, although its answer came last: the list keeps the order of typing.
  // What stays is 40223, the store with id 1.
  await user.click(screen.getAllByRole("button", { name: "remove" })[0]!);
  await user.type(await field(LOOKUP), "999");
  const showField = vi.spyOn(await field(LOOKUP), "scrollIntoView");
  await press("Confirmar");
  await screen.findByText("999: Loja não encontrada. Confira o código informado.");
  expect(showField).toHaveBeenCalled();
  // What is typed now replaces the refused code. The last one is left to the confirmation.
  (await field(LOOKUP)).focus();
  await user.keyboard("40236");
  const release = hold("POST users/store");
  // The second click falls while the request is held and must not send another.
  await user.dblClick(await button("Confirmar"));
  await lastRequest("POST users/store");
  // A store that is removed now would be registered all the same.
  expect((await field(LOOKUP)).closest("[inert]")).not.toBeNull();
  release();

  await dialog();
  expect(requests("POST users/store")).toHaveLength(1);
  const body = await sent();
  expect(body).toMatchObject({
    stores: [{ id: 1 }, { id: 2 }],
    roleDetail: "SUPERVISOR",
    editReason: "WRONG_STORE",
  });
  // toMatchObject would pass over an additional field, so its absence is checked by itself.
  expect(body).not.toHaveProperty("userId");
});

test("managers named for a single store do not go with the stores that took its place", async () => {
  await enter("seller", { realm: "brantel" });
  open(routes, PATH);
  await press("Alterar local de trabalho");
  await pick("Mudei de empresa");
  await press("Continuar");
  await takeRole("Vendedor");
  await type(LOOKUP, "40223{Enter}");
  await press("Confirmar");
  await nameNobody("Gerente de loja");
  // The refusal leaves the visit open. Managers are cleared when a visit opens or is left, so the
  // two named here are still at hand when the role changes.
  await fail("POST users/store", "Fora do ar");
  await nameNobody("Supervisor regional");
  await press("Ok");
  await press("Cancelar");
  await takeRole("Supervisor regional");
  await type(LOOKUP, "40236{Enter}");
  await press("Confirmar");
  await dialog();
  expect(await sent()).toMatchObject({ roleDetail: "SUPERVISOR", userSellerManagers: [] });
});

// The second try starts at the store and asks for both levels again. The body holds two managers,
// lowest level first, and nothing of the failed try.
test("renewing the hierarchy keeps the store, and begins afresh after a failure", async () => {
  // Her earlier request has been decided, so it holds nothing up.
  await enter("openTasks", { realm: "brantel" });
  open(routes, "/");
  await press("Clique aqui");
  await nameNobody("Gerente de loja");
  await fail("POST users/store", "Fora do ar");
  await nameNobody("Supervisor regional");
  await screen.findByText("Fora do ar");
  await press("Ok");

  await press("Confirmar");
  await pick("Rogério Nogueira Lima");
  await press("Próximo");
  await nameNobody("Supervisor regional");
  await screen.findByText("Local de trabalho registrado com sucesso!");
  expect(await sent()).toMatchObject({
    stores: [{ id: 1 }],
    userId: 10,
    roleDetail: "VENDEDOR",
    userSellerManagers: [{ userId: 2, managerName: "Rogério Nogueira Lima" }, { userId: "NOT_FOUND" }],
  });
});

test("the home's choice of level stands, with the people of that level", async () => {
  await enter("openTasks", { realm: "brantel" });
  // Without a level the home asks for people of the seller's own role. Had the visit worked out
  // the next level itself, the heading would name the Gerente de loja, as in the test before.
  UserStore.loggedInstance!.set({ seller: { ...UserStore.logged!.seller!, realmRoleDetail: null } });
  open(routes, "/");
  await press("Clique aqui");
  await screen.findByRole("heading", { name: "Selecione seu Vendedor" });
});

// Each row gives the managed stores and the ids expected: with null the seller's own store, 1,
// goes alone.
test.each([
  [
    [1, 3],
    [1, 3],
  ],
  [null, [1]],
])("a manager of the stores %j is asked for one level and sends %j", async (managedStores, stores) => {
  await enter("openTasks", { realm: "brantel" });
  const seller = UserStore.logged!.seller!;
  const role = { ...seller.realmRoleDetail!, level: 3 };
  UserStore.loggedInstance!.set({
    seller: { ...seller, roleDetail: "SUPERVISOR", realmRoleDetail: role, managedStores },
  });
  // An empty list of people is what makes quantityWhenSelected 0.
  answer("custom-stores/manager/*", []);
  open(routes, "/");
  await press("Clique aqui");
  await nameNobody("Diretor comercial");
  const body = await sent();
  expect(body).toMatchObject({ stores, userSellerManagers: [{ quantityWhenSelected: 0 }] });
  expect(body).not.toHaveProperty("userId");
});

/*
 * Drives the network screens as a user would, against a sandbox server, and checks both what is
 * shown and what is sent. Most tests open a route, act through labels and roles, and read the
 * recorded requests. Answers can be held back, replaced or made to fail, which is how the tests
 * reach the moments between a press and its answer. Only the test of a removed sheet works on
 * StoreSheetLoad without a screen.
 */
import { act } from "@testing-library/react";
import { AwayNotices, RouterStore } from "@trevon/core";
import {
  answer,
  attach,
  button,
  choose,
  dialog,
  draw,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  logInAs,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { awardRealmsStore, merchantAwardRealmsStore, storesStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { MerchantRoutes } from "./MerchantRoutes";
import { NetworkRoutes } from "./NetworkRoutes";
import { StoreSheetLoad } from "./StoreSheetLoad";

/**
 * The full editor and the simple one stand side by side, as both save the same record but treat
 * award links differently.
 */
const routes = [
  { path: "/networks", component: NetworkRoutes },
  { path: "/simple", component: MerchantRoutes },
];
const tab = async (name: string) => user.click(await screen.findByRole("tab", { name }));
/**
 * The switch for all awards without a restriction; it is checked only when they are linked.
 */
const ALL = "Selecionar todos os prêmios não restritos";
/**
 * Saves network 1, insists on the success notice and returns the body that was sent, so callers
 * can check what is left out of it as well.
 */
async function save() {
  await press("Salvar");
  expect(await notice()).toBe("Rede alterada com sucesso");
  return (await lastRequest("PUT merchants/1")).body;
}

/** Lets the first network redeem an award of this app. */
async function linkIn(app: string) {
  const [offer] = await awardRealmsStore
    .scope()
    .where({ realm: { name: app } })
    .rows();
  // Returned in the shape in which links are sent, so a test can look for it in a request.
  const link = { awardRealmId: offer!.id, merchantId: 1 };
  await merchantAwardRealmsStore.build(link).save();
  return link;
}

beforeEach(() => enter("master"));
// One test below sets the clock; restoring it here works even if that test fails halfway.
afterEach(() => void vi.useRealTimers());

test("a new network needs a name and a store, and asks before it takes one from another", async () => {
  // The number of a store that already belongs to a network, which makes the save ask before
  // taking it.
  const cnpj = (await storesStore.find(1)).g("cnpj");
  open(routes, "/networks/add");
  await press("Salvar");
  expect(await notice()).toBe("Campo nome é obrigatório");
  await type(/^Nome\W*$/, "Rede Nova");
  // A lone comma gives only empty entries, which must not count as a store.
  await type("CNPJs", ",");
  await press("Salvar");
  expect(await notice()).toBe("Informe pelo menos uma loja para a criação da rede.");

  await type("Base do CNPJ", "12.345.678");
  // Enter counts as a comma. "12.3/4," becomes "1234, ", Backspace takes blank and comma together,
  // and 5 with a comma then gives "12345, ".
  await type("CNPJs", `${cnpj}{Enter}12.3/4,{Backspace}5,`);
  expect((await field("CNPJs")).value).toBe(`${cnpj}, 12345, `);
  // Holding the check back leaves time to see that the form is inert while the save is under way.
  const release = hold("stores/check-stores-exists");
  await press("Salvar");
  expect((await field("CNPJs")).closest("[inert]")).not.toBeNull();
  release();
  await screen.findByText(
    `A loja de cnpj ${cnpj} ja está vinculada a rede Lojas Tamandi ! Deseja sobrescrever?`,
  );
  // Enter must not answer the question with yes: no network has been sent after it.
  await user.keyboard("{Enter}");
  expect(requests("POST merchants")).toEqual([]);
  await press("Sim");
  await screen.findByText("Lojas Processadas: 2");
  // One store is linked, while 12345 is reported by name as one that was not.
  expect(await notice()).toMatch(/vinculadas: 1.*as lojas abaixo:12345$/);
  // The empty entry behind the last comma is gone, and the root travels without its dots.
  expect((await lastRequest("POST merchants")).body).toMatchObject({
    vinculateStores: true,
    store: [cnpj, "12345"],
    cnpjRoot: "12345678",
  });
  // This tab exists only for a saved network, so the page has moved on from creation.
  await screen.findByRole("tab", { name: "Lojas vinculadas" });
  expect(RouterStore.pathname).toMatch(/^\/networks\/\d+$/);
});

test("a new network outlasts its page while its stores are checked, and is told of where they are taken", async () => {
  const cnpj = (await storesStore.find(1)).g("cnpj");
  // Drawn apart from the routes, so that notices can appear after the page that caused them is
  // gone.
  draw(<AwayNotices />);
  open(routes, "/networks");
  // A free store lets the creation go through unattended. A taken one would need the user's
  // consent, so that network is not created and a notice says so.
  for (const [name, store, told] of [
    ["Rede Nova", "11222333000181", "Lojas Processadas: 1"],
    ["Rede Velha", cnpj, /^A rede "Rede Velha" não foi criada/],
  ] as const) {
    act(() => RouterStore.push("/networks/add"));
    await type(/^Nome\W*$/, name);
    await type("CNPJs", store);
    const release = hold("stores/check-stores-exists");
    await press("Salvar");
    // Leaves while the check is held, then comes back to a form that must not be blocked by the
    // earlier save.
    act(() => RouterStore.push("/networks"));
    act(() => RouterStore.push("/networks/add"));
    // The next one can be typed.
    expect((await field(/^Nome\W*$/)).closest("[inert]")).toBeNull();
    act(() => RouterStore.push("/networks"));
    release();
    await screen.findByText(told);
    await press("Ok");
  }
  // The second network never reached the server.
  expect(requests("POST merchants").map(({ body }) => body.alternativeName)).toEqual(["Rede Nova"]);
});

test("award links travel only with the app that they belong to", async () => {
  open(routes, "/networks/1");
  // Without a chosen app the realm is null and the links are left out altogether, which is not the
  // same as an empty list.
  const plain = await save();
  expect(plain.realm).toBeNull();
  expect(plain).not.toHaveProperty("merchantAwardRealms");
  expect(plain).not.toHaveProperty("vinculateStores");

  await tab("Prêmios habilitados");
  await choose("Aplicativo", "Lumora");
  // The note on the restriction sits inside the label of the award, and clicking that label ticks
  // it.
  const restricted = (await screen.findAllByLabelText("Esse prêmio possui restrição"))[0]!.closest("label")!;
  await user.click(restricted);
  expect((await field(ALL)).checked).toBe(false);
  // Ticking and unticking all must pass over the restricted award, so the one ticked by hand is
  // the single link in the save below.
  await user.click(await field(ALL));
  expect(screen.queryAllByLabelText("Esse prêmio possui restrição")).not.toHaveLength(0);
  await user.click(await field(ALL));
  expect((await button("Salvar")).disabled).toBe(true);
  await type("Identificador do ticket", "TKT-1");
  expect(await save()).toMatchObject({
    realm: "lumora",
    solicitationTicket: "TKT-1",
    merchantAwardRealms: [{ merchantId: 1 }],
  });
  expect((await field("Identificador do ticket")).value).toBe("");

  // Links that failed to load are unknown, not empty. The save must then send neither app nor
  // links, or it could wipe what the network has.
  await fail("merchant-award-realms", "Fora do ar");
  await choose("Aplicativo", "Vek Premia");
  await screen.findByText("Fora do ar");
  await type("Identificador do ticket", "TKT-2");
  const failed = await save();
  expect([failed.realm, failed.merchantAwardRealms]).toEqual([null, undefined]);

  // Under this login the tab shows the refusal in place of the ticket and the choice of app.
  await logInAs("admin");
  open(routes, "/networks/1");
  await tab("Prêmios habilitados");
  await screen.findByText("Você não tem permissão para editar o catálogo de premiação.");
});

test("a network is saved, too, where the service answers with nothing", async () => {
  // An empty answer brings no record to take over, yet the save still has to count as done.
  answer("PUT merchants/1", "");
  open(routes, "/networks/1");
  await save();
});

test("the last award of an app is taken away, also after an app without any was saved", async () => {
  await linkIn("vek");
  open(routes, "/networks/1");
  await tab("Prêmios habilitados");
  // Each row names an app and whether all its awards are linked at first. The last row returns to
  // the app whose link was taken away the round before, so it must load as unlinked.
  for (const [app, linked] of [
    ["Lumora", false],
    ["Vek Premia", true],
    ["Vek Premia", false],
  ] as const) {
    await choose("Aplicativo", app);
    await waitFor(async () => expect((await field(ALL)).checked).toBe(linked));
    if (linked) await user.click(await field(ALL));
    await type("Identificador do ticket", "TKT-1");
    // An empty list is sent on purpose: it tells the server that this app is to have no links,
    // where undefined would say nothing.
    expect((await save()).merchantAwardRealms).toEqual([]);
  }
});

test("another app waits until the ticks are saved, or as before", async () => {
  // Of no chosen app.
  answer("PUT merchants/1", { id: 1, merchantAwardRealms: [] });
  open(routes, "/networks/1");
  // Brings links onto the network before any app is chosen, which must not count as an edit of the
  // app chosen next.
  await save();
  await tab("Prêmios habilitados");
  await choose("Aplicativo", "Lumora");
  // The first click ticks all and locks the choice of app; the second restores the loaded ticks
  // and frees it, though the links were built anew.
  for (const rests of ["true", null]) {
    await user.click(await field(ALL));
    expect(screen.getByRole("combobox", { name: "Aplicativo" }).getAttribute("aria-disabled")).toBe(rests);
  }
});

test("a network that has only the name of its company is not titled with a missing one", async () => {
  answer("GET merchants", [{ id: 1, company: { name: "Rede Nova" } }]);
  open(routes, "/networks/1");
  // Testing Library trims and collapses blanks before it compares, so this matches only if nothing
  // follows the colon.
  await screen.findByText("Gerenciar rede:");
});

test("a sheet of stores is previewed, then loaded", async () => {
  open(routes, "/networks/1");
  await tab("Lojas vinculadas");
  await press("Carregar lojas");
  await attach("lojas.csv");
  await screen.findByText("Total de lojas: 4");
  // A preview creates nothing, so the lines on created stores are missing.
  expect(screen.queryByText(/lojas criadas/)).toBeNull();
  await user.click(await field("Sobrescrever redes"));
  await press("Confirmar", await dialog());
  await screen.findByText("Total de lojas criadas: 1");
  expect(screen.queryByText("Confirmar")).toBeNull();
  // Exactly two requests: turning the switch on after the preview does not preview again, but the
  // load carries the new value.
  expect(requests("merchants/1/load-store").map(({ body }) => [body.preview, body.overrideMerchant])).toEqual(
    [
      [true, false],
      [false, true],
    ],
  );
});

test("the preview of a sheet that was removed cannot be confirmed", async () => {
  const load = new StoreSheetLoad(1, false);
  const release = hold("merchants/1/load-store");
  // Not awaited, as its request is held until the sheet has been removed.
  const previewed = load.setSheet("temp/lojas.csv");
  // Without a sheet no request is made, but the call still voids the one before it, whose late
  // answer then changes nothing.
  await load.setSheet(null);
  release();
  await previewed;
  expect([load.result, load.running]).toEqual([null, null]);
});

test("the simple editor controls awards, all at first and never none", async () => {
  // A link of another app, which has to survive whatever the simple editor does.
  const elsewhere = await linkIn("vek");
  const offers = await awardRealmsStore.availableAwards("lumora");
  // Cuts the offer down to two awards, so that one can stay on while the other is off.
  answer(
    "award-realms",
    offers.slice(0, 2).map((offer) => offer.toJS()),
  );
  open(routes, "/simple/1");
  expect((await field("Controlar prêmios")).checked).toBe(false);
  // As long as awards are not controlled, a save says nothing about them.
  expect(await save()).not.toHaveProperty("merchantAwardRealms");
  await user.click(await screen.findByText("Tamandi"));
  await user.click(await field("Controlar prêmios"));
  const switches = await screen.findAllByLabelText<HTMLInputElement>(/^Permitir prêmio /);
  // Turning control on links all offers, so a click on each leaves none, which the save must
  // refuse.
  for (const linked of switches) await user.click(linked);
  await press("Salvar");
  expect(await notice()).toBe("Selecione pelo menos um prêmio para ser controlado");
  await user.click(switches[0]!);
  // What is ticked outlasts the reading that follows a lost answer.
  await fail("PUT merchants/1", { status: 504 });
  await press("Salvar");
  expect(await notice()).toContain("pode ter sido concluído");
  const sent = await save();
  // The array has to match in length: the foreign link and the one award turned on again.
  expect(sent.merchantAwardRealms).toMatchObject([elsewhere, { merchantId: "1" }]);
  expect(sent).not.toHaveProperty("realm");

  await user.click(await screen.findByText("Tamandi"));
  expect((await field("Controlar prêmios")).checked).toBe(true);
  await user.click(await field("Controlar prêmios"));
  // Turning control off removes the links of this app only.
  expect((await save()).merchantAwardRealms).toMatchObject([elsewhere]);
});

test("who comes back during a slow save sees that the awards are controlled by now", async () => {
  open(routes, "/simple/1");
  // Keeps the save open while the user leaves for the list and returns.
  const release = hold("PUT merchants/1");
  await user.click(await field("Controlar prêmios"));
  await press("Salvar");
  act(() => RouterStore.push("/simple"));
  await screen.findByRole("table");
  act(() => RouterStore.push("/simple/1"));
  // The page opened meanwhile still shows the state before the save; once the answer is released
  // it must follow without being reloaded.
  expect((await field("Controlar prêmios")).checked).toBe(false);
  release();
  await waitFor(async () => expect((await field("Controlar prêmios")).checked).toBe(true));
});

test("every sheet that is uploaded for a network makes a batch of its own, in the month that it is here", async () => {
  // Months count from zero, so 11 is December. At 22 o'clock on its last day, a time zone two or
  // more hours behind UTC has already reached January in UTC, while the batch must carry the local
  // month.
  vi.setSystemTime(new Date(2026, 11, 31, 22));
  open(routes, "/networks/upload");
  // The second round stays on the same page, so nothing of the first sheet or batch may be left
  // over: the upload is demanded again.
  for (const network of ["Casa Verano", "Eletro Jurema"]) {
    await choose(/^Rede/, network);
    await press("Criar lote");
    await screen.findByText("O upload do arquivo é obrigatório");
    // With the upload held back, the button must be disabled, or a batch could be sent without its
    // file.
    const release = hold("s3/upload/*");
    await attach("lojas.csv");
    expect((await button("Criar lote")).disabled).toBe(true);
    release();
    await waitFor(() => screen.getByText("Remover arquivo"));
    await press("Criar lote");
    expect(await notice()).toBe("Lote criado com sucesso");
  }
  // Only year and month are compared, as the first seven characters of the text.
  const sent = requests("POST validation-batches").map(({ body }) => [
    body.merchantId,
    body.month.slice(0, 7),
  ]);
  expect(sent).toEqual([
    [2, "2026-12"],
    [3, "2026-12"],
  ]);
});

/*
 * Drives the registry screens as a user would: each test opens a route, types and presses, then
 * checks the notices, the visible rows and the requests that went out. Answers can be replaced for
 * one endpoint, or held back to look at a screen while a request is pending. Navigation within a
 * test goes through the router store, so state left over from the previous screen can show up.
 */
import { act } from "@testing-library/react";
import { RouterStore } from "@trevon/core";
import { UserRoutes } from "office/reports/access/UserRoutes";
import {
  answer,
  attach,
  choose,
  dialog,
  enter,
  field,
  hold,
  lastRequest,
  logInAs,
  notice,
  open,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { CheckpointRoutes } from "./checkpoints/CheckpointRoutes";
import { PlainStoreRoutes } from "./stores/PlainStoreRoutes";
import { StoreRoutes } from "./stores/StoreRoutes";
import { TicketRoutes } from "./tickets/TicketRoutes";
import { VendorRoutes } from "./vendors/VendorRoutes";

const routes = [
  { path: "/stores", component: StoreRoutes },
  { path: "/plain", component: PlainStoreRoutes },
  { path: "/checkpoints", component: CheckpointRoutes },
  { path: "/vendors", component: VendorRoutes },
  { path: "/tickets", component: TicketRoutes },
  { path: "/access", component: UserRoutes },
];

// Every test starts as a master; the last one logs in again with a narrower role.
beforeEach(() => enter("master"));

// The plain list is opened first, so its thinner rows are already known when the editor asks for
// the same store.
test("a CEP brings its address and leaves the store's own data; thin rows never reach the editor", async () => {
  open(routes, "/plain");
  const id = (await rows())[0]?.[0];
  act(() => RouterStore.push(`/stores/${id}`));
  const phone = (await field("Telefone")).value;
  // An empty phone would make the final comparison prove nothing.
  expect(phone).not.toBe("");
  await type("Número", "77");
  await type("Celular", "98888-7777");
  // The number is null and the district is missing: the first must not erase the typed 77, the
  // second must end up null.
  answer("custom/postal-code", {
    id: 9,
    postalCode: "20040020",
    address: "Rua Nova",
    addressNumber: null,
    cityId: 2,
  });
  // Four digits are not a whole CEP, so no lookup may follow.
  await type("CEP", "2004{Enter}");
  // While the lookup is held, Enter in the CEP field must not submit the form. The ninth typed
  // digit is dropped, as the request below shows.
  const release = hold("custom/postal-code");
  await type("CEP", "20040-0209{Enter}");
  expect(requests("PUT stores/*")).toEqual([]);
  release();
  await screen.findByDisplayValue("Rua Nova");
  // A digit typed into the middle of a full CEP must not start a second lookup.
  await user.type(await field("CEP"), "5", { initialSelectionStart: 3, initialSelectionEnd: 3 });
  expect(requests("custom/postal-code").map(({ query }) => String(query.postalCode))).toEqual(["20040020"]);
  await press("Salvar");
  expect(await notice()).toBe(`Id da loja: ${id}!`);
  // The phone was never touched and has to return unchanged; the mobile number loses its hyphen.
  expect((await lastRequest("PUT stores/*")).body.contactData).toMatchObject({
    id: Number(id),
    address: "Rua Nova",
    district: null,
    addressNumber: "77",
    phone,
    mobile: "988887777",
  });
});

test("a checkpoint keeps its times in UTC, and its start when that is emptied", async () => {
  open(routes, "/checkpoints/add");
  await press("Salvar");
  expect(await notice()).toBe("Preencha a descrição do checkpoint");
  await type("Descrição", "Segundo semestre");
  // Digits only, as the field puts in the separators: this reads 01/07/2030 08:15.
  await type("Início", "010720300815");
  await type("Fim", "311220301830");
  await press("Salvar");
  await screen.findByText("Nenhuma versão carregada nesse checkpoint");
  // The typed clock time is kept as UTC without a shift. The end gets 59 seconds, so its last
  // minute still counts.
  const start = "2030-07-01T08:15:00.000Z";
  expect((await lastRequest("POST checkpoints")).body).toMatchObject({
    companyId: 2,
    start,
    end: "2030-12-31T18:30:59.000Z",
  });

  // The read after the creation must have gone out before the fields are emptied.
  await waitFor(() => expect(requests("GET checkpoints")).toHaveLength(1));
  await type("Início", "");
  await type("Fim", "");
  await press("Salvar");
  // An emptied start is sent as the former one, whereas an emptied end really becomes null.
  expect((await lastRequest("PUT checkpoints/*")).body).toMatchObject({ start, end: null });
  await screen.findByDisplayValue("01/07/2030 08:15");
});

test("the cards of a form that rests while it is sent stand apart", async () => {
  open(routes, "/checkpoints/3");
  const form = (await screen.findByText("Versões")).closest("form")!;
  // The gap is measured on the form itself, since that is the element around the cards.
  expect(getComputedStyle(form).gap).toBe("16px");
});

test("who comes back during a slow save does not write the former start back", async () => {
  open(routes, "/checkpoints/3");
  // Keeps the save pending while the user leaves the page and comes back to it.
  const release = hold("PUT checkpoints/3");
  await type("Início", "010720300815");
  await press("Salvar");
  act(() => RouterStore.push("/checkpoints"));
  await rows();
  act(() => RouterStore.push("/checkpoints/3"));
  // The reopened form still has the former start here; once the save is answered it must take over
  // the new one.
  expect((await field("Início")).value).not.toBe("01/07/2030 08:15");
  release();
  await screen.findByDisplayValue("01/07/2030 08:15");
});

test("a version is loaded only for the checkpoint's own company, and removed again", async () => {
  open(routes, "/checkpoints/3");
  await press("Adicionar Rede");
  await user.click(await screen.findByRole("menuitem", { name: "Hierarquia" }));
  await press("Carregar hierarquia por rede");
  screen.getByText("NOME_REDE");
  await attach("gerentes.xlsx");
  await type("Descrição", "Gerentes de rede", await dialog());
  // Both companies are refused, each for its own reason, before the right one is chosen.
  for (const [company, refusal] of [
    ["merchant", /^Seleciona para qual aplicativo/],
    ["Brantel", /fornecedor incorreto$/],
  ] as const) {
    act(() => workFor(company));
    await press("Carregar");
    expect(await notice()).toMatch(refusal);
  }
  act(() => workFor("Aurik"));
  await press("Carregar");
  await press(/Gerentes de rede/);
  // Three presses but one request: the array must match in length too, so the refused attempts
  // sent nothing.
  expect(requests("checkpoints/3/load-change")).toMatchObject([
    { body: { realm: "lumora", table: "Manager", merchantUpload: true } },
  ]);
  await press("Remover Versão");
  await waitFor(() => expect(screen.queryByText("Gerentes de rede")).toBeNull());
});

test("a vendor loses a user; the next vendor does not show the users of this one", async () => {
  open(routes, "/vendors/95");
  // Every row has such a button, so the search is narrowed to the row of this user.
  await press("Remover Usuário", within((await screen.findByText("Caio Teixeira Ramos")).closest("tr")!));
  screen.getByText(
    "Confirma a desvinculação do usuário: Caio Teixeira Ramos do fornecedor Aurik Eletrônicos?",
  );
  await press("Sim");
  await screen.findByText("Usuário desvinculado com sucesso!");
  await waitFor(() => expect(screen.queryByText("Caio Teixeira Ramos")).toBeNull());

  // With the next list held back, users still visible could only be those of the former vendor.
  hold("vendors/users");
  act(() => RouterStore.push("/vendors/96"));
  await screen.findByDisplayValue("Brantel Telecom");
  expect(screen.queryByText("Helena Magalhães Rocha")).toBeNull();

  act(() => RouterStore.push("/vendors/add"));
  await screen.findByText("Nenhum registro encontrado.");
  await type("Nome", "Nova Marca");
  await choose("Aplicativo", "Vek Premia");
  await press("Salvar Fornecedor");
  expect(await notice()).toBe("Fornecedor criado com sucesso");
  // Columns three and four of the first row, where the new vendor is expected.
  expect((await rows())[0]?.slice(2, 4)).toEqual(["vek", "Nova Marca"]);
});

test("a long report of tickets warns, and a row opens its thread", async () => {
  // One page of 100 rows, with ids from 20480 to 20579; the total comes from the count endpoint.
  answer(
    "reports-controller/search-tickets",
    Array.from({ length: 100 }, (_, i) => ({ id: 20_480 + i })),
  );
  answer("reports-controller/search-tickets/count", { count: 1001 });
  open(routes, "/tickets");
  await screen.findByText(/^Relatório com mais de 1000 registros/);
  // The limit itself: 1001 warns and 1000 does not. Going to another period makes the screen count
  // again.
  answer("reports-controller/search-tickets/count", { count: 1000 });
  await user.click(screen.getByLabelText("Período anterior"));
  // The thousands separator may be missing, depending on the locale.
  await screen.findByText(/de 1\.?000$/);
  await waitFor(() => expect(screen.queryByText(/^Relatório com mais/)).toBeNull());
  await user.click(screen.getByText("20480"));
  expect(await screen.findAllByText("Rubem Talaia")).toHaveLength(2);
});

test("the administrative login opens over TLS; few enter as an office user", async () => {
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  // The slash shows whether the code is encoded in the address.
  answer("users/generate-qr", { code: "a/b" });
  open(routes, "/access/6");
  // One for each of the five store lines in the profile card.
  expect(await screen.findAllByText("Loja não definida")).toHaveLength(5);
  await press("Gerar QR Code de acesso");
  await press("Acesso administrativo via navegador");
  expect(opened.mock.calls[0]?.[0]).toBe("https://localhost/master-login/lumora/a%2Fb");

  await logInAs("admin");
  open(routes, "/access/3");
  await press("Gerar QR Code de acesso");
  // Waits until the code is shown, as the browser button could not be there earlier and its
  // absence would prove nothing.
  await screen.findByRole("heading", { name: "QR Code de acesso" });
  expect(screen.queryByRole("button", { name: "Acesso administrativo via navegador" })).toBeNull();
});

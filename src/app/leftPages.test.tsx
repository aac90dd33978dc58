/*
 * Follows what happens to a change when its page is left before the server has answered. Each test
 * starts at product 17 as a master. Most hold a request, move on with the router and then release
 * it, so that the answer finds another page, or a later visit to the same one. What counts then is
 * which controls are blocked, what the form shows, where the outcome is told and how often the
 * request was sent.
 */
import { cleanup, render } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import {
  button,
  dialog,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  loseAnswer,
  notice,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { afterEach, beforeEach, expect, test } from "vitest";
import { AppRoot } from "./AppRoot";

const LIST = "/campaigns/products";
const PRODUCT = `${LIST}/17`;

// The login and the address come before the render, so the application starts on the product and
// not on a login page.
beforeEach(async () => {
  await enter("master");
  RouterStore.replace(PRODUCT);
  render(<AppRoot />);
});
// The page is unmounted first, so that it does not react to the logout.
afterEach(() => {
  cleanup();
  UserStore.logout();
});

/**
 * Looks the field up on each call, since a page that was left and opened again has a new input.
 */
const name = async () => (await field("Nome")).value;

test("a link and the logout ask before a change is left that is not saved", async () => {
  await type("Nome", "Ventilador Brisa");
  // The order matters: both refusals must leave the change in place for the next question, and the
  // consent comes last because it leaves the product.
  for (const [way, answer, path] of [
    ["Sair", "Não", PRODUCT],
    ["Audiência", "Não", PRODUCT],
    ["Audiência", "Sim", "/campaigns/audience"],
  ]) {
    await user.click(screen.getByText(way!));
    await screen.findByText("Tem certeza que deseja sair sem salvar?");
    await press(answer!);
    // The next round must not find the question of this one still open.
    await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
    expect(RouterStore.pathname).toBe(path);
  }
});

test("a save goes on without its page: the same record waits for it, and then shows it", async () => {
  const release = hold("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  RouterStore.push(LIST);
  await screen.findByRole("table");
  RouterStore.push(PRODUCT);
  // The first save is still held, so the new visit may not send another; it shows the stored name
  // until the release.
  await waitFor(() => expect(document.querySelector("button[type=submit]")).toHaveProperty("disabled", true));
  expect(await name()).not.toBe("Ventilador Brisa");

  release();
  await waitFor(async () => expect(await name()).toBe("Ventilador Brisa"));
  expect((await button(/^Salvar/)).disabled).toBe(false);
  // Coming back has not sent the change a second time.
  expect(requests("PUT products/17")).toHaveLength(1);
  expect(screen.queryByRole("alertdialog")).toBeNull();
});

test("what fails after its page was left is told in the frame, which leads back", async () => {
  const release = hold("PUT products/17");
  // Both settings meet in one request: it stays open until the release and is then answered with
  // the failure.
  await fail("PUT products/17", "Nome em uso");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  RouterStore.push(LIST);
  await screen.findByRole("table");
  release();
  // The page is gone, so the message has to name the part of the application it belongs to, ahead
  // of the server's text.
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Produtos.*Nome em uso/);
  RouterStore.push(`${LIST}/add`);
  // An unsaved name makes the way back ask first. "Não" must keep the alert, or the second "Ver"
  // would have nothing to press; "Sim" leads to the product and clears it.
  await type("Nome", "Fritadeira Brisa");
  await press("Ver");
  await press("Não");
  await press("Ver");
  await press("Sim");
  expect(RouterStore.pathname).toBe(PRODUCT);
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a switch waits for the change of an earlier visit, whose failure is told in the frame", async () => {
  const enabled = () => field("Acesso habilitado");
  const release = hold("PATCH users/4");
  await fail("PATCH users/4", "Fora do ar");
  RouterStore.push("/manage/users/4");
  await user.click(await enabled());
  RouterStore.push(LIST);
  await screen.findByRole("table");
  RouterStore.push("/manage/users/4");
  expect((await enabled()).disabled).toBe(true);
  release();
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Usuários.*Fora do ar/);
  // The change failed, so the switch is on again and can be used.
  expect([(await enabled()).checked, (await enabled()).disabled]).toEqual([true, false]);
});

// The server's answer never arrives, so the page cannot know whether the name was stored and reads
// the record again before going on.
test("after a lost answer the page reads its record again and keeps what was typed since", async () => {
  loseAnswer("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  expect(await notice()).toContain("pode ter sido concluído");
  // One read opened the page, the other followed the lost answer.
  expect(requests("GET products")).toHaveLength(2);
  await type("Preço mínimo", "5");
  await press(/^Salvar/);
  await notice();
  // The second save carries the price typed after the new read, and the name is still the new one.
  expect((await lastRequest("PUT products/17")).body).toMatchObject({
    name: "Ventilador Brisa",
    minPrice: "5",
  });
});

// Each row fills in a dialog and sends it; the button that opens the dialog is what has to stay
// blocked on return.
test.each<[path: string, opener: string, call: string, texts: Record<string, string>, sender: string]>([
  [
    "/manage/users/4",
    "Enviar notificação",
    "POST notifications",
    { Título: "Oi", Descrição: "Tudo" },
    "Criar Notificação",
  ],
  [
    "/master/campaign-details/37",
    "Clonar campanha",
    "campaigns/custom-clone",
    { "Início da nova campanha": "01032030", "Fim da nova campanha": "31032030" },
    "Confirmar",
  ],
  [
    "/master/campaign-details/37",
    "Cadastrar acelerador",
    "product-campaigns/add-booster",
    { "Valor novo": "2" },
    "Criar Booster",
  ],
])(
  "who comes back to %s while it sends cannot begin anew by %s",
  async (path, opener, call, texts, sender) => {
    RouterStore.push(path);
    await press(opener);
    for (const [label, text] of Object.entries(texts)) await type(label, text, await dialog());
    const release = hold(call);
    await press(sender, await dialog());
    // Waits until the request is really out, so that leaving the page cannot come before it.
    await lastRequest(call);
    RouterStore.push(LIST);
    await screen.findByRole("table");
    RouterStore.push(path);
    expect((await button(opener)).disabled).toBe(true);
    release();
    await waitFor(async () => expect((await button(opener)).disabled).toBe(false));
    expect(requests(call)).toHaveLength(1);
  },
);

test("a record that could not be read again after a lost answer is not lost for good", async () => {
  RouterStore.push(LIST);
  await rows();
  RouterStore.push(PRODUCT);
  loseAnswer("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  // The read that should settle the lost save fails too, so the page is left without a certain
  // state of its record.
  await fail("GET products", "Fora do ar");
  await press(/^Salvar/);
  expect(await notice()).toContain("pode ter sido concluído");
  await press(/^Salvar/);
  // This press only brings the message. The two requests counted at the end are the first save and
  // the one made after the page was opened again.
  expect(await notice()).toMatch(/^Os dados desta página mudaram/);
  // Going to another form and back gives the product a new visit, which must read it and be able
  // to save.
  RouterStore.push("/manage/users/add");
  await field("CPF do usuário");
  RouterStore.push(PRODUCT);
  await type("Preço mínimo", "5");
  await press(/^Salvar/);
  await lastRequest("PUT products/17");
  expect(requests("PUT products/17")).toHaveLength(2);
});

test("what fails after the login has ended is not told to the next user", async () => {
  const release = hold("PUT products/17");
  await fail("PUT products/17", "Nome em uso");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  UserStore.logout();
  // The login form shows that the first user's session is over before the failure is let through.
  await field("CPF");
  release();
  // An absence cannot be waited for, so a late message gets half a second to appear.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(screen.queryByText(/Nome em uso/)).toBeNull();
});

test("a page keeps its form while nothing can be read after a lost answer", async () => {
  loseAnswer("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  // The failing call is not the read of the product itself, yet the typed name must survive it.
  await fail("GET access-routes/my", "Fora do ar");
  await press(/^Salvar/);
  expect(await notice()).toContain("pode ter sido concluído");
  expect(await name()).toBe("Ventilador Brisa");
});

// Unlike an existing record, an empty form does not wait for the earlier request, because the next
// record is a different one.
test("who is back at an empty form fills in the next record, and reads that the one before was stored", async () => {
  RouterStore.push(`${LIST}/add`);
  const release = hold("POST products");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  RouterStore.push(LIST);
  await screen.findByRole("table");
  RouterStore.push(`${LIST}/add`);
  expect(await name()).toBe("");
  // An inert ancestor would keep the user from typing, even with the field itself enabled.
  expect((await field("Nome")).closest("[inert]")).toBeNull();
  await type("Nome", "Climatizador Brisa");
  release();
  const outcome = await screen.findByText("O envio anterior foi concluído.");
  expect(await name()).toBe("Climatizador Brisa");
  RouterStore.push(LIST);
  // The message belongs to this visit and goes with the page.
  await waitFor(() => expect(outcome.isConnected).toBe(false));
});

// The same rule as for products, at forms with other stores and calls.
test.each([
  ["/master/networks/add", "Nome", "POST merchants", "Salvar"],
  ["/master/checkpoints/add", "Descrição", "POST checkpoints", "Salvar"],
  ["/manage/roles/add", "Nome", "POST roles/update-routes", "Salvar"],
])(
  "at %s the next new record can be typed while the last one is being sent",
  async (path, label, call, sender) => {
    RouterStore.push(path);
    const release = hold(call);
    await type(label, "Primeiro");
    await press(sender);
    await lastRequest(call);
    RouterStore.push(LIST);
    await screen.findByRole("table");
    RouterStore.push(path);
    expect((await field(label)).closest("[inert]")).toBeNull();
    await type(label, "Segundo");
    release();
    await screen.findByText("O envio anterior foi concluído.");
    expect((await field(label)).value).toBe("Segundo");
  },
);

test("pending edits outlive the end of a save that has nothing to do with them", async () => {
  const release = hold("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  RouterStore.push("/master/campaign-details/37");
  await user.click((await screen.findAllByRole("button", { name: "Excluir produto" }))[0]!);
  // Throws when no such button exists, so the waits below also prove that the pending edit is
  // still drawn while its button is disabled.
  const canUndo = () =>
    screen.getAllByRole<HTMLButtonElement>("button", { name: "Desfazer" }).some(({ disabled }) => !disabled);
  expect(canUndo()).toBe(true);
  // Held before the save is released, so that the new read lasts long enough to see the button
  // blocked: off during the read, on again after it.
  const releasePage = hold("GET campaigns");
  release();
  await waitFor(() => expect(canUndo()).toBe(false));
  releasePage();
  await waitFor(() => expect(canUndo()).toBe(true));
});

test("who types is not interrupted while the page is read again", async () => {
  const release = hold("PUT products/17");
  await type("Nome", "Ventilador Brisa");
  await press(/^Salvar/);
  RouterStore.push("/master/known-products/5");
  // The same element is watched to the end. If the form were drawn anew, this one would stay
  // disabled and the last wait would fail.
  const confirm = await button("Confirmar");
  const releasePage = hold("GET known-products");
  release();
  await waitFor(() => expect(confirm.disabled).toBe(true));
  expect(screen.queryByRole("dialog")).toBeNull();
  releasePage();
  await waitFor(() => expect(confirm.disabled).toBe(false));
});

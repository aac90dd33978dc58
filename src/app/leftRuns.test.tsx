/*
 * Covers work that takes longer than a visit to its page: payments of batches and loads of sheets.
 * Each test holds the server's answer, goes elsewhere, and checks that the work is neither lost
 * nor started twice. The batches come from the list that every test opens first, so their ids are
 * read from its rows and not written down here.
 */
import { cleanup, render } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import { accounts } from "sandbox/accounts";
import {
  attach,
  button,
  enter,
  fail,
  field,
  hold,
  lastRequest,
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

const BATCHES = "/validation/validations";

beforeEach(async () => {
  await enter("master");
  RouterStore.replace(BATCHES);
  render(<AppRoot />);
});
afterEach(() => {
  cleanup();
  UserStore.logout();
});

test("a run over batches goes on without its page: the batch waits for it, and the frame tells where it stopped", async () => {
  // The second cell of a row holds the batch's id.
  const id = (await rows())[0]?.[1];
  const release = hold(`validation-batches/${id}/pay`);
  await fail(`validation-batches/${id}/pay`, "Orçamento fechado");
  await press("Reprocessar / Pagar por orçamento");
  await press("Especificar lotes");
  await type("Id dos lotes separado por vírgula", id!);
  await press(/^Pagar id/);
  RouterStore.push(`${BATCHES}/${id}`);
  // The run was started from the list, but the batch's own page must respect it too.
  expect((await button("Efetuar pagamento do lote")).disabled).toBe(true);
  release();
  expect((await screen.findByRole("alert")).textContent).toContain(`Parou no lote ${id}: Orçamento fechado`);
  expect((await button("Efetuar pagamento do lote")).disabled).toBe(false);
});

test("a batch that waits for its turn in a run is not paid beside it", async () => {
  const [waiting, first] = (await rows()).map((row) => row[1]);
  const release = hold(`validation-batches/${first}/pay`);
  await press("Reprocessar / Pagar por orçamento");
  await press("Especificar lotes");
  // Although typed in front, the waiting batch is expected after the held one, so its button must
  // be off before its own payment is sent.
  await type("Id dos lotes separado por vírgula", `${waiting},${first}`);
  await press(/^Pagar id/);
  RouterStore.push(`${BATCHES}/${waiting}`);
  const pay = () => button("Efetuar pagamento do lote");
  expect((await pay()).disabled).toBe(true);
  release();
  await lastRequest(`validation-batches/${waiting}/pay`);
  await waitFor(async () => expect((await pay()).disabled).toBe(false));
  expect(requests(`validation-batches/${waiting}/pay`)).toHaveLength(1);
});

// Only the second page asks for a kind of sheet before the file; null skips that step.
test.each([
  ["system", null, "Linhas com erro: 0"],
  ["auction", /^Usuários/, /42 linhas/],
])(
  "what a sheet load of %s has done is told wherever its sender is, until it was read",
  async (page, kind, text) => {
    RouterStore.push(`/loads/${page}`);
    if (kind) await press(kind);
    await attach("carga.csv");
    const isReady = ({ textContent, disabled }: HTMLButtonElement) => textContent === "Carregar" && !disabled;
    const buttons = () => screen.getAllByRole<HTMLButtonElement>("button");
    // Failing inside the wait makes it try again until a button reads exactly "Carregar" and is
    // enabled.
    const load = await waitFor(() => buttons().find(isReady) ?? expect.fail("No sheet is ready."));
    const release = hold("POST *");
    await user.click(load);
    RouterStore.push("/campaigns/products/17");
    await field("Nome");
    release();
    await screen.findByText(text);
    await type("Nome", "Ventilador Brisa");
    await press(/^Salvar/);
    await notice();
    // The save of the product has brought its own notice, which must not replace the outcome of
    // the load; only "Ok" removes that.
    screen.getByText(text);
    await press("Ok");
    expect(screen.queryByText(text)).toBeNull();
  },
);

test("a payment that outlives its login is not begun again in the next one", async () => {
  const path = `${BATCHES}/${(await rows())[0]?.[1]}`;
  RouterStore.push(path);
  // The wildcard holds the payment whichever batch is first in the list.
  const release = hold("validation-batches/*/pay");
  await press("Efetuar pagamento do lote");
  await press("Iniciar pagamento");
  // The login ends with the payment still open, and the same user logs in again through the form.
  UserStore.expire();
  await type("CPF", accounts.master);
  await type("Senha", "lumora123{Enter}");
  await waitFor(() => expect(UserStore.logged).toBeTruthy());
  RouterStore.push(path);
  expect((await button("Efetuar pagamento do lote")).disabled).toBe(true);
  release();
});

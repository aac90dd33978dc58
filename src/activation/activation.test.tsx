/*
 * Walks a customer through the activation pages as a browser would: it opens an address, types
 * into fields, presses buttons and reads what is shown. The sandbox backend starts anew before
 * each test, and a test can prepare its answers, make it fail or hold a reply back. The recorded
 * requests then show what was sent and how often. Answers that a page needs on loading have to be
 * set before visit.
 */
import { act } from "@testing-library/react";
import { RouterStore } from "@trevon/core";
import {
  answer,
  button,
  fail,
  hold,
  lastRequest,
  open,
  press,
  requests,
  screen,
  startBackend,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { beforeEach, expect, test } from "vitest";
import { ActivationRoutes } from "./ActivationRoutes";

beforeEach(() => startBackend());

const visit = (path: string) =>
  open([{ path: "act", component: () => <ActivationRoutes logo="a.svg" /> }], path);
/**
 * Label and text pairs that fill the card form completely. The date is typed without its slash.
 */
const CARD = [
  ["Cartão de crédito*", "4111111111111111"],
  ["Nome no cartão*", "ANA"],
  ["Data de vencimento*", "0729"],
  ["CVV*", "987"],
] as const;
/**
 * Presses the confirm button and gives the text of the alert. The query rejects when there is no
 * alert or more than one, so each call also proves that a single message is shown.
 */
const refusal = async () => {
  await press("Confirmar migração");
  return (await screen.findByRole("alert")).textContent;
};

test("the customer confirms, is told what the card lacks, and pays", async () => {
  visit("/act/Mg%3D%3D");
  await press("Sim, confirmo");
  for (const [label, start, rest, message] of [
    ["Cartão de crédito*", "411111111111111", "1", "Preencha o número do cartão corretamente"],
    ["Nome no cartão*", "AN", "A", "Preencha o nome exatamente como está no cartão"],
    ["Data de vencimento*", "072", "9", "Preencha a data de vencimento do cartão corretamente"],
    ["CVV*", "98", "7", "Preencha corretamente o CVV"],
  ] as const) {
    // Fifteen of sixteen digits come first, then the whole number. The second call replaces the
    // first text: otherwise the name would end as "ANANA", not as the "ANA" that is sent below.
    await type(label, start);
    expect(await refusal()).toBe(message);
    await type(label, start + rest);
  }
  // None of the four refusals above may have reached the backend.
  expect(requests("itg-activations/customer-pay")).toEqual([]);

  // An empty body carries no message, so the page has to fall back on its own text. The sandbox's
  // fetch is put back before the next failure is prepared.
  const send = fetch;
  globalThis.fetch = async () => new Response("", { status: 500 });
  expect(await refusal()).toBe("Erro, entre em contato com o vendedor");
  globalThis.fetch = send;
  await fail("itg-activations/customer-pay", "Cartão sem limite");
  expect(await refusal()).toBe("Cartão sem limite");
  // The form sends what it displays: the number in groups of four, and "0729" as "07/29". Prize 30
  // was selected without a click.
  expect((await lastRequest("itg-activations/customer-pay")).body).toEqual({
    ...{ activationId: "2", selectedPrize: 30, creditCardNumber: "4111 1111 1111 1111" },
    ...{ creditCardName: "ANA", creditCardExpireDate: "07/29", cvv: "987" },
  });

  await user.click(screen.getByRole("radio", { name: "Sem prêmio" }));
  await press("Confirmar migração");
  await screen.findByText(/Tudo certo/);
  expect((await lastRequest("itg-activations/customer-pay")).body.selectedPrize).toBe(0);
  // Going back completes later, hence the wait. The success text must then stand on the
  // confirmation page too, with the activation still fetched only once.
  act(() => window.history.back());
  await waitFor(() => expect(RouterStore.pathname).toBe("/act/Mg%3D%3D"));
  screen.getByText(/Tudo certo/);
  expect(requests("itg-activations/get-for-customer")).toHaveLength(1);
});

test("a card that is being charged is the only one, whatever page the customer goes to", async () => {
  visit("/act/Mg==/payment");
  for (const [label, text] of CARD) await type(label, text);
  const release = hold("itg-activations/customer-pay");
  await press("Confirmar migração");
  // A prize that is chosen now would not be the one that is sent.
  expect(screen.getByLabelText("Sem prêmio").closest("[inert]")).not.toBeNull();
  // Leaving and coming back draws the form anew while the charge is still held. The disabled
  // button shows that the pending payment outlives the page.
  RouterStore.push("/act/Mg==");
  await press("Sim, confirmo");
  await screen.findByLabelText("CVV*");
  expect((await button("Confirmar migração")).disabled).toBe(true);
  release();
  await screen.findByText(/Tudo certo/);
});

test("cancelling and declining on a page opened by link stay on a page that says something", async () => {
  // The payment page is opened directly, so there is no earlier page of ours for the cancel button
  // to return to.
  visit("/act/Mg==/payment");
  await press("Cancelar");
  await press("Não");
  screen.getByText(/Pode fechar esta página/);
  expect(RouterStore.pathname).toBe("/act/Mg==");
});

test.each(["/act", "/act/!!!", "/act/OTk5OTk=/payment", "/act/prize/nobody"])(
  "%s is no link of ours",
  async (path) => {
    visit(path);
    await screen.findByText(/Este link não é válido/);
  },
);

test("an answer without an activation is an unknown link too", async () => {
  answer("itg-activations/get-for-customer", { act: null });
  visit("/act/Mg==");
  await screen.findByText(/Este link não é válido/);
});

test("a backend that is away can be asked again", async () => {
  await fail("itg-activations/get-prize", "Fora do ar");
  visit("/act/prize/act-1");
  await press("Tentar novamente");
  await screen.findByText("Senha:");
});

// The first pattern has nothing between "prêmio", "Use" and "Comprovante". It would fail if the
// script's "x" or a literal tag were left in the text.
test.each([
  [{ voucherCode: "abc1", instructions: "<b>Use</b><script>x</script>" }, /abc1.*prêmioUseComprovante/],
  [{ voucherCode: null }, /Nos desculpe/],
])("the voucher %j", async (prize, shown) => {
  answer("itg-activations/get-prize", prize);
  visit("/act/prize/any");
  await screen.findByText("Seu plano Vek foi confirmado!");
  expect(document.body.textContent).toMatch(shown);
  expect(screen.queryByText("Cartão:")).toBeNull();
});

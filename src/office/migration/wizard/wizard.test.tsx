/*
 * Drives the whole office wizard through its screens against sandbox answers, by card and by
 * boleto. Besides the plain course it covers what is hard to see in the code: a payment left
 * behind, one without an answer, and outcomes noted in localStorage that must survive a reload but
 * be told once. The helpers start, reachBoleto and reload bring the wizard to the point where a
 * test begins.
 */
import { act, cleanup } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import {
  answer,
  button,
  dialog,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  logInAs,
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
import { activationsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { isEmailAccepted } from "./email";
import { OfficeMigrationRoutes } from "./OfficeMigrationRoutes";

// Tests start logged in and on the seller step.
beforeEach(async () => {
  await enter("master");
  open([{ path: "/migration", component: OfficeMigrationRoutes }], "/migration");
});

const start = (cpf = "10000000108") => type(/CPF do vendedor/, `${cpf}{Enter}`);
const isAtStart = () => waitFor(() => expect(RouterStore.pathname).toBe("/migration"));

test("migrates by card for a seller found by CPF", async () => {
  // Both numbers have lost their leading zeros, as a JSON number does. The client-data request
  // below must have them back: 11 digits for the CPF, 14 for the CNPJ.
  answer("users/exist", { cpf: 1234567890, seller: { store: { ddd: "21", cnpj: 191 } } });
  await start("01234567890");
  await user.click(await screen.findByRole("radio", { name: /Controle 12 GB/ }));
  await press("Próximo");
  await type(/CPF do consumidor/, "39053344705");
  // Eight digits make nine characters with the hyphen, one short of the ten that the step asks
  // for.
  await type(/Telefone da migração/, "98765001{Enter}");
  expect(await notice()).toBe("Preencha os campos corretamente");
  await type(/Telefone da migração/, "987650011{Enter}");
  await screen.findByText("Que ano o cliente nasceu?");
  // The positions count through all radios on the page, not within one question.
  for (const position of [1, 5]) await user.click(screen.getAllByRole("radio")[position]!);
  await press("Próximo");

  await type(/^CEP/, "00000000");
  expect(await notice()).toBe("CEP inválido");
  await type(/^CEP/, "01310999");
  // The street opens once the CEP has been looked up; text typed before that would meet a disabled
  // field.
  await waitFor(async () => expect((await field("Endereço")).disabled).toBe(false));
  await type("Endereço", "Rua das Flores");
  await type(/Número residencial/, "12");
  // The failed request is told and the user stays on this step; the next press gets through to the
  // card.
  await fail("activation/address", "Fora do ar");
  await press("Próximo");
  expect(await notice()).toBe("Fora do ar");
  await press("Próximo");

  await type(/Número do cartão/, "4111111111111111");
  await type(/Nome do cartão/, "ANA LIMA");
  await type(/Data de validade/, "0729");
  // The CVV is still empty, so the step is not ready.
  expect((await button("Próximo")).disabled).toBe(true);
  // An impatient second Enter buys nothing.
  await type(/CVV/, "987{Enter}{Enter}");
  await press("Ok", await dialog());
  await press("Finalizar");
  await isAtStart();

  // The seller is looked up with the masked CPF, as typed into the field. In the client-data body
  // below, the phone and the client's CPF keep their masks too, while the seller's CPF is bare
  // digits.
  expect((await lastRequest("users/exist")).body).toEqual({ realm: "lumora", cpf: "012.345.678-90" });
  expect((await lastRequest("activation/products")).query).toEqual({ ddd: "21" });
  expect((await lastRequest("activation/client-data")).body).toEqual({
    ...{ sellerCpf: "01234567890", sellerDdd: "21", cnpj: "00000000000191", userId: UserStore.logged!.id },
    ...{ phoneNumber: "98765-0011", clientCpf: "390.533.447-05", email: "" },
    activationProductId: expect.any(Number),
  });
  expect((await lastRequest("activation/payment")).body).not.toHaveProperty("campaignId");
  // A migration by the office registers no sale.
  expect(requests("sales/custom")).toEqual([]);
  // endMigration has emptied the parameters, so the next migration starts without this client's
  // data.
  expect(activationsStore.clientDataParams.toJS()).toEqual({});
});

/**
 * Goes by boleto up to the question before the payment and returns that dialog. Nothing is paid
 * yet: the caller presses "Ok" or "Cancelar".
 */
async function reachBoleto() {
  await start();
  await user.click(await screen.findByRole("tab", { name: "Boleto" }));
  await user.click(await screen.findByRole("radio", { name: /Fácil 8 GB/ }));
  await press("Próximo");
  await type(/CPF do consumidor/, "39053344705");
  await type(/Telefone da migração/, "987650011{Enter}");
  await screen.findByText("Que ano o cliente nasceu?");
  for (const position of [1, 5]) await user.click(screen.getAllByRole("radio")[position]!);
  await press("Próximo");
  return dialog();
}

/** Only what the device keeps is left. */
async function reload() {
  await logInAs("master");
  open([{ path: "/migration", component: OfficeMigrationRoutes }], "/migration");
}

test("who leaves before the payment is answered finds the outcome, and after that the next migration", async () => {
  const question = await reachBoleto();
  // Keeps the answer back until release is called, which leaves time to walk away from the step.
  const release = hold("activation/payment");
  await press("Ok", question);
  // Makes sure that the payment has gone out before the user leaves.
  await lastRequest("activation/payment");
  act(() => RouterStore.push("/migration/details"));
  // Another line typed here would be told as sold.
  expect((await field(/Telefone da migração/)).closest("[inert]")).not.toBeNull();
  act(() => RouterStore.push("/"));
  release();
  // The outcome is noted although the wizard is no longer on screen.
  await waitFor(() => expect(localStorage.getItem("paidSales")).toContain("Migração realizada"));
  await reload();
  await screen.findByText("Migração realizada!");
  screen.getByText("(11) 98765-0011");
  // The user leaves without pressing "Finalizar". The migration must be over all the same, so the
  // reload after it shows the seller step and not the old outcome.
  act(() => RouterStore.push("/migration"));
  await field(/CPF do vendedor/);
  await reload();
  await field(/CPF do vendedor/);
});

test("on the way back, the first digits replace the line that is to be corrected", async () => {
  await press("Cancelar", await reachBoleto());
  act(() => RouterStore.push("/migration/details"));
  const phone = await field(/Telefone da migração/);
  // The keys go to the focused field without a click, which would drop the selection. The old
  // number is selected, so nine digits replace it whole.
  await user.keyboard("987650022");
  expect(phone.value).toBe("98765-0022");
});

test("a plan whose payment got no answer is not sold again unasked", async () => {
  const question = await reachBoleto();
  // The request goes out but its answer is lost, so the plan may be paid or not. The phone is
  // shown again after a reload, until "Nova migração" is pressed.
  loseAnswer("activation/payment");
  await press("Ok", question);
  await screen.findByText(/98765-0011/);
  await reload();
  await screen.findByText(/98765-0011/);
  await press("Nova migração");
  await field(/CPF do vendedor/);
});

test("a plan that an earlier version has noted as paid is told once", async () => {
  // It kept a single one, with the phone as it was typed.
  const note = { phone: "1198765-0011", outcome: { tipTitle: "Migração realizada!" } };
  // The key is "office" with the user's id, and the value a single note instead of a list.
  localStorage.setItem("paidSales", JSON.stringify({ [`office ${UserStore.logged!.id}`]: note }));
  await reload();
  await screen.findByText("Migração realizada!");
  await reload();
  await field(/CPF do vendedor/);
});

test("the sale that an office user has made as a seller is left to be registered", async () => {
  const note = { sale: { input: "11987650011", inputDetail: { activationId: "1" } }, outcome: {} };
  // The key is the bare user id, which is not the office's: the wizard must neither show this note
  // nor change it.
  const notes = JSON.stringify({ [UserStore.logged!.id]: [note] });
  localStorage.setItem("paidSales", notes);
  // Takes down the wizard that beforeEach opened, so that the next one starts with the note
  // already in storage.
  cleanup();
  open([{ path: "/migration", component: OfficeMigrationRoutes }], "/migration");
  await field(/CPF do vendedor/);
  expect(localStorage.getItem("paidSales")).toBe(notes);
});

test("says why a migration cannot start", async () => {
  // The first CPF has ten digits and is stopped by the form; the other two are complete and are
  // refused by beginFor.
  for (const [cpf, message] of [
    ["1000000010", "Preencha corretamente o campo CPF."],
    ["39053344705", "O CPF informado não foi identificado"],
    ["10000000442", "O usuário informado não possui perfil de vendedor"],
  ]) {
    await start(cpf);
    expect(await notice()).toBe(message);
  }
  // The seller is accepted here and the product step fails to load; closing its message leads back
  // to the start.
  await fail("activation/products", "Fora do ar");
  await start();
  expect(await notice()).toBe("Fora do ar");
  await isAtStart();
  // A seller without a store has no area code to load offers for.
  answer("users/exist", { cpf: "10000000108", seller: { store: null } });
  await start();
  expect(await notice()).toBe("O usuário informado não está alocado em um PDV válido");
});

test("no success is told before a payment", async () => {
  await start();
  await screen.findByRole("radio", { name: /Controle 12 GB/ });
  // The step is opened by its path with no payment made: its answer is null, so it is not reached.
  act(() => RouterStore.push("/migration/confirmation"));
  await isAtStart();
});

test("an e-mail is optional, but needs a point within its domain", () => {
  // Refused are a domain that begins or ends with a point, a missing part, a space and a second @.
  const given = ["", "a@b.c", "a@b.c.d", "a@.bc", "a@b.c.", "a.bc", "@b.c", "a b@c.d", "a@b@c.d"];
  expect(given.filter(isEmailAccepted)).toEqual(["", "a@b.c", "a@b.c.d"]);
});

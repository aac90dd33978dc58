/*
 * Plays the seller's migration wizard from the hand-over of a phone number to the registered sale,
 * against a simulated backend. The helpers each fill in one step and press on, so they must be
 * called in the wizard's order. Three ways of paying are covered: by card, by boleto and by the
 * consumer through a link in an SMS. Many tests break off, delay or lose an answer, then check
 * that no plan is sold twice, no paid sale is forgotten and no customer is mistaken for another.
 * What has to outlive a page is kept in localStorage under "paidSales".
 */
import { act } from "@testing-library/react";
import { AwayNotices, RouterStore, UserStore } from "@trevon/core";
import dayjs from "dayjs";
import { SaleInput } from "draft";
import {
  answer,
  button,
  dialog,
  draw,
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
import { activationsStore, appStateStore, campaignUsersStore, mySalesStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import * as steps from "./steps";

// The device's notes of paid plans would otherwise leak from one test into the next. The campaigns
// are loaded here because campaignWith reads them from the store.
beforeEach(async () => {
  localStorage.clear();
  await enter("seller");
  await campaignUsersStore.available(false);
});

/**
 * Takes the first campaign that carries the flag; it finds none unless the participations are
 * loaded.
 */
const campaignWith = (flag: "canMigrate" | "migrationConsumer") =>
  campaignUsersStore.availableResult.map((one) => one.toJS().campaign).find((one) => one?.[flag])!;

/**
 * Mounts every step together with a home that holds only the sale input, since the wizard starts
 * and ends there. Returns the campaign's id, which later paths and request bodies need.
 */
function openWizard(flag: "canMigrate" | "migrationConsumer", path = "/") {
  const campaign = campaignWith(flag);
  const routes = [
    { path: "migration-products/:id", component: steps.MigrationProductsStep },
    { path: "migration-details", component: steps.MigrationConsumerStep },
    { path: "migration-user-data", component: steps.MigrationIdentityStep },
    { path: "migration-user-address", component: steps.MigrationAddressStep },
    { path: "migration-user-payment", component: steps.MigrationPaymentStep },
    { path: "migration-confirmation", component: steps.MigrationConfirmationStep },
    { path: "/", component: () => <SaleInput campaign={campaign} /> },
  ];
  open(routes, path.replace(":id", String(campaign.id)));
  return campaign.id;
}

/**
 * Adds to what the field already holds, so a number can be typed in two parts.
 */
async function handOver(phone: string, by: "Migrar" | "Ok") {
  await user.type(screen.getByRole("textbox"), phone);
  await press(by);
}

/**
 * The tab comes first, because changing it takes back a picked offer.
 */
async function pick(offer: RegExp, tab = "Cartão") {
  await user.click(await screen.findByRole("tab", { name: tab }));
  await user.click(await screen.findByRole("radio", { name: offer }));
  await press("Próximo");
}

async function nameConsumer() {
  await type("CPF do consumidor*", "39053344705");
  await press("Próximo");
}

/** The sandbox's true answers are the second name and the third year. */
async function answerQuestions(year = 2) {
  await screen.findByText("Que ano o cliente nasceu?");
  // The names fill the first three places of the list of radios, so index 1 is the second name and
  // the years begin at index 3. The default, 3 + 2, is the third year; passing 0 gives a wrong
  // answer.
  await user.click(screen.getAllByRole("radio")[1]!);
  await user.click(screen.getAllByRole("radio")[3 + year]!);
  await press("Próximo");
}

async function giveAddress() {
  await type("CEP*", "01310999");
  await type("Número residencial*", "12");
  // This postal code brings no street, so the street has to be typed before the step can be left.
  await field("ENDEREÇO*");
  expect((await button("Próximo")).disabled).toBe(true);
  await type("ENDEREÇO*", "Rua das Flores");
  await press("Próximo");
}

const agree = async () => press("Ok", await dialog());

async function giveCard(number: string) {
  await type("Cartão de crédito*", number);
  await type("Data de vencimento do cartão*", "0729");
  await type("Nome no cartão de crédito*", "ANA LIMA");
  // Noted before Enter is pressed, as an earlier refused card has already left a payment in the
  // list.
  const payments = bodies("activation/payment");
  await type("CVV*", "987{Enter}{Enter}");
  // An impatient second Enter buys nothing.
  expect(bodies("activation/payment")).toEqual(payments);
  await agree();
}

/**
 * A route change from outside a user event updates React state, so it is wrapped in act.
 */
const go = (path: string) => act(() => RouterStore.push(path));
const isHome = () => waitFor(() => expect(RouterStore.pathname).toBe("/"));
const bodies = (call: string) => requests(`POST ${call}`).map(({ body }) => body);

test("by card: the sale is registered for the corrected number, and the card is charged once", async () => {
  const campaignId = openWizard("canMigrate");
  // One digit short: the number is rejected, and the 1 that follows completes it to 987650011.
  await handOver("98765001", "Migrar");
  screen.getByText("Digite o telefone corretamente");
  await handOver("1", "Migrar");
  await pick(/Controle 20 GB/);
  // The number is carried over without its area code and can still be corrected here.
  expect((await field("Telefone da migração*")).value).toBe("98765-0011");
  await type("Telefone da migração*", "987650022");
  // Ten of the eleven digits keep the step closed.
  await type("CPF do consumidor*", "3905334470");
  expect((await button("Próximo")).disabled).toBe(true);
  // Keeps the answer back long enough to see the form locked while its data are on their way.
  const release = hold("activation/client-data");
  await nameConsumer();
  // A number that is corrected now would not be the one that migrates.
  expect((await field("Telefone da migração*")).closest("[inert]")).not.toBeNull();
  release();
  // A wrong year only brings a notice, and the questions can be answered again.
  await answerQuestions(0);
  expect(await notice()).toBe("Erro na confirmação dos dados");
  await answerQuestions();
  await giveAddress();
  // The first card is declined and the second accepted, which is why the successful payment is
  // looked up at index 1 below.
  await giveCard("4000000000000002");
  expect(await notice()).toContain("não foi aprovado");
  await giveCard("4111111111111111");
  await screen.findByText("Migração realizada!");
  // The card number must not reach the device's storage, neither in one piece nor grouped with a
  // space.
  expect(JSON.stringify(localStorage)).not.toMatch(/4111 ?1111/);

  // Read now, because finishing the wizard clears the client's data.
  const { uid } = activationsStore.clientDataResult!;
  // A single request, with the corrected number: the one first handed over must appear nowhere.
  expect(bodies("activation/client-data")).toEqual([
    {
      ...{ ddd: "11", phoneNumber: "98765-0022", clientCpf: "390.533.447-05", email: "", campaignId },
      ...{ sellerCpf: "10000000108", cnpj: UserStore.logged!.seller!.store!.cnpj, activationProductId: 2 },
    },
  ]);
  // One lookup for the whole address. It sends the postal code with a hyphen, while the address is
  // stored without.
  expect(requests("custom/postal-code").map(({ query }) => query.postalCode)).toEqual(["01310-999"]);
  expect(bodies("activation/address")).toMatchObject([{ uid, postalCode: "01310999", campaignId }]);
  const card = { number: "4111111111111111", cvv: "987", expireMonth: "07", expireYear: "29" };
  // The unused payment day is sent as the text "null", not as a null value.
  expect(bodies("activation/payment")[1]).toEqual({ uid, card, paymentDay: "null", campaignId });

  act(() => window.history.back());
  await isHome();
  // Only to get back there: the same line is not to be sold another plan.
  await handOver("987650022", "Migrar");
  await screen.findByText("(11) 98765-0022");
  // Once the plan is paid, each earlier step leads back to the outcome, so nothing can be changed
  // or bought again.
  for (const path of ["migration-products/1", "migration-details", "migration-user-payment"]) {
    go(path);
    await waitFor(() => expect(RouterStore.pathname).toBe("/migration-confirmation"));
  }
  await press("Finalizar");
  await isHome();
  // The newest sale carries area code and number as plain digits, and the uid that links it to the
  // activation.
  const [sale] = await mySalesStore.scope().order("id desc").limit(1).rows();
  expect(sale).toMatchObject({ input: "11987650022", inputDetail: { migration: true, activationId: uid } });
  // Nothing of this customer may be left for the next one.
  expect([activationsStore.relatedSale, activationsStore.clientDataParams.toJS()]).toEqual([null, {}]);
});

test("by boleto, without a card's hand-over: a placeholder address, then the payment", async () => {
  const campaignId = openWizard("canMigrate", "/migration-products/:id");
  // An offer picked under the card tab does not survive the change to the boleto, so the step is
  // closed again.
  await user.click(await screen.findByRole("radio", { name: /Controle 20 GB/ }));
  await user.click(screen.getByRole("tab", { name: "Boleto" }));
  expect((await button("Próximo")).disabled).toBe(true);
  await pick(/Fácil 8 GB/, "Boleto");
  // As if the page had been open for days.
  activationsStore.relatedSale!.set({ saleDate: "2026-01-02T12:00:00.000Z" });
  await type("Telefone da migração*", "987650033");
  await nameConsumer();
  await answerQuestions();
  await agree();
  await press("Finalizar");
  await isHome();

  const [{ uid, ...address }] = bodies("activation/address");
  // The seller is not asked for an address here, yet the request needs one, so a placeholder is
  // sent.
  expect(address).toMatchObject({ postalCode: "99999999", cityId: "3243", campaignId });
  // Card fields are filled with the text "null". Unlike the payment by card, this body has a
  // payment day and names no campaign.
  const card = { number: "null", cvv: "null", expireMonth: "null", expireYear: "null" };
  expect(bodies("activation/payment")).toEqual([{ uid, card, paymentDay: "2" }]);
  const [sale] = bodies("sales/custom");
  expect(sale).toMatchObject({ campaignId, quantity: 1, input: "11987650033" });
  // The old date set above must have been replaced by the day of the registration.
  expect(dayjs(sale.saleDate).isSame(dayjs(), "day")).toBe(true);
});

/**
 * Stops at the question that agree() answers, so that a test can arrange failures or delays before
 * anything is paid.
 */
async function reachBoleto(phone: string) {
  const id = openWizard("canMigrate");
  await handOver(phone, "Migrar");
  await pick(/Fácil 8 GB/, "Boleto");
  await nameConsumer();
  await answerQuestions();
  return id;
}

// The phone number decides how the sandbox answers. The last column counts the payments: a refused
// address stops the process before one is sent, a refused boleto only after it.
test.each([
  ["987650001", "A operadora não aceitou este endereço.", 0],
  ["987650002", "Não foi possível emitir o boleto para este cliente.", 1],
])("a refused boleto of %s leads to no outcome", async (phone, message, payments) => {
  const id = await reachBoleto(phone);
  await agree();
  await screen.findByText(message);
  expect(RouterStore.pathname).toBe("/migration-user-data");
  expect(bodies("activation/payment")).toHaveLength(payments);
  // Without a paid plan the last step has nothing to show and leads home, and the offers are open
  // again.
  go("/migration-confirmation");
  await isHome();
  go(`/migration-products/${id}`);
  await screen.findByRole("tab", { name: "Boleto" });
});

test("a sale that is refused at the end does not keep the seller from the next migration", async () => {
  const id = await reachBoleto("987650055");
  await agree();
  // Status 422 is a definite refusal, so the sale is given up and the next migration finds the
  // offers.
  await fail("POST sales/custom", { status: 422, message: "Esta venda já foi registrada." });
  await press("Finalizar");
  expect(await notice()).toBe("A venda não foi registrada: Esta venda já foi registrada.");
  go(`/migration-products/${id}`);
  await screen.findByRole("radio", { name: /Controle 20 GB/ });
});

test("who serves the next customer reads whose sale was refused", async () => {
  const id = await reachBoleto("987650055");
  await agree();
  // Notices for someone who has left the page are drawn by a component of their own, which the
  // wizard does not include.
  draw(<AwayNotices />);
  await fail("POST sales/custom", { status: 422 });
  // The refusal is to arrive only after the seller has gone home. The notice then has to name the
  // phone number, as the customer is no longer on the screen.
  const release = hold("sales/custom");
  await press("Finalizar");
  go("/");
  release();
  await screen.findByText(/\(11\) 98765-0055/);
  go(`/migration-products/${id}`);
  await screen.findByRole("radio", { name: /Controle 20 GB/ });
});

/**
 * Here the number is handed over with its area code. The payment step is skipped, and the last
 * step offers to send the SMS.
 */
async function reachSms() {
  openWizard("migrationConsumer");
  await handOver("21987650044", "Ok");
  await pick(/Controle 12 GB/);
  await nameConsumer();
  await answerQuestions();
  await giveAddress();
  return button("Enviar SMS para o consumidor");
}

// The counts are those of the SMS and of the sale, in this order. Only the failed call may reach
// two.
test.each([
  ["itg-activations/send-sms", "O SMS não foi enviado: Fora do ar\nA venda foi registrada.", [2, 1]],
  ["sales/custom", "O SMS foi enviado.\nA venda não foi registrada: Fora do ar", [1, 2]],
])("paid by the consumer: when %s fails, a second press repeats only that", async (call, message, counts) => {
  const send = await reachSms();
  await fail(call, "Fora do ar");
  await user.click(send);
  expect(await notice()).toBe(message);
  // The double click falls while the repeated call is still under way, so a second one would show
  // in the counts.
  const release = hold(call);
  await user.dblClick(send);
  release();
  await isHome();
  expect([bodies("itg-activations/send-sms").length, bodies("sales/custom").length]).toEqual(counts);
  expect(bodies("sales/custom")[0]).toMatchObject({ input: "21987650044", migrationConsumer: true });
  // The area code comes from the number handed over, 21, not from the seller's own region.
  expect((await lastRequest("activation/products")).query.ddd).toBe("21");
});

test("who leaves the last step while it sends, and comes back, sends nothing twice", async () => {
  const send = await reachSms();
  // Both calls are held, so the step is left and entered again while neither has an answer.
  const releases = [hold("itg-activations/send-sms"), hold("sales/custom")];
  await user.click(send);
  go("/migration-user-address");
  go("/migration-confirmation");
  await screen.findByRole("button", { busy: true });
  for (const release of releases) release();
  // The results that arrived meanwhile count: this press only finishes, without sending either
  // call again.
  await press("Enviar SMS para o consumidor");
  await isHome();
  expect([bodies("itg-activations/send-sms").length, bodies("sales/custom").length]).toEqual([1, 1]);
});

// Role and name describe what must appear once the payment is decided: the outcome, the offers
// again, or a choice after a breakdown.
test.each([
  ["accepted", "987650033", "button", "Finalizar"],
  ["refused", "987650002", "tab", "Boleto"],
  ["found to have broken down", "987650066", "button", "Registrar venda"],
])("nothing is offered anew before a payment on its way is %s", async (_, phone, role, name) => {
  const id = await reachBoleto(phone);
  if (name === "Registrar venda") await fail("activation/payment", { status: 500 });
  // The address is sent before the payment. Holding it keeps the whole process open while the
  // steps are visited.
  const release = hold("activation/address");
  await agree();
  for (const path of ["migration-details", "migration-user-data", `migration-products/${id}`]) {
    go(path);
    await screen.findByRole("button", { busy: true });
  }
  release();
  await screen.findByRole(role, { name });
  // Visiting the earlier steps must not have started a second payment.
  expect(bodies("activation/payment")).toHaveLength(1);
});

test("a sale that arrived, though its answer did not, counts at the next press", async () => {
  await reachBoleto("987650033");
  await agree();
  // The sale is stored but the answer is lost. The second press has to find it there, as another
  // request would register it twice.
  loseAnswer("sales/custom");
  await press("Finalizar");
  expect(await notice()).toContain("pode ter sido concluído");
  await press("Finalizar");
  await isHome();
  expect(bodies("sales/custom")).toHaveLength(1);
});

test.each([
  ["canMigrate", "987650044", "Migrar", "Migração realizada!", "Finalizar"],
  ["migrationConsumer", "21987650055", "Ok", "Tudo certo!", "Enviar SMS para o consumidor"],
] as const)(
  "a plan of %s that is paid outlives the page, for its seller alone: its sale is registered once",
  async (flag, phone, by, outcome, label) => {
    // Both branches end on the last step with a plan that is settled but whose sale has no answer
    // yet.
    if (flag === "migrationConsumer") await reachSms();
    else await reachBoleto("987650033").then(agree);
    loseAnswer("sales/custom");
    await press(label);
    await notice();

    const end = { path: "migration-confirmation", component: steps.MigrationConfirmationStep };
    // Another user on the same device must not see the paid plan and is led home.
    await logInAs("invited");
    open([end], "/migration-confirmation");
    await isHome();
    await logInAs("seller");
    await campaignUsersStore.available(false);
    openWizard(flag, "/migration-confirmation");
    await screen.findByText(outcome);
    // The seller begins with the next customer's number, but the unfinished sale comes first.
    go("/");
    await handOver(phone, by);
    // Of the earlier customer; the next one follows.
    await screen.findByText(/^\((11|21)\) 98765-00(33|44)$/);
    await press(label);
    await screen.findByRole("radio", { name: /Controle 12 GB/ });
    // The first attempt is no longer in the list of requests, so an empty list means that the sale
    // was recognised as registered and not sent again.
    expect(bodies("sales/custom")).toEqual([]);
    // After that, the number handed over for the next customer is the one in use.
    expect(activationsStore.relatedSale?.g("input")).toContain(phone);
  },
);

test.each(["has logged out", "is back and waits for it"])(
  "a plan is not sold again when its payment is answered while the seller %s",
  async (when) => {
    await reachBoleto("987650066");
    const release = hold("activation/payment");
    await agree();
    // Waits until the payment has really been sent; a logout before that would test something
    // else.
    await lastRequest("activation/payment");
    await logInAs("invited");
    const comeBack = async () => {
      await logInAs("seller");
      await campaignUsersStore.available(false);
      openWizard("canMigrate", "/migration-products/:id");
    };
    // Two moments of return: before the answer, where the page has to wait for it, and after it,
    // where only the note on the device can tell.
    if (when !== "has logged out") await comeBack();
    release();
    // The outcome is noted although the seller who paid is not logged in, or has just come back.
    await waitFor(() => expect(localStorage.getItem("paidSales")).toContain("Migração realizada"));
    if (when === "has logged out") await comeBack();
    await screen.findByText("Migração realizada!");
  },
);

/** As after a reload: only what the device keeps is left. */
async function migrateAgain(phone: string) {
  // Whatever number is passed, the screen must first show the earlier customer, ending in 0066.
  // The wait therefore already proves that the plan was not forgotten.
  await logInAs("seller");
  await campaignUsersStore.available(false);
  openWizard("canMigrate");
  await handOver(phone, "Migrar");
  await screen.findByText(/\(11\) 98765-0066/);
}

test.each([true, false])(
  "a plan whose payment got no answer is not sold again unasked (sold: %s)",
  async (isSold) => {
    await reachBoleto("987650066");
    // Nobody can tell now whether the plan was sold, so the seller is offered to register the
    // sale.
    loseAnswer("activation/payment");
    await agree();
    await button("Registrar venda");
    // Taken before the new login clears the client's data, to recognise the earlier sale later.
    const { uid } = activationsStore.clientDataResult!;
    await migrateAgain("987650077");
    // Starting over asks for confirmation, since it gives up a plan that may have been sold.
    if (isSold) await press("Registrar venda");
    else await press("Começar de novo").then(() => press("Sim"));
    // Either way, the next customer is served.
    await pick(/Fácil 8 GB/, "Boleto");
    expect((await field("Telefone da migração*")).value).toBe("98765-0077");
    // A registered sale belongs to the first customer, though the second number was handed over in
    // between.
    const sale = { input: "11987650066", inputDetail: { activationId: uid } };
    expect(bodies("sales/custom")).toMatchObject(isSold ? [sale] : []);
  },
);

test("a plan that an earlier version has noted as paid is told once", async () => {
  await reachBoleto("987650066");
  loseAnswer("activation/payment");
  await agree();
  await button("Registrar venda");
  // It kept a single one, and the first version no phone beside its sale.
  const note = localStorage.getItem("paidSales")!.replace(/\[(.*)\]/, "$1");
  // The brackets are gone by now, so the note is one object instead of a list. Taking the phone
  // out as well gives the oldest form, from which the customer's number must still be found.
  localStorage.setItem("paidSales", note.replace(',"phone":"11987650066"', ""));
  await migrateAgain("987650077");
  await press("Registrar venda");
  await pick(/Fácil 8 GB/, "Boleto");
});

test("the sale of a paid plan that the backend was too busy for is not forgotten", async () => {
  await reachBoleto("987650066");
  await agree();
  // Status 429 is no verdict on the sale, unlike 422. The note has to stay, and migrateAgain
  // passes only if it does.
  await fail("POST sales/custom", { status: 429 });
  await press("Finalizar");
  await notice();
  await migrateAgain("987650077");
});

test("neither of two customers who are served in two tabs passes for the other, nor gets lost", async () => {
  await reachBoleto("987650003");
  const release = hold("activation/payment");
  await agree();
  await lastRequest("activation/payment");
  const notes = localStorage.getItem("paidSales")!;
  // Stands in for a second tab: the stored list gets a copy of its own entry, with the other
  // customer's number in place of 0003.
  const addOther = (_: string, own: string) => `[${own},${own.replaceAll("0003", "0077")}]`;
  localStorage.setItem("paidSales", notes.replace(/\[(.*)\]/, addOther));
  // The answer arrives when the device already holds both entries. It may change only the one of
  // its own customer.
  release();
  await screen.findByText(/\(11\) 98765-0003/);
  await press("Registrar venda");
  await isHome();
  // With the first sale registered, the other customer's entry is still there and is shown next.
  go("/migration-confirmation");
  await screen.findByText(/\(11\) 98765-0077/);
});

test("where the sale of such a plan is refused, its line can be migrated anew", async () => {
  await reachBoleto("987650066");
  loseAnswer("activation/payment");
  await agree();
  // The refusal concerns the sale, while the lost answer concerned the payment. The seller may
  // then start over with the same number.
  await fail("POST sales/custom", { status: 422 });
  await press("Registrar venda");
  await notice();
  await press("Começar de novo");
  await press("Sim");
  await pick(/Fácil 8 GB/, "Boleto");
  expect((await field("Telefone da migração*")).value).toBe("98765-0066");
});

test("a refusal after a breakdown does not prove that the plan was not sold", async () => {
  await reachBoleto("987650066");
  // First a breakdown that leaves the sale open, then a clear refusal of the second attempt. The
  // doubt from the first must remain, so the earlier customer is shown again.
  for (const status of [500, 422]) {
    await fail("activation/payment", { status });
    if (status === 422) await press("Próximo");
    await agree();
    await notice();
  }
  await migrateAgain("987650077");
});

test("no plan is offered before it is known who pays it", async () => {
  // Looked up before the reset, because the list of campaigns has to be loaded anew afterwards.
  const { id } = campaignWith("migrationConsumer");
  appStateStore.reset();
  await fail("campaign-users/available", "Fora do ar");
  open(
    [{ path: "migration-products/:id", component: steps.MigrationProductsStep }],
    `/migration-products/${id}`,
  );
  await screen.findByText("Fora do ar");
  // The offers wait for the campaign, which tells whether the consumer pays.
  expect(requests("activation/products")).toEqual([]);
  await press("Tentar novamente");
  await button(/não se interesse/);
});

test.each([
  ["products", "Nenhuma oferta disponível."],
  ["client-data", "Não foi possível consultar os dados do consumidor."],
  ["payment", "Finalizar"],
])("an empty answer to %s ends in '%s'", async (call, text) => {
  // The call succeeds but brings null. Each row goes only as far as the step where that answer is
  // used.
  answer(`activation/${call}`, null);
  openWizard("canMigrate");
  await handOver("987650033", "Migrar");
  if (call !== "products") await pick(/Fácil 8 GB/, "Boleto").then(nameConsumer);
  // An empty answer to the payment is no failure: the plan counts as paid and the sale can be
  // finished.
  if (call === "payment") await answerQuestions().then(agree);
  await screen.findByText(text);
});

test("a consumer who turns to the boleto gets no link", async () => {
  await reachSms();
  // The consumer was to pay by link, but the seller returns to the offers before anything was
  // sent.
  go(`/migration-products/${campaignWith("migrationConsumer").id}`);
  await pick(/Fácil 8 GB/, "Boleto");
  await nameConsumer();
  await answerQuestions();
  await agree();
  await press("Finalizar");
  await isHome();
  // The mark for a payment by the consumer has to be gone from the sale, and no SMS may go out.
  expect(bodies("sales/custom")[0]).not.toHaveProperty("migrationConsumer");
  expect(bodies("itg-activations/send-sms")).toEqual([]);
});

test("records that the consumer is not interested", async () => {
  const id = openWizard("migrationConsumer");
  await handOver("21987650044", "Ok");
  await press(/não se interesse/);
  await press("Sim");
  await isHome();
  // The phone number is sent without the area code 21, and the campaign's id as text.
  expect(bodies("itg-activations/save-feedback")).toEqual([
    { phoneNumber: "987650044", campaignId: `${id}` },
  ]);
});

test("an administrative login sees the offers, but sends nobody's data", async () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  openWizard("migrationConsumer", "/migration-products/:id");
  expect((await button(/não se interesse/)).disabled).toBe(true);
  await pick(/Controle 12 GB/);
  await type("Telefone da migração*", "987650033");
  await type("CPF do consumidor*", "39053344705");
  // All fields are filled in correctly, so only the administrative login keeps the step closed.
  expect((await button("Próximo")).disabled).toBe(true);
});

test("the next user of the tab finds nothing of a migration", async () => {
  activationsStore.clientDataParams.set({ clientCpf: "390.533.447-05" });
  // The change of user must empty the client's data, and a step that finds none leads home.
  await logInAs("invited");
  expect(activationsStore.clientDataParams.toJS()).toEqual({});
  open([{ path: "migration-user-data", component: steps.MigrationIdentityStep }], "/migration-user-data");
  await isHome();
});

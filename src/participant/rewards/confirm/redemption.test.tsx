/*
 * Drives the redemption pages as a participant would, against a sandbox backend, and checks what
 * was sent, what is shown and what is left of the points. Most of the tests circle around one
 * rule: an exchange whose answer got lost must not be paid for twice, yet a wished second one must
 * still be possible. For that they hold, fail or lose single answers, move the clock, change the
 * user or play another tab, and then press once more. The helpers at the top fill in the forms and
 * walk through the dialogs up to the password.
 */
import { cleanup } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import {
  answer,
  button,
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
import { awardExchangesStore, awardOptionsStore, enabledAwardGroupsStore } from "stores";
import { expect, onTestFinished, test, vi } from "vitest";
import { AwardOptionScreen } from "../option/AwardOptionScreen";
import { PixScreen } from "../pix/PixScreen";
import { RedemptionConfirmScreen } from "./RedemptionConfirmScreen";

/**
 * The confirmation page stands on two addresses, one for a free value and one for an option, and
 * takes from the address which of the two it got.
 */
const routes = [
  { path: "award-list/:awardId/option/custom/:value", component: RedemptionConfirmScreen },
  { path: "award-list/:awardId/option/:awardOptionId", component: RedemptionConfirmScreen },
  { path: "award-list/:id", component: AwardOptionScreen },
  { path: "pix", component: PixScreen },
];
const awards = {
  card: 11,
  bank: 13,
  pix: 14,
  bill: 15,
  points: 16,
  email: 20,
  cpf: 23,
  phone: 30,
  address: 40,
};
const REDEEM = "POST award-exchanges/custom";
const EMAIL = "marina.alves@exemplo.com.br";
const OPEN_SLIP = "34191790011010435100147910201509700000000000000";

const pick = async (name: string | RegExp) => user.click(await screen.findByRole("radio", { name }));
const balance = () => UserStore.logged?.account?.currentBalance;
const success = () => screen.findByText("Sua troca foi efetuada com sucesso.");

async function firstOption(awardId: number) {
  const [option] = await awardOptionsStore.scope().where({ awardId }).rows();
  return option!.id;
}

async function openAward(awardId: number) {
  const awardOptionId = await firstOption(awardId);
  open(routes, `/award-list/${awardId}/option/${awardOptionId}`);
  return awardOptionId;
}

/**
 * Waits for the button first, since the form reports its validity only after loading. It returns
 * as soon as the password is entered, without waiting for the outcome, so a test can still act
 * while the exchange is under way.
 */
async function confirm(password = "lumora123") {
  await waitFor(async () => expect((await button("Confirmar troca")).disabled).toBe(false));
  await press("Confirmar troca");
  await press("Ok");
  await type("Senha", `${password}{Enter}`);
}

/**
 * The two numbers differ in the last digit at first, which must keep the button locked; the
 * Backspace and the 1 then make them equal.
 */
async function typePhone() {
  await type("Telefone", "11987654321");
  await type("Confirmação de Telefone", "11987654322");
  expect((await button("Confirmar troca")).disabled).toBe(true);
  await user.keyboard("{Backspace}1");
}

/**
 * Tries both limits: 3681 is one point more than the balance, 99 is one below the minimum. The
 * accepted 3.680 is the whole balance, and its thousands separator must not reach the backend.
 */
async function typePoints() {
  await type("Valor", "3681");
  screen.getByText("Você não possui saldo suficiente para esta troca");
  await type("Valor", "99");
  screen.getByText("O valor mínimo é 100");
  await type("Valor", "3.680");
}

/**
 * This slip tells no amount, so the button stays locked until one is typed. 4,99 is just below the
 * minimum of 5,00. The 10 is accepted and then changed, to show that the last value counts.
 */
async function typeSlip() {
  await type("Código do boleto", OPEN_SLIP);
  await press("Continuar");
  expect((await button("Confirmar troca")).disabled).toBe(true);
  await press(/Toque no valor/);
  await type("Valor do pagamento", "4,99{Enter}");
  screen.getByText("O valor mínimo é de R$ 5,00");
  await type("Valor do pagamento", "10{Enter}");
  await press(/Toque no valor/);
  await user.keyboard("1.299,90{Enter}");
  await screen.findByText("2.604,8 Pontos");
}

const slipDetail = {
  billetType: "3",
  bankCode: "341",
  valueFromCode: 0,
  value: 1299.9,
  validCode: true,
  billetDueDate: expect.any(Number),
};

// The third entry fills in the form. Kinds without it can be confirmed with what the page already
// knows about the seller.
test.each<[keyof typeof awards, object, (() => Promise<void>)?]>([
  ["address", { inputDetail: {} }],
  ["bank", { inputDetail: {} }],
  ["email", { input: EMAIL, inputDetail: { email: EMAIL } }],
  ["cpf", { input: "10000000108", inputDetail: { cpf: "10000000108" } }],
  ["card", { input: "1", inputDetail: {} }, () => pick(/\d{4}$/)],
  ["phone", { input: "11987654321", inputDetail: { phone: "(11) 98765-4321" } }, typePhone],
  ["points", { input: "3680", inputDetail: { pontos: "3680" } }, typePoints],
  ["bill", { input: OPEN_SLIP, inputDetail: slipDetail }, typeSlip],
])("an award of the kind %s is sent once, with its delivery data", async (kind, delivery, fillIn) => {
  await enter("seller", { realm: "pontua" });
  const awardId = awards[kind];
  const awardOptionId = await openAward(awardId);
  await fillIn?.();
  // While the answer is held back, one more Enter is pressed. Comparing the whole list of requests
  // shows that it sent nothing and that no field is missing or left over.
  const release = hold(REDEEM);
  await confirm();
  await user.keyboard("{Enter}");
  release();
  await success();
  expect(requests(REDEEM).map(({ body }) => body)).toEqual([
    { awardId, awardOptionId, customValue: null, awardStatusId: 4, password: "lumora123", ...delivery },
  ]);
});

test("an open value goes to the key that was just saved, and the balance falls", async () => {
  await enter("seller", { realm: "pontua" });
  open(routes, "/pix");
  await press("Alterar Pix");
  await pick(/^CPF/);
  await press("Continuar");
  await press("Salvar");
  await notice();

  RouterStore.push(`/award-list/${awards.pix}`);
  await pick("outros");
  // R$ 100 with the fee of 2% is 102, shown as 204 points, so one real counts for two points here.
  // The value is sent as 10000. The 3680 points stand for a balance of 1840, and 1840 - 102 gives
  // the 1738 expected at the end.
  await type("Valor em R$", "100");
  screen.getByText("3680 Pontos");
  screen.getByText("Será cobrada taxa de 2% por transação.");
  screen.getByText("204 Pontos");
  // Keeps the page waiting between the press and the next page, so that the locked field can be
  // seen.
  const release = hold("accounts/my");
  await press("Próximo");
  // A value that is chosen now would not be the one that is redeemed.
  expect((await field("Valor em R$")).closest("[inert]")).not.toBeNull();
  release();
  await screen.findByText("10000000108");
  await confirm();
  expect((await lastRequest(REDEEM)).body).toMatchObject({
    awardOptionId: null,
    customValue: 10000,
    input: "10000000108",
    inputDetail: { pixKey: "10000000108", chave: "10000000108", bankName: "Banco do Brasil" },
  });
  // The balance is read again only after the exchange is done, and nothing waits for that, hence
  // the waitFor.
  await waitFor(() => expect(balance()).toBe(1738));
});

test("after a wrong password and a lost answer the data are still there, and the points are spent once", async () => {
  await enter("seller");
  await openAward(awards.phone);
  await typePhone();
  // Loads the catalogue, so that there is something to empty when the backend refuses the
  // exchange.
  await enabledAwardGroupsStore.available();
  await confirm("errada");
  expect(await notice()).toBe("A senha informada está incorreta.");
  expect(enabledAwardGroupsStore.availableResult).toEqual([]);
  // With these two answers to the lookup of the newest exchange it stays unknown what was redeemed
  // before, so the exchange itself must not go out.
  for (const status of [503, 429]) {
    await fail("GET award-exchanges/my", { status, message: "Fora do ar" });
    await confirm();
    expect(await notice()).toBe("Fora do ar");
  }
  // A 500 at the lookup does not stop a first try; it is noted with 0 as the newest id. When its
  // answer is lost, the next press finds an exchange with an id above 0 and takes it for that try.
  await fail("GET award-exchanges/my", { status: 500 });
  loseAnswer(REDEEM);
  await confirm();
  expect(await notice()).toMatch(/pode ter sido concluído/);
  expect((await field("Confirmação de Telefone")).value).toBe("(11) 98765-4321");
  await confirm();
  expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
  // One request had the wrong password, the other lost its answer. The last press sent none.
  expect(requests(REDEEM)).toHaveLength(2);
  await waitFor(() => expect(balance()).toBe(1825));
});

test.each(["was lost", "came after a logout"])("a try whose answer %s is remembered", async (how) => {
  await enter("seller");
  const id = await openAward(awards.email);
  if (how === "was lost") {
    loseAnswer(REDEEM);
    await confirm();
    await notice();
  } else {
    // The seller's exchange is answered while the manager is logged in. The note must still be
    // found under the seller, whose id was put into its name before the sending.
    const release = hold(REDEEM);
    await confirm();
    await lastRequest(REDEEM);
    await logInAs("manager");
    release();
    await logInAs("seller");
    await waitFor(() => expect(awardExchangesStore.isWriting()).toBe(false));
  }
  // Counted before the page opens anew, so that the checks below compare only with what comes
  // later.
  const { length } = requests(REDEEM);
  cleanup();
  // As in a new tab.
  sessionStorage.clear();
  open(routes, `/award-list/${awards.email}/option/${id}`);
  await confirm();
  expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
  expect(requests(REDEEM)).toHaveLength(length);
  // Who knows that and wants another one gets it.
  await confirm();
  // The message about the earlier try dropped its note, so this press counts as a first try.
  await success();
  expect(requests(REDEEM)).toHaveLength(length + 1);
});

test("a lost try is remembered where the storage of the device is full", async () => {
  await enter("seller");
  await openAward(awards.email);
  const setItem = () => {
    throw new DOMException("", "QuotaExceededError");
  };
  // Nothing written here can be read back, so the second press finds the try only if it was also
  // kept somewhere other than localStorage.
  vi.stubGlobal("localStorage", { getItem: () => null, setItem });
  onTestFinished(() => void vi.unstubAllGlobals());
  loseAnswer(REDEEM);
  await confirm();
  await notice();
  await confirm();
  expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
  expect(requests(REDEEM)).toHaveLength(1);
});

/** Redeems while another tab is in front, which does something before the seller is back. */
async function redeemHidden(meanwhile = () => {}) {
  // A hidden page neither marks the try as read nor drops its note when the success comes. Both
  // the mock and the event are needed: the mock changes only the value, and the listener that
  // drops the note waits for the event.
  const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  await confirm();
  await success();
  meanwhile();
  hidden.mockRestore();
  document.dispatchEvent(new Event("visibilitychange"));
}

test("a success that came while the phone was locked is seen once the seller is back", async () => {
  await enter("seller");
  const id = await openAward(awards.email);
  await redeemHidden();
  cleanup();
  open(routes, `/award-list/${awards.email}/option/${id}`);
  // Had the note outlived the return to the page, this press would find the first exchange and be
  // refused.
  await confirm();
  await success();
});

test("who sees a success late still has the lost try of another tab remembered", async () => {
  await enter("seller");
  await openAward(awards.email);
  // This note has another time than the try of this tab. By that the late success knows that it is
  // not its own and leaves it alone.
  const tries = JSON.stringify({
    [`${UserStore.logged!.id} ${awards.email}`]: { newest: 1, time: Date.now() + 1 },
  });
  await redeemHidden(() => localStorage.setItem("redemptions", tries));
  expect(localStorage.getItem("redemptions")).toBe(tries);
});

test("who left the page before the success can redeem the same the next day", async () => {
  await enter("seller");
  const id = await openAward(awards.email);
  const release = hold(REDEEM);
  await confirm();
  await lastRequest(REDEEM);
  RouterStore.push("/pix");
  release();
  await waitFor(() => expect(awardExchangesStore.isWriting()).toBe(false));
  // Moves only the date, as fake timers are not switched on. The success came while the document
  // was visible, so the note is marked as read and lasts one day; 25 hours are just past it.
  // Unread it would last seven days and refuse the exchange below.
  vi.setSystemTime(Date.now() + 25 * 60 * 60_000);
  onTestFinished(() => void vi.useRealTimers());
  RouterStore.push(`/award-list/${awards.email}/option/${id}`);
  await confirm();
  await success();
});

test("a lost try does not refuse the exchange of another day", async () => {
  await enter("seller");
  await openAward(awards.email);
  loseAnswer(REDEEM);
  await confirm();
  // Closing the message marks the try as read, and its day starts then. The clock moves
  // afterwards, so the note has run out at the next press.
  await notice();
  vi.setSystemTime(Date.now() + 25 * 60 * 60_000);
  onTestFinished(() => void vi.useRealTimers());
  await confirm();
  await success();
});

test.each(["whose message is read", "whose page was closed before it was read"])(
  "a lost try %s a day later is still looked up before the next one",
  async (how) => {
    await enter("seller");
    const id = await openAward(awards.email);
    loseAnswer(REDEEM);
    await confirm();
    // Only waits for the text and leaves the message open, so the try is still unread when the
    // clock moves.
    await screen.findByText(/pode ter sido concluído/);
    vi.setSystemTime(Date.now() + 25 * 60 * 60_000);
    onTestFinished(() => void vi.useRealTimers());
    // Read now, the note gets the moved time and a new day begins. In the other case it stays
    // unread, and 25 hours are well within its seven days.
    if (how === "whose message is read") await notice();
    else {
      cleanup();
      open(routes, `/award-list/${awards.email}/option/${id}`);
    }
    await confirm();
    expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
    expect(requests(REDEEM)).toHaveLength(1);
  },
);

test("nothing is sent while another tab sends the same", async () => {
  await enter("seller");
  await openAward(awards.email);
  const tries = JSON.stringify({
    [`${UserStore.logged!.id} ${awards.email}`]: { newest: 1, time: Date.now() },
  });
  localStorage.setItem("redemptions", tries);
  // Calls back with null, as the browser does for `ifAvailable` when another tab holds the lock.
  const request = (_name: string, _options: object, send: (lock: null) => unknown) => send(null);
  const locks = vi.spyOn(navigator, "locks", "get").mockReturnValue({ request } as unknown as LockManager);
  onTestFinished(() => locks.mockRestore());
  await confirm();
  expect(await notice()).toMatch(/em outra aba/);
  expect(requests(REDEEM)).toEqual([]);
  // That tab finds its note as it was, and drops it when its success is seen.
  expect(localStorage.getItem("redemptions")).toBe(tries);
});

test("a password that was not sent does not wait for whoever holds the phone next", async () => {
  await enter("seller");
  await openAward(awards.email);
  await waitFor(async () => expect((await button("Confirmar troca")).disabled).toBe(false));
  await press("Confirmar troca");
  await press("Ok");
  await type("Senha", "lumora123");
  await press("Cancelar");
  await press("Confirmar troca");
  await press("Ok");
  // Cancelling sets the password of the exchange to empty, and the field shows what the exchange
  // holds.
  expect((await field("Senha")).value).toBe("");
});

test("who comes back while the last exchange is being looked up cannot spend the points twice", async () => {
  await enter("seller");
  await openAward(awards.phone);
  await typePhone();
  const { pathname } = RouterStore;
  // The first redemption hangs in its lookup, before anything is sent, while the participant
  // leaves and comes back to a new page with a new Redemption.
  const release = hold("GET award-exchanges/my");
  await confirm();
  RouterStore.push("/pix");
  await waitFor(() => expect(screen.queryByText("Troca")).toBeNull());
  RouterStore.push(pathname);
  await type("Telefone", "11987654321");
  // The form is valid again and Enter is pressed, but `begin` does nothing as long as the store is
  // writing the earlier exchange.
  await type("Confirmação de Telefone", "11987654321{Enter}");
  expect(screen.queryByRole("alertdialog")).toBeNull();
  expect(screen.queryByRole("button", { name: "Confirmar troca" })).toBeNull();
  release();
  await button("Confirmar troca");
  // The one request is that of the first visit, which went out after the release.
  expect(requests(REDEEM)).toHaveLength(1);
});

test.each(["waits for", "cannot read"])(
  "a redemption that %s the last exchange takes nothing from the next user",
  async (how) => {
    await enter("seller");
    await openAward(awards.email);
    const release = hold("GET award-exchanges/my");
    if (how === "cannot read") await fail("GET award-exchanges/my", "Fora do ar");
    await confirm();
    // The user changes while the lookup is still open. Sent now, the exchange would go out under
    // the login of the manager.
    await logInAs("manager");
    release();
    await waitFor(() => expect(awardExchangesStore.isWriting()).toBe(false));
    expect(requests(REDEEM)).toEqual([]);
  },
);

test("a lost try that went to another number is not reported as this one's success", async () => {
  await enter("seller");
  await openAward(awards.phone);
  await typePhone();
  loseAnswer(REDEEM);
  await confirm();
  await notice();
  await type("Telefone", "21999990000");
  await type("Confirmação de Telefone", "21999990000");
  await confirm();
  // Tries are noted by user and award, without the number. So the changed number is held back too,
  // and the text speaks of the earlier try instead of showing a success for this one.
  expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
  expect(requests(REDEEM)).toHaveLength(1);
});

test("a lost try is found in a history that tells no award's id", async () => {
  await enter("seller");
  await openAward(awards.email);
  loseAnswer(REDEEM);
  await confirm();
  await notice();
  // The row names its award but gives no id for it. It must still count as newer than the noted
  // try, or the points would be spent again.
  answer("award-exchanges/my", [{ id: 99999, awardOption: { award: { name: "Vale-compras" } } }]);
  await confirm();
  expect(await notice()).toMatch(/^A tentativa anterior foi concluída/);
  expect(requests(REDEEM)).toHaveLength(1);
});

test.each([
  ["a plain refusal, whatever was redeemed elsewhere meanwhile", 422, 4],
  ["a failure that left a refused exchange behind", 500, 2],
])("the second try is sent after %s", async (_, status, id) => {
  await enter("seller");
  await openAward(awards.email);
  await fail(REDEEM, { status });
  await confirm();
  await notice();
  // The same history answers both cases. After the 422 the note is gone, so the newer exchange
  // with id 99999 is not compared with anything. After the 500 the note stays, and the second try
  // goes out only because an exchange with status 2 does not count.
  answer("award-exchanges/my", [
    { id: 99999, awardStatus: { id }, awardOption: { award: { id: awards.email } } },
  ]);
  await confirm();
  await success();
  expect(requests(REDEEM)).toHaveLength(2);
});

test("where the realm asks for a code, nothing is sent before the right one", async () => {
  await enter("seller", { realm: "seguro" });
  await openAward(awards.email);
  await confirm("errada");
  await screen.findByText("Digite sua senha corretamente.");
  const checked = hold("users/check-password");
  // The 9 is typed while the password is being checked. The field is read-only then, so the
  // exchange keeps the password that was checked.
  await type("Senha", "lumora123{Enter}9");
  checked();
  await type("Código", "111111{Enter}");
  await screen.findByText("Código incorreto. Confira o SMS e tente novamente.");
  expect([requests("users/send-sms").length, requests(REDEEM).length]).toEqual([1, 0]);
  const release = hold("users/confirm-sms");
  // The second Enter falls into the held check of the code and must not start another one, as each
  // confirmed code sends the exchange.
  await type("Código", "123456{Enter}{Enter}");
  release();
  await success();
  expect(requests(REDEEM).map(({ body }) => body.password)).toEqual(["lumora123"]);
});

test("someone without a mobile number is told why there is no code", async () => {
  await enter("seller", { realm: "seguro" });
  // Has to come before the page opens, because the number is taken over when the Redemption is
  // made.
  UserStore.loggedInstance!.set({ mobile: null });
  await openAward(awards.email);
  await confirm();
  expect(await notice()).toMatch(/^Cadastre o seu celular/);
});

test("the way back shows the award of the address, not the one opened last", async () => {
  await enter("seller");
  open(routes, `/award-list/${awards.phone}`);
  await screen.findByText("Escolha o valor");
  // The store still holds the phone award as its working model. The page must notice the other id
  // and open the award that the address names.
  RouterStore.push(`/award-list/${awards.pix}/option/custom/1000`);
  await screen.findByText("O prêmio será enviado para a chave PIX cadastrada:");
  // Both ids exist, but the option belongs to the phone award, so the pair is turned down.
  RouterStore.push(`/award-list/${awards.pix}/option/${await firstOption(awards.phone)}`);
  await screen.findByText("Prêmio não encontrado");
});

test("the cards of one award are never offered for another", async () => {
  await enter("seller");
  await openAward(awards.card);
  await screen.findByText("Resgate no cartão");
  // With the lookup for the second award failing, any card still on the page could only come from
  // the first one.
  await fail("user-cards/validate", { status: 404, message: "Nenhum cartão refeição." });
  RouterStore.push(`/award-list/12/option/${await firstOption(12)}`);
  await screen.findByText("Nenhum cartão refeição.");
  expect(screen.queryByRole("radio")).toBeNull();
});

test("a scanned bill is tested at once", async () => {
  await enter("seller");
  // Stands in for the scanner of the phone app. The amount appears and the button opens without a
  // single key being pressed.
  window.phoneShell = { scan: vi.fn(async () => "83640000001331201380008128846271108013618155") };
  onTestFinished(() => void delete window.phoneShell);
  await openAward(awards.bill);
  await screen.findByText("R$ 133,12");
  expect((await button("Confirmar troca")).disabled).toBe(false);
});

test.each(["email", "cpf"] as const)("an award by %s waits for who has none", async (kind) => {
  await enter("seller");
  // Without this value in the profile the form has nothing to send, so it offers to fill it in and
  // keeps the button locked.
  UserStore.loggedInstance!.set({ [kind]: null });
  await openAward(awards[kind]);
  await button("Preencher Dados");
  expect((await button("Confirmar troca")).disabled).toBe(true);
});

test("without an address there is only the way back; an administrative login cannot confirm", async () => {
  await enter("withoutStore");
  await openAward(awards.address);
  await button("Preencher Dados");
  await press("Voltar");
  expect(RouterStore.pathname).toBe(`/award-list/${awards.address}`);

  // The phone form is filled in correctly below, so only the administrative login can be what
  // locks the button. Enter is tried as well, because it reaches the redemption without the
  // button.
  UserStore.loggedInstance!.set({ adminLogin: true });
  RouterStore.push(`/award-list/${awards.phone}/option/${await firstOption(awards.phone)}`);
  await typePhone();
  await user.keyboard("{Enter}");
  expect((await button("Confirmar troca")).disabled).toBe(true);
  expect(screen.queryByRole("alertdialog")).toBeNull();
});

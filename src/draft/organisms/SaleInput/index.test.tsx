/*
 * Drives the sale input as a seller would, by typing, scanning and pressing, and then compares the
 * requests that went out. Each case signs in afresh and picks a campaign by the key of its input.
 * Requests can be made to fail or be held open, which is how the tests reach the states between a
 * press and its answer.
 */
import { cleanup } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import {
  draw,
  enter,
  fail,
  hold,
  lastRequest,
  notice,
  press,
  requests,
  screen,
  user,
  waitFor,
} from "sandbox/testing";
import { type CampaignRecord, campaignUsersStore, salesStore } from "stores";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import SaleInput from "./index";

const sent = () => requests("POST sales/custom").map(({ body }) => body);

// The sign-in comes first, and the list must be there before a case starts, because `open` looks
// its campaign up in it.
beforeEach(async () => {
  await enter("seller");
  await campaignUsersStore.available(false);
});
// The window outlives a test, so the scanner that one of them installs has to be taken off again.
afterEach(() => {
  delete window.phoneShell;
});

/** What the card of the first campaign with this input offers. */
function open(key: string, changes: Partial<CampaignRecord> = {}) {
  // A key that no campaign has leaves this undefined, and the next statement throws.
  const campaignUser = campaignUsersStore.availableResult.find(
    (one) => one.g("campaign.campaignInput.key") === key,
  )!;
  // The changes go into a plain copy, while the component still gets the store's own
  // participation, whose counters a test can watch.
  const campaign = { ...campaignUser.toJS().campaign!, ...changes };
  draw(<SaleInput campaign={campaign} campaignUser={campaignUser} />);
  return campaignUser;
}

/**
 * Counts over the whole screen: after two calls of `open`, position 1 is the second card's field.
 */
const field = (position = 0) => screen.getAllByRole<HTMLInputElement>("textbox")[position]!;
/**
 * The card's button reads "Ok" and that of the success window "OK", so the case of the letters
 * matters.
 */
const confirm = () => press("Ok");
const succeed = () => screen.findByText("Sua venda foi registrada com sucesso.");

// Each row holds a key, an incomplete start, its refusal, the missing end, and the two forms sent.
// For a CPF the detail keeps the mask, 123.456.789-09, while `input` carries the bare digits.
test.each([
  ["CPF", "1234567890", "Digite o CPF corretamente", "9", { cpf: "123.456.789-09" }, "12345678909"],
  [
    "MSISDN",
    "98765432",
    "Digite o telefone corretamente",
    "1",
    { phone: "98765-4321", ddd: "11" },
    "11987654321",
  ],
  [
    "IMEI",
    "35209900176148",
    "O número de IMEI deve conter 15 dígitos",
    "1",
    { imei: "352099-00-176148-1" },
    "352099001761481",
  ],
  ["GENERIC", "AUR-12", "O código tem a forma AUR-1234", "345", { generic: "AUR-1234" }, "AUR-1234"],
  [
    "REQUEST_VEK",
    "1234567",
    "O registro é obrigatório",
    "89012",
    { request: "1-23456789012" },
    "1-23456789012",
  ],
])(
  "%s: refuses %s and registers it once it is complete",
  async (key, start, message, end, inputDetail, input) => {
    const campaignUser = open(key);
    await user.type(field(), start);
    // Nothing is refused while typing; the message waits for the press.
    expect(screen.queryByText(message)).toBeNull();
    await confirm();
    screen.getByText(message);
    // The refused field has the focus, so the keyboard can go on without a click.
    expect(document.activeElement).toBe(field());
    // Only the button registers: the key also puts the keyboard of a phone away.
    await user.keyboard(`${end}{Enter}`);
    // Completing the text clears the message without another press.
    expect(screen.queryByText(message)).toBeNull();
    expect(sent()).toEqual([]);

    await confirm();
    await succeed();
    const saleDate = expect.stringContaining(new Date().toISOString().slice(0, 10));
    const sale = { quantity: 1, saleDate, inputDetail, campaignId: campaignUser.g("campaignId"), input };
    expect(sent()).toEqual([sale]);
    await press("OK");
    expect((await screen.findByRole<HTMLInputElement>("textbox")).value).toBe("");
  },
);

// The numeric input drops the letter but keeps the leading zeros. The chassis code loses its
// hyphen and turns to lower case.
test.each([
  ["NUMERIC", "a0012", "0012"],
  ["CHASSI_CODE", "9BW-ZZ7", "9bwzz7"],
])("%s takes %s as it is, and the emptied field is not sent again", async (key, typed, input) => {
  open(key);
  await user.type(field(), typed);
  await confirm();
  await succeed();
  await lastRequest("sales/user-sales");
  await press("OK");
  await press("Ok");
  // Still one entry after the second press, so the emptied field sent nothing.
  expect(requests("sales/custom").map(({ body }) => body.input)).toEqual([input]);
});

test("an order is registered together with its promoter", async () => {
  open("REQUEST_AND_PROMOTER");
  await user.type(field(0), "123456789012");
  await confirm();
  expect(screen.getAllByText("O registro é obrigatório")).toHaveLength(2);
  await user.type(field(1), "TR123456789");
  await confirm();
  await succeed();
  const inputDetail = { request: "1-23456789012", promoter: "TR123456" };
  // `input` holds the order alone; the promoter, cut to eight characters, travels beside it.
  expect(sent()[0]).toMatchObject({ inputDetail, input: "1-23456789012", promoter: "TR123456" });
});

test("a failed registration keeps what was typed; the next one is sent once, and the figures follow", async () => {
  const campaignUser = open("CPF");
  const count = campaignUser.g("countPre")!;
  await salesStore.countValidating();
  const validating = salesStore.countValidatingResult;
  await fail("sales/custom", "Fora do ar");
  await user.type(field(), "12345678909");
  await confirm();
  await screen.findByText("Fora do ar");
  await press("Ok");
  await waitFor(() => expect(screen.queryByText("Fora do ar")).toBeNull());
  expect(field().value).toBe("123.456.789-09");
  // What a scanner reads next.
  await user.keyboard("98765432100");
  // The new digits replace the number that failed instead of being added to it.
  expect(field().value).toBe("987.654.321-00");

  await user.dblClick(screen.getByRole("button", { name: "Ok" }));
  await succeed();
  // The failed request and one more: the double click counts once.
  expect(sent()).toHaveLength(2);
  await waitFor(() => {
    expect(campaignUser.g("countPre")).toBe(count + 1);
    expect(salesStore.countValidatingResult).toBe(validating + 1);
  });
});

test("the next customer's sale goes out while the first one is sent, and keeps the focus", async () => {
  open("CPF");
  open("IMEI");
  // Holds the first card's request open while the second card is being filled in.
  const release = hold("POST sales/custom");
  await user.type(field(0), "12345678909");
  await user.click(screen.getAllByRole("button", { name: "Ok" })[0]!);
  await user.type(field(1), "352099001761481");
  release();
  await succeed();
  await press("OK");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(document.activeElement).toBe(field(1));

  const releaseBoth = hold("POST sales/custom");
  await user.type(field(0), "98765432100");
  for (const ok of screen.getAllByRole("button", { name: "Ok" })) await user.click(ok);
  // Both cards have sent while the answers are held, so one card's pending sale does not block the
  // other's.
  expect(sent().map(({ input }) => input)).toEqual(["12345678909", "98765432100", "352099001761481"]);
  releaseBoth();
  await waitFor(() => expect(screen.getAllByText("Sua venda foi registrada com sucesso.")).toHaveLength(2));
});

test("what is typed on another day is a sale of that day, and a press alone keeps the date", async () => {
  // Registered before the clock is moved, so the real time returns even if an assertion fails.
  onTestFinished(() => void vi.useRealTimers());
  const passDay = () => vi.setSystemTime(Date.now() + 24 * 60 * 60_000);
  open("CPF");
  await user.type(field(), "1234567890");
  passDay();
  const today = new Date().toISOString().slice(0, 10);
  await user.type(field(), "9");
  await fail("sales/custom", "Fora do ar");
  await confirm();
  await notice();
  passDay();
  await confirm();
  // The text was completed on the second day and sent on the second and third. Both requests carry
  // the second, the day of the last keystroke.
  await waitFor(() => expect(sent().map(({ saleDate }) => saleDate.slice(0, 10))).toEqual([today, today]));
});

test("a sale that was left while it was sent is not sent again meanwhile", async () => {
  const release = hold("POST sales/custom");
  open("CPF");
  await user.type(field(), "12345678909");
  await confirm();
  cleanup();
  open("CPF");
  await user.type(field(), "12345678909");
  // The pending state outlives the unmounted card: one mounted anew starts out disabled.
  expect(screen.getByRole<HTMLButtonElement>("button").disabled).toBe(true);
  release();
  await screen.findByRole("button", { name: "Ok" });
  expect(sent()).toHaveLength(1);
});

test.each(["35261211222333000181650010000123451678909999", "35261212ABC34501DE35650010000123451678909999"])(
  "the scanner finds the key of an invoice in the address of its code: %s",
  async (key) => {
    // The first scan yields the key less its first character, which is refused. Later ones yield
    // an address from which the 44 characters must be picked out.
    const scan = vi.fn(async () => `https://nfce.example/?p=${key}|2|1`).mockResolvedValueOnce(key.slice(1));
    window.phoneShell = { scan };
    // With this setting an NFE campaign shows the inline field instead of the button that leads
    // elsewhere.
    UserStore.loggedInstance!.s("seller.store.inputConfig" as any, "ONLY_KEY");
    open("NFE");
    await press("Leitor");
    await screen.findByText(/não pertence a uma nota fiscal/);
    // The alert's own button comes last, after the card's.
    await user.click(screen.getAllByRole("button", { name: "Ok" }).at(-1)!);
    await press("Leitor");
    expect(field().value.replaceAll(" ", "")).toBe(key);
    await confirm();
    await succeed();
    expect(sent()[0]).toMatchObject({ input: key, inputDetail: { accessKey: key } });
  },
);

// The expected text joins the labels of the buttons on screen. A manager keeps "Indicar" because
// that kind of input is settled before the manager check, but gets nothing for a CPF.
test.each([
  ["NFE", {}, "Registrar venda"],
  ["INVITE_FRIEND", { isManager: true }, "Indicar"],
  ["CPF", { isManager: true }, undefined],
  ["NFE", { seller: null }, "Ok"],
  ["MSISDN", { seller: null }, "Migrar Ok"],
])("%s offers what fits the user: %o", (key, user, name) => {
  UserStore.loggedInstance!.set(user);
  open(key);
  expect(
    screen
      .queryAllByRole("button")
      .map(({ textContent }) => textContent)
      .join(" "),
  ).toBe(name ?? "");
});

// The two keys cover both forms, the lone register button and the inline field.
test("an administrator who looks on registers nothing", () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  open("NFE");
  open("CPF");
  for (const button of screen.getAllByRole<HTMLButtonElement>("button")) expect(button.disabled).toBe(true);
});

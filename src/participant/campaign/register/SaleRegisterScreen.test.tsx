/*
 * Drives the registration screen by labels, keyboard and buttons, as a seller would, and then
 * checks the bodies that went to sales/custom. Each test starts signed in as the seller, and all
 * but the last reach the form by openFor, which looks up a participation by the input that its
 * campaign asks for. A refusal is set up with fail just before the step that is to meet it, so the
 * order of those lines matters.
 */
import { UserStore } from "@trevon/core";
import { attach, enter, fail, open, press, requests, screen, user, waitFor } from "sandbox/testing";
import { campaignUsersStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { SaleRegisterScreen } from "./SaleRegisterScreen";

const routes = [
  { path: "campaign/:id/sale-register/:type?", component: SaleRegisterScreen },
  { path: "/", component: () => <p>Início</p> },
];

/**
 * Refused attempts count too, in the order in which they went out, so a retry can be compared with
 * the attempt before it.
 */
const sent = () => requests("POST sales/custom").map(({ body }) => body);

beforeEach(() => enter("seller"));

/**
 * Takes the first participation whose campaign asks for this input, so the sandbox must hold one.
 * The type fills the optional last part of the route.
 */
async function openFor(input: string, type = "") {
  await campaignUsersStore.available(false);
  const campaignUser = campaignUsersStore.availableResult.find(
    (one) => one.g("campaign.campaignInput.key") === input,
  )!;
  open(routes, `/campaign/${campaignUser.g("campaignId")}/sale-register/${type}`);
  return campaignUser;
}

test("neither a lost photo nor a failed registration has to be done again", async () => {
  const campaignUser = await openFor("NFE", "image-key");
  // The keys go to whatever has the focus, so this relies on the autofocus of the field. The key
  // is complete, yet the photo is what is missed, because the picture is checked first.
  await user.keyboard("35261211222333000181650010000123451678909999{Enter}");
  await press("A foto da nota é obrigatória.");

  await fail("s3/upload/*");
  await attach("nota.jpg", "foto", "image/jpeg");
  // One press sends the same photo again; it is not attached a second time.
  await press("Falha, tente novamente");
  await screen.findByAltText("Uploaded image");

  await fail("sales/custom", "Fora do ar");
  await press("Registrar Venda");
  await screen.findByText("Fora do ar");
  await press("Ok");
  // Two Enters in a row may bring one sale only: the refused attempt and this one make up the two
  // bodies counted below.
  await user.type(await screen.findByRole("textbox"), "{Enter}{Enter}");
  await screen.findByText("Sua venda foi registrada com sucesso.");

  expect(sent()).toHaveLength(2);
  expect(sent()[1]).toEqual(sent()[0]);
  expect(sent()[1]).toMatchObject({
    campaignId: campaignUser.g("campaignId"),
    input: "35261211222333000181650010000123451678909999",
    inputDetail: {
      accessKey: "3526 1211 2223 3300 0181 6500 1000 0123 4516 7890 9999",
      invoicePicture: expect.stringMatching(/nota\.jpg$/),
    },
  });
  await press("OK");
  await screen.findByText("Início");
});

test("the access key that is scanned next goes out in place of the refused one", async () => {
  await openFor("NFE", "image-key");
  await attach("nota.jpg", "foto", "image/jpeg");
  await screen.findByAltText("Uploaded image");
  await fail("sales/custom", "Fora do ar");
  const keys = [
    "35261211222333000181650010000123451678909999",
    "35261211222333000181650010000123461678909998",
  ];
  await user.type(await screen.findByRole("textbox"), `${keys[0]}{Enter}`);
  await screen.findByText("Fora do ar");
  await press("Ok");
  // Neither a click nor a clearing comes before the second key: the field must have the focus
  // again and let the new key replace the refused one.
  await user.keyboard(`${keys[1]}{Enter}`);
  await screen.findByText("Sua venda foi registrada com sucesso.");
  expect(sent().map(({ input }) => input)).toEqual(keys);
});

// Only image-key leads to the form for the access key; cf and no type at all both ask for the
// three fields of the receipt. The order of the labels counts as well.
test.each([
  ["NFE", "cf", ["Data da venda", "CNPJ", "Número do cupom fiscal"]],
  ["NFE", "", ["Data da venda", "CNPJ", "Número do cupom fiscal"]],
  ["CPF", "", ["CPF"]],
  ["GENERIC", "", ["Telefone"]],
])("%s %s asks for %j", async (input, type, labels) => {
  await openFor(input, type);
  expect(
    screen.getAllByRole<HTMLInputElement>("textbox").map(({ labels }) => labels![0]!.textContent),
  ).toEqual(labels);
});

test("a friend is invited", async () => {
  await openFor("INVITE_FRIEND");
  await user.type(screen.getByLabelText("CPF"), "12345678909");
  await user.type(screen.getByLabelText("DDD + telefone"), "21987654321");
  await press("Indicar");
  await screen.findByText("Sua indicação foi registrada com sucesso.");
  // The detail keeps the text as the masks write it, while input is the bare CPF.
  const inputDetail = { cpf: "123.456.789-09", phone: "(21) 98765-4321" };
  expect(sent()[0]).toMatchObject({ input: "12345678909", inputDetail });
});

test("an administrator who looks on sends nothing, with the Enter key neither", async () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  await openFor("CPF");
  // Enter does not pass through the footer button, so a disabled button alone would not prove that
  // nothing is sent.
  await user.type(screen.getByRole("textbox"), "12345678909{Enter}");
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Registrar Venda" }).disabled).toBe(true);
  expect(sent()).toEqual([]);
});

test.each(["seller", "withoutStore"])("%s is told that the campaign is not theirs", async (account) => {
  await enter(account);
  open(routes, "/campaign/99999/sale-register");
  await waitFor(() => screen.getByText("Essa campanha não está disponível."));
});

import { ThemeProvider } from "@mui/material";
import { render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, Router, RouterStore, UserStore } from "@trevon/core";
import { enter, fail } from "sandbox/testing";
import { campaignUsersStore, salesStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SaleRegisterScreen } from "./SaleRegisterScreen";

const routes = [
  { path: "campaign/:id/sale-register/:type?", component: SaleRegisterScreen },
  { path: "/", component: () => <p>Início</p> },
];
let sent: unknown[][];

/** The browser's request for files, answered by the sandbox. */
class Transfer {
  status = 0;
  upload = {};
  onloadend = () => {};
  #address = "";
  open(_method: string, address: string) {
    this.#address = address;
  }
  setRequestHeader() {}
  async send(body: File) {
    this.status = (await fetch(this.#address, { method: "PUT", body })).status;
    this.onloadend();
  }
}

beforeEach(async () => {
  vi.stubGlobal("XMLHttpRequest", Transfer);
  await enter("10000000108");
  sent = vi.spyOn(salesStore, "rpc").mock.calls;
});
afterEach(() => {
  campaignUsersStore.forget({ availableResult: [] });
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

async function open(input: string, type = "") {
  await campaignUsersStore.available(false);
  const campaignUser = campaignUsersStore.availableResult.find(
    (one) => one.g("campaign.campaignInput.key") === input,
  )!;
  draw(`/campaign/${campaignUser.g("campaignId")}/sale-register/${type}`);
  return campaignUser;
}

function draw(path: string) {
  RouterStore.replace(path);
  render(
    <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
      <Router routes={routes} />
    </ThemeProvider>,
  );
}

test("neither a lost photo nor a failed registration has to be done again", async () => {
  const campaignUser = await open("NFE", "image-key");
  await userEvent.keyboard("35261211222333000181650010000123451678909999{Enter}");
  await userEvent.click(screen.getByRole("button", { name: "A foto da nota é obrigatória." }));

  await fail({ path: "s3/upload/*" });
  const photo = new File(["foto"], "nota.jpg", { type: "image/jpeg" });
  await userEvent.upload(document.querySelector<HTMLInputElement>("input[type=file]")!, photo);
  await userEvent.click(await screen.findByRole("button", { name: "Falha, tente novamente" }));
  await screen.findByAltText("Uploaded image");

  await fail({ path: "sales/custom", message: "Fora do ar" });
  await userEvent.click(await screen.findByRole("button", { name: "Registrar Venda" }));
  await screen.findByText("Fora do ar");
  await userEvent.click(screen.getByRole("button", { name: "Ok" }));
  await userEvent.type(await screen.findByRole("textbox"), "{Enter}{Enter}");
  await screen.findByText("Sua venda foi registrada com sucesso.");

  expect(sent).toHaveLength(2);
  expect(sent[1]).toEqual(sent[0]);
  expect(sent[1]![1]).toMatchObject({
    campaignId: campaignUser.g("campaignId"),
    input: "35261211222333000181650010000123451678909999",
    inputDetail: {
      accessKey: "3526 1211 2223 3300 0181 6500 1000 0123 4516 7890 9999",
      invoicePicture: expect.stringMatching(/nota\.jpg$/),
    },
  });
  await userEvent.click(screen.getByRole("button", { name: "OK" }));
  await screen.findByText("Início");
});

test.each([
  ["NFE", "cf", ["Data da venda", "CNPJ", "Número do cupom fiscal"]],
  ["NFE", "", ["Data da venda", "CNPJ", "Número do cupom fiscal"]],
  ["CPF", "", ["CPF"]],
  ["GENERIC", "", ["Telefone"]],
])("%s %s asks for %j", async (input, type, labels) => {
  await open(input, type);
  expect(
    screen.getAllByRole<HTMLInputElement>("textbox").map(({ labels }) => labels![0]!.textContent),
  ).toEqual(labels);
});

test("a friend is invited", async () => {
  await open("INVITE_FRIEND");
  await userEvent.type(screen.getByLabelText("CPF"), "12345678909");
  await userEvent.type(screen.getByLabelText("DDD + telefone"), "21987654321");
  await userEvent.click(screen.getByRole("button", { name: "Indicar" }));
  await screen.findByText("Sua indicação foi registrada com sucesso.");
  const inputDetail = { cpf: "123.456.789-09", phone: "(21) 98765-4321" };
  expect(sent[0]![1]).toMatchObject({ input: "12345678909", inputDetail });
});

test("an administrator who looks on sends nothing, with the Enter key neither", async () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  await open("CPF");
  await userEvent.type(screen.getByRole("textbox"), "12345678909{Enter}");
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Registrar Venda" }).disabled).toBe(true);
  expect(sent).toEqual([]);
});

test.each(["10000000108", "10000000604"])("%s is told that the campaign is not theirs", async (cpf) => {
  await enter(cpf);
  draw("/campaign/99999/sale-register");
  await waitFor(() => screen.getByText("Essa campanha não está disponível."));
});

/*
 * Follows one sale through two browser pages: a seller registers it, the office approves and pays
 * it, and the seller's balance must rise by the reward that the office shows. Both pages stay open
 * side by side, since the balance is read in the seller's page before and after the payment made
 * in the other.
 */
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

test("a seller's sale is found, approved and paid in the office, and the points arrive", async () => {
  const { page: seller } = await open("desktop");
  await login(seller, "100.000.001-08");
  const campaign = seller
    .getByRole("region", { name: "Campanhas que participo" })
    .getByRole("article")
    .filter({ hasText: "Controle em dia" });
  await campaign.getByRole("textbox").fill("97531-8642");
  await campaign.getByRole("button", { name: "Ok" }).click();
  await seller.getByRole("dialog", { name: "Sua venda foi registrada com sucesso." }).waitFor();

  const { page: office } = await open("desktop");
  await login(office, "100.000.003-61");
  const press = (name: string) => office.getByRole("button", { name, exact: true }).click();
  const fromMenu = async (name: string) => {
    await press("more");
    await office.getByRole("menuitem", { name }).click();
  };
  await press("Aurik Eletrônicos");
  await office.getByRole("option", { name: "Brantel Telecom" }).click();
  await office.goto("/validation/sales");
  // The seller typed the number with a hyphen; here it is searched for as digits alone.
  await office.getByRole("textbox", { name: "Pesquisar" }).fill("975318642");
  await office.getByRole("cell", { name: /975318642/ }).click();

  await fromMenu("Aprovar");
  await office.getByRole("radio").first().check();
  await office.getByLabel("Motivo").fill("Linha ativa na operadora");
  await press("Confirmar");
  await press("Ok");
  await office.getByText("16 - Validada manualmente").waitFor();

  const points = async () => {
    // The page is loaded anew so that the balance reflects what the office did meanwhile in its
    // own page.
    await seller.reload();
    const box = await seller.getByText("Saldo Lumos").locator("..").innerText();
    return Number(/[\d.,]+/.exec(box)?.[0].replace(".", "").replace(",", "."));
  };
  // Taken after the approval and before the payment, so that the difference is the payment alone.
  const before = await points();
  await fromMenu("Pagar");
  await office.getByText(/pontos pagos/).waitFor();
  await press("Ok");
  await office.getByText("Nenhum crédito encontrado").waitFor({ state: "detached" });
  const reward = await office.getByText("Prêmio", { exact: true }).locator("+ div").innerText();
  expect(Number(reward)).toBeGreaterThan(0);
  expect(await points()).toBe(before + Number(reward));
});

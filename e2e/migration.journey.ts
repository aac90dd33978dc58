/*
 * Follows a migration from the seller's phone to the consumer's and back. The seller fills in the
 * steps and has an SMS sent; the link is read from that request's answer and opened in a second
 * context, which has no login. After the payment the seller's page, still logged in, has to show
 * the sale as activated.
 */
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

test("a seller migrates a line, and the consumer pays by the link of the SMS", async () => {
  const { page } = await open("phone");
  await login(page, "100.000.001-08");
  const next = () => page.getByRole("button", { name: "Próximo" }).click();

  const card = page.locator("article", { hasText: "Migrou, ganhou" });
  await card.scrollIntoViewIfNeeded();
  // Sends a key event for each character, as typing does, so a field that formats its input does
  // so at every step; `fill` would set the whole text at once.
  await card.getByPlaceholder("Digite o telefone").pressSequentially("11976543210");
  await card.getByRole("button", { name: "Ok" }).click();
  await page.getByText("Controle 20 GB").click();
  await next();
  await page.getByLabel("CPF do consumidor").pressSequentially("39053344705");
  await next();
  // `nth` counts from zero: this is the second answer, and the next group takes the third.
  await page
    .getByRole("radiogroup", { name: /nome da mãe/ })
    .getByRole("radio")
    .nth(1)
    .check();
  await page
    .getByRole("radiogroup", { name: /Que ano/ })
    .getByRole("radio")
    .nth(2)
    .check();
  await next();
  await page.getByLabel("CEP").pressSequentially("01310999");
  await page.getByLabel("Número residencial").fill("12");
  await page.getByLabel("ENDEREÇO").fill("Rua das Flores");
  await next();
  // Created before the click and awaited after it, so a quick answer is not missed.
  const sms = page.waitForResponse("**/send-sms");
  await page.getByRole("button", { name: "Enviar SMS para o consumidor" }).click();
  const { link } = await (await sms).json();
  await page.getByRole("heading", { name: "Campanhas", exact: true }).waitFor();

  const { page: phone, context } = await open("phone");
  const scripts: Promise<string>[] = [];
  // Registered before the first navigation, so the scripts of the start are collected too.
  phone.on("response", (response) => response.url().endsWith(".js") && scripts.push(response.text()));
  await phone.goto(link);
  await phone.getByRole("button", { name: "Sim, confirmo" }).click();
  await phone.getByText("(11) 97654-3210").waitFor();
  await phone.getByRole("radio", { name: "2 Filmes" }).check();
  await phone.getByLabel("Cartão de crédito").pressSequentially("4111111111111111");
  await phone.getByLabel("Nome no cartão").fill("ANA LIMA");
  // As a browser fills it in.
  await phone.getByLabel("Data de vencimento").fill("07/2029");
  await phone.getByLabel("CVV").pressSequentially("987");
  const payment = phone.waitForRequest("**/customer-pay");
  await phone.getByRole("button", { name: "Confirmar migração" }).click();
  await phone.getByRole("heading", { name: /Tudo certo/ }).waitFor();
  // The year typed with four digits is sent with two: "07/2029" becomes "07/29". toMatchObject
  // lets the request hold further fields.
  expect((await payment).postDataJSON()).toMatchObject({ selectedPrize: 31, creditCardExpireDate: "07/29" });

  // Neither a login page nor the office's menu came along, and the device keeps nothing.
  const code = (await Promise.all(scripts)).join();
  // The filter keeps the signs that were found, so a failure names them.
  expect(["forgotten-password", "/master/activations"].filter((sign) => code.includes(sign))).toEqual([]);
  expect(await context.storageState()).toEqual({ cookies: [], origins: [] });
  // Asked separately, because the storage state covers cookies and stored data but not service
  // workers.
  expect(await phone.evaluate(async () => (await navigator.serviceWorker.getRegistrations()).length)).toBe(0);

  await page.goto("/history");
  await page.getByRole("tab", { name: "Vendas" }).click();
  const sale = page
    .getByRole("listitem")
    .filter({ hasText: "Migrou, ganhou" })
    .filter({ hasText: "Controle 20 GB" });
  await sale.getByText("'Migração' Ativado").first().waitFor();
});

/*
 * Follows a seller on a phone through an invitation, a sale and the ways back to a list. Cards are
 * found by section and text, and the locators are looked up at each use, so one variable can tell
 * first that a card is there and later that it has moved. Scroll positions are read before leaving
 * a list and compared after the return.
 */
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

test("a seller accepts an invitation, registers a sale, sees it counted and does not lose the place", async () => {
  const { page } = await open("phone");
  await login(page, "100.000.001-08");
  const cards = (section: string) => page.getByRole("region", { name: section }).getByRole("article");

  const invitation = cards("Convites").filter({ hasText: "Ar no ponto" });
  await invitation.getByRole("button", { name: "Desejo participar" }).click();
  await page.getByRole("button", { name: "Lí e concordo" }).click();
  await page.getByRole("button", { name: "Aceito", exact: true }).click();
  // Awaited first, because the count below is taken at once and would not wait for the card to
  // move.
  await cards("Campanhas que participo").filter({ hasText: "Ar no ponto" }).waitFor();
  expect(await invitation.count()).toBe(0);

  const campaign = cards("Campanhas que participo").filter({ hasText: "Controle em dia" });
  // Reads the number after the word: "Vendas 3" gives 3.
  const sales = async () => Number(/Vendas\s*(\d+)/.exec(await campaign.innerText())?.[1]);
  const before = await sales();
  await campaign.getByRole("textbox").fill("98765-4321");
  // Two clicks, yet the count may rise by one only: from 3 to 4, not to 5.
  await campaign.getByRole("button", { name: "Ok" }).dblclick();
  await page.getByRole("dialog", { name: "Sua venda foi registrada com sucesso." }).getByText("OK").click();
  await expect.poll(sales).toBe(before + 1);

  const place = () => page.evaluate(() => window.scrollY);
  const left = await place();
  await campaign.getByRole("button", { name: "Controle em dia" }).click();
  await page.getByRole("button", { name: "Voltar" }).click();
  // Polled, as the list has to be drawn again before its old position can be reached.
  await expect.poll(place).toBe(left);

  await page.getByRole("button", { name: "Menu" }).click();
  await page.getByRole("button", { name: "Perfil" }).click();
  await page.getByRole("button", { name: "Desconectar da conta" }).click();
  await page.getByRole("button", { name: "Entrar" }).waitFor();
});

test("the phone's way back leads to the place in the list that a product was chosen from", async () => {
  // The low window makes the list scroll. The later check that `place` is above zero matters,
  // since a return to the top would otherwise look like a restored position.
  const { page } = await open("phone", { viewport: { width: 390, height: 400 } });
  await login(page, "100.000.001-08");
  await page.getByRole("button", { name: "Iniciar pesquisa" }).click();
  const product = page.getByText("Liquidificador Aurik 900 W");
  await product.scrollIntoViewIfNeeded();
  const place = await page.evaluate(() => window.scrollY);
  await product.click();
  await page.getByText(/^Achou o produto/).waitFor();
  // Stands for the phone's own back button, which uses the history and no button of the page.
  await page.evaluate(() => window.history.back());
  await page.getByText("Selecione o produto").waitFor();
  expect(place).toBeGreaterThan(0);
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBe(place);
});

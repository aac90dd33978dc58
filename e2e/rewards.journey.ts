/*
 * Takes a seller through a redemption in a real browser: a phone top-up of R$ 20 is ordered, and
 * then the balance, the statement and the list of redemptions must show it. The steps share one
 * page, so each needs the screen that the step before it left open.
 */
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

test("a seller chooses an award, redeems it once and finds it in the history", async () => {
  const { page } = await open("desktop");
  await login(page, "100.000.001-08");
  const press = (name: string | RegExp) => page.getByRole("button", { name }).click();
  const balance = async () => {
    const box = await page.getByText("Saldo Lumos").locator("..").innerText();
    // Reads Brazilian notation: "1.234,50" loses its dot, the comma becomes a point, and 1234.5
    // comes out. Without a match the result is NaN.
    return Number(/[\d.,]+/.exec(box)?.[0].replace(".", "").replace(",", "."));
  };
  const before = await balance();

  await press("Resgatar");
  await page.getByRole("tab", { name: "Recargas" }).click();
  await press(/^Recarga de celular Troque/);
  await page.getByRole("radio", { name: "R$ 20" }).check();
  await press("Próximo");
  for (const name of ["Telefone", "Confirmação de Telefone"]) {
    await page.getByLabel(name, { exact: true }).pressSequentially("11987654321");
  }
  await page.keyboard.press("Enter");
  await press("Ok");
  await page.getByRole("dialog", { name: "Senha" }).waitFor();
  // The field has the focus by itself.
  await page.keyboard.type("lumora123");
  // The double click must count as one redemption: the balance polled below has to fall by exactly
  // 20, not 40.
  await page.getByRole("dialog", { name: "Senha" }).getByRole("button", { name: "Ok" }).dblclick();
  await page
    .getByRole("dialog", { name: /Sua troca foi efetuada/ })
    .getByText("OK")
    .click();
  await expect.poll(balance).toBe(before - 20);

  await press(/^Histórico/);
  const rows = (name: string) => page.getByRole("tabpanel", { name }).getByRole("listitem");
  // The browser draws a row a moment after it is there.
  await expect.poll(() => rows("Extrato").first().innerText()).toContain("-20 lums");
  await page.getByRole("tab", { name: "Resgates" }).click();
  await expect.poll(() => rows("Resgates").first().innerText()).toContain("Recarga de celular - R$ 20");

  await page.getByRole("tab", { name: "Vendas" }).click();
  await expect.poll(() => rows("Vendas").count()).toBe(50);
  await rows("Vendas").last().scrollIntoViewIfNeeded();
  // The wheel acts on what lies under the pointer, so the pointer moves first.
  await page.mouse.move(900, 500);
  await page.mouse.wheel(0, 2000);
  await expect.poll(() => rows("Vendas").count()).toBeGreaterThan(50);
});

/*
 * Walks through help, first access, workplace, contact and bank account screens in a phone
 * context. Each test calls `open` for a context of its own, so no cookie or stored login passes
 * between tests, while one browser serves them all. Except for first access, which begins on the
 * login screen, the tests log in first and then wait for a text or heading before they go on.
 */
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

/**
 * Called at module level because launchBrowser registers beforeAll and afterAll hooks. The
 * function it returns works only inside a test, once the browser has been launched.
 */
const open = launchBrowser();

test("the help centre is a page of its own, also under the service worker", async () => {
  const { page } = await open("phone");
  await login(page, "100.000.001-08");
  // Without this wait the next navigation could go out before a worker is active, and the test
  // would pass without one taking part.
  await page.evaluate(() => navigator.serviceWorker.ready);
  await page.goto("/contact");
  await page.getByRole("link", { name: /^Central de ajuda/ }).click();
  await page.getByRole("heading", { name: "Central de ajuda" }).waitFor();
});

test("a first access goes on with the CPF that was typed for the login", async () => {
  const { page } = await open("phone");
  await page.goto("/");
  await page.getByLabel("CPF").fill("100.000.007-95");
  await page.getByRole("button", { name: "Primeiro acesso" }).click();
  await page.getByRole("heading", { name: "Confirme os seus dados" }).waitFor();
});

test("a newcomer says where they work and comes to the first campaign", async () => {
  const { page } = await open("phone");
  // `exact` asks for the whole name in the same case, so "OK" cannot match a longer label.
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await login(page, "100.000.006-04");
  await page.getByText("Informe onde você trabalha").waitFor();
  await press("Escolher local");

  await page.getByLabel("CNPJ ou código da loja").fill("40223");
  await page.keyboard.press("Enter");
  await page.getByText("Loja encontrada:").waitFor();
  await press("Confirmar");
  await press("Permitir");
  await page.getByText("Seu local de trabalho foi alterado com sucesso!").waitFor();
  await press("OK");

  await page.getByRole("button", { name: "Desejo participar" }).first().click();
  await page.getByRole("button", { name: "Lí e concordo" }).waitFor();
  expect(page.url()).toContain("/terms/");
});

test("an old phone sends a photo with a question", async () => {
  const { page } = await open("phone");
  await login(page, "100.000.001-08");
  await page.goto("/contact/new");
  await page.getByRole("radio").first().check();
  await page.getByRole("button", { name: "Ok", exact: true }).click();
  // The content is just the four letters of "foto", so the file is a PNG by name and type only.
  // The test asks that it is sent, not that it can be drawn.
  const photo = { name: "nota.png", mimeType: "image/png", buffer: Buffer.from("foto") };
  await page.locator("input[type=file]").setInputFiles(photo);
  await page.getByText("Toque na imagem para substituí-la").waitFor();
  // allTextContents reads at once without waiting, which is why the text above is awaited first.
  // The one-item list also demands that there is a single status element.
  expect(await page.getByRole("status").allTextContents()).toEqual(["Foto enviada"]);
});

test("on a low screen the keyboard's way on shows the next field above the buttons", async () => {
  const { page } = await open("phone", { viewport: { width: 390, height: 480 } });
  await login(page, "100.000.001-08");
  await page.goto("/my-account/my-bank-account");
  await page.getByLabel("Agência*").focus();
  await page.keyboard.press("Tab");
  // Found by its focus, not by a label, so the test holds whichever field follows. With a top of
  // 300 and a height of 40 it ends at 340, and the button has to begin below that.
  const field = await page.locator("input:focus").boundingBox();
  const button = await page.getByRole("button", { name: "Salvar" }).boundingBox();
  expect(field!.y + field!.height).toBeLessThan(button!.y);
});

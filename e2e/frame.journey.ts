import { appendFileSync } from "node:fs";
import type { Page } from "playwright-core";
import { test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

const installed = (page: Page) => page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));

test("who logs out or in does so in every tab", async () => {
  const { page, context } = await open("desktop");
  await login(page, "100.000.001-08");
  const other = await context.newPage();
  await other.goto("/");
  await other.getByRole("button", { name: "Perfil" }).click();
  await other.getByRole("button", { name: "Desconectar da conta" }).click();
  await page.getByRole("button", { name: "Entrar" }).waitFor();
  await login(other, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
});

test("after one visit the application starts without a connection", async () => {
  const { page, context } = await open("phone");
  await page.goto("/");
  await installed(page);
  await page.reload();
  await context.setOffline(true);
  await page.goto("/history");
  await page.getByText("Não foi possível conectar ao servidor").waitFor();
});

test("a newer version is offered and loaded", async () => {
  const { page } = await open("phone");
  await page.goto("/");
  await installed(page);
  appendFileSync("dist/service-worker.js", "\n// A newer version.\n");
  await page.reload();
  const loaded = page.waitForEvent("load", { timeout: 45_000 });
  await page.getByRole("button", { name: "Atualizar" }).click();
  await loaded;
  await page.getByLabel("CPF").waitFor();
  await page.getByText("Nova versão disponível").waitFor({ state: "detached" });
});

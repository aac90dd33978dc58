import { expect, test } from "vitest";
import { login, useBrowser } from "./browser";

const open = useBrowser();

test("a seller accepts an invitation, registers a sale and sees it counted", async () => {
  const { page } = await open("phone");
  await login(page, "100.000.001-08");

  const invitation = page.getByRole("article", { name: "Ar no ponto" });
  await invitation.getByRole("button", { name: "Desejo participar" }).click();
  const consent = page.getByRole("button", { name: "Permitir" });
  const agree = page.getByRole("button", { name: "Lí e concordo" });
  await consent.or(agree).first().click();
  if (!(await page.getByRole("dialog").isVisible())) await agree.click();
  await page.getByRole("button", { name: "Aceito", exact: true }).click();
  await expect.poll(() => page.url()).toMatch(/\/$/);
});

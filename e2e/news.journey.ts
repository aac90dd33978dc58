/*
 * Opens a shared post without a login and searches the downloaded scripts for texts that tell
 * which parts came along.
 */
import { expect, test } from "vitest";
import { launchBrowser } from "./browser";

const open = launchBrowser();

test("a shared post opens on a stranger's phone without the script of the login or the office", async () => {
  const { page } = await open("phone");
  const scripts: Promise<string>[] = [];
  page.on("response", (response) => response.url().endsWith(".js") && scripts.push(response.text()));
  await page.goto("/comm/1/60/whatsapp");
  await page.getByRole("heading", { name: /Festival Aurik/ }).waitFor();

  const loaded = (await Promise.all(scripts)).join();
  // The first sign must be found, which proves that the search works; the others must be absent.
  const signs = ["curtidas", "em um só lugar", "/communication/news"];
  expect(signs.filter((sign) => loaded.includes(sign))).toEqual(["curtidas"]);
});

import { readdirSync, readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { chromium } from "playwright-core";
import { preview } from "vite";
import { findBrowser } from "./setup.js";

/** What a cold start loads, until the sign of its page shows; the figures are of the script alone, compressed. */
const pages = [
  { name: "login", path: "/", sign: "input[type=password]" },
  { name: "home", path: "/", user: "10000000108", phone: true, sign: "main article" },
  { name: "office list", path: "/campaigns/products", user: "10000000361", sign: "main tbody >> text=Aurik" },
  { name: "shared post", path: "/comm/1/60/whatsapp", phone: true, sign: "main article" },
];

const sizes = new Map(
  readdirSync("dist/assets").map((file) => [
    `/assets/${file}`,
    gzipSync(readFileSync(`dist/assets/${file}`)).length,
  ]),
);
const server = await preview({ preview: { port: 0, strictPort: false }, logLevel: "error" });
const address = server.resolvedUrls.local[0];
const browser = await chromium.launch({ executablePath: findBrowser() });

for (const { name, path, user, phone, sign } of pages) {
  const context = await browser.newContext({
    serviceWorkers: "block",
    ...(phone && { userAgent: "Mozilla/5.0 (Linux; Android 13) Chrome/120.0 Mobile" }),
  });
  if (user) {
    const answer = await context.request.post(new URL("api/users/login", address).href, {
      data: { username: user, password: "lumora123" },
    });
    const { token } = await answer.json();
    await context.addInitScript((value) => localStorage.setItem("token", value), token);
  }
  const page = await context.newPage();
  const loaded = new Set();
  page.on("request", (request) => loaded.add(new URL(request.url()).pathname));
  await page.goto(new URL(path, address).href);
  await page.locator(sign).first().waitFor();
  const scripts = [...loaded].filter((file) => file.endsWith(".js") && sizes.has(file));
  const total = scripts.reduce((sum, file) => sum + sizes.get(file), 0);
  console.log(`${name.padEnd(12)} ${(total / 1024).toFixed(0).padStart(4)} KB in ${scripts.length} files`);
}

await browser.close();
await server.close();

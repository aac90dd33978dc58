/*
 * Supplies the journeys with a browser, devices and a login. launchBrowser ties one browser to the
 * hooks of the test file that calls it and returns a function that opens a separate context per
 * call, so tests share the process but not cookies or storage.
 */
import { type BrowserContextOptions, chromium, type LaunchOptions, type Page } from "playwright-core";
import { afterAll, beforeAll, inject } from "vitest";
import { findBrowser } from "../scripts/setup.js";

const PHONE = {
  viewport: { width: 390, height: 844 },
  isMobile: true,
  hasTouch: true,
  userAgent:
    "Mozilla/5.0 (Linux; Android 13) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0 Mobile Safari/537.36",
};
const DESKTOP = { viewport: { width: 1440, height: 900 } };

/** Runs in the pages of a phone: it lacks what the oldest browsers do that the build is for. */
function growOld() {
  // Each entry is an owner followed by the names it loses: the first removes AbortSignal.timeout
  // and AbortSignal.any. The list stays inside the function because only the function's source is
  // sent to the page.
  const newer: [object, ...string[]][] = [
    [AbortSignal, "timeout", "any"],
    [AbortSignal.prototype, "throwIfAborted"],
    [HTMLFormElement.prototype, "requestSubmit"],
    [Array.prototype, "toSorted", "toReversed", "toSpliced", "with"],
    [Object, "groupBy"],
    [Promise, "withResolvers"],
    [URL, "canParse"],
  ];
  for (const [owner, ...names] of newer) for (const name of names) Reflect.deleteProperty(owner, name);
}

/** A fresh browser for the journeys of a file; each call opens a device without a login. */
export function launchBrowser(options?: LaunchOptions) {
  let browser: Awaited<ReturnType<typeof chromium.launch>>;
  beforeAll(async () => {
    // `options` comes last, so a caller can also replace the executable.
    browser = await chromium.launch({ executablePath: findBrowser(), ...options });
  });
  // After a failed launch `browser` is still unset, hence the `?.`.
  afterAll(() => browser?.close());

  return async (device: "phone" | "desktop", settings?: BrowserContextOptions) => {
    // `settings` is spread last: a given viewport replaces the device's, while touch and user
    // agent stay.
    const context = await browser.newContext({
      ...(device === "phone" ? PHONE : DESKTOP),
      baseURL: inject("address"),
      locale: "pt-BR",
      timezoneId: "America/Sao_Paulo",
      ...settings,
    });
    context.setDefaultTimeout(15_000);
    // Has to precede newPage, so that the first document already runs growOld before its own
    // scripts.
    if (device === "phone") await context.addInitScript(growOld);
    return { page: await context.newPage(), context };
  };
}

/**
 * Resolves after the click, not after the answer; callers wait for what they need next.
 */
export async function login(page: Page, cpf: string) {
  await page.goto("/");
  await page.getByLabel("CPF").fill(cpf);
  await page.getByLabel("Senha", { exact: true }).fill("lumora123");
  await page.getByRole("button", { name: "Entrar" }).click();
}

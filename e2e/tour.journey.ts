import type { Page, Request } from "playwright-core";
import { expect, test, vi } from "vitest";
import { type AccountName, accounts } from "../sandbox/accounts";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

/** Without an example a participant's parameter is 1, and the office opens the first row of the list. */
const examples: Record<string, string> = {
  "/terms/:id": "/terms/63",
  "/news/:id": "/news/60",
  "/quiz/:id": "/quiz/45",
  "/search/:id": "/search/47",
  "/migration-products/:id": "/migration-products/53",
  "/terms/banner/:id": "/terms/banner/2",
  "/campaign/:id": "/campaign/37",
  "/campaign/:id/sale-register/:type?": "/campaign/37/sale-register",
  "/campaign/:campaignId/product/:productId": "/campaign/37/product/2",
  "/campaign/:campaignId/store/:storeId": "/campaign/37/store/1",
  "/contact/:id": "/contact/20570",
  "/campaigns/list/:id": "/campaigns/list/37",
  "/campaigns/list/edit/:id": "/campaigns/list/edit/37",
  "/campaigns/list/clone/:id": "/campaigns/list/clone/37",
  "/master/known-products/play_:id": "/master/known-products/play_1",
};

const example = (path: string) => examples[path] ?? path.replace(/\/:\w+\?/g, "").replace(/:\w+/g, "1");

/** Runs in the page: the paths of the menu and of the route tables that are drawn, nested ones too. */
function drawnPaths() {
  const root: any = document.querySelector("#root");
  const container = root[Object.keys(root).find((key) => key.startsWith("__reactContainer"))!];
  const paths: string[] = [];
  const walk = (first: any, base: string) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const { routes, groups, match } = fiber.memoizedProps ?? {};
      for (const { path } of routes ?? [])
        paths.push(`/${`${base}/${path}`.split("/").filter(Boolean).join("/")}`);
      for (const group of groups ?? []) for (const { path } of group.sections ?? []) paths.push(path);
      walk(fiber.child, match?.url ?? base);
    }
  };
  walk(container.stateNode.current, "");
  return paths;
}

/** Runs in the page: what is wrong with it, once it has had the time to draw. */
async function flaw() {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  const main = document.querySelector("main");
  if (!main || main.querySelector('[aria-label="Carregando..."], [aria-busy=true], .MuiSkeleton-root'))
    return "loading";
  const isEmpty = !main.textContent.trim() && !document.querySelector("main :is(img, iframe), [role=dialog]");
  return isEmpty ? "empty" : /Algo deu errado|Esta página não existe/.exec(main.textContent)?.[0];
}

/** Runs in the page: an amount as the backend sends it, "35.00". Commissions, rates, plans and logs are meant so. */
function rawAmount() {
  if (/commission|activations/.test(location.pathname)) return undefined;
  // biome-ignore lint/performance/useDomNodeTextContent: the cells of a row must not run together
  const text = document.querySelector("main")?.innerText ?? "";
  return /(?<![\d.,$])\d+\.\d{1,2}(?![\d.%])/.exec(text)?.[0];
}

/** Opens addresses as a link does, without a new start of the application, and gathers what goes wrong. */
function guide(page: Page) {
  const problems: string[] = [];
  const running = new Set<Request>();
  const isOurs = (request: Request) => new URL(request.url()).hostname === "localhost";
  const note = (problem: string) => problems.push(`${new URL(page.url()).pathname}: ${problem}`);
  page.on("pageerror", ({ message }) => note(message));
  page.on("request", (request) => isOurs(request) && running.add(request));
  page.on("requestfinished", (request) => running.delete(request));
  page.on("requestfailed", (request) => running.delete(request));
  page.on("response", (response) => {
    if (response.status() >= 400 && isOurs(response.request()))
      note(`${response.status()} ${response.url()}`);
  });

  async function settle() {
    const state = async () => (await page.evaluate(flaw)) ?? (running.size ? "a request is running" : "fine");
    let last = "";
    // Twice in a row: an answer may have arrived between the look at the page and that at the requests.
    const isFine = async () => (last = await state()) === "fine" && (last = await state()) === "fine";
    await vi.waitUntil(isFine, { timeout: 30_000, interval: 20 }).catch(() => note(last));
  }

  async function visit(address: string) {
    await page.evaluate((address) => {
      history.pushState({ behind: (history.state?.behind ?? 0) + 1 }, "", address);
      dispatchEvent(new PopStateEvent("popstate"));
    }, address);
    await settle();
    const amount = await page.evaluate(rawAmount);
    if (amount) note(amount);
  }

  async function openFirstRow(path: string) {
    await visit(path.replace(/\/[^/]*:.*/, ""));
    const cells = page.locator("main tbody tr:not([aria-hidden])").first().locator("td");
    const titles = await page.locator("main thead tr").last().locator("th").allTextContents();
    const id = (await cells.allTextContents())[titles.findIndex((title) => /^id$/i.test(title))];
    if (id) await visit(example(path.replace(/:\w+\??/, id)));
    else if (await cells.count()) await cells.last().dispatchEvent("click").then(settle);
  }

  return { problems, settle, visit, openFirstRow };
}

interface Tour {
  account: AccountName;
  device: "phone" | "desktop";
  windows: number;
  /** A path that must turn up, else the tables were not found. */
  landmark: string;
  skipped?: string[];
}

const tours: Tour[] = [
  { account: "seller", device: "phone", windows: 1, landmark: "/campaign/:id" },
  // Only who opened a ticket may read it.
  { account: "manager", device: "desktop", windows: 1, landmark: "/campaign/:id", skipped: ["/contact/:id"] },
  {
    account: "barelyKnown",
    device: "phone",
    windows: 1,
    landmark: "/campaign/:id",
    skipped: ["/contact/:id"],
  },
  { account: "master", device: "desktop", windows: 3, landmark: "/campaigns/products/:id" },
];

test.concurrent.for(tours)("every screen opens for the $account", { timeout: 600_000 }, async (tour) => {
  const known = new Set(tour.skipped);
  const waiting: string[] = [];

  async function walk() {
    const { page } = await open(tour.device, { serviceWorkers: "block", reducedMotion: "reduce" });
    const { problems, settle, visit, openFirstRow } = guide(page);
    await login(page, accounts[tour.account]);
    await page.getByRole("button", { name: "Entrar" }).waitFor({ state: "detached" });
    await settle();
    for (;;) {
      // Each screen may hold a table of its own.
      for (const path of await page.evaluate(drawnPaths)) {
        if (!known.has(path)) waiting.push(path);
        known.add(path);
      }
      const path = waiting.shift();
      if (!path) return problems;
      if (tour.account === "master" && path.includes(":") && !examples[path]) await openFirstRow(path);
      else await visit(example(path));
    }
  }

  const problems = await Promise.all(Array.from({ length: tour.windows }, walk));
  expect(problems.flat()).toEqual([]);
  expect(known).toContain(tour.landmark);
});

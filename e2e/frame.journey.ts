/*
 * Tests what surrounds the screens: sessions and companies across tabs, the service worker's
 * installation and updates, and deployments that happen under an open page. A deployment is
 * imitated in two ways, by answering requests through routes on the context or by rewriting
 * `dist/service-worker.js`. Routes end with their context, but the rewritten file keeps its
 * changes for the tests that come later. Where a worker matters, `installed` is awaited before the
 * step that depends on it.
 */
import { appendFileSync, readFileSync, writeFileSync } from "node:fs";
import type { BrowserContext, Page, Route } from "playwright-core";
import { expect, test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

/**
 * evaluate sends its result back to Node, so the registration is dropped and only the moment of
 * readiness counts.
 */
const installed = (page: Page) => page.evaluate(() => navigator.serviceWorker.ready.then(() => {}));

/** The new page has another first script, and files of the old one are gone until it is loaded. */
async function deploy(context: BrowserContext, gone: RegExp) {
  // Shared by both routes: the files matching `gone` answer 404 until a navigation reaches the
  // second route, and from then on they are served as usual.
  let isOld = true;
  await context.route(gone, (route) => (isOld ? route.fulfill({ status: 404 }) : route.fallback()));
  // Matches only paths that begin this way: `/campaigns/list/add` does, `/assets/campaigns.js`
  // does not. A request for `/index.html` that is no navigation gets the new page too, but leaves
  // `isOld` true.
  await context.route(/^[^/]+\/\/[^/]+\/(index\.html|campaigns|comm)/, async (route) => {
    if (route.request().isNavigationRequest()) isOld = false;
    const response = await route.fetch();
    // Without the `g` flag only the first script changes: `src="/assets/a.js"` becomes
    // `src="/assets/a.js?new"`. The address differs while the same file is still served.
    await route.fulfill({ response, body: (await response.text()).replace(/(src="[^"]+\.js)"/, '$1?new"') });
  });
}

test("who logs out or in does so in every tab, and the browser keeps none of the answers", async () => {
  const { page, context } = await open("desktop");
  await login(page, "100.000.001-08");
  // Taken from the same context, because tabs have to share cookies and storage here; `open` would
  // give an isolated one.
  const other = await context.newPage();
  await other.goto("/");
  await other.getByRole("button", { name: "Perfil" }).click();
  await other.getByRole("button", { name: "Desconectar da conta" }).click();
  await page.getByRole("button", { name: "Entrar" }).waitFor();
  // `only-if-cached` never goes to the network, and fetch accepts it only with `same-origin`. A
  // rejection therefore means that the browser's cache holds no answer for this address.
  const readKept = () =>
    fetch("/api/users/current", { mode: "same-origin", cache: "only-if-cached" }).then(() => {});
  await expect(page.evaluate(readKept)).rejects.toThrow("Failed to fetch");
  // Only the other tab logs in; the first one has to show the menu without being touched.
  await login(other, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
});

test("each tab keeps its company, and a tab that it opens begins with the same", async () => {
  const { page, context } = await open("desktop");
  await login(page, "100.000.003-61");
  const company = (tab: Page, name: string) => tab.getByRole("banner").getByRole("button", { name });
  await company(page, "Aurik Eletrônicos").waitFor();
  const other = await context.newPage();
  await other.goto("/");
  await company(other, "Aurik Eletrônicos").click();
  await other.getByRole("dialog", { name: "Empresas" }).getByText("Vek Eletro").click();
  // The first tab reloads after the second has switched company, so a choice shared by all tabs
  // would show up here.
  await page.reload();
  const link = page.getByRole("link", { name: "Banners" });
  // The wait for the new tab starts together with the click, so the event cannot be missed.
  const [opened] = await Promise.all([context.waitForEvent("page"), link.click({ modifiers: ["Control"] })]);
  for (const tab of [page, opened]) await company(tab, "Aurik Eletrônicos").waitFor();
  await other.reload();
  await company(other, "Vek Eletro").waitFor();
});

test("after one visit the application starts without a connection, also where the host adds a script", async () => {
  const { page, context } = await open("phone");
  const whole = readFileSync("dist/index.html", "utf8");
  // A string pattern replaces only the first match, which puts the foreign script ahead of the
  // application's own.
  const body = whole.replace("<script", '<script src="/assets/counter.js"></script><script');
  await context.route("**/index.html", (route) => route.fulfill({ contentType: "text/html", body }));
  await page.goto("/");
  await installed(page);
  // The first visit installs the worker, and this second load can run under it before the
  // connection is cut. The message awaited below comes from the application, so it proves that the
  // start itself worked offline.
  await page.reload();
  await context.setOffline(true);
  await page.goto("/history");
  await page.getByText("Não foi possível conectar ao servidor").waitFor();
});

test("a newer version is offered and loaded", async () => {
  const { page } = await open("phone");
  await page.goto("/");
  await installed(page);
  // Browsers compare a worker's script byte by byte, so an added comment is enough to make a new
  // version. The reload then makes them look for it.
  appendFileSync("dist/service-worker.js", "\n// A newer version.\n");
  await page.reload();
  // Listening starts before the click, or a quick reload could be missed. The limit replaces the
  // context's 15 seconds.
  const loaded = page.waitForEvent("load", { timeout: 45_000 });
  await page.getByRole("button", { name: "Atualizar" }).click();
  await loaded;
  await page.getByLabel("CPF").waitFor();
  await page.getByText("Nova versão disponível").waitFor({ state: "detached" });
});

// Each row holds the words for the title, the requests to answer wrongly and the function that
// makes the wrong body. In the second row `index-a.js` becomes `index-former-a.js`, a script name
// that the present build does not use.
test.each([
  ["the page in place of a script", /\/assets\/index-/, (page: string) => page],
  ["the former page", /\/index\.html/, (page: string) => page.replace(/index-/g, "index-former-")],
])(
  "a device does not keep %s, which hosts answer while a version is being published",
  async (_, missing, answer) => {
    const { page, context } = await open("phone");
    // Only requests made by a service worker get the wrong answer; the page's own go through, so
    // the application can still start.
    await context.route(missing, (route) =>
      route.request().serviceWorker()
        ? route.fulfill({ contentType: "text/html", body: answer(readFileSync("dist/index.html", "utf8")) })
        : route.fallback(),
    );
    // A page that has no worker of its own.
    await page.goto("/act/1");
    // The first state change comes when the installation ends, in success or in failure, so the
    // test goes on either way.
    await page.evaluate(async () => {
      const { installing } = await navigator.serviceWorker.register("/service-worker.js");
      await new Promise((resolve) => installing!.addEventListener("statechange", resolve));
    });
    await page.goto("/");
    await page.getByLabel("CPF").waitFor();
    // With the right answers back, a reload has to lead to an active worker.
    await context.unroute(missing);
    await page.reload();
    await installed(page);
  },
);

// The word is both the state to wait for and part of the revision, so the two runs never publish
// the same one.
test.each(["activating", "activated"])(
  "a version that takes over leaves the files of a newer one, which arrive once it is %s",
  async (moment) => {
    const { page, context } = await open("phone");
    // Rewrites only the revisions of the index page and the roboto fonts: before `"url":"index`,
    // any revision becomes "activated2" for version 2. The lookahead keeps the url in place, and
    // the pattern matches its own result, so the file can be rewritten again. `update()` then asks
    // the browser to compare the file.
    const publish = (version: number) => {
      const worker = readFileSync("dist/service-worker.js", "utf8");
      // Another page, and a font that can be held back.
      const revision = /"revision":[^,]+(?=,"url":"(index|assets\/roboto))/g;
      writeFileSync("dist/service-worker.js", worker.replace(revision, `"revision":"${moment}${version}"`));
      return page.evaluate(async () => {
        await (await navigator.serviceWorker.register("/service-worker.js")).update();
      });
    };
    const states = () =>
      page.evaluate(async () => {
        const { waiting, active } = await navigator.serviceWorker.ready;
        return [waiting?.state, active?.state];
      });
    // A page that has no worker of its own.
    await page.goto("/act/1");
    await publish(1);
    await installed(page);
    await publish(2);
    // Version 1 is active and version 2 waits; "installed" is the state of a waiting worker.
    await expect.poll(states).toEqual(["installed", "activated"]);
    const held: Route[] = [];
    // The request is stored but not answered, which keeps version 3 installing while version 2
    // takes over.
    await context.route(/roboto/, (route) => held.push(route));
    await publish(3);
    await expect.poll(() => held.length).toBe(1);
    // The handler is set in the same task as the message, so no state change can come before it.
    // The promise resolves as soon as version 2 reaches `moment`.
    await page.evaluate(async (moment) => {
      const waiting = (await navigator.serviceWorker.ready).waiting!;
      waiting.postMessage("skipWaiting");
      await new Promise<void>((resolve) => {
        waiting.onstatechange = () => waiting.state === moment && resolve();
      });
    }, moment);
    // Only now can version 3 finish. The states read as before, but version 3 is the one waiting
    // and version 2 the active one.
    await held[0]!.fallback();
    await expect.poll(states).toEqual(["installed", "activated"]);
    // The page's key in the worker's cache, such as `/index.html?__WB_REVISION__=activated3`. Had
    // version 2 cleared it away while activating, the match would be undefined.
    const newest = `/index.html?__WB_REVISION__=${moment}3`;
    expect(await page.evaluate(async (address) => (await caches.match(address))?.ok, newest)).toBe(true);
  },
);

test("after a deployment an export offers the new version, and a section opens in it", async () => {
  const { page, context } = await open("desktop");
  await login(page, "100.000.003-61");
  await installed(page);
  await page.goto("/campaigns/products");
  await page.getByRole("button", { name: "Adicionar produto" }).waitFor();
  // Called once the products are on screen, so what is missing are files that the export and the
  // banners load on demand. They stay 404 until a navigation, so the banners can open only after
  // the page is loaded anew.
  await deploy(context, /writeSheet|CampaignBannerRoutes/);
  await page.getByRole("button", { name: "Exportar para planilha" }).click();
  await page.getByText(/^Não foi possível exportar. Há uma nova versão/).waitFor();
  await page.getByRole("link", { name: "Banners" }).click();
  await page.getByRole("button", { name: "Adicionar banner" }).waitFor();
});

test("after a deployment a form stays as it was filled until the user takes the new version", async () => {
  const { page, context } = await open("desktop");
  await login(page, "100.000.003-61");
  await installed(page);
  await page.goto("/campaigns/list/add");
  const name = page.getByRole("textbox", { name: "Nome", exact: true });
  const openCalendar = () => page.getByRole("button", { name: "Abrir calendário" }).first().click();
  await name.fill("Cinema em casa");
  await deploy(context, /Calendar-/);
  await openCalendar();
  await page
    .getByRole("dialog")
    .getByText(/Há uma nova versão/)
    .waitFor();
  await page.keyboard.press("Escape");
  // The typed name would be lost in a reload, so its presence shows that the missing calendar did
  // not cause one.
  expect(await name.inputValue()).toBe("Cinema em casa");
  const loaded = page.waitForEvent("load");
  await page.getByRole("button", { name: "Atualizar" }).click();
  await loaded;
  await openCalendar();
  await page.getByRole("grid").waitFor();
});

test("a regulation opens again when the reader is no longer on the host", async () => {
  const { page, context } = await open("phone");
  await login(page, "100.000.001-08");
  await page.getByText("Smartphones em dobro").click();
  const read = async () => {
    await page.getByRole("button", { name: "Regulamento" }).click();
    await page.locator("canvas").first().waitFor();
  };
  await read();
  await page.getByRole("button", { name: "Fechar" }).click();
  // Unless the first canvas is gone, the second `read` could find it and pass without drawing
  // anything.
  await page.locator("canvas").first().waitFor({ state: "detached" });
  // Set after the first reading, so the page has had the worker script once and cannot fetch it
  // again.
  await context.route(/pdf\.worker/, (route) => route.abort());
  await read();
});

test("a phone that keeps the old version opens shared links in the new one", async () => {
  const { page, context } = await open("phone");
  await page.goto("/");
  await installed(page);
  // The post's own script is 404 until a navigation reaches the route, and `/comm` is one of the
  // paths it watches.
  await deploy(context, /SharedPostApp/);
  await page.goto("/comm/1/60/whatsapp");
  await page.getByRole("article").waitFor();
});

test("a start whose scripts do not arrive says so", async () => {
  const { page, context } = await open("phone");
  // Aborted requests get no response at all, so the message cannot come from the script that is
  // held back.
  await context.route(/assets\/app-/, (route) => route.abort());
  await page.goto("/");
  await page.getByText(/Não foi possível carregar esta tela/).waitFor();
});

/*
 * Tests the office on desktops of several sizes, partly by its steps and partly by measuring its
 * layout. The browser starts with visible scroll bars, since their width decides whether some
 * lists fit or flicker. Every test logs in, and those that then open an address directly wait for
 * the main menu or another element first, because `login` returns before its answer. Measurements
 * run inside the page through `evaluate` and come back as plain numbers or booleans.
 */
import { expect, test } from "vitest";
import { wallClock } from "../sandbox/core/seed";
import { launchBrowser, login } from "./browser";

// Most desktops have scroll bars that take room.
const open = launchBrowser({ ignoreDefaultArgs: ["--hide-scrollbars"] });

test("an office user finds a section, follows the company and adds a product", async () => {
  const { page } = await open("desktop");
  await login(page, "100.000.003-61");
  const menu = page.getByRole("navigation", { name: "Menu principal" });
  const row = (text: string) => page.getByRole("row").filter({ hasText: text });
  await menu.getByRole("link", { name: "Produtos" }).click();
  await row("Aurik").first().waitFor();

  await page.getByRole("button", { name: "Aurik Eletrônicos" }).click();
  await page.getByRole("option", { name: "Brantel Telecom" }).click();
  // The old rows may stay until the new company's list arrives, so the count is repeated until it
  // is zero.
  await expect.poll(() => row("Aurik").count()).toBe(0);
  await page.reload();
  await page.getByRole("button", { name: "Brantel Telecom" }).waitFor();

  await page.getByRole("button", { name: "Adicionar produto" }).click();
  await page.getByLabel("Nome").fill("Chip turista");
  await page.getByRole("button", { name: "Salvar Produto" }).click();
  await page.getByRole("button", { name: "Ok" }).click();
  await row("Chip turista").waitFor();
  // Row 0 is the header, so the new product has to be the first entry of the list.
  expect(await page.getByRole("row").nth(1).textContent()).toContain("Chip turista");
});

test("columns fit their content for a reader who wants less motion", async () => {
  const { page } = await open("desktop", { reducedMotion: "reduce", viewport: { width: 1366, height: 768 } });
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/finance/manual-payments/56");
  const status = page.getByRole("cell", { name: "Aguardando" }).first();
  // A range around the content measures the text itself, not its box. A cell ending at 200 with
  // text ending at 190 gives 10; text that runs out of the cell gives a negative number.
  const gap = (cell: HTMLElement | SVGElement) => {
    const text = document.createRange();
    text.selectNodeContents(cell);
    return cell.getBoundingClientRect().right - text.getBoundingClientRect().right;
  };
  // Polled, since the columns may get their widths only after the cell is there.
  await expect.poll(() => status.evaluate(gap)).toBeGreaterThanOrEqual(6);
});

test("a list that just fits the window stands still", async () => {
  const { page } = await open("desktop");
  await login(page, "100.000.003-61");
  await page.getByRole("button", { name: "Período anterior" }).click();
  // Matches only once the table is no longer busy, so the frames of loading are not measured.
  const table = page.locator("main table[aria-busy=false]");
  await table.waitFor();
  // Collects the table's inner width over eight frames. A steady list gives one width; a scroll
  // bar that comes and goes gives at least two.
  const countWidths = () =>
    table.evaluate(async (table) => {
      const widths = new Set<number>();
      for (let frame = 0; frame < 8; frame++) {
        await new Promise(requestAnimationFrame);
        widths.add(table.clientWidth);
      }
      return widths.size;
    });
  // Tries each height from 790 to 819, because the one at which the list just fits depends on how
  // the rows are drawn.
  for (let height = 790; height < 820; height++) {
    await page.setViewportSize({ width: 1366, height });
    // The first frames follow the window.
    await countWidths();
    expect(await countWidths(), `${height} px`).toBe(1);
  }
});

test("on a scaled laptop the cards above a list and the panel beside it leave three of its rows in view", async () => {
  const { page } = await open("desktop", { viewport: { width: 911, height: 430 } });
  await login(page, "100.000.003-61");
  // Rows that hold an empty span are left out, so this is the third row that has its content.
  const third = page.locator("main tbody tr:not(:has(span:empty))").nth(2);
  // Compares the row's lower edge with the height of the frame around the table: a top of 120 and
  // a height of 40 need at least 160. `offsetTop` does not change when the frame is scrolled.
  const isInView = () =>
    third.evaluate((row) => {
      const { offsetTop, offsetHeight } = row as HTMLElement;
      return offsetTop + offsetHeight <= row.closest("table")!.parentElement!.clientHeight;
    });
  await third.waitFor();
  expect(await isInView()).toBe(true);

  // Early in a month too few sales wait in its own batch.
  await page.goto(`/validation/validations/${wallClock().slice(8, 10) > "15" ? 35 : 34}/work`);
  // Opens the panel that takes room beside the list. The locator is looked up again on this page,
  // so the same check applies to its third row.
  await third.click();
  await page.getByRole("button", { name: "Aprovar" }).waitFor();
  expect(await isInView()).toBe(true);
});

test("a list in a window leaves the fields below it in view on a low desktop", async () => {
  const { page } = await open("desktop", { viewport: { width: 1280, height: 585 } });
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/validation/validations");
  await page.getByRole("button", { name: "Reprocessar / Pagar por orçamento" }).click();
  await page.getByRole("dialog").getByRole("cell").first().waitFor();
  // What the dialog's content has beyond its visible height: 700 in a frame of 650 leaves 50
  // hidden, and 0 means that nothing needs scrolling.
  const hidden = page.getByLabel("Key").evaluate((field) => {
    const { scrollHeight, clientHeight } = field.closest(".MuiDialogContent-root")!;
    return scrollHeight - clientHeight;
  });
  expect(await hidden).toBe(0);
});

test("beside the panels of a scaled laptop the next page stays within reach", async () => {
  const { page } = await open("desktop", { viewport: { width: 911, height: 430 } });
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/master/known-products");
  // Positive when the button sticks out to the right of its section, zero or less when it ends
  // within it.
  const overhang = page.getByRole("button", { name: "Próxima página" }).evaluate((button) => {
    const list = button.closest("section")!.getBoundingClientRect();
    return button.getBoundingClientRect().right - list.right;
  });
  expect(await overhang).toBeLessThanOrEqual(0);
});

test("a list without a result shows its message whole on a scaled laptop", async () => {
  const { page } = await open("desktop", { viewport: { width: 911, height: 430 } });
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/loads/sale-sheets");
  await page.getByPlaceholder("Pesquisar").fill("nada");
  await page.getByText('Nada encontrado para "nada".').waitFor();
  // The table's parent is the frame that scrolls, so any difference is a part of the message that
  // is cut off.
  const hidden = page.getByRole("table").evaluate(({ parentElement: frame }) => {
    return frame!.scrollHeight - frame!.clientHeight;
  });
  expect(await hidden).toBe(0);
});

test("who tabs through a long list in a panel comes to what was not drawn yet", async () => {
  const { page } = await open("desktop");
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  // Ids run from 0 to 149 and names from "Marca 1" to "Marca 150", so the list is long whatever
  // the server holds. The route is set before the page that asks for it is opened.
  const brands = Array.from({ length: 150 }, (_, id) => ({ id, name: `Marca ${id + 1}` }));
  await page.route(/known-product-brands/, (route) => route.fulfill({ json: brands }));
  await page.goto("/master/known-products");
  await page.getByLabel("Marca 61", { exact: true }).focus();
  // 39 presses, which lead from entry 61 to entry 100 at one stop each. Entry 101 then has to be
  // in the document, although the focus has not reached it.
  for (let i = 61; i < 100; i++) await page.keyboard.press("Tab");
  await page.getByLabel("Marca 101", { exact: true }).waitFor();
});

test("the day that has the focus shows it in the next month of a calendar too", async () => {
  const { page } = await open("desktop");
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/campaigns/list/add");
  // Opened by key and not by click, because browsers may leave out the focus outline after a mouse
  // press.
  await page
    .getByRole("button", { name: /calendário/i })
    .first()
    .press("Enter");
  await page.getByRole("dialog", { name: "Calendário" }).waitFor();
  const day = page.locator("[role=gridcell] button:focus");
  const first = await day.getAttribute("aria-label");
  await page.keyboard.press("PageDown");
  // Leaving out the first day's label makes the lookup wait until the focus is on another day;
  // otherwise the old one could be measured before the month changes.
  const next = page.locator(`[role=gridcell] button:focus:not([aria-label="${first}"])`);
  expect(await next.evaluate((day) => getComputedStyle(day).outlineStyle)).not.toBe("none");
});

test("a slow press only opens a select, and a double click counts only for what it began on", async () => {
  const { page } = await open("desktop", { viewport: { width: 1366, height: 650 } });
  await login(page, "100.000.003-61");
  await page.getByRole("navigation", { name: "Menu principal" }).waitFor();
  await page.goto("/campaigns/list/add");
  // While the options are open the rest of the page is hidden from role lookups, so the select
  // could not be read again without `includeHidden`.
  const type = page.getByRole("combobox", { name: "Tipo", includeHidden: true });
  const before = await type.textContent();
  // The button is held for 350 ms, long enough for the list to open under the pointer. Letting go
  // must not pick the option that lies there.
  await type.click({ delay: 350 });
  await page.getByRole("option").first().waitFor();
  expect(await type.textContent()).toBe(before);

  await page.goto("/manage/stores");
  await page.getByRole("row").nth(3).click();
  // The first click closes the form, and the second falls on whatever the list then shows in that
  // spot. The path must still be the list's afterwards, so no row was opened by it.
  await page.getByRole("button", { name: "Cancelar" }).dblclick({ delay: 60 });
  await page.getByRole("row").nth(3).waitFor();
  expect(new URL(page.url()).pathname).toBe("/manage/stores");

  const files: string[] = [];
  page.on("download", (file) => files.push(file.suggestedFilename()));
  await page.goto("/dashboards/participation");
  const openMenu = () => page.getByRole("button", { name: "Download Gráfico" }).first().click();
  await openMenu();
  // The double click has to give one file. The SVG is requested and awaited after it, so a surplus
  // CSV has had time to arrive before the count: one CSV and one SVG make two.
  await page.getByRole("menuitem", { name: "Download CSV" }).dblclick();
  await openMenu();
  await page.getByRole("menuitem", { name: "Download SVG" }).click();
  await expect.poll(() => files).toContain("Total de acessos.svg");
  expect(files).toHaveLength(2);

  await page.goto("/master/stores");
  const save = page.getByRole("button", { name: "Exportar para planilha", disabled: false });
  await save.focus();
  // No `up` follows, so the second `down` reaches the page as a repeat of the same press and must
  // not start another export.
  await page.keyboard.down("Enter");
  await expect.poll(() => files).toHaveLength(3);
  await expect.poll(() => save.getAttribute("aria-busy")).toBe("false");
  // The key is still held.
  await page.keyboard.down("Enter");
  expect(await save.getAttribute("aria-busy")).toBe("false");
});

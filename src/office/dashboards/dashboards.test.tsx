/*
 * Drives whole dashboards against the sandbox backend and checks both what they show and which
 * requests they send. A test signs in, prepares answers, failures or held requests, draws a page,
 * and waits until it is at rest before it counts. The order matters: an answer arranged after the
 * request has gone out would come too late for it.
 */
import {
  answer,
  choose,
  draw,
  enter,
  fail,
  hold,
  lastRequest,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { MerchantAdoptionSummary } from "./adoption/MerchantAdoptionSummary";
import { EmbeddedChart7Page } from "./embedded/embeddedCharts";
import { InvoiceDashboard } from "./invoices/InvoiceDashboard";
import { SalesDashboardPage } from "./sales/SalesDashboardPage";

// On the first day of a month the sandbox has nothing to show for it.
vi.hoisted(() => vi.setSystemTime("2026-05-20T15:00:00Z"));

/**
 * The path whose requests are counted. The chart of participating users asks another one, so it is
 * not among the six.
 */
const SALES = "re-sales-days/filter";

/**
 * Looks only inside the region of that name, since buttons such as "Tentar novamente" may stand in
 * several charts.
 */
const chart = (name: string) => within(screen.getByRole("region", { name }));
/**
 * A count of requests means something only once no loading text is left on the screen.
 */
const settled = () => waitFor(() => expect(screen.queryAllByText("Carregando...")).toEqual([]));
/**
 * Takes the dots out as thousands separators, so "1.234" counts as 1234. An empty cell counts as
 * 0, and a null one makes the whole sum NaN.
 */
const total = (cells: (string | null)[] = []) =>
  cells.reduce((sum, text) => sum + Number(text?.replaceAll(".", "")), 0);
const columns = async (name: string) => rows(await screen.findByRole("region", { name }));

/**
 * Signing in comes first, because the page depends on the current company as soon as it is drawn.
 */
async function openSales(company = "Aurik") {
  await enter("master", { company });
  draw(<SalesDashboardPage />);
  await settled();
}

test("each chart asks once, and once more for a changed filter; the days add up to their month", async () => {
  await openSales();
  expect(requests(SALES)).toHaveLength(6);
  // The last day with a figure is enough: its row is expected to carry the running total of the
  // month. Its first cell is the label, and the last cell is left out of the sum too.
  const lastDay = (await columns("Vendas por dia")).findLast((cells) => cells[1]);
  const month = (await columns("Vendas por mês")).at(-1);
  // Rules out 0 and NaN, which the next comparison would accept if both sides had them.
  expect(total(month?.slice(1))).toBeGreaterThan(0);
  expect(total(lastDay?.slice(1, -1))).toBe(total(month?.slice(1)));

  await type("Rede", "verano{Enter}");
  await columns("Vendas por Loja");
  await settled();
  // The first six requests came before the filter. Seven follow, one more than before, and each
  // must carry the chosen network.
  expect(
    requests(SALES)
      .slice(6)
      .map(({ query }) => query.shop_group),
  ).toEqual(Array(7).fill(["Casa Verano"]));
});

test("another month waits for its regionals, chooses them all again and keeps the opened region", async () => {
  await openSales();
  await press("Sul", chart("Vendas por Regional"));
  // Every regional starts out chosen, so this click takes RSP away.
  await choose(/Regional/, "RSP");
  // A multiple select stays open after a choice, and its menu would cover the rest of the page.
  await user.keyboard("{Escape}");
  await settled();
  expect((await lastRequest(SALES)).query.regional_name).not.toContain("RSP");

  const asked = requests(SALES).length;
  // Held before the month changes, so that the dashboard can be observed while the regionals of
  // the new month are still on their way.
  const release = hold("re-sales-days/distinct-regional");
  await press("Período anterior");
  await screen.findByText("Aguarde...");
  // No chart may ask with the regionals of the month before.
  expect(requests(SALES)).toHaveLength(asked);
  release();
  await settled();
  expect(requests(SALES)).toHaveLength(asked + 6);
  // RSP is back although it was taken away earlier, and the region Sul is still open without
  // another click.
  expect((await columns("Vendas por Regional Sul")).map(([name]) => name)).toContain("RSP");
});

test("another company has its own networks to choose from, and keeps the month", async () => {
  await openSales();
  await press("Período anterior");
  await type("Rede", "verano{Enter}");
  await columns("Vendas por Loja");
  await settled();
  const month = (await lastRequest(SALES)).query.date_end;
  // Arranged before the company changes, so that its request for networks already finds this list.
  answer("re-sales-days/distinct", ["Lojas Aurora"]);
  workFor("Brantel");
  // The network chosen for the first company must be gone, while the end of the month stays.
  const filters = { company_id: "3", shop_group: [], date_end: month };
  await waitFor(() => expect(requests(SALES).at(-1)?.query).toMatchObject(filters));
  await type("Rede", "aurora");
  await screen.findByRole("option", { name: "Lojas Aurora" });
});

test("a seller is found by a CPF that is kept as a number", async () => {
  await openSales();
  answer("re-sales-days/distinct-cpf-and-codigo-loja", { cpfs: [1234567890], codigos: [] });
  await user.click(screen.getByRole("tab", { name: "Por CPF" }));
  await settled();
  // The stored number has ten digits. "0123" can match it only once it is padded to the eleven
  // digits of a CPF, as 01234567890.
  await type("CPF", "0123{Enter}");
  await waitFor(() => expect(requests(SALES).at(-1)?.query.cpfs).toEqual(["01234567890"]));
});

test("a chart that fails says so and leaves the others alone", async () => {
  await enter("master", { company: "Brantel" });
  await fail("re-sales-days/users", "Fora do ar");
  draw(<SalesDashboardPage />);
  await settled();
  const failed = chart("Usuários participantes campanha");
  failed.getByText("Fora do ar");
  await columns("Vendas por Estado");
  await press("Tentar novamente", failed);
  await columns("Usuários participantes campanha");
  // Still six after the failure and the retry, so neither made the other charts ask again.
  expect(requests(SALES)).toHaveLength(6);
});

test("without its regionals the dashboard says why, and asks for no figures", async () => {
  await enter("merchant");
  await fail("re-sales-days/distinct-regional", "Fora do ar");
  draw(<SalesDashboardPage />);
  await screen.findByText("Fora do ar");
  // The figures depend on the regionals, so a failure there must hold back every request for them.
  // The retry then sets them going.
  expect(requests(SALES)).toEqual([]);
  await press("Tentar novamente");
  expect((await lastRequest(SALES)).query).toMatchObject({ company_id: "21", merchant_mode: "true" });
});

test("the invoices keep their year beyond the page, leave out rows of others, and need a vendor", async () => {
  // One year back, because the test presses "Período anterior" once.
  const year = new Date().getFullYear() - 1;
  await enter("master");
  const row = (created_year: number, created_month: number) => ({
    created_year,
    created_month,
    status_name: "Aprovado",
    sales_count: "2",
  });
  // The two rows of March add up to 2 + 2 = 4 although their counts are texts. The row of the
  // following year must not appear.
  answer("invoice-data/filter", [row(year, 3), row(year, 3), row(year + 1, 4)]);
  const { unmount } = draw(<InvoiceDashboard />);
  await press("Período anterior");
  unmount();
  draw(<InvoiceDashboard />);
  // One row for month 3: nothing for Rejeitado and Processando, then 4 for Aprovado. The year
  // survived the unmounting, or the rows would have been filtered out.
  expect(await columns("Evolução por Status")).toEqual([["3", "0", "0", "4"]]);
  expect((await lastRequest("invoice-data/filter")).query).toMatchObject({
    date_start: `${year}-01-01T00:00:00.000Z`,
    date_end: `${year}-12-31T23:59:59.999Z`,
    shop_group: ["Lojas Tamandi"],
  });
  workFor("merchant");
  await screen.findByText("O fornecedor escolhido não é válido.");
});

test("the figures of the last month are dimmed until those of the new one are there, or zeros", async () => {
  await enter("merchant");
  draw(<MerchantAdoptionSummary />);
  const card = screen.getByText("Qtd. de lojas sem vendas incentivadas");
  const stores = () => card.nextSibling?.textContent;
  // Waits for a total that is not zero; otherwise the "0 de 0" at the end could not be told from a
  // page that never loaded.
  await waitFor(() => expect(stores()).toMatch(/ de [1-9]/));
  const release = hold("cache-merchant-data/resume");
  await press("Período anterior");
  // The earlier figures stay on the page, marked as busy, for as long as the request is held.
  expect(card.closest("[aria-busy=true]")).not.toBeNull();
  release();
  await waitFor(() => expect(card.closest("[aria-busy=true]")).toBeNull());
  // An empty answer must replace the earlier figures with zeros instead of leaving them there.
  answer("cache-merchant-data/resume", []);
  await press("Período anterior");
  await waitFor(() => expect(stores()).toBe("0 de 0"));
});

test.each([
  ["is refused", () => fail("embed-chart/7", "Fora do ar"), "Fora do ar"],
  ["is missing", () => answer("embed-chart/7", {}), /Não foi possível/],
])("the wait for an embedded chart ends when its address %s", async (_, arrange, message) => {
  await enter("master");
  await arrange();
  draw(<EmbeddedChart7Page />);
  await screen.findByText(message);
  // The message alone is not enough: the busy overlay has to go as well.
  await waitFor(() => expect(screen.queryByText("Aguarde...")).toBeNull());
});

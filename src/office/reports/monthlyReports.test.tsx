/*
 * Tests the monthly reports from the outside: they log in, open a route in a sandbox, and look at
 * the headings, tabs, links and recorded requests. The small helpers read the document at the
 * moment they are called, so a test must first wait for rows, a request or a heading. The clock is
 * fixed in May 2026, which keeps the starting month the same in every run.
 */
import { act, cleanup } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import {
  answer,
  button,
  draw,
  enter,
  fail,
  lastRequest,
  logInAs,
  open,
  press,
  requests,
  rows,
  screen,
  user,
  waitFor,
  workFor,
} from "sandbox/testing";
import { legacySite } from "shared/settings";
import { expect, test, vi } from "vitest";
import { LegacySystemReportLinks } from "./legacy/LegacySystemReportLinks";
import { SalesReportPage } from "./vendor/SalesReportPage";
import { VendorReportRoutes } from "./vendor/VendorReportRoutes";

// On the first day of a month the sandbox has nothing to show for it.
vi.hoisted(() => vi.setSystemTime("2026-05-20T15:00:00Z"));

const openReports = (path = "") =>
  open([{ path: "/vendor", component: VendorReportRoutes }], `/vendor${path}`);
/**
 * Reads what is in the document now and does not wait. Finding nothing gives an empty list, not an
 * error.
 */
const texts = (selector: string) =>
  [...document.querySelectorAll(selector)].map(({ textContent }) => textContent);
const headers = () => texts("th");
const tabs = () => texts("[role=tab]");
const chooseTab = async (name: string | RegExp) => user.click(await screen.findByRole("tab", { name }));
/**
 * Gives the filter of the latest request for a report, which shows what was asked for, not what
 * was drawn.
 */
const asked = async (report: string) =>
  (await lastRequest(`GET reports-controller/${report}`)).query.filter.where;
const address = async (name: string) => (await screen.findByRole("link", { name })).getAttribute("href");

const POINTS = "Relatório de Registro de Pontos";

// The count catches a column gained or lost that the few named headings would miss, and the absent
// heading tells the set apart from a similar one.
test.each([
  // The company, the application, the tab · the number of columns, some that are there, one that is not.
  ["Aurik", "vek", POINTS, 45, ["Foto para validação", "Chave de acesso"], "Email"],
  ["Vek Eletro", "lumora", POINTS, 44, ["Status Usuário", "Data BOV", "Email"], "Valor Produto"],
  ["Brantel", "lumora", POINTS, 38, ["Multiplicador", "Aplicativo"], "Hora Registro"],
  ["Vek Eletro", "lumora", /hierarquia/, 41, ["Hierarquia", "Status Usuário"], "Gerente do Varejo"],
  ["Quenby", "lumora", /hierarquia/, 37, ["Pontos", "hierarquia"], "Aplicativo"],
  ["Vek Eletro", "brantel", "Pagamentos", 38, ["Quantidade"], "Cpf Gerente pontuado"],
  ["Brantel", "vek", "Pagamentos", 39, ["Cpf Gerente pontuado"], "Quantidade"],
  ["Brantel", "lumora", "USUÁRIOS", 28, ["Ano Último Acesso", "Perfil"], "Último Acesso"],
  ["Aurik", "brantel", "RANKING", 25, ["Último Acesso"], "Perfil"],
])(
  "%s in the application %s has the columns of its %s",
  async (company, realm, tab, count, present, absent) => {
    await enter("master", { company, realm });
    openReports();
    await chooseTab(tab);
    await rows();
    // Polled, because the set of columns may still settle after the first rows are there. The two
    // checks below can then read the headings once.
    await waitFor(() => expect(headers()).toHaveLength(count));
    expect(headers()).toEqual(expect.arrayContaining(present));
    expect(headers()).not.toContain(absent);
  },
);

test("a vendor without campaigns has its partner's sales, by hierarchy with a row for each superior", async () => {
  await enter("master", { company: "Orvalho" });
  openReports();
  await chooseTab(/hierarquia/);
  await press("Período anterior");
  // Finds the cell by its heading, so columns added before it do no harm. If the heading were
  // missing, `indexOf` would give -1, every level would be undefined and the check would fail.
  const levels = (await rows()).map((cells) => cells[headers().indexOf("Hierarquia")]);
  expect(levels).toEqual(expect.arrayContaining(["N0", "N1"]));
});

test("the points report follows the company with its rows, its set of columns and its own ones", async () => {
  await enter("master", { company: "Aurik" });
  // The first row has a key and a date of 0, the second a text that is not valid JSON. The
  // expected cells show that 0 stays blank instead of becoming a day in 1970, and that the broken
  // text blanks its own cells without stopping the grid.
  answer("GET reports-controller/points", [
    { customField: JSON.stringify({ inputDetail: { accessKey: "3524", invoiceDate: 0 } }) },
    { customField: "{quebrado" },
  ]);
  openReports();
  expect((await rows()).map((cells) => cells.slice(-2))).toEqual([
    ["3524", ""],
    ["", ""],
  ]);

  // Changes the company while the report is open, so the same mounted screen has to replace its
  // columns and ask again.
  act(() => workFor("Brantel"));
  await waitFor(() => expect(headers()[2]).toBe("Multiplicador"));
  expect(headers()).not.toContain("Chave de acesso");
  // `toMatchObject` lets each filter hold more keys but needs the arrays to be equally long, so
  // this also proves that there were just two requests, one for each company.
  expect(requests("GET reports-controller/points").map(({ query }) => query.filter.where)).toMatchObject([
    { companyId: 2 },
    { companyId: 3, date: expect.any(Number) },
  ]);
});

test("without the records of the realms the points report has its usual columns", async () => {
  await enter("master", { company: "Brantel" });
  await fail("GET vendors/realm");
  openReports();
  await rows();
  // The table above expects this heading to be absent for the same company, so finding it shows
  // that the usual set took over.
  expect(headers()).toContain("Hora Registro");
});

test("each report keeps its own month, until the next user comes", async () => {
  await enter("master");
  openReports();
  const { month } = await asked("points");
  await press("Período anterior");
  const earlier = (await asked("points")).month;
  expect(earlier).not.toBe(month);

  await chooseTab(/hierarquia/);
  // Both tabs ask the same endpoint and `groupByPoint` tells them apart. The month is still the
  // starting one, although the first tab has moved back.
  expect(await asked("points")).toMatchObject({ month, groupByPoint: true });
  // Unmounts everything and opens the reports again: the earlier month is still there, so it
  // cannot live in the component's state.
  cleanup();
  openReports();
  expect((await asked("points")).month).toBe(earlier);

  await logInAs("admin");
  openReports();
  expect((await asked("points")).month).toBe(month);
});

test("a tab that the next company does not have gives way to the first", async () => {
  await enter("adminOfTwo", { company: "Brantel" });
  openReports();
  await chooseTab(/hierarquia/);
  act(() => workFor("Vek"));
  expect(tabs()).toEqual([`${POINTS} (RRP)`, "Pagamentos", "RANKING"]);
  // The request must be the plain one of the first tab, not one left over from the hierarchy tab.
  expect(await asked("points")).not.toHaveProperty("groupByPoint");
});

test("without a vendor nothing is asked for", async () => {
  await enter("merchant");
  // Both screens are drawn into one document, so each message can be looked up in turn.
  // `getByText` throws if its text is missing or stands there twice.
  openReports("/legacy");
  draw(<SalesReportPage />);
  screen.getByText("O fornecedor escolhido não é válido.");
  screen.getByText("Solicite permissão");
  expect(requests()).toEqual([]);
});

// The merchant's 25 columns are the master's 29 less the region and three supervisor columns, and
// the ranking tab goes as well.
test.each([
  ["master", "vek", ["RRP", "RRV", "Ranking"], "rrp", 29],
  ["merchantOfVek", "vek", ["RRP", "RRV"], "rrp", 25],
  ["master", "brantel", ["RRP", "Relatório de Usuários", "Relatório de trocas"], "rrp-pos", 29],
])(
  "the older reports of %s of %s follow the user's own realm and role",
  async (account, realm, labels, report, count) => {
    await enter(account, { company: "Vek Eletro" });
    // The company is the same in all three cases and only the realm is overwritten, so a
    // difference in tabs cannot come from the company.
    runInAction(() => Object.assign(UserStore.logged!, { realm }));
    openReports();
    await press("clique aqui");
    // Compares the whole list of keys, so a company id in the filter would fail here.
    expect(Object.keys(await asked(report))).toEqual(["year", "month"]);
    await rows();
    expect([tabs(), headers().length]).toEqual([labels, count]);
  },
);

test("Brantel's older reports are files, of any month up to the end of 2018", async () => {
  await enter("master", { company: "Brantel" });
  openReports("/legacy");
  await press(/^RRP/);
  expect((await button("Próximo período")).disabled).toBe(true);
  // Twelve steps back from December 2018 lead to December 2017, and one step forward to January
  // 2018. The path therefore shows both the change of year and the month written with two digits.
  for (let step = 0; step < 12; step++) await press("Período anterior");
  await press("Próximo período");
  const file = await address("Baixar RRP");
  expect(file).toBe("/s3/img/old_reports/RRP-BRANTEL-01-2018.csv");
  expect(await (await fetch(file!)).text()).toContain("/01/2018;");

  // Opening a second section must close the first, which `aria-expanded` tells.
  await press(/^Usuários/);
  expect((await button(/^RRP/)).getAttribute("aria-expanded")).toBe("false");
});

test("the older site is offered only when all of its settings are there", async () => {
  // Changes the shared settings object in place. The second half relies on the address and user
  // set here and adds only the profile.
  Object.assign(legacySite, { address: "https://antigo.exemplo.com.br", userId: "7", profileId: "" });
  draw(<LegacySystemReportLinks />);
  screen.getByText("O acesso ao sistema anterior não está configurado.");
  cleanup();

  legacySite.profileId = "12";
  draw(<LegacySystemReportLinks />);
  // Takes the month from the navigator, so the links are held against what the user sees. They are
  // compared as whole strings, and the order of the parameters counts too.
  const [mes, ano] = screen.getByText(/^\d\d\/\d{4}$/).textContent!.split("/");
  expect([await address("RRP"), await address("Ranking")]).toEqual([
    `https://antigo.exemplo.com.br/system/relatorios/relatorioGlobaltxtRRP.php?idLogado=7&ano=${ano}&tipoRel=2&mes=${mes}&usua_perf_id=12`,
    `https://antigo.exemplo.com.br/classes/DB_Relatorio_Global.php?idLogado=7&ano=${ano}&tipoRel=4&mes=${mes}`,
  ]);
});

/*
 * Checks the campaign report, the overview and the cards, from plain calculations up to whole
 * screens. The first tests call the date and funnel functions directly, with numbers that can be
 * worked out by hand. The later ones log in, open a route and act through buttons and tabs, with
 * answers replaced, failed or held where a case needs it. Requests are read back to check what was
 * asked for. Most of the waiting is there so that a check on something absent does not pass merely
 * because the page is still loading.
 */
import { act } from "@testing-library/react";
import { RouterStore } from "@trevon/core";
import { runningTotals } from "draft/charts/sums";
import {
  answer,
  button,
  dialog,
  draw,
  enter,
  fail,
  hold,
  lastRequest,
  logInAs,
  open,
  press,
  requests,
  rows,
  screen,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { campaignDays } from "shared/campaign/campaignTime";
import { type CampaignStatusResume, currentCompanyId } from "stores";
import { expect, test } from "vitest";
import { CampaignRoutes } from "../CampaignRoutes";
import { CampaignCardsRoutes } from "../overview/CampaignCardsRoutes";
import { resolveStatus } from "../overview/resolveStatus";
import { BudgetChart } from "./charts";
import { dailyValues, projection } from "./dailyFigures";
import { funnelStages } from "./figures";

const routes = [
  { path: "/list", component: CampaignRoutes },
  { path: "/cards", component: CampaignCardsRoutes },
];
const MAY = { campaignStart: "2026-05-01T00:00:00Z", campaignEnd: "2026-05-10T23:59:59Z" };

// The rows sit on the edges of the period: a second before the start, the start itself and a
// second after the end. The last one lies within the period, to show that a disabled campaign is
// reported as such there.
test.each([
  ["2026-04-30T23:59:59Z", true, "Programada"],
  [MAY.campaignStart, true, "Ativa"],
  ["2026-05-11T00:00:00Z", true, "Expirada"],
  ["2026-05-05T00:00:00Z", false, "Desabilitada"],
])("at %s a campaign with enabled %s is %s", (now, enabled, status) => {
  expect(resolveStatus({ ...MAY, enabled }, Date.parse(now))).toBe(status);
});

// In the second row the end has an earlier time of day than the start. Counting full spans of 24
// hours would lose May 10, yet ten days are expected in both rows.
test.each([
  ["00:00", "23:59"],
  ["10:30", "02:00"],
])("the days of a chart are all from %s to %s, their figures stop at the last reported one", (start, end) => {
  const days = campaignDays({
    campaignStart: `2026-05-01T${start}:00Z`,
    campaignEnd: `2026-05-10T${end}:00Z`,
  });
  // The dates carry a time, while the days are compared by their first ten characters.
  const data = [2, 0, 4, 2].map((count, day) => ({ date: `2026-05-0${day + 1} 00:00:00`, count }));
  // The entry of May 2 is taken out, and its day still yields 0 because a later day is reported.
  expect(dailyValues(days, data.toSpliced(1, 1))).toEqual([2, 0, 4, 2]);
  expect(runningTotals(dailyValues(days, data))).toEqual([2, 2, 6, 8]);
  // The average is 8 sales over 4 reported days, so 2 a day, which leads to 20 on the tenth day.
  expect(projection(days, data)).toEqual([2, 4, 6, 8, 10, 12, 14, 16, 18, 20]);
  expect([dailyValues(days, []), projection(days, [])]).toEqual([[], []]);
});

test("the funnel leaves out the stages that nobody is in", () => {
  // Chosen to meet the edges of the funnel: 5 - 7 is negative and 4 - 4 is zero, so both stages
  // must vanish, while 7 - 4 leaves 3.
  const resume = {
    notVisualizedCount: 0,
    activeNotVisualizedCount: 4,
    participantsCount: 5,
    usersWithSalesCount: 7,
    usersWithSalesCountValid: 4,
    usersWithSalesCountPayd: 4,
  } as CampaignStatusResume;
  // The first user has no campaign entry and must not be counted under a status; the second makes
  // up the single rejection.
  const absent: any[] = [{ campaignUsers: [] }, { campaignUsers: [{ campaignUserStatusId: 3 }] }];
  expect(funnelStages(resume, absent, false)).toEqual([
    ["Não visualizada - Usuários ativos", 4],
    ["Rejeita", 1],
    ["Participa - Com venda processando ou rejeitada", 3],
    ["Participa - Com prêmio entregue", 4],
  ]);
});

test("the budget bars are paged by ten, within their ends", async () => {
  const data = Array.from({ length: 23 }, () => 1);
  draw(<BudgetChart series={[data.map((_, i) => `Loja ${i}`), { data }, { data }]} />);
  // Going back from the first page must leave the offset at 0 rather than make it negative.
  await press("Período anterior");
  screen.getByText("1 - 10 de 23");
  // Two presses reach the third page; the last one has no bars left to move to and must change
  // nothing.
  for (const _ of [1, 2, 3]) await press("Próximo período");
  screen.getByText("21 - 30 de 23");
});

test("the overview asks for a month's campaigns with its bounds crossed, and for its users the usual way", async () => {
  await enter("master");
  open(routes, "/list");
  await rows();
  await screen.findByText(/^Totalizando \d/);
  await press("Período anterior");
  // The first request belongs to the month shown on opening. Waiting for the second makes sure
  // that the filter and date read below are those of the month before.
  await waitFor(() => expect(requests("campaigns/overview")).toHaveLength(2));
  // A campaign overlaps a month when it starts before the month ends and ends after the month
  // starts. Hence the bound under campaignStart is the late one, and the bound under campaignEnd
  // the early one.
  const { campaignStart, campaignEnd } = (await lastRequest("reports-controller/campaign-overviews")).query
    .filter.where;
  expect(campaignStart).toMatch(/T23:59:59.999Z$/);
  expect(campaignEnd).toBe(`${requests("campaigns/overview")[1]!.query.date.slice(0, 7)}-01T00:00:00.000Z`);

  await user.click(screen.getByRole("tab", { name: "Participantes" }));
  workFor("merchant");
  // The table of the former company has to be gone first, or the last request could still be the
  // one sent for it.
  await waitFor(() => expect(screen.queryByText("Total de registros")).toBeNull());
  const { where } = (await lastRequest("reports-controller/campaign-users")).query.filter;
  // The user report takes the same two bounds uncrossed, so the early one is its dateStart.
  expect(where).toMatchObject({ dateStart: campaignEnd, dateEnd: campaignStart });
  expect(where.companyId).not.toBe(2);
});

test("the cards of a month take in the disabled campaigns on request", async () => {
  await enter("master");
  open(routes, "/cards");
  const card = within((await screen.findByText(/^38 - Meta TV/)).closest("article")!);
  await press("Meta", card);
  await card.findByRole("heading", { name: "Usuário" });
  // Checked before the box is ticked, so that finding the campaign afterwards can be put down to
  // the tick.
  expect(screen.queryByText(/^70 - /)).toBeNull();
  await user.click(screen.getByLabelText("Mostrar campanhas desativadas"));
  await screen.findByText(/^70 - Tablet por pontos/);

  // Neither target groups nor products are given here, and the card must still be drawn with its
  // name.
  answer("GET campaigns", [
    { id: 9, internalName: "Sem nada", campaignTargetGroups: null, productCampaigns: null },
  ]);
  await press("Período anterior");
  await screen.findByText("9 - Sem nada");
});

test("a report tells how far each participant is from the target, and outlives a figure that fails", async () => {
  await enter("master");
  // Ana has 2 of 8 units, which makes 25.00%; her amount of 100 must not enter the rate. Bia has
  // no target, so her rate falls back to 0.00%.
  answer("reports-controller/campaign-users", [
    { id: 1, user: "Ana", target: 8, countPre: 2, sumPrice: 100 },
    { id: 2, user: "Bia", target: null, countPre: 3 },
  ]);
  // One failing chart must not take the page with it: counters and budget are awaited beside its
  // message, and a retry then brings the chart back.
  await fail("campaigns/38/sales-chart", "Fora do ar");
  open(routes, "/list/38");
  const cells = async (name: string) => (await screen.findByText(name)).closest("tr")!.textContent;
  expect(await cells("Ana")).toMatch(/8 unidades.*25\.00%/);
  // The dash is not a minus sign but the text of a neighbouring cell, since the row is read as one
  // string.
  expect(await cells("Bia")).toMatch(/-0\.00%$/);
  await screen.findByText("Vendas aprovadas");
  await screen.findByText("Limite de orçamento");
  await screen.findByText("Fora do ar");
  await press("Tentar novamente");
  await screen.findByRole("button", { name: "Projeção" });

  await press("Editar campanha");
  expect(RouterStore.pathname).toBe("/campaigns/list/edit/38");
});

test("only those who advertise a campaign may edit it, and a master", async () => {
  await enter("adminOfTwo", { company: "Brantel" });
  // The company is read after logging in, so that the campaign belongs to the one this admin
  // starts in.
  answer("GET campaigns", [{ id: 9, companyId: currentCompanyId(), internalName: "Chip na mão" }]);
  open(routes, "/list/9");
  await button("Editar campanha");
  act(() => workFor("Vek"));
  // The name shows that the page is drawn for the other company; without this wait, the missing
  // button could just mean that nothing is there yet.
  await screen.findByText("Chip na mão");
  expect(screen.queryByRole("button", { name: "Editar campanha" })).toBeNull();
  await logInAs("master", "Vek");
  open(routes, "/list/9");
  await button("Editar campanha");
});

test("the report of a quiz has its own counters and no sales", async () => {
  await enter("master");
  open(routes, "/list/45");
  await screen.findByText("Não responderam");
  await screen.findByText("Respostas Corretas");
  // Comes after the quiz texts have appeared, so that the absence of sales is seen on a filled
  // page.
  expect(screen.queryByText(/^Vendas/)).toBeNull();
});

test("a filter of the audience never shows or exports the values of the one before", async () => {
  await enter("master");
  open(routes, "/list/70");
  await press("Ver Audiência");
  const report = await dialog();
  await press("Estado", report);
  await report.findByText("São Paulo");
  // Holding the next answer keeps the gap between two filters open long enough to look at it.
  const release = hold("audiences/*/resolve-values/*");
  await press("Cargo", report);
  await waitFor(() => expect(report.queryByText("São Paulo")).toBeNull());
  // While the new values are on their way there is nothing that matches the chosen filter, so the
  // export must wait.
  expect((await button("Baixar Relatório", report)).disabled).toBe(true);
  release();
  await report.findByText("GERENTE");
  await fail("audiences/*/resolve-values/*/export");
  await press("Baixar Relatório", report);
  const { query } = await lastRequest("audiences/*/resolve-values/*/export");
  // Though the export fails, its request shows that the columns follow the new filter and not the
  // former one.
  expect(query.columns).toEqual([{ title: "cargo", field: "cargo" }]);
  await screen.findByText("Atenção!");
});

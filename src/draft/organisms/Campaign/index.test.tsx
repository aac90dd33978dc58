/*
 * Tests the campaign cards and their neighbours, the budget card, the range table and the element
 * target, through the text they render. Participations are built in the store with participate,
 * get their results written in by withResults instead of from a request, and are drawn with
 * drawCard; figureOf then reads a number by its label. Router and clock are shared between tests
 * and are reset around each of them.
 */
import { act } from "@testing-library/react";
import { RouterStore } from "@trevon/core";
import { runInAction } from "mobx";
import type { ComponentProps } from "react";
import { draw, enter, screen, user, waitFor } from "sandbox/testing";
import { wallClock } from "shared/campaign/campaignTime";
import {
  type CampaignElement,
  type CampaignRecord,
  type CampaignUser,
  type CampaignUserModel,
  campaignElementDataStore,
  campaignUsersStore,
  type TargetProgress,
  type UserRecord,
} from "stores";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import CampaignBudgetCard from "../CampaignBudgetCard";
import CampaignElementTarget from "../CampaignElementTarget";
import TargetRangeTable from "../TargetRangeTable";
import Campaign from ".";

/**
 * Gives a time relative to now, in the form the records carry; a negative count lies in the past.
 */
const hours = (count: number) => new Date(wallClock() + count * 3_600_000).toISOString();

/** A participation that the backend does not know, so that the figures stay as they are given here. */
function participate(key: string, campaign: Partial<CampaignRecord> = {}, own: Partial<CampaignUser> = {}) {
  // Own values replace the defaults, and the campaign is merged last and separately, so a test
  // names only the fields it is about. The default end is 480 hours, or 20 days, ahead.
  return campaignUsersStore.build({
    id: 99_999,
    ...{ eligible: true, target: 8, count: 2, countPre: 4, balance: 80, reward: 30 },
    ...own,
    campaign: {
      id: 7,
      name: "Semana da TV",
      internalName: "TV 05/26",
      campaignEnd: hours(480),
      campaignType: { id: 1, key, name: "Tipo" },
      ...campaign,
    } as CampaignRecord,
  });
}

/**
 * The rate is given, not computed: target(0.2) still says 4 of 8. More is spread last and can
 * replace any of these fields, as with a target of 1.
 */
const target = (rate: number, group: object = {}, more: object = {}) =>
  ({ rate, current: 4, target: 8, targetGroup: group, ...more }) as TargetProgress;

/**
 * Writes to observable state, hence the action. Cards already drawn follow the change, which is
 * why later calls are wrapped in act.
 */
const withResults = (campaignUser: CampaignUserModel, results: Partial<CampaignUserModel>) =>
  runInAction(() => Object.assign(campaignUser, results));

/**
 * Campaign and participation come after the props, so that they belong together whatever a test
 * passes.
 */
const drawCard = (
  campaignUser: CampaignUserModel,
  props: Partial<Omit<ComponentProps<typeof Campaign>, "campaign" | "notAccepted">> = {},
) => draw(<Campaign {...props} campaign={campaignUser.g("campaign")!} campaignUser={campaignUser} />);

/**
 * Relies on the value standing right after its label in CampaignStatsRow. getByText throws when
 * the label is absent or occurs twice, so two cards with the same label cannot be read this way.
 */
const figureOf = (label: string) => screen.getByText(label).nextElementSibling!.textContent;

beforeAll(() => enter("seller"));
// The route outlives a test, and a card that was clicked would leave its path to the next one.
beforeEach(() => RouterStore.replace("/"));
// Runs after a failed test as well, so that fake timers do not stall the waitFor of the tests that
// follow.
afterEach(() => vi.useRealTimers());

const percentage = { customOptions: { percentagePoints: true } };

// The table is evaluated while the tests are collected, so these participations are built before
// beforeAll has run.
test.each<[string, CampaignUserModel, Record<string, string>]>([
  ["sales", participate("VENDEU_GANHOU"), { Vendas: "4", Acúmulo: "80" }],
  ["invited friends", participate("CONVIDE_AMIGO"), { Convites: "4", Acúmulo: "80" }],
  ["tries at a quiz", participate("QUIZ"), { Tentativas: "4", Acúmulo: "80" }],
  [
    "a place in the ranking",
    participate("RANKING", {}, { position: 3 }),
    { Posição: "3º", Participando: "12" },
  ],
  [
    "the share of a target",
    participate("RANKING", percentage, { reward: 170, target: 200 }),
    { "% Meta": "85.00" },
  ],
  ["no share without a target", participate("RANKING", percentage, { target: 0 }), { "% Meta": "-" }],
  ["no points as none", participate("RANKING_LOJA", {}, { reward: 0 }), { Pontos: "0" }],
  ["the sales while no points are known", participate("RANKING", {}, { reward: null }), { Pontos: "4" }],
  ["a manager's ranking", participate("RANKING", {}, { isManager: true }), { Elegíveis: "12" }],
  [
    "a store's target",
    participate("META_LOJA", {}, { eligible: false }),
    { Progresso: "60%", Provisionado: "30" },
  ],
  ["ranges, ticks left out", participate("META_FAIXA"), { Progresso: "20%", Acúmulo: "30" }],
  [
    "sales until eligible",
    participate("VENDEU_GANHOU", { hasEligibility: true }, { eligible: false }),
    { Vendas: "4", Provisionado: "30" },
  ],
  [
    "a ranking until eligible",
    participate("RANKING", { hasEligibility: true }, { target: 0 }),
    { Posição: "-", Participando: "12" },
  ],
])("a card shows %s", (_, campaignUser, figures) => {
  // Every case gets the same two targets. Their mean is (1 + 0.2) / 2 = 60%, as expected of the
  // store's target; the range card leaves out the one with a single unit and comes to 20%.
  withResults(campaignUser, {
    participantsCountResult: 12,
    resolveTargetResult: [target(1, {}, { target: 1 }), target(0.2)],
  });
  drawCard(campaignUser);
  for (const [label, value] of Object.entries(figures)) expect(figureOf(label)).toBe(value);
});

test("a circular target counts what was reached instead of a share", () => {
  const campaignUser = participate("META");
  withResults(campaignUser, { resolveTargetResult: [target(0.5, { isCircular: true })] });
  drawCard(campaignUser);
  // This is the count of 2 from the defaults; the rate of 0.5 would have read 50%.
  expect(figureOf("Progresso")).toBe("2");
});

test("own figures of a campaign take the place of the usual ones, unless they are for the detail only", () => {
  // The element's own value is 0 and the participant's is 3, so the expected 3 proves which of the
  // two is shown, and also brings the label into the plural.
  const resume = (showOnly?: string) =>
    ({
      type: "RESUME",
      data: { label: "prova", value: 0, showOnly },
      campaignElementData: [{ data: { value: 3 } }],
    }) as CampaignElement;
  drawCard(participate("PERSONALIZADA", { campaignElements: [resume()] }));
  expect(figureOf("provas")).toBe("3");
  expect(screen.queryByText("Vendas")).toBeNull();
  // The first card is still in the document. Its lack of "Vendas", checked just before, is what
  // makes the label below unambiguous.
  drawCard(participate("PERSONALIZADA", { campaignElements: [resume("DETAIL")] }));
  expect(figureOf("Vendas")).toBe("4");
});

test("a campaign counts down to its end and then offers no sale", () => {
  // Has to come before the end is computed, so that wallClock and the ticking of the card follow
  // the same faked time.
  vi.useFakeTimers();
  const campaignInput = { id: 6, key: "QUIZ", name: "" };
  drawCard(
    participate("VENDEU_GANHOU", {
      campaignEnd: new Date(wallClock() + 90_000).toISOString(),
      campaignInput,
    }),
  );
  // The end lies 90 seconds ahead, so one second later 1:29 is left.
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.getByRole("timer").textContent).toBe("0:01:29");
  expect(screen.getByText("Registrar venda")).toBeTruthy();
  // Makes 91 seconds in all, one past the end.
  act(() => vi.advanceTimersByTime(90_000));
  expect(screen.getByText("Campanha encerrada")).toBeTruthy();
  expect(screen.queryByText("Registrar venda")).toBeNull();
});

// The columns are the type, the participant's own values, the test user being viewed and the path
// after the click. With a viewed user the path stays at the "/" set before each test.
test.each([
  ["META", {}, undefined, "/campaign/7"],
  ["QUIZ", {}, undefined, "/quiz/7"],
  ["QUIZ", { isManager: true }, undefined, "/campaign/7"],
  ["META", {}, { id: 4 } as UserRecord, "/"],
  ["QUIZ", {}, { id: 4 } as UserRecord, "/"],
])(
  "a tap on the card of a %s leads on, but not from the view of a test user: %#",
  async (key, own, viewed, path) => {
    drawCard(participate(key, {}, own), { user: viewed });
    await user.click(screen.getByText("Semana da TV"));
    expect(RouterStore.pathname).toBe(path);
    // The id with the internal name appears only in the view of a test user.
    expect(Boolean(screen.queryByText("7 - TV 05/26"))).toBe(Boolean(viewed));
  },
);

test("on the last day of a boost the countdown runs to its end", () => {
  vi.useFakeTimers();
  // The boost ends in 2 hours and the campaign in 480, so the expected 2:00:00 can only come from
  // the boost. The faked clock stands still, which makes it exact.
  const productBoosts = [{ boostStart: hours(-1), boostEnd: hours(2), rate: 2 }];
  drawCard(
    participate("VENDEU_GANHOU", { productCampaigns: [{ reward: 5, productBoosts }] } as CampaignRecord),
  );
  expect(screen.getByRole("timer").textContent).toBe("2:00:00");
});

test("figures that cannot be loaded end their wait", async () => {
  // No results are written in here, so the requests run and fail for the unknown participation.
  // This card asks for both targets and budget and the next two for one of them each, hence two
  // messages of either kind.
  drawCard(participate("RANKING", { hasEligibility: true, hasBudget: true }));
  draw(<CampaignBudgetCard campaignUser={participate("META")} />);
  draw(<TargetRangeTable campaignUser={participate("META_FAIXA")} />);
  await waitFor(() => {
    expect(screen.getAllByText("Não foi possível carregar as metas.")).toHaveLength(2);
    expect(screen.getAllByText("Não foi possível carregar o orçamento.")).toHaveLength(2);
  });
  await waitFor(() => expect(figureOf("Participando")).toBe("-"));
});

test("a range card has the block of the eligibility too", () => {
  const campaignUser = participate("META_FAIXA", { hasEligibility: true });
  withResults(campaignUser, { resolveTargetResult: [target(0, {}, { notDefined: true })] });
  // textContent joins the legend and the warning without a space between them.
  expect(drawCard(campaignUser).container.textContent).toContain(
    "ElegibilidadeFoi encontrada uma inconsistência",
  );
});

test("a card of an unknown type asks for a newer application", () => {
  drawCard(participate("NOVIDADE"));
  expect(screen.getByText(/^Atualize o seu aplicativo/)).toBeTruthy();
});

test("targets show what is reached, how often, and what is wrong with them", () => {
  const campaignUser = participate("META", { hasEligibility: true });
  // One case each: a circular target reached twice, a hidden one and one that is not defined. The
  // figure 777 occurs only in the hidden one, so its absence shows that no bar was drawn for it.
  withResults(campaignUser, {
    resolveTargetResult: [
      target(0.5, { prefix: "<b>R$</b> ", sufix: " mil", isCircular: true }, { circularMultiplier: 2 }),
      target(0, { extra: { hidden: true } }, { target: 777 }),
      target(0, {}, { notDefined: true }),
    ],
  });
  const { container } = drawCard(campaignUser);
  // The tags of the prefix are gone, and the space before the unit has become a narrow no-break
  // one.
  expect(container.textContent).toContain("R$ 4/R$ 8\u202fmil");
  expect(container.textContent).toContain("2xVocê atingiu a meta 2 vezes.");
  expect(container.textContent).toContain("Foi encontrada uma inconsistência com suas metas.");
  expect(container.textContent).not.toContain("777");

  // A single target instead of a list is also accepted as a result. As NO_TARGET is filtered out,
  // the list is empty and the block vanishes with its legend.
  act(() =>
    withResults(campaignUser, { resolveTargetResult: target(0, { indicatorRenderer: "NO_TARGET" }) }),
  );
  expect(screen.queryByText("Meta")).toBeNull();
});

// The columns are the case, the element, the participant's stored data and the text expected. Null
// stands for a participant without data, who gets the element's own target or a dash.
test.each<[string, Partial<CampaignElement>, unknown, string]>([
  [
    "the participant's own figures",
    { type: "PROGRESS_BAR", data: { sufix: " un." } },
    { current: 250, target: 1000 },
    "250/1.000\u202fun.",
  ],
  ["the target of everybody", { type: "PROGRESS_BAR", data: { target: 10 } }, null, "0/10"],
  ["that there is no target", { type: "PROGRESS_BAR", data: {} }, null, "Meta não encontrada"],
  [
    "the rows of a table",
    { type: "TABLE", data: { columns: [{ field: "a", label: "A" }] } },
    [
      { a: 1, b: 0 },
      { a: 2, b: 3 },
    ],
    "A 1-23",
  ],
  ["an empty table", { type: "TABLE", data: { columns: [{ field: "a", label: "A" }] } }, null, "A -"],
])("an element shows %s", async (_, element, data, text) => {
  // The expected texts differ in length, which gives each case its own id and keeps stored data
  // from one case out of another. A new case needs a text of another length.
  const id = 5000 + text.length;
  if (data)
    await campaignElementDataStore.build({ userId: 1, campaignElementId: id, data: data as any }).save();
  // The element of the case is spread last and replaces the empty type and data.
  const { container } = draw(
    <CampaignElementTarget element={{ id, visibleInCard: true, data: null, type: "", ...element }} dense />,
  );
  await waitFor(() => expect(container.textContent).toContain(text));
});

test("a ladder names its steps, their rules and prizes", () => {
  const campaignUser = participate("META_FAIXA");
  const step = (at: number) => ({
    target: at,
    targetText: `${at}x`,
    ruleDescription: `regra ${at}`,
    awardDescription: `prêmio ${at}`,
  });
  // With this method the rate is what counts: 0.85 reads as 85% and the highest step, 1, as 100%.
  const group = { targetCalculationMethod: { key: "RANGE_RATE" }, sufix: "%" };
  withResults(campaignUser, {
    resolveTargetResult: [target(0.85, group, { targetRanges: [step(0.5), step(1)] })],
  });
  const { container } = draw(<TargetRangeTable campaignUser={campaignUser} />);
  expect(container.textContent).toContain("85%/100%0.5x");
  // The first row is the heading; the steps follow in the order in which they were given.
  expect(screen.getAllByRole("row").map((row) => row.textContent)).toEqual([
    "RegraPrêmio",
    "regra 0.5prêmio 0.5",
    "regra 1prêmio 1",
  ]);
});

test("a ladder whose target is not known has not been reached", () => {
  const campaignUser = participate("META_FAIXA");
  // Known but without a target or ranges, which must end in a message and not in the failure to
  // load.
  withResults(campaignUser, { resolveTargetResult: [target(0, {}, { target: null, targetRanges: null })] });
  const { container } = draw(<TargetRangeTable campaignUser={campaignUser} />);
  expect(container.textContent).toContain("Não existe meta definida.");
});

import { ThemeProvider } from "@mui/material";
import { act, cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, Router, RouterStore } from "@trevon/core";
import { enter, fail } from "sandbox/testing";
import { campaignsStore, campaignUsersStore } from "stores";
import { afterEach, expect, test } from "vitest";
import { CampaignDetailScreen } from "./CampaignDetailScreen";
import { awardTarget } from "./RankingPrizesPanel";

const SELLER = "10000000108";
const MANAGER = "10000000280";
const NO_TARGET = /^Não existe meta definida para o seu usuário/;

/** By their names in the sandbox. */
const campaigns = { sales: 37, target: 38, daily: 42, ranking: 43, kitchen: 52, rejected: 67 };

function open(id: number) {
  RouterStore.replace(`/campaign/${id}`);
  render(
    <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
      <Router routes={[{ path: "campaign/:id", component: CampaignDetailScreen }]} />
    </ThemeProvider>,
  );
}
const section = async (name: string) => within(await screen.findByRole("region", { name }));

/** Answers what the path matches in place of the sandbox, and counts how often. */
function answer(path: RegExp, body: unknown) {
  const calls: string[] = [];
  const send = globalThis.fetch;
  globalThis.fetch = async (url, init) => {
    if (!path.test(String(url))) return send(url, init);
    calls.push(String(url));
    return Response.json(body);
  };
  return calls;
}

afterEach(() => {
  cleanup(); // the screen would load anew what is taken from it
  campaignUsersStore.forget({ availableResult: [] });
  campaignsStore.forget({ availableResult: [], managerAvailableResult: [] });
});

test("targets that cannot be loaded are not taken for missing ones, and can be asked for again", async () => {
  await enter(SELLER);
  await fail({ path: "campaign-users/*/resolve-target", message: "Fora do ar" });
  open(campaigns.target);
  expect((await screen.findByRole("alert")).textContent).toContain("Fora do ar");
  expect(screen.queryByText(NO_TARGET)).toBeNull();

  await userEvent.click(screen.getByRole("button", { name: "Tentar novamente" }));
  expect(await (await section("Meta")).findByText("TVs vendidas")).toBeTruthy();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a participant without a target is told so", async () => {
  await enter(SELLER);
  answer(/resolve-target/, []);
  open(campaigns.target);
  expect(await screen.findByText(NO_TARGET)).toBeTruthy();
});

test("the days of a daily target are asked for once, also when there are none yet", async () => {
  await enter(SELLER);
  const calls = answer(/campaign-users\/\d+\/detail/, []);
  open(campaigns.daily);
  expect(await (await section("Produtos")).findByText(/^Cooktop/)).toBeTruthy();
  expect(screen.getByText(/em breve sua meta diária será atualizada/)).toBeTruthy();
  expect(calls).toHaveLength(1);
});

test("a ranking shows its first places, and all of them on demand", async () => {
  await enter(SELLER);
  open(campaigns.ranking);
  const ranking = await section("Ranking");
  await ranking.findAllByText(/^[A-Z]\S+ [A-Z]\S+ [A-Z]/);
  expect(ranking.getAllByRole("row")).toHaveLength(1 + 5);
  await userEvent.click(ranking.getByRole("button", { name: "Ver tudo" }));
  const dialog = within(await screen.findByRole("dialog", { name: "Ranking" }));
  await dialog.findByRole("row", { name: /^6 / });
  expect(dialog.getAllByRole("row").length).toBeGreaterThan(10);
});

test("a manager sees stores and products, but no targets", async () => {
  await enter(MANAGER);
  open(campaigns.target);
  expect((await (await section("Produtos")).findAllByText(/^Smart TV/)).length).toBeGreaterThan(1);
  expect((await section("Lojas")).getAllByRole("row")).toHaveLength(1 + 3);
  expect(screen.queryByText("TVs vendidas")).toBeNull();
});

test("nothing of one campaign is left in the next", async () => {
  await enter(SELLER);
  open(campaigns.sales);
  await (await section("Produtos")).findAllByText(/^Smartphone/);
  act(() => RouterStore.push(`/campaign/${campaigns.kitchen}`));
  expect(screen.queryByText(/^Smartphone/)).toBeNull();
  expect(await (await section("Produtos")).findByText(/^Cooktop/)).toBeTruthy();
});

test.each([campaigns.rejected, 999])("campaign %s is not available", async (id) => {
  await enter(SELLER);
  open(id);
  expect(await screen.findByText("Essa campanha não está disponível.")).toBeTruthy();
});

test("what is sold of one product beyond its target does not unlock a prize", () => {
  const prize: any = {
    awardOption: { award: { name: "Notebook" } },
    target: {
      productTargets: [
        { target: 10, sales: 12 },
        { target: 5, sales: 3 },
      ],
    },
  };
  expect(awardTarget(prize)).toMatchObject({ reward: "Notebook", target: 15, currentSales: 13 });
});

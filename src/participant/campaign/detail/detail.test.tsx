/*
 * Runs the detail screen as a whole against the sandbox, plus one direct check of the prize
 * calculation. Each screen test enters as a seller or manager first, then sets up any special
 * answer or failure, and opens the campaign last, because opening is what triggers the requests.
 * Sections are found by their accessible region names, so the headings are part of what is tested.
 */
import { act } from "@testing-library/react";
import { RouterStore } from "@trevon/core";
import { answer, enter, fail, open, press, requests, screen, within } from "sandbox/testing";
import { expect, test } from "vitest";
import { CampaignDetailScreen } from "./CampaignDetailScreen";
import { awardTarget } from "./RankingPrizesPanel";

const NO_TARGET = /^Não existe meta definida para o seu usuário/;

/** By their names in the sandbox. */
const campaigns = { sales: 37, target: 38, daily: 42, ranking: 43, kitchen: 52, rejected: 67 };

/**
 * Mounts the screen under a route with an id parameter, since the screen takes its campaign from
 * the address and not from a prop.
 */
const openCampaign = (id: number) =>
  open([{ path: "campaign/:id", component: CampaignDetailScreen }], `/campaign/${id}`);
/**
 * Waits for the region to appear and limits later queries to it, so equal texts elsewhere on the
 * page do not match.
 */
const section = async (name: string) => within(await screen.findByRole("region", { name }));

test("targets that cannot be loaded are not taken for missing ones, and can be asked for again", async () => {
  await enter("seller");
  await fail("campaign-users/*/resolve-target", "Fora do ar");
  openCampaign(campaigns.target);
  expect((await screen.findByRole("alert")).textContent).toContain("Fora do ar");
  // A failed load must leave the targets unknown. If it left an empty list, the notice would
  // wrongly say that no target exists.
  expect(screen.queryByText(NO_TARGET)).toBeNull();

  await press("Tentar novamente");
  expect(await (await section("Meta")).findByText("TVs vendidas")).toBeTruthy();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a participant without a target is told so", async () => {
  await enter("seller");
  answer("campaign-users/*/resolve-target", []);
  openCampaign(campaigns.target);
  expect(await screen.findByText(NO_TARGET)).toBeTruthy();
});

// An empty answer is the risky case: code that takes "no days" for "not loaded yet" would ask
// again and again. Waiting for the products first gives such a repeat time to show up in the
// count.
test("the days of a daily target are asked for once, also when there are none yet", async () => {
  await enter("seller");
  answer("campaign-users/*/detail", []);
  openCampaign(campaigns.daily);
  expect(await (await section("Produtos")).findByText(/^Cooktop/)).toBeTruthy();
  expect(screen.getByText(/em breve sua meta diária será atualizada/)).toBeTruthy();
  expect(requests("campaign-users/*/detail")).toHaveLength(1);
});

test("a ranking shows its first places, and all of them on demand", async () => {
  await enter("seller");
  openCampaign(campaigns.ranking);
  const ranking = await section("Ranking");
  await ranking.findAllByText(/^[A-Z]\S+ [A-Z]\S+ [A-Z]/);
  // One heading row and the five places that the panel shows.
  expect(ranking.getAllByRole("row")).toHaveLength(1 + 5);
  await press("Ver tudo", ranking);
  const dialog = within(await screen.findByRole("dialog", { name: "Ranking" }));
  // Place 6 is beyond the panel's cut, so finding it proves that the dialog has loaded the longer
  // list.
  await dialog.findByRole("row", { name: /^6 / });
  expect(dialog.getAllByRole("row").length).toBeGreaterThan(10);
});

test("a manager sees stores and products, but no targets", async () => {
  await enter("manager");
  openCampaign(campaigns.target);
  expect((await (await section("Produtos")).findAllByText(/^Smart TV/)).length).toBeGreaterThan(1);
  // One heading row and three stores.
  expect((await section("Lojas")).getAllByRole("row")).toHaveLength(1 + 3);
  expect(screen.queryByText("TVs vendidas")).toBeNull();
});

test("nothing of one campaign is left in the next", async () => {
  await enter("seller");
  openCampaign(campaigns.sales);
  await (await section("Produtos")).findAllByText(/^Smartphone/);
  // The route changes while the screen stays mounted, so results in the shared store could carry
  // over. The next check runs at once, without waiting, to catch even a brief display of the old
  // products.
  act(() => RouterStore.push(`/campaign/${campaigns.kitchen}`));
  expect(screen.queryByText(/^Smartphone/)).toBeNull();
  expect(await (await section("Produtos")).findByText(/^Cooktop/)).toBeTruthy();
});

// Covers a campaign that exists in the sandbox list as rejected and an id that is not in that
// list; both have to end in the same message.
test.each([campaigns.rejected, 999])("campaign %s is not available", async (id) => {
  await enter("seller");
  openCampaign(id);
  expect(await screen.findByText("Essa campanha não está disponível.")).toBeTruthy();
});

test.each([
  ["lumora", true],
  ["vitrine", false],
])("in the realm %s a campaign can be abandoned: %s", async (realm, canAbandon) => {
  await enter("seller", { realm });
  openCampaign(campaigns.sales);
  // Waits until the page is drawn before looking for the button; otherwise its absence would prove
  // nothing.
  await section("Produtos");
  expect(screen.queryByRole("button", { name: "Abandonar campanha" }) !== null).toBe(canAbandon);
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
  // The first product counts 10 of its 12 sales and the second its 3, so 13 of 15. Counting all 15
  // sales would have met the target.
  expect(awardTarget(prize)).toMatchObject({ reward: "Notebook", target: 15, currentSales: 13 });
});

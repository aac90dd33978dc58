/*
 * Exercises campaigns, audiences, validation batches, boosts, invitations, rankings and known
 * products through requests and the shared stores. Several tests read a figure, act, and read it
 * again, so that they expect a difference and not a fixed total. Order matters within a test:
 * `enter` comes before the first request, and `logInAs` changes the account midway where one
 * person's act is answered by another's.
 */
import { request } from "@trevon/core";
import {
  audiencesStore,
  campaignsStore,
  campaignUsersStore,
  knownProductsStore,
  type PointsAccount,
  rankingCalculationItemsStore,
  rankingCalculationsStore,
  rankingCampaignsStore,
  type Sale,
  searchReportStore,
  testUsersStore,
  validationBatchesStore,
  vendorsStore,
} from "stores";
import { afterEach, expect, test, vi } from "vitest";
import { accounts } from "./accounts.ts";
import { enter, logInAs } from "./testing.tsx";

const master = "10000000361";
const boostedCampaign = 37;
const list = (path: string, filter: object) => request<any[]>(path, { query: { filter } });
const post = (path: string, body: object) => request(path, { method: "POST", body });

// Only the boost test sets the clock; giving it back after every test keeps 2026 from leaking into
// the next.
afterEach(() => void vi.useRealTimers());

test("a campaign whose end was emptied is refused, and does not end in 1970", async () => {
  await enter(master);
  const emptied = request(`campaigns/${boostedCampaign}`, { method: "PATCH", body: { campaignEnd: null } });
  await expect(emptied).rejects.toThrow("Informe o período da campanha.");
});

test("a new campaign changes nothing in the sales of the year before", async () => {
  const query = { company_id: 2, created_year: new Date().getFullYear() - 1 };
  const yearBefore = () => request<any[]>("re-sales-days/filter", { query });
  const campaign = { name: "Nova", companyId: 2, campaignTypeId: 1, campaignInputId: 3, enabled: true };
  await enter(master);
  const usual = await yearBefore();
  await enter(master);
  await post("campaigns", {
    ...campaign,
    campaignStart: "2020-01-01T00:00",
    campaignEnd: "2090-01-01T00:00",
  });
  // The new campaign runs from 2020 to 2090 and so covers the whole of that year, yet its
  // existence must not alter the sales counted there.
  expect(await yearBefore()).toEqual(usual);
});

test("invites the audience of a new campaign, and nobody else", async () => {
  await enter(master);
  const names = ["Lojas SP", "Lojas BA", "Rede Tamandi", "Todas menos Tamandi"];
  const audiences = await audiencesStore
    .scope()
    .where({ companyId: 2, name: { inq: names } })
    .all();
  const dates = { campaignStart: "2020-01-01T00:00", campaignEnd: "2090-01-01T00:00" };
  for (const { id: audienceId, name } of audiences) {
    campaignsStore.init({
      name,
      audienceId,
      companyId: 2,
      campaignTypeId: 1,
      campaignInputId: 3,
      enabled: true,
      ...dates,
    });
    await campaignsStore.workingModel!.save(null, { patch: false });
  }
  // She works for Tamandi in São Paulo.
  const { id } = (await testUsersStore.scope().where({ userId: 1 }).all())[0]!;
  const rows = (await testUsersStore.get(id)!.availableCampaigns(new Date().toISOString()))!;
  const invited = rows.map(({ campaign }) => campaign?.name);
  // Filtering `names` and not `invited` fixes the order and leaves out other campaigns that she is
  // invited to. "Lojas BA" and "Todas menos Tamandi" must be missing.
  expect(names.filter((name) => invited.includes(name))).toEqual(["Lojas SP", "Rede Tamandi"]);
});

test("validates, pays and reverses the sales of a batch", async () => {
  await enter(master);
  const points = async () =>
    (await request<PointsAccount[]>("accounts")).reduce((sum, { currentBalance }) => sum + currentBalance, 0);
  const before = await points();
  const month = new Date().toISOString();
  validationBatchesStore.init({ companyId: 2, validationRuleId: 1, description: "Vendas do mês", month });
  const batch = validationBatchesStore.workingModel!;
  await batch.save({}, { patch: false });
  expect(batch.g("countProcessing")).toBeGreaterThan(0);
  await batch.process(false);
  const { valor } = await batch.pay();
  // Balances may carry fractions, so the sums are compared to within 0.005 instead of exactly.
  expect(await points()).toBeCloseTo(before + valor);
  expect(await batch.updateSummary()).toMatchObject({ countProcessing: 0, sumPaidCredits: valor });
  await batch.reverse();
  expect(await points()).toBeCloseTo(before);
});

test("boosts a sale late on the last boosted day, the last of a year, and reports it there", async () => {
  // Months count from 0, so 11 is December. The clock is set before the login and moves on to the
  // 31st only after the boost has been read.
  vi.setSystemTime(new Date(2026, 11, 27, 22, 30));
  await enter("10000000108");
  const campaign = (await campaignsStore.scope().where({ name: "Smartphones em dobro" }).all())[0]!;
  const line = campaign.productCampaigns!.find(({ productBoosts }) => productBoosts?.length)!;
  const { id, boostEnd } = line.productBoosts![0]!;
  expect(boostEnd).toBe("2026-12-31T23:59:00.000Z");
  vi.setSystemTime(new Date(2026, 11, 31, 22, 30));
  const body = { campaignId: campaign.id, productCampaignId: line.id, input: "3126" };
  // Where local time is three hours behind UTC, 22:30 on the 31st is 01:30Z on 1 January, later
  // than `boostEnd` as an instant. The sale must still get the boost and be reported under
  // 31/12/2026.
  const sale = await request<Sale>("sales/custom", { method: "POST", body });
  expect(sale.productBoostId).toBe(id);
  const rows = await searchReportStore.scope().where({ companyId: 2, currentDate: "12/2026" }).rows();
  expect(rows.find((row) => row.id === sale.id)?.createdDate).toBe("31/12/2026");
});

test("an approval by hand pays for the product that was sold, not for the boost of another", async () => {
  await enter("seller");
  const include = "productBoosts";
  const lines = await list("product-campaigns", { where: { campaignId: boostedCampaign }, include });
  // `>` binds before `===`, so each pass asks whether the line's having boosts equals `has`: this
  // yields the first line with a boost, then the first without.
  const [boosted, plain] = [true, false].map((has) =>
    lines.find(({ productBoosts }) => productBoosts.length > 0 === has),
  );
  const registered = { campaignId: boostedCampaign, productCampaignId: boosted.id, input: "1".repeat(44) };
  const sale = await post("sales/custom", registered);
  await logInAs("master");
  // Sellers are shown, and get, what its distribution gives them.
  await request(`product-campaigns/${plain.id}`, { method: "PATCH", body: { reward: plain.reward + 1 } });
  const [{ id }] = await list("validations", { where: { saleId: sale.id } });
  const found = { productCampaignId: plain.id, quantity: 3, statusDetailId: 16, message: "Conferida" };
  await post(`validations/${id}/manual-approve`, { approve: true, ...found });
  // The reward was raised after the sale was registered, and the rise must not count: with 10 at
  // first, 11 afterwards and a quantity of 3, the validation has to show 30, not 33.
  expect((await request(`validations/${id}`)).reward).toBe(plain.reward * 3);
});

test("a rejection that the office cancels becomes an invitation again", async () => {
  await enter("invited");
  // Reads `campaign`, which is declared below it; that works because the first call comes after
  // the declaration.
  const isInvited = async () =>
    (await request<any[]>("campaigns/available")).some(({ id }) => id === campaign.id);
  const campaign = (await request<any[]>("campaigns/available")).find(({ id }) => id);
  const rejectionDetail = { campaignUserStatusDetailId: 3 };
  await post("campaign-users/reject", { campaign, rejectionDetail });
  expect(await isInvited()).toBe(false);
  await logInAs("master");
  const rejected = campaignUsersStore
    .scope()
    .where({ campaignId: campaign.id, user: { cpf: accounts.invited } });
  await rejected.all();
  // `at(0)` takes the row out of the store, so the query above has to have loaded it.
  await campaignUsersStore.at(0)!.cancelRejection();
  await logInAs("invited");
  expect(await isInvited()).toBe(true);
  const joined = await post("campaign-users/accept", { campaign });
  expect(joined.map(({ campaignId }: any) => campaignId)).toContain(campaign.id);
});

test("hands out the prizes of a ranking once, at the expense of the chosen month", async () => {
  await enter(master);
  const { id } = (await rankingCampaignsStore.scope().where({ name: "Ranking Notebook" }).all())[0]!;
  await rankingCalculationsStore.calculate(id);
  const { rankingCalculations } = (await rankingCampaignsStore.scope().where({ id }).all())[0]!;
  const calculation = rankingCalculationsStore.build(rankingCalculations!.at(-1));
  await expect(calculation.pay()).rejects.toThrow("Escolha a regra de validação.");
  // `month` is 2 for February, while the position in the budget and `Date.UTC` both count from 0;
  // hence the 1 taken off, which gives 2024-02-01T00:00Z.
  const [year, month] = [2024, 2];
  const spent = async () => (await vendorsStore.budget(year)).map(({ spend }) => spend)[month - 1];
  calculation.set({ validationRuleId: 4, month: new Date(Date.UTC(year, month - 1)).toISOString() });
  const before = await spent();
  expect(await calculation.pay()).toEqual({ premiosEntregues: 6 });
  // Paying again must find nothing left to hand out: 6 prizes the first time, 0 the second.
  expect(await calculation.pay()).toEqual({ premiosEntregues: 0 });
  expect(await spent()).toBeGreaterThan(before!);
  const [winner] = await rankingCalculationItemsStore
    .scope()
    .where({ rankingCalculationId: calculation.id, position: 1 })
    .all();
  expect(winner?.awardDelivery?.awardExchange).toMatchObject({
    userId: winner!.userId,
    awardStatus: { id: 4 },
  });
});

test("recognises the lines that the rule of a known product catches", async () => {
  await enter(master);
  const count = async () => (await knownProductsStore.countPending())!.find(({ id }) => id === 1)!.count;
  const before = await count();
  const rule = {
    aliasGroupId: 1,
    matchDescription: "%smartphone%",
    // The lines that other rules have recognised already end in their unit.
    noMatchDescription: "%preto%, %azul%, % UN",
    priority: 10,
  };
  const rows = (await knownProductsStore.invoiceProducts(rule))!;
  const caught = rows.reduce((sum, row) => sum + row.count, 0);
  expect(caught).toBeGreaterThan(0);
  // The patterns are in lower case and the check is in capitals, so the exclusion has to work
  // regardless of case. The sum above zero keeps `every` from passing on an empty list.
  expect(rows.every(({ description }) => !/PRETO|AZUL/.test(description))).toBe(true);
  knownProductsStore.init({
    brand: "Norvea",
    name: "Smartphone claro",
    selectedAliasId: -1,
    selectedAlias: rule,
  });
  const working = knownProductsStore.workingModel!;
  await working.save(working.toJS());
  // Each row stands for `count` lines: rows of 4 and 3 lower the pending number by 7, not by 2.
  expect(await count()).toBe(before - caught);
});

/*
 * Exercises the report stores through the sandbox backend, entered as "master" before each test.
 * The stores are shared instances, so rows and results stay on them between calls, and the tests
 * read them there after awaiting a fetch or an operation.
 */
import { enter, fail } from "sandbox/testing";
import { beforeEach, expect, test } from "vitest";
import { salesByDayFilterStore, salesByMonthFilterStore } from "./chartData";
import {
  campaignOverviewsReportStore,
  legacyFinancialBalancesStore,
  littleFarmsStore,
  reportsStore,
} from "./reports";

beforeEach(() => enter("master"));

const salesIn = (store: typeof salesByDayFilterStore) =>
  store.models.reduce((sum, row) => sum + row.get("sales_count"), 0);

test("charts on one path keep rows of their own, also after a failure", async () => {
  const company = { company_id: 2 };
  await salesByDayFilterStore.fetch({ data: { ...company, group_by: "DAY" } });
  await salesByMonthFilterStore.fetch({ data: { ...company, group_by: "MONTH" } });
  // Days split the same sales more finely than months, so the row counts differ while the sums
  // must agree.
  expect(salesByDayFilterStore.length).toBeGreaterThan(salesByMonthFilterStore.length);
  expect(salesIn(salesByDayFilterStore)).toBe(salesIn(salesByMonthFilterStore));

  const rows = salesByDayFilterStore.models;
  await fail("re-sales-days/filter");
  await expect(salesByDayFilterStore.fetch({ data: company })).rejects.toThrow();
  // Compares identity, so a failed fetch must leave the very same array in place, not an equal
  // copy.
  expect(salesByDayFilterStore.models).toBe(rows);
});

test("the campaigns of a month are asked for with its end first", async () => {
  const now = new Date();
  // For June 2024 this gives 2024-06-01T00:00:00.000Z and 2024-06-30T23:59:59.999Z: `next` moves
  // the month and also takes off one millisecond. In December, month 12 rolls over into January.
  const [start, end] = [0, 1].map((next) =>
    new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + next, 1) - next).toISOString(),
  );
  const rows = await campaignOverviewsReportStore
    .scope()
    .where({ companyId: 2, campaignStart: end, campaignEnd: start })
    .all();
  expect(rows.length).toBeGreaterThan(0);
  for (const row of rows) {
    // ISO texts sort by time, so this accepts campaigns that overlap the month, even if they began
    // earlier or end later.
    expect(row.campaignStart <= end! && row.campaignEnd >= start!).toBe(true);
  }
});

test("totals that arrive as text become numbers", async () => {
  const [row] = await legacyFinancialBalancesStore.all();
  expect(row).toMatchObject({ t_total: expect.any(Number), p_total: expect.any(Number) });
});

test("reports keep what their operations answer", async () => {
  await reportsStore.list();
  expect(reportsStore.listResult!.map(({ viewName }) => viewName)).toContain("vendas_por_loja");

  const [team] = await littleFarmsStore.all();
  await littleFarmsStore.detail({ usfo_id: team!.usfo_n1, n1_cpf: team!.n1_cpf });
  expect(littleFarmsStore.detailResult.length).toBeGreaterThan(0);
});

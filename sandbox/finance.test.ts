/*
 * Checks that separate readings of a company's money agree to the centavo, before and after a
 * payment batch runs. One helper gathers the vendor budget, the charts, the balance table and the
 * ledger statement, compares them and hands back what was spent in the current month. The test
 * calls it twice and expects the second result to exceed the first by exactly the amounts loaded
 * from the sheet. Both calls rely on the login made by `enter`, which therefore comes first.
 */
import {
  legacyFinancialBalancesStore,
  manualPaymentBatchesStore,
  pointsByMonthFilterStore,
  pointsByYearFilterStore,
  redemptionsByMonthFilterStore,
  userTransactionsLedgerReportStore,
  vendorsStore,
} from "stores";
import { expect, test } from "vitest";
import { enter } from "./testing.tsx";

const [year, month] = new Date().toISOString().split("-") as [string, string];
/**
 * Rounding comes after the sum, so float residue vanishes: 0.1 + 0.2 gives 30. `Number` also
 * accepts amounts sent as text, such as "900.00".
 */
const total = (rows: readonly any[], field: string) =>
  Math.round(100 * rows.reduce((sum, row) => sum + Number(row[field]), 0));

/** In centavos. */
async function agreedFigures(companyId: number) {
  const data = { companyId, created_year: Number(year) };
  const ofMonth = (rows: any[]) => rows.filter((row) => (row.created_month ?? row.month) === Number(month));
  const spent = total(ofMonth(await vendorsStore.budget(Number(year))), "spend");
  const columns = await pointsByMonthFilterStore.fetch({ data: { ...data, groupName: "created_month" } });
  const table = await legacyFinancialBalancesStore.scope().where({ companyId, ano: year }).rows();
  const statement = await userTransactionsLedgerReportStore.scope().where({ companyId, year, month }).rows();
  const redeemed = total(ofMonth(await redemptionsByMonthFilterStore.fetch({ data })), "trade_points");
  // Month "03" of "2025" gives "0325", so the columns read below are p0325 and t0325.
  const key = month + year.slice(2);
  expect(total(ofMonth(columns), "points_sum")).toBe(spent);
  expect([total(table, `p${key}`), total(table, `t${key}`)]).toEqual([spent, redeemed]);
  expect(total(statement, "value")).toBe(spent - redeemed);
  expect(statement.filter(({ balance }) => Number(balance) < 0)).toEqual([]);

  // The balance is asked for without a year, so three yearly charts are added up to match it.
  const pies = [];
  for (const back of [0, 1, 2]) {
    const pie = { companyId, created_year: Number(year) - back, groupName: "created_year" };
    pies.push(...(await pointsByYearFilterStore.fetch({ data: pie })));
  }
  expect(total(pies, "points_sum")).toBe(total([await vendorsStore.balance()], "transaction"));
  return spent;
}

test.each([
  ["Aurik", 2],
  ["Brantel", 3],
])(
  "the charts, table and statement of %s add up to what it transferred, also after a payment",
  async (company, companyId) => {
    await enter("master", { company });
    const before = await agreedFigures(companyId);
    const manualPayments = await manualPaymentBatchesStore.loadFile("pagamentos.xlsx", companyId);
    const batch = manualPaymentBatchesStore.build({ companyId, awardId: 11 });
    await batch.save({ monthlyBudgetDate: `${month}/${year}`, manualPayments });
    await batch.adminValidation(true);
    await batch.run();
    expect(await agreedFigures(companyId)).toBe(before + total(manualPayments, "amount"));
  },
);

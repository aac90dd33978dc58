/*
 * Tests the budget cards, the chart series, the yearly table and the statements. The helpers can
 * refuse a request, lose its answer or hold it back, which brings about the moments that are hard
 * to reach by hand. The tests that draw a component enter as "master" first, then check what is on
 * the screen or what the last requests carried.
 */
import { act } from "@testing-library/react";
import {
  button,
  draw,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  loseAnswer,
  notice,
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
import { vendorsStore } from "stores";
import { expect, test } from "vitest";
import { StatementTabs } from "../statements/StatementTabs";
import { TransactionsStatementGrid } from "../statements/TransactionsStatementGrid";
import { MonthlyBudgetPanel } from "./MonthlyBudgetPanel";
import { byMonth, slices } from "./series";
import { YearlyBalanceTable } from "./YearlyBalanceTable";

const UPDATE = "vendors/update-budget";
const year = new Date().getFullYear();

// The steps build on one another: the lock's label is read once at the start, compared after a
// refused and an unanswered click, and used again for the value of closed at the end.
test("a budget keeps what was typed through a refusal, and its block shows what the backend holds", async () => {
  await enter("master");
  draw(<MonthlyBudgetPanel companyId={2} />);
  const card = within(await screen.findByRole("region", { name: "JANEIRO" }));
  // The panel opens at the current year and its period ends now, so there is no next one.
  expect((await button("Próximo período")).disabled).toBe(true);
  const lock = await button(/^Orçamento (ativo|bloqueado)/, card);
  const state = lock.getAttribute("aria-label");
  await fail(UPDATE);
  await user.click(lock);
  await notice();
  expect(lock.getAttribute("aria-label")).toBe(state);
  // Here the change is made but its answer does not arrive, so the label must switch in spite of
  // the error notice.
  loseAnswer(UPDATE);
  await user.click(lock);
  await notice();
  await waitFor(() => expect(lock.getAttribute("aria-label")).not.toBe(state));

  await press("Editar orçamento", card);
  await type("JANEIRO", "12.000");
  await fail(UPDATE, "Fora do ar");
  await press("Confirmar", card);
  expect(await notice()).toBe("Fora do ar");
  expect((await field("JANEIRO")).value).toBe("12.000");
  // Neither before the save nor after it.
  await fail("GET vendors/budget", { times: 2 });
  // Both reads of the budgets around this save fail. The card must still go on from what was
  // saved, as the next press shows.
  await press("Confirmar", card);
  await button("Tentar novamente");
  await press("Notificação em 50% inativa - Ativar?", card);
  await button("Notificação em 50% ativa - Desativar?", card);
  // The last request carries all earlier changes together: "12.000" is read as 12000, and the 50%
  // notice is now on. If the lock first read "ativo", the one click that took effect blocked it,
  // so closed is "true".
  expect((await lastRequest(UPDATE)).query).toEqual({
    vendorId: "95",
    year: String(year),
    month: "1",
    value: "12000",
    closed: String(!state?.includes("bloqueado")),
    notificate1: "true",
    notificate2: "false",
    notificate3: "true",
  });
});

test("a block keeps the budget that another user has set meanwhile, also if the company changes before it is sent", async () => {
  await enter("master");
  draw(<MonthlyBudgetPanel companyId={2} />);
  const card = within(await screen.findByRole("region", { name: "JANEIRO" }));
  const lock = await button(/^Orçamento (ativo|bloqueado)/, card);
  // Saved through the store and not through the card, as another user would do it, so the card
  // still shows the old value. This is also the first of the two update requests counted below.
  await vendorsStore.updateBudget(year, 1, 777, "false", false, false, false);
  // Holds the read that comes before the save, which leaves time to change the company in between.
  const release = hold("GET vendors/budget");
  await user.click(lock);
  act(() => workFor("Brantel"));
  release();
  await waitFor(() => expect(requests(UPDATE)).toHaveLength(2));
  // Index 1 is the card's own request. It must name vendor 95, for whom the click was made, and
  // carry the 777 that the held read brought.
  expect(requests(UPDATE)[1]?.query).toMatchObject({ vendorId: "95", value: "777" });
});

test("while a budget is saved no other one can be changed, by keyboard either", async () => {
  await enter("master");
  draw(<MonthlyBudgetPanel companyId={2} />);
  const [lock] = await screen.findAllByRole("button", { name: /^Orçamento (ativo|bloqueado)/ });
  const release = hold(UPDATE);
  await user.click(lock!);
  // An inert ancestor takes its content out of the tab order too, which a mere dimming would not.
  expect(lock!.closest("[inert]")).not.toBeNull();
  release();
  await waitFor(() => expect(lock!.closest("[inert]")).toBeNull());
});

test("months stand in their order, the first regional before the others, each in the colour of its slice", () => {
  // The cast lets a row go without a regional, as the case of null needs.
  const row = (regional_name: string | null, created_month: number) => ({
    regional_name: regional_name!,
    created_month,
    points_sum: 5,
  });
  const measure = { name: "regional_name", points: "points_sum", first: "RRJ" } as const;
  const { categories, series } = byMonth(
    [row("RSP", 10), row("RMG", 9), row("RRJ", 2), row("RSP", 9), row(null, 9)],
    measure,
  );
  // Sorted as numbers; as text, 10 would stand before 2.
  expect(categories).toEqual([2, 9, 10]);
  // RRJ is moved to the front though its row comes third, and the others keep the order in which
  // they first appear. The points within a series are not sorted, hence 10 before 9 for RSP.
  expect(series.map(({ name, data }) => [name, data.map((point) => point.name)])).toEqual([
    ["RRJ", [2]],
    ["RSP", [10, 9]],
    ["RMG", [9]],
    ["Não informado", [9]],
  ]);
  // The totals match those of the columns: RSP has 10, there as 5 + 5 and here in one row, and the
  // others have 5 each. Equal totals are ranked by name, so the order of the rows does not matter.
  const [pie] = slices(
    [row("RMG", 0), { ...row("RSP", 0), points_sum: 10 }, row("RRJ", 0), row(null, 0)],
    measure,
  );
  // Keyed by name, because the columns and the slices come in different orders.
  const colors = (parts: { name?: string; color: string }[] = []) =>
    Object.fromEntries(parts.map(({ name, color }) => [name, color]));
  expect(colors(pie?.data)).toEqual(colors(series));
});

test("the yearly table changes its months with the tab, and keeps its year when it is left", async () => {
  await enter("master");
  const { unmount } = draw(<YearlyBalanceTable companyId={2} />);
  const [transfers] = await rows();
  await user.click(screen.getByRole("tab", { name: "Saldo" }));
  const [balances] = await rows();
  // The first eight cells are the pinned columns, which do not depend on the tab; the difference
  // must come from the months.
  expect(balances?.slice(0, 8)).toEqual(transfers?.slice(0, 8));
  expect(balances).not.toEqual(transfers);
  await press("Período anterior");
  unmount();
  draw(<YearlyBalanceTable companyId={2} />);
  // The second mount starts at the year that was left, since the period belongs to the module.
  await screen.findByText(`06/${year - 1}`);
});

test("each statement keeps its month through a change of tab and vendor; a user's has none", async () => {
  await enter("master");
  const { unmount } = draw(<StatementTabs />);
  // Looks at the newest request of the named statement, so it must be called after the step it is
  // to check.
  const where = (name: string) =>
    requests(`GET reports-controller/${name}-transactions`).at(-1)?.query.filter.where;
  await rows();
  const now = where("vendor");
  await press("Período anterior");
  const { month } = where("vendor");
  expect(month).not.toBe(now.month);
  await user.click(screen.getByRole("tab", { name: "Extrato dos usuários" }));
  // The users' statement still has the month at which both began, though the vendor's has moved
  // back.
  expect(where("user")).toEqual(now);
  act(() => workFor("Brantel"));
  await user.click(screen.getByRole("tab", { name: "Extrato do fornecedor" }));
  expect(where("vendor")).toMatchObject({ month, companyId: 3 });

  unmount();
  draw(<TransactionsStatementGrid userId={1} />);
  // With a userId the filter is compared as a whole, so a month left in it would fail here.
  await waitFor(() => expect(where("user")).toEqual({ userId: 1, companyId: 3 }));
  act(() => workFor("merchant"));
  await screen.findByText("Solicite permissão");
});

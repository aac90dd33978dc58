/*
 * Checks the participation dashboard through the drawn page, and `gridFilters` by direct calls.
 * The sandbox answers the requests and lets a test hold one back, make it fail or count what was
 * sent. The clock is set in a hoisted block so that it is fixed before the imported modules run.
 */
import {
  draw,
  enter,
  fail,
  hold,
  press,
  requests,
  screen,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { sellersStore, vendorsStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { gridFilters } from "./gridFilters";
import { ParticipationDashboard } from "./ParticipationDashboard";

// On the first day of a month the sandbox has nothing to show for it.
vi.hoisted(() => vi.setSystemTime("2026-05-20T15:00:00Z"));

// A test that needs another company, or none, calls `workFor` after this.
beforeEach(() => enter("master", { company: "Aurik Eletrônicos" }));

const open = () => draw(<ParticipationDashboard />);
/**
 * Relies on the card's markup: the value must be the node right after the title, and the title
 * must appear once on the page.
 */
const figure = (title: string) => screen.getByText(title).nextSibling!.textContent;
/**
 * Digits only, so the waiting text "..." does not pass. Neither would a number with a thousands
 * separator, so this figure must stay below 1000 in the sandbox.
 */
const waitForFigures = () => waitFor(() => expect(figure("Com acesso no mês")).toMatch(/^\d+$/));

test("the accesses add up over the month until the switch is off", async () => {
  open();
  const table = await screen.findByRole("table", { name: "Total de acessos" });
  // A function, since the cells have to be read again after the switch.
  const days = () =>
    within(table)
      .getAllByRole("cell")
      .map(({ textContent }) => Number(textContent));
  const totals = days();
  await user.click(screen.getByRole("switch", { name: "Acumular" }));
  // The last running total equals the sum of the single days.
  expect(days().reduce((sum, day) => sum + day)).toBe(totals.at(-1));
  expect(days()).not.toEqual(totals);
  expect(requests("sellers/overview")).toHaveLength(1);
});

test("another company brings its own figures and rows, once", async () => {
  open();
  await waitForFigures();
  const invited = figure("Usuários convidados");
  await user.type(screen.getByRole("combobox", { name: "Cargo" }), "gerente{Enter}");
  // Index 1 is the second request; the first was sent on opening, before a role was chosen.
  await waitFor(() => expect(requests("sellers/overview")[1]?.query.currentRoleDetail).toEqual(["GERENTE"]));
  const before = requests().length;
  // Looks only at requests sent after the change of company, and searches their whole serialised
  // text.
  const since = (text: string) =>
    requests()
      .slice(before)
      .filter((request) => JSON.stringify(request).includes(text));
  workFor("Lojas Tamandi");
  await waitFor(() => expect(figure("Usuários convidados")).not.toBe("..."));
  expect(figure("Usuários convidados")).not.toBe(invited);
  // The quote at the end of the search text demands that the name ends there, so longer names that
  // begin alike are not counted.
  await waitFor(() => expect(since('invited-users"')).toHaveLength(1));
  expect(since("sellers/overview")).toHaveLength(1);
  // The role chosen for the first company must not go along to the next one.
  expect(since("GERENTE")).toEqual([]);
});

test("late answers of another month or company are not shown", async () => {
  // Keeps back the first company's roles, so that they arrive after the second company is already
  // shown.
  const releaseRoles = hold("sellers/role-detail");
  open();
  workFor("Lojas Tamandi");
  await waitForFigures();
  releaseRoles();
  // Waits until the late answer is in; checking earlier would pass without testing anything.
  await waitFor(() => expect(sellersStore.busy()).toBe(false));
  expect(screen.getByRole<HTMLInputElement>("combobox", { name: "Cargo" }).disabled).toBe(false);

  const current = figure("Com acesso no mês");
  // Catches the request for the previous month. The figures of the current month return before
  // `release` is called, so the late answer meets a finished page.
  const release = hold("sellers/overview");
  await press("Período anterior");
  expect(figure("Com acesso no mês")).toBe("...");
  await press("Próximo período");
  await waitForFigures();
  release();
  await waitFor(() => expect(sellersStore.busy()).toBe(false));
  expect(figure("Com acesso no mês")).toBe(current);
});

test("a failure is told, and the next attempt brings the figures", async () => {
  await fail("sellers/role-detail", "Fora do ar");
  open();
  await screen.findByText("Fora do ar");
  // One for each card.
  expect(screen.getAllByText("Não disponível")).toHaveLength(4);
  await press("Tentar novamente");
  await waitForFigures();
  expect(screen.queryByText("Fora do ar")).toBeNull();
});

test("nothing is asked without a company", () => {
  workFor(null);
  open();
  expect(screen.getByText("Escolha uma empresa para continuar.")).toBeTruthy();
  expect(requests()).toEqual([]);
});

const people = { user: { realm: "lumora" } };
const roles = { roleDetail: { inq: ["GERENTE"] } };
// Each row gives a company, changes to its vendor and the expected condition. In turn: a platform
// vendor is narrowed to its campaigns, vendor 1 is not, a vendor of another realm is not, and a
// merchant without a vendor is narrowed by store.
test.each([
  ["Aurik Eletrônicos", {}, { user: { realm: "lumora", campaignUsers: { campaign: { companyId: 2 } } } }],
  ["Aurik Eletrônicos", { id: 1 }, people],
  ["Aurik Eletrônicos", { realm: "vek" }, people],
  ["Lojas Tamandi", {}, { ...people, store: { merchantId: 1, customStores: { companyId: 21 } } }],
])("the registered users of %s %j", (company, changes, where) => {
  workFor(company);
  const vendor = vendorsStore.currentVendor;
  // `vendor &&` leaves a missing vendor missing, which the merchant row needs to reach its branch.
  vendorsStore.assign({ currentVendor: vendor && { ...vendor, ...changes } });
  expect(gridFilters([]).registered).toEqual(where);
  expect(gridFilters(["GERENTE"]).registered).toEqual({ ...where, ...roles });
});

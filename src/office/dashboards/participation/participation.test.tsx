import { ThemeProvider } from "@mui/material";
import { configure, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { enter, fail } from "sandbox/testing";
import { merchantsStore, sellersStore, vendorsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { gridFilters } from "./Participation";
import { ParticipationDashboard } from "./ParticipationDashboard";

configure({ asyncUtilTimeout: 5000 });

let requests: string[];

beforeEach(async () => {
  await enter("10000000361");
  requests = [];
  const send = globalThis.fetch;
  globalThis.fetch = (url, init) => {
    requests.push(decodeURIComponent(String(url)));
    return send(url, init);
  };
  workFor("Aurik Eletrônicos");
});

/** Changes the company as the selector does. */
function workFor(name: string | null, changes = {}) {
  const { vendors = [], merchants = [] } = UserStore.logged!;
  const isNamed = ({ company }: { company?: { name?: string } | null }) => company?.name === name;
  const vendor = vendors.find(isNamed);
  runInAction(() => {
    vendorsStore.currentVendor = vendor ? { ...vendor, ...changes } : null;
    merchantsStore.currentMerchant = merchants.find(isNamed) ?? null;
  });
}

const open = () =>
  render(
    <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
      <ParticipationDashboard />
    </ThemeProvider>,
  );
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const figure = (title: string) => screen.getByText(title).nextSibling!.textContent;
const waitForFigures = () => waitFor(() => expect(figure("Com acesso no mês")).toMatch(/^\d+$/));
const delay = (path: string) =>
  fetch("/sandbox/next", { method: "POST", body: JSON.stringify({ path, delay: 300 }) });
const asked = (text: string) => requests.filter((url) => url.includes(text)).length;

test("the accesses add up over the month until the switch is off", async () => {
  open();
  const table = await screen.findByRole("table", { name: "Total de acessos" });
  const days = () =>
    within(table)
      .getAllByRole("cell")
      .map(({ textContent }) => Number(textContent));
  const totals = days();
  await userEvent.click(screen.getByRole("switch", { name: "Acumular" }));
  expect(days().reduce((sum, day) => sum + day)).toBe(totals.at(-1));
  expect(days()).not.toEqual(totals);
  expect(asked("sellers/overview")).toBe(1);
});

test("another company brings its own figures and rows, once", async () => {
  open();
  await waitForFigures();
  const invited = figure("Usuários convidados");
  await userEvent.type(screen.getByRole("combobox", { name: "Cargo" }), "gerente{Enter}");
  await waitFor(() => expect(asked('currentRoleDetail=["GERENTE"]')).toBe(1));
  requests.length = 0;
  workFor("Lojas Tamandi");
  await waitFor(() => expect(figure("Usuários convidados")).not.toBe("..."));
  expect(figure("Usuários convidados")).not.toBe(invited);
  await waitFor(() => expect(asked("/invited-users?")).toBe(1));
  expect(asked("sellers/overview")).toBe(1);
  expect(asked("GERENTE")).toBe(0);
});

test("late answers of another month or company are not shown", async () => {
  await delay("sellers/role-detail");
  open();
  workFor("Lojas Tamandi");
  await waitFor(() => expect(sellersStore.busy()).toBe(false));
  await waitForFigures();
  expect(screen.getByRole<HTMLInputElement>("combobox", { name: "Cargo" }).disabled).toBe(false);

  const current = figure("Com acesso no mês");
  await delay("sellers/overview");
  await press("Período anterior");
  expect(figure("Com acesso no mês")).toBe("...");
  await press("Próximo período");
  await waitFor(() => expect(sellersStore.busy()).toBe(false));
  expect(figure("Com acesso no mês")).toBe(current);
});

test("a failure is told, and the next attempt brings the figures", async () => {
  await fail({ path: "sellers/role-detail", message: "Fora do ar" });
  open();
  await screen.findByText("Fora do ar");
  expect(screen.getAllByText("Não disponível")).toHaveLength(4);
  await press("Tentar novamente");
  await waitForFigures();
  expect(screen.queryByText("Fora do ar")).toBeNull();
});

test("nothing is asked without a company", () => {
  workFor(null);
  open();
  expect(screen.getByText("Escolha uma empresa para continuar.")).toBeTruthy();
  expect(requests).toEqual([]);
});

const people = { user: { realm: "lumora" } };
const roles = { roleDetail: { inq: ["GERENTE"] } };
test.each([
  ["Aurik Eletrônicos", {}, { user: { realm: "lumora", campaignUsers: { campaign: { companyId: 2 } } } }],
  ["Aurik Eletrônicos", { id: 1 }, people],
  ["Aurik Eletrônicos", { realm: "vek" }, people],
  ["Lojas Tamandi", {}, { ...people, store: { merchantId: 1, customStores: { companyId: 21 } } }],
])("the registered users of %s %j", (company, changes, where) => {
  workFor(company, changes);
  expect(gridFilters([]).registered).toEqual(where);
  expect(gridFilters(["GERENTE"]).registered).toEqual({ ...where, ...roles });
});

/*
 * Tests the reports on tax, scores, commission and contracts, and the page of reports for single
 * clients, by what they show and what they ask for. A test enters with an account, sets or fails
 * answers where it needs its own, and draws the report; some then change the company while it
 * stays drawn. The clock is set in a hoisted call, which runs before the imports, because modules
 * such as UserScoreReport make their period while they load.
 */
import { act } from "@testing-library/react";
import {
  answer,
  choose,
  draw,
  enter,
  fail,
  lastRequest,
  press,
  rows,
  screen,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { CommissionReport } from "./clients/CommissionReport";
import { ContractsReport } from "./clients/ContractsReport";
import { CustomReportsPage } from "./clients/CustomReportsPage";
import { SellerScoreSummary } from "./score/SellerScoreSummary";
import { TaxReport } from "./tax/TaxReport";

// On the first day of a month the sandbox has nothing to show for it.
vi.hoisted(() => vi.setSystemTime("2026-05-20T15:00:00Z"));

const asked = async (resource: string) => (await lastRequest(`GET ${resource}`)).query.filter.where;
const headers = () => [...document.querySelectorAll("th")].map(({ textContent }) => textContent);

test("the tax report shows contracts to the company that keeps them", async () => {
  await enter("master", { company: "Orvalho" });
  const contracts = ["000123-45-6", "0077", "AB12-3", null];
  answer(
    "GET reports-controller/tax-report",
    contracts.map((contrato) => ({ contrato, cpf: 1234567890 })),
  );
  draw(<TaxReport />);
  const shown = await rows();
  expect(shown.map(([contract]) => contract)).toEqual(["123", "77", "AB12", ""]);
  // As a number the CPF has ten digits, since a zero in front is lost; the formatter brings it
  // back to eleven.
  expect(shown[0]![2]).toBe("012.345.678-90");
  act(() => workFor("Aurik"));
  // Of the ten columns, the contract, the role and the date of payment belong to the company that
  // keeps contracts, which leaves seven for another one.
  expect(headers()).toHaveLength(7);
});

test("scores are read by their keys, whatever their order, and a missing one is 0", async () => {
  await enter("merchant");
  // B and C are missing from recency and AA from aCount. JavaScript lists integer keys such as 0
  // before the others, so the charts cannot lean on the order of the answer.
  answer("GET data-analytic/users/processed", {
    recency: { D: 4, A: 1 },
    aCount: { 0: 5, A: 3, AAA: 1 },
    valueAverage: "605.80",
    averageScore: 1234.5,
    qtdSellers: 9,
  });
  draw(<SellerScoreSummary />);
  await screen.findByText("1.234,50");
  screen.getByText("Média de valor: 605,8");
  const chart = (name: string) => rows(screen.getByRole("region", { name })).then((lines) => lines.join(" "));
  expect(await chart("Recência")).toBe("A,1 B,0 C,0 D,4");
  // Each pair is a category and its count, so "0,5" means five sellers in category 0 and is no
  // decimal.
  expect(await chart("Quantidade de A's")).toBe("AAA,1 AA,0 A,3 0,5");
  // With no current vendor the company falls back to that of the platform, here 1, and the
  // merchant's own id narrows the request.
  expect(await asked("data-analytic/users/processed")).toEqual({ companyId: 1, merchantId: 1 });
});

test("an empty summary of scores ends the wait", async () => {
  await enter("master");
  // Null is an answer, unlike the undefined of a load that still runs, so it has to end in zeros
  // and not in spinners.
  answer("GET data-analytic/users/processed", null);
  draw(<SellerScoreSummary />);
  await screen.findByText("Média de valor: 0");
  screen.getByText("0,00");
});

test("a failed summary of scores says so, and does not leave the last company's figures", async () => {
  await enter("master", { company: "merchant" });
  draw(<SellerScoreSummary />);
  await screen.findByText(/^Média de valor/);
  // The figures of the first company are on the page by now; the failure is set up for the request
  // that the change of company sends.
  await fail("GET data-analytic/users/processed", "Fora do ar");
  act(() => workFor("Brantel"));
  await screen.findByText("Fora do ar");
  expect(screen.queryByText("Score médio")).toBeNull();
  // The ranking loads apart from the summary, so it still asks for the new company after the
  // summary has failed.
  expect(await asked("reports-controller/ranking-user")).toMatchObject({ companyId: 3, merchantId: null });
});

test("the commission report tells no quarter yet from the empty one", async () => {
  await enter("master");
  draw(<CommissionReport />);
  const quarter = async () => (await asked("commission-tarvels/report")).quarter;
  // Nothing chosen yet is sent as 0 and "Nenhum" as an empty text. Both are falsy, so a plain
  // truth test would mix them up.
  expect(await quarter()).toBe(0);
  await choose("Selecione um trimestre", "Nenhum");
  expect(await quarter()).toBe("");
  await choose("Selecione um trimestre", "3º Trimestre");
  expect(await quarter()).toBe(3);
});

test("each kind of contracts has the columns of its answer, and not the order or headers of the last kind", async () => {
  await enter("master", { company: "QZ" });
  draw(<ContractsReport />);
  await user.click(screen.getByRole("tab", { name: "Relatório participantes" }));
  // This leaves an order on Email, a column that the contracts by campaign do not have.
  await press("Email");
  await rows();
  await user.click(screen.getByRole("tab", { name: "Contratos por campanha" }));
  await waitFor(() => expect(headers()).toEqual(["Campanha", "Contratos", "Pontos"]));
  await fail("GET reports-controller/custom-qz-report", "Fora do ar");
  await user.click(screen.getByRole("tab", { name: "Contratos recebidos" }));
  await screen.findByText("Fora do ar");
  // A failed kind shows no table at all, so the headers of the campaigns must be gone too.
  expect(headers()).toEqual([]);
});

test.each([
  ["admin", 2],
  ["master", 5],
])("%s sees %i reports of single clients", async (account, count) => {
  await enter(account);
  const { container } = draw(<CustomReportsPage />);
  // Each report is a region of its own, and counting inside the container leaves out whatever is
  // drawn elsewhere in the document.
  expect(within(container).getAllByRole("region")).toHaveLength(count);
});

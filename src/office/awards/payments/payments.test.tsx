/*
 * Drives the manual payment screens through the sandbox as a user would, and checks both what is
 * shown and which requests go out. The first test is one long story whose steps build on each
 * other: the batch created early on is the one that is authorised, run and looked up in the list
 * later. The second calls `lookOfStep` directly, without rendering.
 */
import { RouterStore } from "@trevon/core";
import {
  attach,
  button,
  choose,
  dialog,
  enter,
  fail,
  lastRequest,
  loseAnswer,
  notice,
  open,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { expect, test } from "vitest";
import { ManualPaymentRoutes } from "./ManualPaymentRoutes";
import { lookOfStep } from "./timelines";

const routes = [{ path: "/payments", component: ManualPaymentRoutes }];

test("a batch is read from a sheet, authorised, and run step by step and at once", async () => {
  await enter("master");
  open(routes, "/payments/add");
  await choose(/^Fornecedor/, /Aurik/);
  await press("Período anterior");
  const month = screen.getByText(/^\d\d\/\d{4}$/).textContent;
  // The failure has to be set up before the file is attached, because attaching is what sends the
  // request.
  await fail("manual-payment-batches/load-file", "Planilha ilegível");
  await attach("errada.xlsx");
  await screen.findByText("Planilha ilegível");
  expect((await button("SALVAR PAGAMENTO")).disabled).toBe(true);
  await press("Remover arquivo");
  await attach("pagamentos.xlsx");
  expect((await screen.findByText(/^Valor total/)).textContent).toBe("Valor total: 680");
  // Another vendor makes the attached sheet load again, this time for company 3, as the last
  // request shows.
  await choose(/^Fornecedor/, /Brantel/);
  await waitFor(async () => expect((await button("SALVAR PAGAMENTO")).disabled).toBe(false));
  expect((await lastRequest("manual-payment-batches/load-file")).body.companyId).toBe(3);
  await type(/^Prêmio/, "cartão");
  await press("SALVAR PAGAMENTO");
  // The text "cartão" in the award field holds the form back, so nothing may have been sent yet;
  // once it is cleared, the same button saves.
  expect(requests("POST manual-payment-batches")).toEqual([]);
  await type(/^Prêmio/, "");
  await press("SALVAR PAGAMENTO");
  await button("8 Usuário");
  expect((await lastRequest("POST manual-payment-batches")).body).toMatchObject({
    companyId: 3,
    awardId: "",
    monthlyBudgetDate: month,
  });
  expect(RouterStore.pathname).toBe("/payments/57");

  // Refusing comes before authorising, which also shows that a refusal can still be turned around.
  for (const [choice, date] of [
    [/^Não/, /^Data rejeição/],
    [/^Sim/, /^Data confirmação/],
  ] as const) {
    await press("Autorizar pagamento?");
    await user.click(await screen.findByRole("menuitem", { name: choice }));
    await press("Sim", await dialog());
    await waitFor(() => expect(screen.getByText(date).textContent).toMatch(/\d\d:\d\d$/));
  }
  await press("8 Usuário");
  await fail("manual-payment-batches/*/run-award", "Parceiro fora do ar");
  await press("8 Prêmio");
  expect(await notice()).toBe("Parceiro fora do ar");
  await choose(/^Filtro/, "Resgate");
  await button("0 Prêmio");
  await press("Processar tudo");
  expect((await rows()).map((row) => row[5])).toEqual(Array(8).fill("Finalizado"));

  await user.click(screen.getAllByText("Finalizado")[0]!);
  const history = await (await dialog()).findAllByRole("listitem");
  // The dialog shows the newest entry first, so the last step stands at the top and the first one
  // at the bottom.
  expect([history[0]?.textContent, history.at(-1)?.textContent]).toEqual([
    expect.stringContaining("Resgate"),
    expect.stringContaining("Usuário"),
  ]);

  RouterStore.push("/payments");
  // The cells are the id, the payments under way and the finished ones: 0 and 8 once everything
  // has run.
  await waitFor(async () => expect((await rows())[0]?.slice(0, 3)).toEqual(["57", "0", "8"]));
  await press("Criar um novo pagamento manual");
  await screen.findByText(month);

  // Whether it was created is told by the list alone.
  await choose(/^Fornecedor/, /Aurik/);
  await attach("pagamentos.xlsx");
  await waitFor(async () => expect((await button("SALVAR PAGAMENTO")).disabled).toBe(false));
  // Only the answer gets lost: batch 58 is created all the same and turns up in the list.
  loseAnswer("POST manual-payment-batches");
  await press("SALVAR PAGAMENTO");
  expect(await notice()).toContain("pode ter sido concluído");
  await waitFor(async () => expect((await rows())[0]?.[0]).toBe("58"));
  expect(RouterStore.pathname).toBe("/payments");
});

// The only payment is at step 3, and steps 2, 3 and 4 are looked at. Step 2 is passed and step 4
// is not reached in both cases; the status changes the colour of step 3 alone, from grey to red.
test.each([
  [1, ["#4CAF50", "#9E9E9E", "#e6e1e1"]],
  [3, ["#4CAF50", "#F44336", "#e6e1e1"]],
])(
  "a payment of status %i colours the steps before, at and after its own",
  (manualPaymentStatusId, colors) => {
    const payments = [{ manualPaymentStepId: 3, manualPaymentStatusId }];
    expect([2, 3, 4].map((step) => lookOfStep(step, payments).color)).toEqual(colors);
  },
);

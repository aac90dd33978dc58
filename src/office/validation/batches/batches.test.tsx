/*
 * Tests batch runs, the page of a single batch and the approval of batches against the sandbox
 * backend. The first tests drive `RunOptions` directly and judge a run by the requests it sent;
 * the later ones go through the rendered pages. Several of them hold a request open with `hold`,
 * act while it is pending, and then call the returned `release` to let it finish. `fail` prepares
 * a refusal in the same manner.
 */
import { RouterStore, UserStore } from "@trevon/core";
import {
  button,
  dialog,
  enter,
  fail,
  hold,
  lastRequest,
  notice,
  open,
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
import { type ValidationBatch, validationBatchApprovalsStore, validationBatchesStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ApprovalRoutes } from "../approvals/ApprovalRoutes";
import { batchRuns, RunOptions } from "./BatchRun";
import { ValidationBatchRoutes } from "./ValidationBatchRoutes";

const routes = [
  { path: "/batches", component: ValidationBatchRoutes },
  { path: "/approvals", component: ApprovalRoutes },
];

beforeEach(() => enter("master", { company: "Aurik" }));
afterEach(() => void vi.restoreAllMocks());

/**
 * With the figures of these batches, 5 warns because nothing was credited. Batch 4 does not: 100 -
 * 10 credited equals 100 - 10 paid. Batch 3 warns because 100 differs from 100.001, and 2 is the
 * one batch of another budget.
 */
const page: Partial<ValidationBatch>[] = [
  { id: 5, monthlyBudgetId: 1, key: "rede", sumCredit: 0 },
  {
    id: 4,
    monthlyBudgetId: 1,
    key: "rede",
    sumCredit: 100,
    sumCreditManagers: 10,
    sumPaidCredits: 100,
    sumInconsistencies: -10,
  },
  { id: 3, monthlyBudgetId: 1, key: "ajuste", sumCredit: 100, sumPaidCredits: 100.001 },
  { id: 2, monthlyBudgetId: 2, key: "rede", sumCredit: 0 },
];

/**
 * Builds fresh options and models for each call and returns the promise of the run. A test can
 * await it, or leave it pending to have two runs at once.
 */
function start(choice: Partial<RunOptions>) {
  const options = new RunOptions();
  options.set(choice);
  return options.startBatch(
    "summary",
    page.map((batch) => validationBatchesStore.build(batch)),
  );
}
/**
 * Reads the batch ids from the request paths in the order of sending:
 * "validation-batches/5/update-summary" gives 5.
 */
const summarised = () =>
  requests("validation-batches/*/update-summary").map(({ path }) => Number(path.split("/")[1]));

// The page lists its batches from 5 down to 2, yet they are taken in ascending order. Without
// further settings a run is limited to batches with a warning, so 4 needs `onlyWarning: false`.
// Typed ids override budget and warning: 2 and 4 are taken, while "x", "3-5" and the absent 99 are
// dropped.
test.each<[Partial<RunOptions>, number[]]>([
  [{ budgetId: 1 }, [3, 5]],
  [{ budgetId: 1, key: "rede" }, [5]],
  [{ budgetId: 1, key: "rede", onlyWarning: false }, [4, 5]],
  [{ budgetId: 1, ids: "4, x, 99,2,3-5" }, [2, 4]],
])("a run set to %j takes the batches %j", async (choice, ids) => {
  await start(choice);
  expect(summarised()).toEqual(ids);
});

test("two runs go one by one on their own lists, and none outlives the login", async () => {
  const release = hold("validation-batches/2/update-summary");
  // Not awaited, since its first request is held. The second run finishes meanwhile, which shows
  // that the runs do not wait for each other.
  start({ ids: "2,3" });
  await start({ ids: "4,5" });
  expect(summarised()).toEqual([2, 4, 5]);
  UserStore.expire();
  release();
  // A timer callback comes after the pending promise callbacks, so the first run has had its
  // chance to go on to batch 3 before the requests are counted again.
  await new Promise((resolve) => setTimeout(resolve));
  expect(summarised()).toEqual([2, 4, 5]);
  expect(batchRuns).toHaveLength(0);
});

test("a run leaves out what another one of the same action has taken", async () => {
  const release = hold("validation-batches/2/update-summary");
  const first = start({ ids: "2,3" });
  // Batch 3 has not been sent yet at this point, but it already belongs to the first run. The
  // second run is thus left with 4, and 3 follows once batch 2 is released.
  await start({ ids: "2,3,4" });
  release();
  await first;
  expect(summarised()).toEqual([2, 4, 3]);
});

test("typed payments are paid by a run, and not processed", async () => {
  const typed = validationBatchesStore.build({ id: 6, manualInput: true });
  const options = new RunOptions();
  options.set({ ids: "6" });
  // The same batch goes through both actions in turn; the single request expected below is the
  // payment.
  for (const action of ["process", "pay"] as const) await options.startBatch(action, [typed]);
  expect(requests("validation-batches/6/*").map(({ path }) => path)).toEqual(["validation-batches/6/pay"]);
});

test("a run goes on behind the page, stops at a failure and says where", async () => {
  open(routes, "/batches");
  // The list puts the newest batch on top and a run goes upwards by id, so the lowest of the three
  // rows is the first to be sent. The ids are typed out of order further down to show that the
  // typing order does not matter.
  const [last, failing, first] = (await rows()).slice(3, 6).map((cells) => cells[1]);
  const release = hold(`validation-batches/${first}/pay`);
  await fail(`POST validation-batches/${failing}/pay`, "Orçamento fechado.");
  await press("Reprocessar / Pagar por orçamento");
  const options = await dialog();
  // The typed batches are run, not those of this budget, which the buttons no longer name.
  await user.click(options.getAllByRole("row")[1]!);
  await press("Especificar lotes", options);
  await type("Id dos lotes separado por vírgula", `${last},${first},${failing}`);
  (await button("Pagar id")).focus();
  // The second Enter must not pay anything twice, which the count of two requests at the end
  // confirms.
  await user.keyboard("{Enter}{Enter}");
  await screen.findByText(/0 de 3 concluídos, enviando/);

  RouterStore.push("/approvals");
  await screen.findByText("Contratos Apurados");
  release();
  // The two requests are the released payment and the refused one. The third batch is never sent,
  // because the run stops at the failure.
  await waitFor(() => expect(requests("POST validation-batches/*/pay")).toHaveLength(2));
  // The company is switched before going back, so the alert has to name the company the run was
  // started for and not the current one.
  workFor("Brantel");
  RouterStore.push("/batches");
  const told = await screen.findByText(/1 de 3 concluídos\./);
  expect(told.textContent).toContain("Pagamento de lotes, Aurik Eletrônicos:");
  expect(told.textContent).toContain(`Parou no lote ${failing}: Orçamento fechado.\nNão enviados: ${last}.`);
  expect(requests("POST validation-batches/*/pay")).toHaveLength(2);
});

test("a run waits for the list that is being read again, which holds no batch to choose", async () => {
  open(routes, "/batches");
  const id = (await rows())[0]![1]!;
  await press("Reprocessar / Pagar por orçamento");
  await press("Especificar lotes", await dialog());
  await type("Id dos lotes separado por vírgula", id);
  const release = hold("GET validation-batches");
  // Emptying the store makes the grid read the list again. As that request is held, the page has
  // no batches until the release, and the button must be disabled for that long.
  validationBatchesStore.reset([]);
  await waitFor(async () => expect((await button("Pagar id")).disabled).toBe(true));
  release();
  await waitFor(async () => expect((await button("Pagar id")).disabled).toBe(false));
});

test("a sheet's batch is processed, paid and reversed, and its page follows", async () => {
  // Takes the newest "rede" batch of company 2, whose own counts and sums then serve as the
  // expected figures.
  const [batch] = await validationBatchesStore
    .scope()
    .where({ companyId: 2, key: "rede" })
    .order("id desc")
    .rows();
  open(routes, `/batches/${batch?.id}`);
  const grid = (name: string) => screen.findByRole("region", { name });
  expect((await rows(await grid("Validações")))[0]).toContain("Em validação");

  await user.click(screen.getByLabelText("Ignorar duplicadas"));
  await press("Processar lote");
  await press("Iniciar processamento");
  expect(await notice()).toContain(`aprovadas: ${batch?.countValidations}`);
  expect((await lastRequest("validation-batches/*/process")).body).toEqual({ ignoreDuplicated: true });
  // The page is not reopened here; the new status appears because a successful operation resets
  // the store of validations.
  await within(await grid("Validações")).findAllByText("Aprovada");

  // The refusal covers one request, so the second payment below succeeds without further
  // preparation.
  await fail("POST validation-batches/*/pay", "Sem saldo.");
  await press("Efetuar pagamento do lote");
  await press("Iniciar pagamento");
  await screen.findByText("Erro no pagamento");
  expect(await notice()).toBe("Sem saldo.");
  await press("Efetuar pagamento do lote");
  await press("Iniciar pagamento");
  expect(await notice()).toBe(`{"pagamentos":${batch?.countValidations},"valor":${batch?.sumPresales}}`);
  expect(await rows(await grid("Pagamentos"))).toHaveLength(1);

  await press("Efetuar estorno");
  await press("Iniciar estorno");
  expect(await notice()).toContain(`"estornos":${batch?.countValidations}`);
});

test("while one decision on a batch is under way, who comes back cannot take the other", async () => {
  const release = hold("validation-batch-approves/validate-control");
  open(routes, "/approvals");
  await user.click((await screen.findAllByRole("button", { name: "Aprovar" }))[0]!);
  await press("Sim, aprovar lote");
  // Leaving and coming back renders the approvals anew while the request is still held. The
  // disabled button therefore cannot rest on state that was local to the first rendering.
  RouterStore.push("/batches");
  await button("Criar lote");
  RouterStore.push("/approvals");
  const [reject] = await screen.findAllByRole<HTMLButtonElement>("button", { name: "Reprovar" });
  expect(reject?.disabled).toBe(true);
  release();
  await waitFor(() => expect(reject?.isConnected).toBe(false));
});

// Each row gives the buttons to press, the action sent and the word in the success message. Both
// decisions are tested from the list and from the summary.
test.each([
  [["Aprovar", "Sim, aprovar lote"], "approve", "aprovado"],
  [["Resumo", "Aprovar lote", "Sim, aprovar lote"], "approve", "aprovado"],
  [["Reprovar", "Sim, Reprovar lote"], "reject", "reprovado"],
  [["Resumo", "Reprovar Lote", "Sim, Reprovar lote"], "reject", "reprovado"],
])("%j sends '%s', after which the batch offers no decision", async (presses, action, decided) => {
  open(routes, "/approvals");
  const id = (await rows())[0]?.[2];
  const waiting = screen.getAllByText("Aguardando aprovação").length;
  for (const name of presses) {
    // Before confirming, the test waits for the text with the id of the first row, so that the
    // decision is known to concern that batch.
    if (name.startsWith("Sim")) await screen.findByText(new RegExp(`Lote ${id} - `));
    await user.click((await screen.findAllByRole("button", { name }))[0]!);
  }
  await screen.findByText(`Lote ${decided} com sucesso!`);
  expect((await lastRequest("validation-batch-approves/validate-control")).body).toEqual({
    validationBatchApproveId: Number(id),
    action,
  });
  // One button has to go with the decided batch: three waiting batches leave two buttons.
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Aprovar" })).toHaveLength(waiting - 1));
});

test("a batch that another user has decided offers no decision once that is told", async () => {
  open(routes, "/approvals");
  const [approve, ...others] = await screen.findAllByRole("button", { name: "Aprovar" });
  // Decides through the store and not through the page, so the button found above still offers a
  // decision that the backend will refuse.
  await validationBatchApprovalsStore.validateControl(Number((await rows())[0]?.[2]), "reject");
  await user.click(approve!);
  await press("Sim, aprovar lote");
  expect(await notice()).toBe("Este lote já foi avaliado.");
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Aprovar" })).toHaveLength(others.length));
});

test("a decision that is refused leaves the list where it was, for another try", async () => {
  open(routes, "/approvals");
  const [approve] = await screen.findAllByRole("button", { name: "Aprovar" });
  await fail("validation-batch-approves/validate-control", "Fora do ar");
  await user.click(approve!);
  await press("Sim, aprovar lote");
  expect(await notice()).toBe("Fora do ar");
  // Focus on the very same element shows that the row was neither removed nor rendered anew.
  expect(document.activeElement).toBe(approve);
});

test("the success of one batch does not stand beside the failure of the next", async () => {
  // The message would else go by itself.
  const wait = setTimeout;
  // Timers of exactly 5000 ms are swallowed and others go to the real function saved above;
  // calling the global one here would end in endless recursion. The success message can then
  // disappear only through the second attempt.
  vi.spyOn(globalThis, "setTimeout").mockImplementation(((handler: () => void, delay: number) =>
    delay === 5000 ? 0 : wait(handler, delay)) as typeof setTimeout);
  open(routes, "/approvals");
  const approve = async () => {
    await user.click((await screen.findAllByRole("button", { name: "Aprovar" }))[0]!);
    await press("Sim, aprovar lote");
  };
  await approve();
  const success = await screen.findByText("Lote aprovado com sucesso!");
  // Prepared after the first success is on screen, so that it hits the second approval.
  await fail("validation-batch-approves/validate-control", "Fora do ar");
  await approve();
  await screen.findByText("Fora do ar");
  await waitFor(() => expect(success.isConnected).toBe(false));
});

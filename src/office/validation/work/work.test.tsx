/*
 * Drives the validation of sales through the rendered routes, by mouse and keyboard, and checks
 * the requests that are sent. Most tests open the fullest batch with openWork() and then hold or
 * fail a request, to see what the panel, the focus and the next choice do meanwhile. The filter is
 * also tested on a bare SalesWork, without a page. The last test covers the form that loads
 * pre-sales.
 */
import { RouterStore } from "@trevon/core";
import { RankingCalculationRoutes } from "office/campaigns/ranking/RankingCalculationRoutes";
import {
  attach,
  button,
  choose,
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
} from "sandbox/testing";
import { salesDetailedStore, validationBatchesStore, validationsStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PreSalesRoutes } from "./PreSalesRoutes";
import { SalesWork } from "./SalesWork";

beforeEach(() => enter("master", { company: "Aurik" }));
// setSystemTime() without fake timers replaces only the date. It has to be put back, or the tests
// that follow would run in 2040.
afterEach(() => void vi.useRealTimers());

const routes = [{ path: "/:id/work", component: PreSalesRoutes }];

/**
 * Takes the batch with the most sales in processing, as the tests need several rows. The result is
 * a copy, so the first rows stay at hand after the store has loaded others.
 */
async function openWork() {
  const [batch] = await validationBatchesStore
    .scope()
    .where({ companyId: 2, fromPresale: false })
    .order("countProcessing desc")
    .rows();
  open(routes, `/${batch?.id}/work`);
  await rows();
  return salesDetailedStore.models.slice();
}
const click = ({ id }: { id: number }) => user.click(screen.getByRole("cell", { name: String(id) }));
const showsSale = (sale?: { id: number }) => screen.findByRole("heading", { name: `ID ${sale?.id}` });

// The status moves as a whole: in the last case the 1 leaves the sale and joins batch 7 in the
// validations. toEqual() treats an undefined key like a missing one, so undefined here means that
// no status is asked for.
test.each([
  [{}, 1, undefined],
  [{ showValidated: true }, undefined, undefined],
  [{ showValidated: true, showRejected: true }, { inq: [1, 3] }, undefined],
  [{ useValidationStatus: true }, undefined, 1],
])("the switches %j ask for sales in %j and validations in %j", (switches, ofSale, ofValidation) => {
  const work = new SalesWork({ companyId: 2, batchId: 7 });
  work.set(switches);
  expect(work.filter.statusId).toEqual(ofSale);
  expect(work.filter.validations).toEqual({ validationBatchId: 7, statusId: ofValidation });
});

test("the sales listed are those that had fallen due when the day's work began", () => {
  const work = new SalesWork({ companyId: 2 });
  // Hour 33 of 2 January rolls over to 9:00 on the 3rd. The cut-off is taken anew at the first
  // reading of a day, so 17:00 still gets the value of 9:00.
  const [morning, evening, nextDay] = [9, 17, 33].map((hour) => {
    vi.setSystemTime(new Date(2040, 0, 2, hour));
    return work.filter.validateAfter;
  });
  expect(morning).toEqual({ lt: new Date(2040, 0, 2, 9).toISOString() });
  expect(evening).toEqual(morning);
  expect(nextDay).toEqual({ lt: new Date(2040, 0, 2, 33).toISOString() });
});

test("a page left open over night lists what has fallen due since", async () => {
  await openWork();
  const now = new Date(2040, 0, 2, 9);
  vi.setSystemTime(now);
  // Only the date was moved, so no timer for the end of the day fires. This event has to bring
  // about the new request.
  document.dispatchEvent(new Event("visibilitychange"));
  await waitFor(() =>
    expect(requests("sales").at(-1)?.query.filter.where.validateAfter).toEqual({ lt: now.toISOString() }),
  );
});

test("sale after sale is decided with the keyboard, each once", async () => {
  const [first, second, third] = await openWork();
  // Row 0 is the header. Enter on the row opens the sale, and the focus moves to "Aprovar", which
  // is what the next Enter presses.
  screen.getAllByRole("row")[1]?.focus();
  await user.keyboard("{Enter}");
  await showsSale(first);
  await user.keyboard("{Enter}");
  await screen.findAllByRole("radio");
  const release = hold("validations/*/manual-approve");
  // Space picks the product, "1.000 un" has to be read as 1000, and the second Enter falls while
  // the first request is held. The list of requests below must have exactly one entry.
  await user.keyboard(" {Tab}1.000 un{Tab}Conferida{Enter}{Enter}");
  // The click must not replace the first sale while its decision is under way; it only says which
  // one follows.
  await click(third!);
  await showsSale(first);
  release();
  await showsSale(third);
  expect(requests("validations/*/manual-approve")).toMatchObject([
    {
      path: `validations/${first?.g("validations")?.[0]?.id}/manual-approve`,
      body: {
        approve: true,
        statusDetailId: 16,
        productCampaignId: first?.productCampaigns[0]?.id,
        quantity: 1000,
        message: "Conferida",
      },
    },
  ]);

  // The new panel has the focus on "Aprovar", so one Tab leads to "Rejeitar". Nothing is clicked
  // during this decision, so the first remaining row follows: the second sale, as the first and
  // third are decided.
  await user.keyboard("{Tab}{Enter}");
  await screen.findAllByRole("radio");
  await user.keyboard(" {Tab}{Enter}");
  await showsSale(second);
  expect((await lastRequest("validations/*/manual-approve")).body).toEqual({
    approve: false,
    statusDetailId: 30,
    productCampaignId: 0,
    quantity: 0,
  });
});

// A refused request never reaches moveOn(), and nothing else selects a sale, so the remembered
// click survives until the second attempt succeeds.
test("the sale that was clicked during a decision comes next, also if that is refused and sent again", async () => {
  const [first, , third] = await openWork();
  await click(first!);
  await press("Rejeitar");
  await user.click((await screen.findAllByRole("radio"))[0]!);
  await fail("POST validations/*/manual-approve", "Fora do ar");
  const release = hold("validations/*/manual-approve");
  await press("Confirmar");
  await click(third!);
  release();
  await notice();
  await showsSale(first);
  await press("Confirmar");
  await showsSale(third);
});

// The remembered id still wins over the first row, but the store no longer has that sale, so there
// is no panel to show.
test("no other sale comes next where a colleague has decided the one that was clicked", async () => {
  const [first, , third] = await openWork();
  await click(first!);
  await press("Rejeitar");
  await user.click((await screen.findAllByRole("radio"))[0]!);
  const release = hold("validations/*/manual-approve");
  await press("Confirmar");
  await click(third!);
  // Plays the colleague: the decision goes through the store, past the panel, while the panel's
  // own request is still held.
  await validationsStore.manualApprove(third!.g("validations")![0]!.id, false, 30);
  release();
  await waitFor(() => expect(screen.queryByRole("cell", { name: String(first?.id) })).toBeNull());
  // findByRole() waits until its time is up before it rejects, so a panel that opened late would
  // be noticed too.
  await expect(screen.findByRole("complementary")).rejects.toThrow();
});

// All sales share one SaleDecision, so the product picked for the first is still in it when the
// other opens. Another campaign is needed, as its products differ.
test("the product of the sale before is not sent for the next, and a refusal keeps what was typed", async () => {
  const sales = await openWork();
  const [first] = sales;
  const other = sales.find((sale) => sale.g("campaignId") !== first?.g("campaignId"))!;
  await click(first!);
  await press("Aprovar");
  await user.click((await screen.findAllByRole("radio"))[0]!);
  await type(/^Motivo/, "Conferida");
  await click(other);
  // The products must be there first. Otherwise the refusal could come from the empty list and not
  // from the product left over.
  await waitFor(() => expect(other.productCampaigns).not.toEqual([]));
  await press("Confirmar");
  expect(await notice()).toBe("Preencha as informações corretamente");

  await user.click(screen.getAllByRole("radio")[0]!);
  await type("Quantidade", "duas");
  await press("Confirmar");
  await notice();
  expect(requests("validations/*/manual-approve")).toEqual([]);

  await type("Quantidade", "2");
  await fail("POST validations/*/manual-approve", "Fora do ar");
  await press("Confirmar");
  expect(await notice()).toBe("Fora do ar");
  // The typed values are cleared in moveOn(), which a failed request does not reach.
  screen.getByDisplayValue("Conferida");

  await press("Revalidar");
  // The field has several lines, so Enter adds a line break instead of sending. Trimmed and in
  // capitals, " 12a" and the break become "12A".
  await type("Input da venda", " 12a{Enter}");
  await press("Confirmar");
  await screen.findByText("Informe a chave de 44 dígitos ou o número do cupom.");
  expect((await lastRequest("sales/*/revalidate")).body).toEqual({ sale: { input: "12A" } });
  await showsSale(other);
});

// The next sale is of the same campaign, so the choice remains valid and its radio is checked at
// once. The focus must rest on a button until the action is pressed again; only then does it go to
// the chosen radio.
test.each(["Aprovar", "Rejeitar"])(
  "an arrow key on the way through the sales leaves what was chosen under %s",
  async (action) => {
    const [first, ...others] = await openWork();
    const next = others.find((sale) => sale.g("campaignId") === first?.g("campaignId"))!;
    await click(first!);
    await press(action);
    await user.click((await screen.findAllByRole("radio"))[1]!);
    await click(next);
    await showsSale(next);
    const chosen = await screen.findByRole<HTMLInputElement>("radio", { checked: true });
    await user.keyboard("{ArrowDown}");
    expect(chosen.checked).toBe(true);

    await press(action);
    expect(document.activeElement).toBe(chosen);
  },
);

// Leaving the page closes the first SalesWork, so its answer moves nothing on. The second visit
// has its own, whose panel goes because the sale is no longer among the rows.
test("a sale that an earlier visit has decided leaves its panel when it leaves the rows", async () => {
  const [first] = await openWork();
  const { pathname } = RouterStore;
  await click(first!);
  await press("Rejeitar");
  await user.click((await screen.findAllByRole("radio"))[0]!);
  const release = hold("validations/*/manual-approve");
  await press("Confirmar");
  RouterStore.push("/elsewhere");
  await waitFor(() => expect(screen.queryByRole("table")).toBeNull());
  RouterStore.push(pathname);
  await rows();
  await click(first!);
  await showsSale(first);
  release();
  await waitFor(() => expect(screen.queryByRole("complementary")).toBeNull());
  expect(screen.queryByRole("cell", { name: String(first?.id) })).toBeNull();
});

test("opening the picture of another sale chooses that sale, whatever button opens it", async () => {
  const [first, second, third] = await openWork();
  await click(first!);
  // Keeps the link from being followed. The event still travels on, so the handler that chooses
  // the sale runs.
  document.addEventListener("click", (event) => event.preventDefault(), { capture: true, once: true });
  await user.click(screen.getAllByLabelText("Abrir imagem")[1]!);
  await showsSale(second);
  // A middle click raises auxclick and not click, so it needs to be handled separately from the
  // press above.
  await user.pointer({ keys: "[MouseMiddle]", target: screen.getAllByLabelText("Abrir imagem")[2]! });
  await showsSale(third);
});

// The search hides the sale but saleId stays, so the panel returns with the row. It takes the
// focus only from the body or the table, not from a search field.
test("a sale that comes back with a search leaves the focus in it", async () => {
  const [first, second] = await openWork();
  await click(first!);
  await press("Revalidar");
  expect(document.activeElement).toBe(screen.getByLabelText("Input da venda"));
  await type("Pesquisar", String(second?.id));
  await waitFor(() => expect(screen.queryByRole("complementary")).toBeNull());
  await type("Pesquisar", "");
  await showsSale(first);
  expect(document.activeElement).toBe(screen.getByLabelText("Pesquisar"));
});

// With the panel gone there is no field to show the reason below, so it has to come as a notice.
test("a revalidation that is refused after its sale has left the list is told all the same", async () => {
  const [first, second] = await openWork();
  await click(first!);
  await press("Revalidar");
  await type("Input da venda", "12");
  const release = hold("sales/*/revalidate");
  await press("Confirmar");
  await type("Pesquisar", String(second?.id));
  await waitFor(() => expect(screen.queryByRole("complementary")).toBeNull());
  release();
  expect(await notice()).toBe("Informe a chave de 44 dígitos ou o número do cupom.");
});

test("products that arrive late leave the focus where a reason is being typed", async () => {
  const [first] = await openWork();
  const release = hold("campaigns/*/avaiable-product-campaigns");
  await click(first!);
  await press("Aprovar");
  await type(/^Motivo/, "Nota ");
  release();
  await screen.findAllByRole("radio");
  // Types wherever the focus is, without clicking the field first. If the radios had taken the
  // focus, these letters would be lost to the reason.
  await user.keyboard("conferida");
  screen.getByDisplayValue("Nota conferida");
});

test("products that could not be loaded say so, and can be asked for again", async () => {
  const [first] = await openWork();
  await fail("campaigns/*/avaiable-product-campaigns", "Fora do ar");
  await click(first!);
  await press("Aprovar");
  await screen.findByText("Fora do ar");
  await press("Tentar novamente");
  await screen.findAllByRole("radio");
});

test("under a ranking the sales are those of its campaign, not of a batch with the same number", async () => {
  // Found with the page's own kind of filter, so its campaign is sure to have a sale to list.
  const [sale] = await salesDetailedStore
    .scope()
    .where(new SalesWork({ companyId: 2 }).filter)
    .rows();
  open([{ path: "/ranking", component: RankingCalculationRoutes }], `/ranking/${sale?.campaignId}/work`);
  // This switch is missing for a batch, so finding it shows that the number was taken as a
  // campaign.
  await screen.findByLabelText("Somente à validar");
  await rows();
  expect(new Set(salesDetailedStore.map((row) => row.g("campaignId")))).toEqual(new Set([sale?.campaignId]));
});

// The month is chosen under batch 1 and must still hold after the form is closed and opened under
// batch 2.
test("a sheet of pre-sales is sent for the month that was last chosen", async () => {
  const { unmount } = open(routes, "/1/work/add");
  await press("Período anterior");
  const month = screen.getByText(/^\d\d\/\d{4}$/).textContent;
  unmount();
  open(routes, "/2/work/add");
  await choose(/^Regra de Validação/, "Planilha mensal das redes");
  await attach("redes.xlsx");
  await button("Remover arquivo");
  await press("Carregar Pré Vendas");
  // Until the box that confirms the date is ticked, the button sends nothing.
  expect(requests("pre-sales/load-file")).toEqual([]);
  await user.click(screen.getByLabelText(/^Escolhi a data/));
  await press("Carregar Pré Vendas");
  expect(await notice()).toBe("Pré vendas carregadas");
  const { body } = await lastRequest("pre-sales/load-file");
  expect(body).toMatchObject({ duplicationCheck: "redes.xlsx", validationRuleId: 2, checkCnpj: true });
  // The screen shows two digits for the month, so the body must carry them too: "03", not 3.
  expect(`${body.month}/${body.year}`).toBe(month);
});

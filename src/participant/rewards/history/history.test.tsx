/*
 * Tests the history screen and its lists through what a participant sees and what is requested. A
 * test enters as a seller, replaces answers where it needs fixed data, draws the components and
 * compares the text of whole rows. These texts are joined without spaces between elements, so a
 * change in the order or content of a row shows up at once.
 */
import { observer } from "mobx-react-lite";
import {
  answer,
  dialog,
  draw,
  enter,
  fail,
  press,
  requests,
  screen,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { appStateStore, awardExchangesStore, myAwardExchangesStore } from "stores";
import { afterEach, expect, test, vi } from "vitest";
import { HistoryScreen } from "./HistoryScreen";
import { RedemptionsTab } from "./RedemptionsTab";

// Takes away the IntersectionObserver stub even when its test fails, so that it cannot leak into
// the next one.
afterEach(() => vi.unstubAllGlobals());

/**
 * The screen puts its filter button into the app state, not into its own output, so the test has
 * to draw the bar as well.
 */
const ButtonBar = observer(() => appStateStore.buttonBar);
const items = () => screen.queryAllByRole("listitem").map(({ textContent }) => textContent);
/**
 * Searches inside the named panel only, because the other tabs' lists can be mounted at the same
 * time.
 */
const page = async (name: string) => {
  await user.click(await screen.findByRole("tab", { name }));
  return within(screen.getByRole("tabpanel", { name }));
};

test("the filter loads all three lists anew", async () => {
  await enter("seller");
  draw(
    <>
      <ButtonBar />
      <HistoryScreen />
    </>,
  );
  await press("Filtrar");
  await user.click(screen.getByRole("radio", { name: "Mais antigos primeiro" }));
  await press("Aplicar filtro");
  // Each list must have asked exactly twice, first descending and then ascending, both times from
  // offset 0: a new filter starts over and does not continue the old pages.
  const filter = { limit: 50, offset: 0, dateFilter: 90 };
  for (const list of ["transactions", "award-exchanges", "sales"]) {
    expect(requests(`${list}/my`).map(({ query }) => query.filter)).toEqual([
      { ...filter, order: "desc" },
      { ...filter, order: "asc" },
    ]);
  }
});

test("a list loads on at its end, waits after a failure, and shows each row once", async () => {
  // Holds one callback per connected observer. Its size tells whether the list is watching its
  // end, and calling an entry plays the part of scrolling there.
  const watching = new Set<() => void>();
  vi.stubGlobal(
    "IntersectionObserver",
    class {
      constructor(readonly tell: (entries: object[]) => void) {}
      /**
       * An arrow property, so it keeps its instance when called from the set, and so that
       * disconnect deletes the very function observe added.
       */
      reach = () => this.tell([{ isIntersecting: true }]);
      observe = () => watching.add(this.reach);
      disconnect = () => watching.delete(this.reach);
    },
  );
  await enter("seller");
  draw(<RedemptionsTab dateFilter={400} order="desc" />);
  await waitFor(() => expect([items().length, watching.size]).toEqual([50, 1]));

  // A newer redemption pushes the last row onto the next page.
  await awardExchangesStore.rpc("custom", { awardId: 14, customValue: 1000, password: "lumora123" });
  // Makes the request for the second page fail, to show that the list then stops watching until
  // the button is pressed.
  await fail("award-exchanges/my");
  for (const reach of watching) reach();
  await screen.findByRole("alert");
  expect(watching.size).toBe(0);
  await press("Tentar novamente");
  await waitFor(() => expect(myAwardExchangesStore.lastPage).toBe(true));
  // Equal counts prove that no row is repeated: had the pushed row been added again, there would
  // be more rows than distinct texts. Each text holds the redemption's id, so different rows
  // cannot look the same.
  expect([items().length, new Set(items()).size]).toEqual([64, 64]);
});

/**
 * Used for two validations, so the sale is credited 0.5 + 0.5 = 1. The figure on screen depends on
 * the realm: "1 zrn" in one, "2 pts" in the other.
 */
const paid = {
  statusId: 2,
  credits: [{ transaction: { amount: 0.5, transactionDate: "2026-03-09T01:00:00Z" } }],
};
/**
 * The times test the choice of day: 01:00 UTC on 2 March is expected as 01/03, while midnight UTC
 * on 1 March stays 01/03. The zero in pedido must survive the filter for empty lines, and only the
 * last validation has a message.
 */
const sale = {
  id: 7,
  input: "ABC",
  statusId: 2,
  created: "2026-03-02T01:00:00Z",
  saleDate: "2026-03-01T00:00:00Z",
  campaign: { name: "Verão", company: { name: "Aurik" } },
  productCampaign: { product: { name: "Ventilador" } },
  inputDetail: { pedido: 0 },
  validations: [
    { id: 1, ...paid },
    { id: 2, ...paid, statusDetail: { message: "Tudo certo" } },
  ],
};
/**
 * Keeps the approved status of the sale itself, so it also checks that a lone rejected validation
 * wins over that status.
 */
const rejected = {
  ...sale,
  id: 8,
  validations: [{ id: 3, statusId: 3, statusDetail: { description: "Nota repetida" } }],
};

test.each([
  ["pontua", "VentiladorVerãoAurik2 ptsRegistro: 01/03/26Venda: 01/03/26Validação: -", "Pontos: 2 pts"],
  [
    "qz",
    "VerãoAurikRegistro: ABC1 zrnRegistro: 01/03/26Venda: 01/03/26Pagamento: 08/03/26",
    "Produto: VentiladorZerins: 1 zrn",
  ],
])("a sale in the realm %s", async (realm, row, details) => {
  await enter("seller", { realm });
  answer("sales/my", [sale, rejected]);
  draw(<HistoryScreen />);
  const [first, second] = await (await page("Vendas")).findAllByRole("button");
  // The icon label occurs twice because each of the two validations draws its own icon.
  expect(first?.textContent).toBe(`Registro pagoRegistro pagoID: 7${row}`);
  expect(second?.textContent).toContain("Nota repetida");
  await user.click(first!);
  const shown = (await dialog()).getByText("Id:").closest("div");
  expect(shown?.textContent).toBe(`Id: #7Registro: ABCPedido: 0Detalhe: Tudo certo${details}`);
});

test("one realm says in the statement what each credit was for", async () => {
  await enter("seller", { realm: "vek" });
  // Built from local time, with months counted from 0, so the row reads 01/03 in whatever time
  // zone the test runs.
  const created = new Date(2026, 2, 1, 23, 30).toISOString();
  answer("transactions/my", [
    { id: 2, amount: 9, balance: 1, created, transactionType: { operation: "-1", description: "Resgate" } },
    { id: 1, amount: 10, balance: 10, created, transactionType: { operation: 1, description: "Venda" } },
  ]);
  // Both validations name transaction 1; the expected row shows the first description, "Plano
  // Fibra", and not "Outro".
  answer(
    "validations",
    ["Plano Fibra", "Outro"].map((description) => ({ description, credits: [{ transactionId: 1 }] })),
  );
  draw(<HistoryScreen />);
  const rows = await (await page("Extrato")).findAllByRole("listitem");
  expect(rows.map(({ textContent }) => textContent)).toEqual([
    "SaídaResgateSaldo: 1 zrn01/03-9 zrns",
    "EntradaVendaPlano FibraSaldo: 10 zrns01/03+10 zrns",
  ]);
});

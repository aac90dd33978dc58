/*
 * Drives the redemption screens through their routes against the sandbox backend and checks both
 * what is shown and what was sent. The helpers open a waiting exchange and walk through question
 * and notice. Failures and lost answers are set up just before the press they are meant for, as
 * they concern the next matching request.
 */
import { RouterStore } from "@trevon/core";
import {
  answer,
  button,
  dialog,
  draw,
  enter,
  fail,
  field,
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
import { readWorkbook } from "sandbox/workbook";
import { awardExchangesStore, managedAwardExchangesStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { AwardExchangeList } from "./AwardExchangeList";
import { AwardExchangeReportRoutes } from "./AwardExchangeReportRoutes";

const routes = [{ path: "/deliveries", component: AwardExchangeReportRoutes }];
const DELIVERY = "POST award-exchanges/fix-delivery";

// Each test signs in anew as a master user.
beforeEach(() => enter("master"));

/**
 * Presses the button, accepts the question and returns the text of the notice that follows, be it
 * success or failure.
 */
async function confirm(name: string) {
  await press(name);
  await press("Ok", await dialog());
  return notice();
}

/**
 * Picks a redemption whose input holds an "@" from the same store as the work list, and opens its
 * delivery page. The sandbox data must contain one, or reading the id throws.
 */
async function openWaiting() {
  const waiting = await managedAwardExchangesStore.scope().rows();
  const { id } = waiting.find(({ input }) => String(input).includes("@"))!;
  open(routes, `/deliveries/${id}`);
  return id;
}

test("a voucher outlives a failed delivery, and the delivered exchange leaves the work list", async () => {
  const id = await openWaiting();
  await type(/^Voucher/, "ABC-123");
  await fail(DELIVERY, "Fora do ar");
  expect(await confirm("Enviar Voucher")).toBe(
    "Ocorreu um erro durante o envio, tente novamente\nFora do ar",
  );
  // No voucher is typed again: the second press succeeds only because the form has kept the first
  // text.
  expect(await confirm("Enviar Voucher")).toBe("Confirmado com sucesso!");
  expect((await lastRequest(DELIVERY)).body).toEqual({
    voucherCode: "ABC-123",
    pinCode: "",
    onlyConfirm: false,
    awardExchangeId: id,
  });
  expect(RouterStore.pathname).toBe("/deliveries");
  expect((await rows()).map(([shown]) => shown)).not.toContain(String(id));
});

test("what was lost on its way is told as that, beside what has become of the exchange", async () => {
  await openWaiting();
  // Waiting for the old status first proves that "Entregue" appears later on the same page,
  // without a new visit.
  await screen.findByText("Novo");
  await type(/^Voucher/, "ABC-123");
  loseAnswer(DELIVERY);
  expect(await confirm("Enviar Voucher")).toMatch(/^A resposta do servidor não chegou/);
  await screen.findByText("Entregue");
});

test("a chargeback is asked for once and cancels the exchange", async () => {
  const id = await openWaiting();
  await press("Estornar Pedido");
  // The double click tries to send the chargeback twice; the count of requests at the end must
  // still be one.
  await user.dblClick(await button("Ok", await dialog()));
  await waitFor(async () => expect((await awardExchangesStore.find(id)).g("awardStatusId")).toBe(5));
  expect(requests("award-exchanges/*/chargeback")).toHaveLength(1);
});

const address = { id: 1, postalCode: "01310100" };

// The first two rows show that a postal code wins over the cone label and is enough for any other
// award. The last two cover a cone without an address and a custom delivery.
test.each([
  [{ awardOption: { award: { id: 172 } }, inputDetail: address }, "Confirmar envio para o endereço"],
  [{ awardOption: { award: { id: 20 } }, inputDetail: address }, "Confirmar envio para o endereço"],
  [{ awardOption: { award: { id: 172 } } }, "Confirmar envio"],
  [{ customExchange: { awardId: 178 } }, "Enviar confirmação da entrega do prêmio"],
])("%j is only confirmed, and asks for no voucher", async (exchange, label) => {
  answer("GET award-exchanges", [{ id: 7, ...exchange }]);
  answer(DELIVERY, {});
  open(routes, "/deliveries/7");
  await button(label);
  expect(screen.queryByLabelText(/^Voucher/)).toBeNull();
  // The street label appears only once the address has been loaded, and only for rows with input
  // details.
  if ("inputDetail" in exchange) await screen.findByText("Logradouro:");
  await confirm(label);
  expect((await lastRequest(DELIVERY)).body).toEqual({
    voucherCode: null,
    pinCode: null,
    onlyConfirm: true,
    awardExchangeIds: [7],
  });
});

test("marked cones stay marked after a refusal, but not where the confirmation may have arrived", async () => {
  open(routes, "/deliveries");
  await user.click(await screen.findByRole("tab", { name: "Prêmios de casquinha" }));
  // The id is the third cell, after the edit and tick columns.
  const ids = async () => (await rows()).map((row) => Number(row[2]));
  const [first, second, third] = await ids();
  // Ticked in reverse on purpose, so that the bodies below also show that the order of ticking is
  // kept.
  for (const id of [second, first]) await user.click(await field(`Marcar ${id}`));
  await fail(DELIVERY);
  await confirm("Aprovar");
  // One request is the first load, the other the reading after the refusal.
  expect(requests("GET award-exchanges")).toHaveLength(2);
  loseAnswer(DELIVERY);
  await confirm("Aprovar");
  // The lost answer belongs to a confirmation that did arrive: both rows are gone and the third
  // one leads.
  await waitFor(async () => expect((await ids())[0]).toBe(third));
  await user.click(await field(`Marcar ${third}`));
  await confirm("Aprovar");
  // The repeated pair shows that a refusal kept the ticks. The lone third id shows that the
  // unanswered send dropped them; otherwise it would follow the other two.
  expect(requests(DELIVERY).map(({ body }) => body.awardExchangeIds)).toEqual([
    [second, first],
    [second, first],
    [third],
  ]);
});

test("the export names the award and its price, of an option and of an open value alike", async () => {
  // The export ends in a browser download. Both ends are stubbed, so that the blob can be caught
  // and read as a workbook.
  const saved = vi.spyOn(URL, "createObjectURL").mockReturnValue("#");
  const download = vi.spyOn(HTMLAnchorElement.prototype, "click").mockReturnValue();
  answer("GET award-exchanges/count", { count: 2 });
  answer("GET award-exchanges", [
    { id: 1, awardOption: { price: 70, award: { name: "Cinema" } } },
    { id: 2, customExchange: { price: 91.8, award: { name: "Pix" } } },
  ]);
  draw(<AwardExchangeList />);
  await rows();
  await press("Exportar para planilha");
  await waitFor(() => expect(download).toHaveBeenCalled());
  const { texts, sheet } = readWorkbook(Buffer.from(await (saved.mock.lastCall![0] as Blob).arrayBuffer()));
  expect(texts).toEqual(expect.arrayContaining(["Cinema", "Pix"]));
  // The prices must be numeric cells in row order. The s flag lets the pattern run across line
  // breaks.
  expect(sheet).toMatch(/<v>70<.*<v>91.8</s);
});

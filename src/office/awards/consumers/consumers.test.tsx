/*
 * Tests which prize a request earns, the order in which a reward names its problems, and the three
 * consumer pages as a user works them. The first two tests call prizeOf and ConsumerReward
 * directly. The last two enter as a master and set up a failure or a lost answer before the step
 * that has to meet it, so the order of those calls matters. They then check both the screen and
 * the body that was sent.
 */
import {
  button,
  choose,
  dialog,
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
  workFor,
} from "sandbox/testing";
import type { ConsumerRewardGroup } from "stores";
import { expect, test } from "vitest";
import { ConsumerRequestRoutes } from "./ConsumerRequestRoutes";
import { ConsumerReward } from "./ConsumerReward";
import { ConsumerRewardRequestRoutes } from "./ConsumerRewardRequestRoutes";
import { ConsumerRewardRoutes } from "./ConsumerRewardRoutes";
import { prizeOf } from "./prizeOf";

const routes = [
  { path: "/send", component: ConsumerRewardRoutes },
  { path: "/rewards", component: ConsumerRewardRequestRoutes },
  { path: "/requests", component: ConsumerRequestRoutes },
];

// The words are matched with their case: "Book core" has no CORE and falls to 6. ZENTO counts for
// a notebook, where it goes before CORE, so "Book ZENTO CORE" gives 8 but "One ZENTO" on a desktop
// gives 6. A phone's name is not looked at: SALTI gives 3, and a null operator, which the map does
// not hold, gives 4.
test.each([
  ["NOTEBOOK", "Book ZENTO CORE", "VIREL", 8],
  ["DESKTOP", "One ZENTO", "VIREL", 6],
  ["DESKTOP", "One CORE", null, 7],
  ["NOTEBOOK", "Book core", null, 6],
  ["SMARTPHONE", "ZENTO CORE", "SALTI", 3],
  ["SMARTPHONE", "S12", null, 4],
])("a %s named %o with the operator %o earns option %i", (category, description, mobileOperator, option) => {
  const validation = {
    id: 1,
    statusId: 1,
    validationInvoice: { id: 1, productIdentification: { category, description } },
  };
  expect(prizeOf({ validation, mobileOperator }).awardOptionId).toBe(option);
});

test("a reward asks for the address, the prize and the last of its empty fields, in this order", () => {
  const customInfo = ["Contrato", "Loja"].map((label) => ({ key: label, label }));
  const groups = [
    { id: 1, sendTo: "a@b", customInfo, consumerRewardItems: [{ id: 9 }] },
    { id: 2, sendTo: "outro@exemplo.com", consumerRewardItems: [{ id: 9 }] },
  ];
  const reward = new ConsumerReward(groups as ConsumerRewardGroup[]);
  // The prize and both fields are missing as well, so this also shows that the address comes
  // first.
  expect(reward.problem).toBe('Preencha "Enviar para" corretamente');
  reward.set({ sendTo: "a@bc" });
  expect(reward.problem).toBe("Escolha o prêmio");
  reward.set({ itemId: 9 });
  // Contrato is just as empty; the last one is named.
  expect(reward.problem).toBe("Preencha Loja");
  // Group 2 has an item 9 too, yet the choice made in group 1 does not carry over, while the
  // address becomes that of the new group.
  reward.chooseGroup(2);
  expect([reward.sendTo, reward.problem]).toEqual(["outro@exemplo.com", "Escolha o prêmio"]);
});

test("a prize is sent to a phone although the last one cannot be read, after a lost answer and a refusal, and again from the list", async () => {
  await enter("master");
  await fail("GET consumer-requests", { status: 403 });
  open(routes, "/send");
  await type(/^Protocolo/, "P-77");
  await user.click(await field("Crédito DORVA"));
  // Ten digits, one short of a mobile number with its area code; the eleven typed below are
  // accepted and sent as "(11) 99999-8888".
  await type(/^Enviar para/, "1199999888");
  await press("Enviar prêmio");
  await screen.findByText('Preencha "Enviar para" corretamente');
  await type(/^Enviar para/, "11999998888");
  // Nobody can tell whether a request without an answer was carried out, so the notice leaves it
  // open and the last request is shown for comparison.
  loseAnswer("consumer-reward-groups/create-request");
  await press("Enviar prêmio");
  await press("Enviar", await dialog());
  expect(await notice()).toMatch(/pode ter sido concluído/);
  await screen.findByText(/^Última solicitação: .*, Crédito DORVA para \(11\) 99999-8888$/);
  await fail("consumer-reward-groups/create-request", "Sem saldo");
  await press("Enviar prêmio");
  await press("Enviar", await dialog());
  expect(await notice()).toBe("Sem saldo");
  await press("Enviar prêmio");
  await press("Enviar", await dialog());
  await press("Voltar");
  expect((await lastRequest("consumer-reward-groups/create-request")).body).toEqual({
    body: {
      sendTo: "(11) 99999-8888",
      consumerRewardItemId: 2,
      consumerRewardGroupId: 1,
      extraInfo: { protocolo: "P-77" },
    },
  });
  workFor("Brantel");
  await waitFor(async () => expect((await field(/^Enviar para/)).disabled).toBe(true));

  await enter("master");
  open(routes, "/rewards");
  // The index picks the row, its button and later its new status, so it holds as long as every row
  // has such a button and the order stays the same.
  const unsent = (await rows()).findIndex((row) => row[2] === "Não enviado");
  await user.click(screen.getAllByRole("button", { name: "Enviar/Reenviar e-mail" })[unsent]!);
  await press("Enviar", await dialog());
  await waitFor(async () => expect((await rows())[unsent]?.[2]).not.toBe("Não enviado"));
});

test("a rejection stands although the request cannot be read again, and an approval may follow", async () => {
  await enter("master");
  open(routes, "/requests/70");
  await type(/^Data da Compra/, "05/03/2026");
  await press("Reprovar");
  await press("Salvar");
  await screen.findByText("Selecione o detalhe");
  // The missing detail is noticed before anything is sent.
  expect(requests("POST consumer-requests/*/*")).toEqual([]);
  await choose(/^Detalhe/, /^Nota/);
  // Hits the read that follows the write, so "Reprovada" has to show without it.
  await fail("GET consumer-requests/70");
  await press("Salvar");
  await button("Aprovar");
  expect([(await field("Status")).value, screen.queryByRole("button", { name: "Reprovar" })]).toEqual([
    "Reprovada",
    null,
  ]);
  const { validation, awardOptionId } = (await lastRequest("consumer-requests/70/disapprove")).body;
  // The date is typed with the day first and sent as year, month, day.
  expect([validation.validationInvoice.invoice.purchaseDate, awardOptionId]).toEqual([
    "2026-03-05",
    expect.any(Number),
  ]);

  await press("Aprovar");
  await user.click(await screen.findByRole("combobox"));
  await user.click((await screen.findAllByRole("option"))[1]!);
  await press("Salvar");
  await waitFor(() =>
    expect(screen.queryByRole("button", { name: /^(Aprovar|Salvar|Cancelar)$/ })).toBeNull(),
  );
  expect((await field("Status")).value).toBe("Aprovada");
});

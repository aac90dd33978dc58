/*
 * Drives the sales and validation screens as a user would, through menus, dialogs and keys, and
 * checks both what is shown and which requests went out. Each test starts from a validation picked
 * anew in `beforeEach`, whose sale is then opened by route. Where the sandbox's own data does not
 * give the wanted case, `answer` replaces a response, and `hold` keeps one back until it is
 * released. The last test calls the functions of `tracking.ts` directly.
 */
import { AccessRoutesStore, RouterStore } from "@trevon/core";
import {
  answer,
  button,
  enter,
  hold,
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
import { type Sale, type Validation, validationsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { ValidationRoutes } from "../records/ValidationRoutes";
import { SaleRegistrationRoutes } from "./SaleRegistrationRoutes";
import { consideredDate, incorrectPayment, trackSale } from "./tracking";

/**
 * Both sections are mounted together because one test leaves a sale for the records and comes
 * back.
 */
const routes = [
  { path: "/sales", component: SaleRegistrationRoutes },
  { path: "/records", component: ValidationRoutes },
];

let waiting: Validation;
// The validation is looked up by its properties instead of a fixed id, so the tests take ids from
// `waiting`. If nothing matched, `waiting` would be undefined and the tests would fail on their
// first use of it.
beforeEach(async () => {
  await enter("master", { company: "Aurik" });
  waiting = (
    await validationsStore
      .scope()
      .where({ companyId: 2, statusDetailId: 1, evidenceTypeId: 3 })
      .limit(1)
      .rows()
  )[0]!;
});

/**
 * `card` counts the "more" buttons from 0 in page order, so 1 means the second validation of a
 * sale.
 */
async function fromMenu(item: string, card = 0) {
  await user.click((await screen.findAllByRole("button", { name: "more" }))[card]!);
  await user.click(await screen.findByRole("menuitem", { name: item }));
}

test("a sale is approved and, after the question about the balance, paid; its cards follow", async () => {
  open(routes, `/sales/${waiting.saleId}`);
  await fromMenu("Aprovar");
  await screen.findAllByRole("radio");
  // Space acts on whatever has the focus, so this also relies on the dialog having moved it to a
  // choice.
  await user.keyboard(" ");
  // A choice alone is not enough: the button stays disabled until a reason is typed.
  expect((await button("Confirmar")).disabled).toBe(true);
  await type(/^Motivo/, "Conferida");
  await press("Confirmar");
  expect(await notice()).toBe("Validação aprovada com sucesso!");
  await screen.findByText("16 - Validada manualmente");

  // A false budget check makes the first pass of `pay` fail, which leads to the question.
  answer("validations/*/check-budget", false);
  await fromMenu("Pagar");
  await screen.findByText("Fornecedor com saldo insuficiente. Deseja pagar mesmo assim?");
  await button("Sim");
  // Enter must not agree by accident, because the question leaves the agreeing button unfocused.
  // The empty request list that follows proves it.
  await user.keyboard("{Enter}");
  expect(requests("validations/*/pay")).toEqual([]);
  await press("Sim");
  expect(await notice()).toMatch(/^\d+ pontos pagos/);
  await screen.findAllByText("zrns");

  // The budget answer is still false, so the question returns; this time the payment itself is
  // refused, and that reason reaches the user as an error.
  await fromMenu("Pagar");
  await press("Sim");
  expect(await notice()).toBe("Erro ao pagar Esta validação já foi paga.");
});

test("a credit that waits for its payment shows whom it is for, and no amount", async () => {
  const { sale } = await trackSale(waiting.saleId!);
  // `targetConfig` is plain text here, so reading `level` from it gives undefined and the title
  // ends after the target's name.
  const rewardDistributionDetail = {
    id: 5,
    targetConfig: "nível 3",
    rewardDistributionTarget: { name: "Vendedor" },
  };
  const credits = [{ id: 1, transaction: null, rewardDistributionDetail }];
  answer("GET sales", [{ ...sale, validations: [{ ...waiting, credits }] }]);
  open(routes, `/sales/${sale.id}`);
  // The expected text is the title "5-Vendedor", then "-" for the missing amount, then the unit.
  // It also shows that no date or separator comes before the title.
  expect((await screen.findByText(/5-Vendedor/)).parentElement!.textContent).toBe("5-Vendedor-zrns");
});

test("the menu of a later phase pays that phase, but decides on the first", async () => {
  const { sale } = await trackSale(waiting.saleId!);
  // The second validation copies the first except for id and step, so the paths of the requests
  // tell which one was meant.
  answer("GET sales", [{ ...sale, validations: [waiting, { ...waiting, id: 1, step: 2 }] }]);
  open(routes, `/sales/${sale.id}`);
  await fromMenu("Reprovar", 1);
  await screen.findByRole("dialog", { name: `Reprovar validação: Fase 1 - Id ${waiting.id}` });
  await user.click(await screen.findByRole("radio", { name: /Registro duplicado/ }));
  loseAnswer("validations/*/manual-approve");
  await press("Confirmar");
  await notice();
  // The closing window does not take the focus along.
  await waitFor(() => expect(document.activeElement?.getAttribute("aria-label")).toBe("more"));
  // Although the menu of the second card was used, the decision carries the id of the first
  // validation.
  expect(await lastRequest("validations/*/manual-approve")).toMatchObject({
    path: `validations/${waiting.id}/manual-approve`,
    body: { statusDetailId: 32 },
  });
  answer("validations/*/check-budget", true);
  // An empty answer makes the page fall back to its fixed success message.
  answer("validations/*/pay", "");
  await fromMenu("Pagar", 1);
  expect(await notice()).toBe("Validação paga com sucesso!");
  expect((await lastRequest("validations/*/pay")).path).toBe("validations/1/pay");
  // Two impatient keys more do not pay again.
  await user.keyboard("{Enter}");
  // The key reached the menu button that had got the focus back, so it opened the menu instead of
  // repeating the payment.
  expect((await screen.findByRole("menuitem", { name: "Aprovar" })).matches(":focus")).toBe(true);
});

test("a payment goes on while its sale is left: who comes back cannot begin it again", async () => {
  // Holding the budget check keeps the write unfinished while the page is left and opened again.
  const release = hold("validations/*/check-budget");
  open(routes, `/sales/${waiting.saleId}`);
  await fromMenu("Pagar");
  RouterStore.push("/records");
  await rows();
  RouterStore.push(`/sales/${waiting.saleId}`);
  await user.click((await screen.findAllByRole("button", { name: "more" }))[0]!);
  const item = await screen.findByRole("menuitem", { name: "Pagar" });
  const isDisabled = () => item.getAttribute("aria-disabled");
  expect(isDisabled()).toBe("true");
  answer("validations/*/pay", "100 pontos pagos");
  // The reading of the sale is held as well, to look at the item between the payment and the fresh
  // data.
  const releasePage = hold("GET sales");
  // Counted before the release, so that exactly one further read can be waited for.
  const reads = requests("GET sales").length;
  release();
  // Until the page shows what was paid.
  await waitFor(() => expect(requests("GET sales")).toHaveLength(reads + 1));
  expect(isDisabled()).toBe("true");
  releasePage();
  await waitFor(() => expect(isDisabled()).toBeNull());
  // One payment in all, although the sale was opened twice.
  expect(requests("validations/*/pay")).toHaveLength(1);
});

test("a sale links only to the sections that the user's role grants", async () => {
  // The second key differs from "/manage/users" by one letter, so the link to the user must be
  // absent: a near match grants nothing.
  answer("access-routes/my", [
    { id: 1, key: "/manage/stores" },
    { id: 2, key: "/manage/user" },
  ]);
  // Reads the routes before the page opens, so that `linkTo` already works with the answer above.
  await AccessRoutesStore.all();
  open(routes, `/sales/${waiting.saleId}`);
  await screen.findByRole("link", { name: "Gerenciar >> Lojas" });
  expect(screen.getAllByRole("link", { name: />>|Acesso administrativo/ })).toHaveLength(1);
});

test("a validation is processed again, and shows its new status", async () => {
  open(routes, `/records/${waiting.id}`);
  await fromMenu("Processar validação");
  expect(await notice()).toContain("processadas: 1");
  await screen.findByText("Validada automaticamente");
});

test("the date and the difference that a sale is judged by", () => {
  // `consideredDate` hands dates on without parsing them, so plain words can show which one was
  // picked.
  const invoiced = { created: "registro", invoices: [{ invoiceChecks: [{ purchaseDate: "compra" }] }] };
  const checks = (...outputs: object[]) => ({
    ctmInputValidationVeks: [{ ctmOutputValidationVeks: outputs }],
  });
  // In turn: an activation is present; its list is empty, so the purchase counts; there is no
  // invoice check either, so the registration is left.
  const sales = [
    { ...invoiced, ...checks({ activationBovDate: "ativação" }) },
    { ...invoiced, ...checks() },
    { ...invoiced, invoices: [{}] },
  ];
  expect((sales as Sale[]).map(consideredDate)).toEqual(["ativação", "compra", "registro"]);
  // 10.1 and 0.2 become 1010 and 20 cents, together 1030, shown as a negative 10,3. The
  // differences not given count as 0.
  const lower = { ...waiting, lowerCredit: true, lowerCreditDetail: { diff: 10.1, diffManager5: 0.2 } };
  expect(incorrectPayment(lower)).toBe("-10,3 zrns | Motivo não especificado");
});

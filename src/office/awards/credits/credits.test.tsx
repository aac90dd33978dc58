/*
 * Tests the rules of CreditForm on their own, and then the vendor's panel, its statement and the
 * page of all vendors as a user works them. Small helpers read the figures from the screen and
 * walk through the question and the notice around each write. Failures, held answers and lost
 * answers are set up before the step they are meant for. Figures are compared with those read at
 * the start, so the tests do not rest on fixed balances.
 */
import { RouterStore } from "@trevon/core";
import {
  button,
  choose,
  dialog,
  enter,
  fail,
  field,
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
import { readNumber } from "shared/format/typed";
import { type CreditType, paymentsStore } from "stores";
import { expect, test } from "vitest";
import { StatementTabs } from "../statements/StatementTabs";
import { CreditForm } from "./CreditForm";
import { VendorCreditsPage } from "./VendorCreditsPage";
import { VendorCreditsPanel } from "./VendorCreditsPanel";

/**
 * The panel's button for the statement pushes the subpage "detail", so that path has to exist
 * below "/vendor".
 */
const routes = [
  { path: "/vendor/detail", component: StatementTabs },
  { path: "/vendor", component: () => <VendorCreditsPanel companyId={2} /> },
  { path: "/credits", component: VendorCreditsPage },
];

const day = "05/03/2026";

// A row without a third entry expects no problem. Where several apply, the last one is named: a
// purchase without amount and creation date reports "Criação", and an empty return reports the
// missing release. The deposit date "99" passes, as CreditForm does not check it.
test.each<[CreditType, Partial<CreditForm["values"]>, string?]>([
  ["Compra de pontos", { created: day }, '"Valor" é obrigatório'],
  ["Compra de pontos", {}, '"Criação" é obrigatório'],
  ["Compra de pontos", { created: "31/04/2026" }, "criação informada é inválida"],
  ["Compra de pontos", { amount: "5", created: day, acceptedAt: "05/03" }, "liberação informada é inválida"],
  ["Compra de pontos", { amount: "5", created: day, depositAt: "99" }],
  ["Transferência", { amount: "5" }, '"Ressarcimento fornecedor" obrigatoriamente'],
  ["Transferência", { amount: "5", acceptedAt: day }],
  ["Devolução", { amount: "" }, '"Devolução" obrigatoriamente'],
  ["Devolução", { amount: "0.80", created: day, acceptedAt: day }],
  ["Devolução", { amount: "0.81", created: day, acceptedAt: day }, "não pode ser maior"],
])("a %s with %j: %s", (kind, values, problem) => {
  // The sum is 0.7999999999999999 in floating point. Compared in centavos, 0.80 may still be
  // returned and 0.81 is too much.
  const form = new CreditForm(undefined, 0.1 + 0.7);
  // Fills in the available amount first. Going on to another type has to clear it again, which is
  // why the first row misses "Valor".
  form.chooseType("Devolução");
  form.chooseType(kind);
  for (const [name, value] of Object.entries(values)) form.set(name as keyof typeof values, value);
  // Without a problem both sides are undefined.
  expect(form.problem).toEqual(problem && expect.stringContaining(problem));
});

test("a reimbursement takes no papers of a purchase along", () => {
  const form = new CreditForm();
  // Typed before the type changes, because the change is what has to empty it.
  form.set("invoice", "998877");
  form.chooseType("Transferência");
  expect(form.payment.invoice).toBe("");
});

/**
 * Takes the first number with two decimals, so "1.299,90" becomes 1299.9. In a section that is the
 * main figure, since the details come after it. A minus sign is not read.
 */
const amount = (text?: string | null) => Number(readNumber(text?.match(/[\d.]+,\d\d/)?.[0] ?? ""));
const figure = async (name: string) => amount((await screen.findByRole("region", { name })).textContent);

/**
 * Serves refusals as well as successes: it answers the question and hands back whatever the notice
 * says.
 */
async function confirm(name: string) {
  await press(name);
  await press("Ok", await dialog());
  return notice();
}

/**
 * Counts the edit buttons, disabled ones included, so for a master the index is that of the row.
 */
const edit = async (row: number) =>
  user.click((await screen.findAllByRole("button", { name: "Editar" }))[row]!);

test("a return outlives a refusal and lowers the figures, which the statement ends with", async () => {
  await enter("master");
  open(routes, "/vendor");
  const available = await figure("Disponíveis");
  await press("Memória de cálculo");
  await press("Adicionar Crédito");
  await choose(/^Selecione o tipo/, "Devolução");
  // Choosing a return fills in all that is available; a smaller amount is then typed over it.
  expect(Number(readNumber((await field("Valor")).value))).toBe(available);
  await type("Valor", "1.299,90");
  // Gives DD/MM/YYYY, the form in which CreditForm keeps dates and sends them on.
  const today = new Date().toLocaleDateString("pt-BR");
  for (const label of ["Criação", "Liberação"]) await type(label, today);
  // Set up for the first attempt; the second goes through with the same form, whose values have to
  // survive the refusal.
  await fail("payments/add-credit", "Fora do ar");
  expect(await confirm("Salvar")).toBe("Fora do ar");
  expect(await confirm("Salvar")).toBe("Crédito salvo com sucesso");
  // The amount goes as a number and the dates as typed. A new credit has no id, so none is
  // expected.
  expect((await lastRequest("payments/add-credit")).body).toEqual({
    payment: {
      receipt: "",
      invoice: "",
      amount: 1299.9,
      description: "",
      created: today,
      acceptedAt: today,
      depositAt: "",
    },
    companyId: 2,
    typePayment: "Devolução",
  });
  // The balance is read again after the save, so the new figure may come later than the notice.
  await waitFor(async () => expect(await figure("Disponíveis")).toBeCloseTo(available - 1299.9, 2));
  // The two other figures have to explain the third.
  expect((await figure("Adquiridos")) - (await figure("Transferidos"))).toBeCloseTo(available - 1299.9, 2);

  await press("Extratos");
  expect(RouterStore.pathname).toBe("/vendor/detail");
  expect(amount((await rows()).at(-1)?.[9])).toBeCloseTo(available - 1299.9, 2);
});

test("only a credit that was never released is deleted", async () => {
  await enter("master");
  open(routes, "/vendor");
  await press("Memória de cálculo");
  await edit(1);
  // The amount of a stored credit is locked once it is above zero.
  expect((await field("Valor")).disabled).toBe(true);
  // Emptying the field does not help, because the loaded release date still counts.
  await type("Liberação", "");
  expect(await confirm("Deletar")).toMatch(/^Não é permitido deletar/);
  await press("Cancelar");
  await edit(0);
  expect(await confirm("Deletar")).toBe("Pagamento deletado!");
  // Two deletions were confirmed but one request was sent: the first was refused before it could
  // go out.
  expect(requests("DELETE payments/*")).toHaveLength(1);
  await waitFor(() => expect(screen.queryByText(/validando/)).toBeNull());
});

test("other administrators only read the credits", async () => {
  await enter("admin");
  open(routes, "/vendor");
  await press("Memória de cálculo");
  // Waits for the lines, since a grid that is still empty would have no buttons for anyone.
  await rows();
  const offered = () => screen.queryByRole("button", { name: /^(Editar|Adicionar Crédito)$/ });
  expect(offered()).toBeNull();
  RouterStore.push("/credits");
  await field("Somente Notas aguardando liberação");
  await rows();
  expect(offered()).toBeNull();
});

test("a waiting credit is released on the page of all vendors, but not with a day that does not exist", async () => {
  await enter("master");
  open(routes, "/credits");
  await rows();
  await user.click(await field("Somente Notas aguardando liberação"));
  await waitFor(async () =>
    expect(new Set((await rows()).map((row) => row[5]))).toEqual(new Set(["Aguardando liberação"])),
  );
  const waiting = (await rows()).length;
  await edit(0);
  await type("Liberação", "31/04/2026");
  // The question is still asked here, and the date is refused after it.
  expect(await confirm("Salvar")).toMatch(/^Data informada inválida/);
  await type("Liberação", "30/04/2026");
  await type("Depósito", "31/04/2026");
  await press("Salvar");
  // The one dialog is the form itself: a wrong deposit date stops the submit, so no question is
  // opened.
  expect(screen.getAllByRole("dialog")).toHaveLength(1);
  await type("Depósito", "");
  expect(await confirm("Salvar")).toBe("Crédito salvo com sucesso");
  // The list has one entry, so neither wrong date led to a request. The creation date was not
  // touched and goes back still on day 01.
  expect(requests("payments/add-credit").map(({ body }) => body)).toMatchObject([
    {
      payment: { companyId: 1, acceptedAt: "30/04/2026", created: expect.stringMatching(/^01\//) },
      companyId: 1,
    },
  ]);
  // Once released, the credit no longer meets the filter and leaves the list.
  await waitFor(async () => expect(await rows()).toHaveLength(waiting - 1));
});

test.each(["/vendor", "/credits"])(
  "while another page writes a credit, %s opens no form with what stood there before",
  async (path) => {
    await enter("master");
    const release = hold("payments/add-credit");
    const { payment } = new CreditForm();
    // Not awaited, so the write is still under way when the page opens. The empty form lends the
    // payment its shape.
    const written = paymentsStore.addCredit({ ...payment, amount: 5, created: day }, 2, "Compra de pontos");
    open(routes, path);
    if (path === "/vendor") await press("Memória de cálculo");
    const buttons = () => screen.findAllByRole<HTMLButtonElement>("button", { name: "Editar" });
    // An empty list would pass this check, but findAllByRole fails when it finds no button.
    expect((await buttons()).every(({ disabled }) => disabled)).toBe(true);
    release();
    await written;
    await waitFor(async () => expect((await buttons()).every(({ disabled }) => disabled)).toBe(false));
  },
);

test("no credit is added to a list that could not be read again after a lost answer", async () => {
  await enter("master");
  open(routes, "/vendor");
  await press("Memória de cálculo");
  const add = await button("Adicionar Crédito");
  expect(add.disabled).toBe(false);
  loseAnswer("payments/add-credit");
  // Set up after the first load, as the list must be on the screen before reading it again can
  // fail.
  await fail("GET vendors/balance", "Fora do ar");
  // The lost answer rejects the write, which is expected here and would otherwise end the test.
  await paymentsStore.addCredit(new CreditForm().payment, 2, "Compra de pontos").catch(() => {});
  await screen.findByText("Fora do ar");
  // The button found at the start is still the one on the screen; it stays disabled because the
  // failed load keeps its error message.
  expect(add.disabled).toBe(true);
});

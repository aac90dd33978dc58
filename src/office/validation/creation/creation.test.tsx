/*
 * Runs the whole form against a simulated backend and, in a few tests, `ManualLines` by itself.
 * Most tests start with `begin`, which opens the form, and several go on with `addLine`. Answers
 * are held back, failed or lost on purpose to fix the order in which typing, lookups and saving
 * overlap. The checks look at the requests that were sent as much as at the page, since a wrong or
 * repeated request means a wrong payment.
 */
import { RouterStore } from "@trevon/core";
import { accounts } from "sandbox/accounts";
import {
  answer,
  attach,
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
  workFor,
} from "sandbox/testing";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ValidationBatchRoutes } from "../batches/ValidationBatchRoutes";
import { ManualLines } from "./ManualLines";

beforeEach(() => enter("master", { company: "Aurik" }));
// One test sets the clock to 2040, which would otherwise carry over into those after it.
afterEach(() => vi.useRealTimers());

/**
 * Fills in the description and the rule, which the tests need before they can submit. The form
 * still stands at the automatic source afterwards.
 */
async function begin(rule: string) {
  open([{ path: "/batches", component: ValidationBatchRoutes }], "/batches/add");
  await type(/^Descrição/, "Lote");
  await choose("Regra de Validação", rule);
}

test("the preview is read once a day", async () => {
  const previews = [];
  // Hour 33 of January 2 runs over into January 3, 9:00: two visits on one day, then one on the
  // next.
  for (const hour of [9, 17, 33]) {
    vi.setSystemTime(new Date(2040, 0, 2, hour));
    const { unmount } = open([{ path: "/batches", component: ValidationBatchRoutes }], "/batches/add");
    await screen.findByText(/validações de nota fiscal/);
    // Counted after the text is there, and over all visits so far.
    previews.push(requests("validation-batches/preview").length);
    // Each visit needs a new form, as only the first read of a form may use the stored preview.
    unmount();
  }
  // The second visit adds no request, and the new day adds one.
  expect(previews).toEqual([1, 1, 2]);
});

/**
 * Adds one line with a negative amount through the page. It ends only when the table has rows, so
 * a test that holds the lookup back must not await it before the release.
 */
async function addLine(value: string) {
  await press("Mudar para lote manual");
  await press("Inserir linhas");
  await type("CPF", accounts.seller);
  await type("Valor", value);
  const description = screen.getByPlaceholderText(/^Adicione uma nota/);
  await user.type(description, "Acerto");
  screen.getByLabelText("Remover pontos?").focus();
  // Enter on the switch must add nothing; the space then turns it on. Had Enter added the line,
  // its amount would be positive and the later checks on -100 and -1234567.89 would fail.
  await user.keyboard("{Enter} ");
  await user.type(description, "{Enter}");
  await rows();
}

test("a typed line goes with a manual batch, but not with an automatic one", async () => {
  await begin("Notas fiscais dos participantes");
  await addLine("1234567,89");
  // Enter was pressed inside the form, yet it may only add the line and not submit the batch.
  expect(requests("POST validation-batches")).toEqual([]);

  await press("Mudar para lote automático");
  // The refusal keeps the form open, so the same draft can be sent again as a manual batch.
  await fail("POST validation-batches", "Mês fechado.");
  await press("Criar lote");
  expect(await notice()).toBe("Mês fechado.");
  // The added line is still in the draft but stays out of what is sent.
  expect((await lastRequest("POST validation-batches")).body).toMatchObject({
    fromPresale: false,
    manualInput: false,
    validations: [],
  });

  await press("Mudar para lote manual");
  // A line that is begun but not added holds the batch back until its field is cleared.
  await type("CPF", accounts.manager);
  await press("Criar lote");
  await screen.findByText("Adicione a linha que foi preenchida, ou apague-a.");
  await user.clear(await field("CPF"));
  await press("Criar lote");
  expect(await notice()).toBe("Lote criado com sucesso");
  // The typed "1234567,89" with the switch on arrives as a negative number.
  expect((await lastRequest("POST validation-batches")).body).toMatchObject({
    companyId: 2,
    manualInput: true,
    validations: [{ userId: 1, cpf: accounts.seller, value: -1234567.89, description: "Acerto" }],
  });
  expect(RouterStore.pathname).toMatch(/^\/batches\/\d+$/);
  expect((await button("Processar lote")).disabled).toBe(true);
});

test("a batch waits for the payee of a typed line, and for those of another company's app", async () => {
  await begin("Premiação de rankings");
  const release = hold("POST users/exist");
  // Not awaited: the lookup is held, so the row cannot appear before the release.
  const added = addLine("100");
  await lastRequest("POST users/exist");
  expect((await button("Criar lote")).disabled).toBe(true);
  release();
  await added;

  // The other company's app knows the same CPF under id 99, so the line has to be looked up again
  // when the batch is created.
  answer("POST users/exist", { id: 99, name: "Marina" });
  workFor("Brantel");
  await press("Criar lote");
  // The new lookup replaces the id and the name; the amount and the description stay those of the
  // line.
  expect((await lastRequest("POST validation-batches")).body.validations).toEqual([
    { userId: 99, name: "Marina", cpf: accounts.seller, value: -100, description: "Acerto" },
  ]);
  // What is created can be left at once.
  await screen.findByText("Lote criado com sucesso");
  RouterStore.open("/elsewhere");
  expect(RouterStore.pathname).toBe("/elsewhere");
});

test("the next line is typed while the payee of the last one is looked up", async () => {
  await begin("Premiação de rankings");
  const release = hold("POST users/exist");
  const added = addLine("100");
  await lastRequest("POST users/exist");
  // Typed without a click, so it lands in the CPF field only if adding the line has moved the
  // focus there.
  await user.keyboard(accounts.manager);
  release();
  await added;
  await type("Valor", "10");
  await user.type(screen.getByPlaceholderText(/^Adicione uma nota/), "Acerto");
  // The second click and the Enter after it find empty inputs: they must neither look anybody up
  // nor show the notice on incomplete data.
  await user.dblClick(await button("Adicionar linha"));
  await user.keyboard("{Enter}");
  await waitFor(async () => expect(await rows()).toHaveLength(2));
  expect(requests("POST users/exist").map(({ body }) => body.cpf)).toEqual([
    accounts.seller,
    accounts.manager,
  ]);
  expect(screen.queryByText("Informe os dados corretos para pagamento")).toBeNull();
  expect(document.activeElement).toBe(await field("CPF"));
});

test("a refused line stands in the fields again, or is named where another one would take its sign", async () => {
  const manual = new ManualLines();
  const typed = { cpf: accounts.seller, value: "10", description: "Acerto", removesPoints: true };
  manual.set(typed);
  // Both attempts below are refused, each under other conditions.
  await fail("POST users/exist", { message: "Fora do ar", times: 2 });
  // Nothing was changed during the first lookup, so the line returns to the inputs and the message
  // to the caller.
  expect(await manual.addLine()).toBe("Erro identificado: Fora do ar.");
  expect(manual).toMatchObject(typed);
  const refused = manual.addLine();
  // The switch is turned before the answer comes. Put back now, the line of -10 would be added as
  // +10 the next time, so it is reported with its number instead.
  manual.set({ removesPoints: false });
  await refused;
  const missed = [`${accounts.seller}: Erro identificado: Fora do ar.`];
  expect(manual).toMatchObject({ cpf: "", removesPoints: false, missed });
});

test("a refusal takes no keys of the next line, and the batch waits until it is read", async () => {
  await begin("Premiação de rankings");
  // One line is already there, so a batch without lines cannot be the reason that nothing is sent
  // below.
  await addLine("100");
  await fail("POST users/exist", "Fora do ar");
  const release = hold("POST users/exist");
  await type("CPF", accounts.manager);
  await type("Valor", "10");
  await user.type(screen.getByPlaceholderText(/^Adicione uma nota/), "Acerto{Enter}");
  // The next CPF is typed in two parts, "1000" before the refusal and "0000361" after it. Together
  // they give 10000000361 only if the report has not taken the focus.
  await user.keyboard("1000");
  release();
  await screen.findByText(`${accounts.manager}: Erro identificado: Fora do ar.`);
  await user.keyboard("0000361");
  expect((await field("CPF")).value).toBe(accounts.master);
  // Removes the begun line, so that only the unread report still holds the batch back.
  await user.clear(await field("CPF"));
  await press("Criar lote");
  expect(requests("POST validation-batches")).toEqual([]);
  // Closes the report, which empties `missed` and lets the batch go.
  await press("Fechar");
  const save = hold("POST validation-batches");
  await press("Criar lote");
  // What would be added now would not be in the batch.
  expect((await field("CPF")).closest("[inert]")).not.toBeNull();
  save();
  await notice();
});

test("a refusal takes no keys of another field either", async () => {
  await begin("Premiação de rankings");
  await press("Mudar para lote manual");
  await press("Inserir linhas");
  await type("CPF", accounts.seller);
  await type("Valor", "10");
  await fail("POST users/exist", "Fora do ar");
  const release = hold("POST users/exist");
  await user.type(screen.getByPlaceholderText(/^Adicione uma nota/), "Acerto{Enter}");
  // The focus is now outside the line's inputs, so the refusal must appear in the page and not as
  // a dialog; "re" and "de" then join to "rede".
  await type("Key", "re");
  release();
  await screen.findByText("Erro identificado: Fora do ar.");
  await user.keyboard("de");
  expect((await field("Key")).value).toBe("rede");
  // No other line was begun, so the refused one is back in its fields.
  expect((await field("CPF")).value).toBe(accounts.seller);
});

test("after a lost answer the newest batches are shown before another one is created", async () => {
  await begin("Premiação de rankings");
  await addLine("100");
  // The backend creates the batch but its answer does not arrive, which is why the list in the
  // question can show it.
  loseAnswer("POST validation-batches");
  await press("Criar lote");
  expect(await notice()).toContain("pode ter sido concluído");
  await press("Criar lote");
  await (await dialog()).findByText(/^Lote,/);
  await press("Não");
  // Declining the question must send nothing: the one request is the first.
  expect(requests("POST validation-batches")).toHaveLength(1);
});

test("the next batch can be filled in while the last one is being sent", async () => {
  await begin("Notas fiscais dos participantes");
  const release = hold("POST validation-batches");
  await press("Criar lote");
  await lastRequest("POST validation-batches");
  // Leaves while the batch is being sent, which the warning on unsaved edits lets pass.
  RouterStore.push("/batches");
  await screen.findByRole("table");
  RouterStore.push("/batches/add");
  const description = await field(/^Descrição/);
  // The new form has its own action, so its fields do not rest for the write of the earlier one;
  // only its button waits.
  expect(description.closest("[inert]")).toBeNull();
  await user.type(description, "Próximo");
  release();
  await waitFor(async () => expect((await button("Criar lote")).disabled).toBe(false));
  // The end of the first write must not empty or replace the form that is open now.
  expect(description.value).toBe("Próximo");
});

test("a sheet's batch takes the defaults of its rule and waits for its file", async () => {
  await begin("Planilha já conferida pelo fornecedor");
  await screen.findByText(/validações de nota fiscal/);
  // This line must not reach the backend, as the batch is made from the sheet in the end.
  await addLine("100");
  await press("Carga de arquivo");
  await press("Criar lote");
  await screen.findByText("O upload do arquivo é obrigatório");
  await attach("vendas.xlsx");
  await press("Editar Instruções de Carga");
  await press("Cancelar", await dialog());
  await press("Criar lote");
  await notice();
  // Comparing the whole list also proves that the attempt without a file sent nothing. The status
  // and the merchant option were not set by hand: they come from the rule.
  expect(requests("POST validation-batches").map(({ body }) => body)).toMatchObject([
    {
      fromPresale: true,
      initialStatus: "validated",
      ignoreMerchant: true,
      file: expect.stringMatching(/xlsx$/),
      validations: [],
    },
  ]);
});

test("a list that was corrected takes the place of the first one; another one is added", async () => {
  await begin("Premiação de rankings");
  await press("Mudar para lote manual");
  await press("Inserir linhas");
  const paste = async (list: string[], confirmation: string) => {
    await press("Adicionar múltiplas linhas");
    await field("Linhas");
    await user.paste(list.map((cpf) => `${cpf};10;Acerto`).join("\n"));
    await press(confirmation);
  };
  // Cancelling must drop the text, or this line would be pasted together with the next list.
  await paste([accounts.master], "Cancelar");
  // The second number has 14 digits and is read as a CPF, which has at most 11, so it is reported
  // without a lookup.
  await paste([accounts.seller, "11222333000181"], "Confirmar");
  await screen.findByText("Confira as linhas que não foram adicionadas.");
  // The seller is in both lists. Replacing leaves two rows, where adding would leave three and pay
  // the seller twice; the report of the first list goes as well.
  await paste([accounts.seller, accounts.manager], "Substituir todas as linhas");
  await waitFor(async () => expect(await rows()).toHaveLength(2));
  const release = hold("POST users/exist");
  await paste([accounts.admin], "Acrescentar");
  // Whoever notices a mistake at once could only add the corrected list.
  await press("Adicionar múltiplas linhas");
  await type("Linhas", accounts.admin);
  // While a lookup is pending the list can be neither added to nor replaced.
  expect((await button("Acrescentar")).disabled).toBe(true);
  release();
  await press("Cancelar");
  // Three rows and not four: the text typed into the second dialog was cancelled.
  await waitFor(async () => expect(await rows()).toHaveLength(3));
  await press("Criar lote");
  await notice();
  const { validations } = (await lastRequest("POST validation-batches")).body;
  expect(validations.map(({ cpf }: { cpf: string }) => cpf)).toEqual([
    accounts.seller,
    accounts.manager,
    accounts.admin,
  ]);
});

test("a sheet of payments that was read cannot be confirmed again", async () => {
  await begin("Premiação de rankings");
  await press("Mudar para lote manual");
  await press("Inserir linhas");
  await press("Adicionar múltiplas linhas - Arquivo");
  await attach("pagamentos.csv");
  // The button to remove the file shows that the upload has ended.
  await button("Remover arquivo");
  await press("Confirmar");
  expect(await notice()).toBe("CPF/CNPJ incorretos ou não identificados: 00000000000.");
  expect(await rows()).toHaveLength(5);
  screen.getAllByRole("button", { name: "Remover linha" })[0]!.focus();
  // A held key fires three times, but only one row may go: five rows become four.
  await user.keyboard("{Enter>3/}");
  expect(await rows()).toHaveLength(4);
  await press("Adicionar múltiplas linhas - Arquivo");
  // The dialog forgot its file when it closed, so there is nothing to confirm.
  expect((await button("Acrescentar", await dialog())).disabled).toBe(true);
});

test("a sheet pays people, also after a pasted list of stores", async () => {
  await begin("Premiação de rankings");
  await press("Mudar para lote manual");
  await press("Inserir linhas");
  await press("Adicionar múltiplas linhas");
  // Turns the pasted list to stores; the sheet dialog has a switch of its own, which must not
  // follow.
  await user.click(await field("Para CPF"));
  await type("Linhas", "11222333000181;10;Loja");
  await press("Confirmar");
  // The `\s` stands for the line break between the heading and the line, which is repeated whole.
  await screen.findByText(/^CPF\/CNPJ incorretos ou não identificados:\s11222333000181;10;Loja$/);
  screen.getByText("Confira as linhas que não foram adicionadas.");
  await press("Adicionar múltiplas linhas - Arquivo");
  await attach("pagamentos.csv");
  await button("Remover arquivo");
  await press("Acrescentar");
  expect((await lastRequest("*/list-manual-from-file")).body.cpf).toBe(true);
});

// Dots, dashes and outer spaces are accepted, and "1108" passes as its leading zeros may be
// missing. A tab or a space between two numbers makes the text invalid, as does a CNPJ in the CPF
// field. A CNPJ may have letters in its first twelve places but ends in two digits.
test.each([
  ["cpf", "100.000.001-08 ", true],
  ["cpf", "1108", true],
  ["cpf", "1000000108\t5", false],
  ["cpf", "10000000108 10000000280", false],
  ["cpf", "11.222.333/0001-81", false],
  ["cnpj", "11.222.333/0001-81", true],
  ["cnpj", "11222333000181\t12,50", false],
  ["cnpj", "12.ABC.345/01DE-35", true],
  ["cnpj", "Loja do centro", false],
])("a line whose %s is %j is complete: %s", (name, text, isComplete) => {
  const manual = new ManualLines();
  // Amount and description are valid throughout, so the number alone decides.
  manual.set({ [name]: text, value: "12,50", description: "Acerto" });
  expect(manual.isComplete).toBe(isComplete);
});

test("pasted lines keep their own answers, and what was not found is reported together", async () => {
  const manual = new ManualLines();
  await fail("POST users/exist");
  const release = hold("POST users/exist");
  // The first mark of a line parts its cells: the tab stays in "Um\tdois" and the semicolon in
  // "Dois; três". The blank line is skipped, and the number with 14 digits cannot be a CPF.
  manual.set({
    description: "Já digitada",
    pasted: `${accounts.seller};10,50;Um\tdois\n111;1;Falha\n\n${accounts.manager}\t7\tDois; três\n11222333000181;1;Loja\n`,
  });
  const done = manual.setMultipleLines();
  // The manager's line is added while the seller's answer is still held: lines do not wait for
  // each other.
  await waitFor(() => expect(manual.lines).toHaveLength(1));
  // The field is empty at once, but the report waits until all lines are answered.
  expect(manual).toMatchObject({ pasted: "", missed: [] });
  expect(manual.pending).toBe(1);
  release();
  await done;
  // In the order of the pasted text; a failed lookup is listed like a payee that does not exist.
  expect(manual.missed).toEqual([
    "CPF/CNPJ incorretos ou não identificados:",
    "111;1;Falha",
    "11222333000181;1;Loja",
  ]);
  expect(manual.pasted).toBe("");
  expect(manual.pending).toBe(0);
  // In the order of the answers: the seller was pasted first but is added last. Amounts stay the
  // text that was pasted.
  expect(manual.lines).toMatchObject([
    { userId: 2, value: "7", description: "Dois; três" },
    { userId: 1, value: "10,50", description: "Um\tdois" },
  ]);
  // Pasting a list leaves the line that is being typed alone.
  expect(manual.description).toBe("Já digitada");
});

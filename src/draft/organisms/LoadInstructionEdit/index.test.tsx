/*
 * Drives the load instruction dialog through its hook, as a user would, and checks the requests
 * that come out of it. Most tests open the dialog with begin, act on it by its visible labels, and
 * compare the body of the last save. The final table tests writeFilter on its own.
 */
import useLoadInstruction from "draft/hooks/useLoadInstruction";
import { observer } from "mobx-react-lite";
import {
  button,
  choose,
  draw,
  enter,
  fail,
  field,
  lastRequest,
  press,
  requests,
  screen,
  type,
  user,
  within,
} from "sandbox/testing";
import { type LoadInstruction, loadInstructionStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { writeFilter } from "./writeFilter";

/**
 * Stands in for a page that uses the hook: one button holds the record, the other opens it for
 * editing, and the hook's dialogs are drawn beside them.
 */
const Caller = observer(({ found, strict }: { found: LoadInstruction; strict?: boolean }) => {
  const { hold, edit, dialogs } = useLoadInstruction(found.key, { strict });
  return (
    <>
      <input type="button" value="Enviar" onClick={() => hold(found)} />
      <input type="button" value="Editar" onClick={edit} />
      {dialogs}
    </>
  );
});

/**
 * The changes are laid over a record fetched from the store. A record with an alertMessage is not
 * opened by a press on "Editar", so that a test can see whether the dialog opens by itself.
 */
async function begin(changes: Partial<LoadInstruction> = {}, strict = false) {
  const found = { ...(await loadInstructionStore.getOne("temp/vendas.xlsx", "PRE_SALES")), ...changes };
  draw(<Caller found={found} strict={strict} />);
  await press("Enviar");
  if (!found.alertMessage) await press("Editar");
  return found;
}

/**
 * Opens a menu by the name of its button and clicks an entry.
 */
async function pick(name: string, entry: string) {
  await press(name);
  await user.click(await screen.findByRole("menuitem", { name: entry }));
}
/**
 * A section with an aria-label has the role of a region, so the heading of a kind finds its cards.
 */
const section = async (name: string) => within(await screen.findByRole("region", { name }));
const values = (label: string | RegExp) =>
  screen.getAllByLabelText<HTMLInputElement>(label).map(({ value }) => value);
const saved = async () => (await lastRequest("load-instruction/create-or-update")).body;

beforeEach(() => enter("master"));

test("columns of each kind and a filter are asked for until complete, outlive a refusal and read the same again", async () => {
  const { key, hash, sheetColumns } = await begin();
  const [first, second] = sheetColumns as [string, string];
  // Saving must end in this message, and the dialog must stay open for the next step.
  const refusal = async (message: string) => {
    await press("Criar");
    await screen.findByText(message);
  };
  await pick("Adicionar Coluna", "Com texto fixo");
  // The unnamed fixed column gives way to this one, which is why a single name field is found
  // below.
  await pick("Adicionar Coluna", "Relação entre colunas");
  await refusal("O nome da coluna não pode ficar em branco");
  await type(/Nome da coluna/, "cpf");
  await refusal("A coluna cpf não pode ficar vazia");
  await pick("Adicionar colunas correspondentes ao arquivo", first);
  await pick("Adicionar Coluna", "lista de colunas");
  // Two name fields are on screen by now, so the search is limited to the section of lists.
  await type(/Nome da coluna/, "detalhe", await section("Lista de colunas"));
  await pick("Adicionar coluna correspondentes ao arquivo", first);
  await type("Nome do item", "loja");
  await pick("Trocar coluna correspondente ao arquivo", second);
  await press("Adicionar Filtro");
  await refusal("Campo coluna do arquivo em filtro, não pode ficar em branco");
  await choose("Coluna", second);
  await refusal("Campo operação em filtro, não pode ficar em branco");
  await choose("Operação", ">=");
  // A blank is no value, but the "0" typed later is: the check is made on the text, not on the
  // number.
  await type("Valor", " ");
  await refusal("Campo valor em filtro, não pode ficar em branco");
  await type("Valor", "0");
  // None of the refusals so far has sent anything.
  expect(requests("POST *")).toEqual([]);

  // The service refuses once. The second press sends the same edits, which shows that they
  // outlived the failure.
  await fail("load-instruction/create-or-update", "Fora do ar");
  await refusal("Fora do ar");
  await press("Criar");
  await screen.findByText(/atualizada com sucesso/);
  const data = { columns: { cpf: [first], detalhe: { loja: second } }, tab: 0 };
  expect(await saved()).toEqual({
    key,
    hash,
    sheetColumns,
    data,
    filter: { column: second, operator: ">=", value: 0 },
  });

  // Another tab returns to the stored columns, which are those just saved.
  await press("Editar");
  await choose("Aba do arquivo", "Resumo");
  // The filter is kept across tabs, and the saved number 0 is shown as "0" rather than as an empty
  // field.
  expect((await field("Valor")).value).toBe("0");
  expect(values(/Nome da coluna/)).toEqual(["cpf", "detalhe"]);
});

test("names merge only once they are typed to their end; 0, null and the blanks of a filter stay what they are", async () => {
  const filter = { column: "status", operator: "=", value: "" };
  await begin({ id: 3, data: { columns: { cpf: 0, vazia: null, loja: 7, outra: "a" } }, filter });
  // The null of "vazia" is shown as an empty text.
  expect(values("Texto")).toEqual(["0", "", "7", "a"]);
  const last = screen.getAllByLabelText(/Nome da coluna/)[3]!;
  await user.clear(last);
  // Typing passes through "cpf", the name of the first column, and must not merge with it on the
  // way.
  await user.type(last, "cpf_gerente{Tab}");
  await user.clear(last);
  await user.type(last, "1{Tab}");
  // As a key of an object "1" would move to the front; in the list of columns it keeps its place.
  expect(values(/Nome da coluna/)).toEqual(["cpf", "vazia", "loja", "1"]);
  await user.clear(last);
  await user.type(last, "loja{Tab}");
  // The later "loja" wins and stands where the earlier one stood, so the 7 is gone and "a" is
  // third.
  expect(values("Texto")).toEqual(["0", "", "a"]);
  await type("Valor", "PAGO  ");
  await press("Atualizar");
  expect((await saved()).data.columns).toEqual({ cpf: 0, vazia: null, loja: "a" });
  expect((await saved()).filter.value).toBe("PAGO  ");
});

test("a strict caller is shown a warning at once, and cannot save a tab that could not be read", async () => {
  // Only "Enviar" has been pressed here, so it is the strict mode that brings up the dialog with
  // the warning.
  const { tabs } = await begin(
    { alertMessage: "Falta a coluna cpf", data: { columns: { loja: "1" } } },
    true,
  );
  await screen.findByText("Falta a coluna cpf");
  await fail("load-instruction/sheet-columns", "Aba ilegível");
  await choose("Aba do arquivo", tabs[1]!);
  await screen.findByText("Aba ilegível");
  // Roles are found only where a screen reader finds them.
  const told = screen.getAllByRole("alert").map(({ textContent }) => textContent);
  expect(told).toEqual(["Aba ilegível", "Falta a coluna cpf"]);
  expect((await button("Criar")).disabled).toBe(true);
  // The names of the stored columns go along with the request for the new tab.
  expect(requests("*/sheet-columns")[0]!.query).toMatchObject({ tab: "1", instructionColumns: ["loja"] });
  await choose("Aba do arquivo", tabs[0]!);
  // The button is drawn only without a tab error, so finding it means that the first tab has been
  // read again.
  await button("Adicionar Coluna");
  expect((await button("Criar")).disabled).toBe(false);
});

test.each([
  ["10", 10],
  ["10 un", "10 un"],
  ["35261211222333000181650010000123451678909999", "35261211222333000181650010000123451678909999"],
])("the filter value %s is sent as %j", (value, sent) => {
  // "10 un" turns into NaN, which fails the comparison with the largest safe integer and so stays
  // text. The long row of digits is a number, but above that limit.
  expect(writeFilter({ column: "a", operator: "=", value }).value).toBe(sent);
});

/*
 * Checks how the filters of an audience are edited and saved. The first tests drive AudienceEdits
 * directly on an audience built in memory; the others go through the routed screens and look at
 * the requests that result. Those begin with `enter`, since they need a logged-in user, and use
 * `hold` and `fail` to delay or refuse an answer at a chosen moment.
 */
import { RouterStore } from "@trevon/core";
import {
  button,
  choose,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
  workFor,
} from "sandbox/testing";
import { type AudienceFilter, audiencesStore } from "stores";
import { expect, test } from "vitest";
import { AudienceEdits } from "./AudienceEdits";
import { AudienceRoutes } from "./AudienceRoutes";

const routes = [{ path: "/audience", component: AudienceRoutes }];

/**
 * Only what the edits need is filled in; the cast covers the fields that are left out.
 */
const saved = (id: number, key: string, value: string) => ({ id, filter: { key }, value }) as AudienceFilter;
const editsOf = (...audienceFilters: AudienceFilter[]) =>
  new AudienceEdits(audiencesStore.build({ audienceFilters }));
const ids = (filters: AudienceFilter[]) => filters.map(({ id }) => id);

test.each([
  ['["Norte 2","Sul (capital)"]', ["Norte 2", "Sul (capital)"]],
  ["[1,12]", ["1", "12"]],
  ['("SP", "RJ")', ["SP", "RJ"]],
])("the stored value %s is edited as %j", (value, values) => {
  // The stored text comes in several forms, but the values are strings in each: `[1,12]` gives "1"
  // and "12", and a list in parentheses is read like one in brackets. Parentheses inside a name,
  // as in "Sul (capital)", must survive.
  const edits = editsOf(saved(1, "ROLE", value));
  edits.handleEditAudienceFilter(0);
  expect(edits.values).toEqual(values);
});

test("an edited filter replaces itself, a new one the saved one of its kind", () => {
  // Filters 1 and 2 share a kind, so an edit that looked for its filter by kind alone could hit
  // the wrong one. Position 1 is id 2, and only that one may gain "MG".
  const edits = editsOf(saved(1, "STATE", '["SP"]'), saved(2, "STATE", '["RJ"]'), saved(3, "CPF", '["1"]'));
  edits.handleEditAudienceFilter(1);
  edits.handleChangeCheckbox("MG");
  edits.handleAddAudienceFilter();
  expect(edits.audienceFilters.at(-1)).toMatchObject({ id: 2, value: '["RJ","MG"]' });

  // Switching the kind to CPF turns the entry into a new filter without an id, which takes the
  // place of saved filter 3. Commas and line breaks both separate values, and the line break at
  // the end adds no empty one.
  edits.handleEditAudienceFilter(0);
  edits.changeFilter("CPF");
  edits.handleChangeAudienceFilter({ value: "1, 2\n3\n" });
  edits.handleAddAudienceFilter();
  expect(ids(edits.audienceFilters)).toEqual([1, 2, undefined]);
  expect(edits.audienceFilters[2]).toEqual({
    filterKey: "CPF",
    value: '["1","2","3"]',
    negative: false,
    index: 2,
  });
  // Filter 3 has left the list but still counts as edited, because a new one replaced it.
  expect(ids(edits.editedFilters)).toEqual([2, 3]);

  // Position 1 is id 2, which moves from the edited filters to the removed ones and may not stay
  // in both.
  edits.handleRemoveAudienceFilter(1);
  expect([ids(edits.editedFilters), ids(edits.removedFilters)]).toEqual([[3], [2]]);
});

test("an audience with every kind of filter reads the same when it is opened again", async () => {
  await enter("master");
  open(routes, "/audience/add");
  await type("Nome", "Capitais");
  for (const [kind, key] of [
    ["Rede", "1"],
    ["Estado", "BA"],
    ["Aplicativo", "lumora"],
  ] as const) {
    await choose("Selecione o filtro", kind);
    await user.click(await field(`Enviar ${key}`));
    await press("Incluir Filtro");
  }
  await choose("Selecione o filtro", "Loja");
  await type(/^Informe os IDS/, "3,4");
  await user.click(await field("Filtro Negativo"));
  // A filter that is filled in but not yet included blocks saving.
  expect((await button("Salvar audiência")).disabled).toBe(true);
  await press("Incluir Filtro");
  expect((await field("Filtro Negativo")).disabled).toBe(true);

  // The failed attempt must keep the form as it was: the second press sends it without anything
  // being typed again.
  await fail("POST audiences", "Fora do ar");
  await press("Salvar audiência");
  expect(await notice()).toBe("Fora do ar");
  await press("Salvar audiência");
  await waitFor(() => expect(RouterStore.pathname).toMatch(/^\/audience\/\d+$/));
  expect((await lastRequest("POST audiences")).body.companyId).toBe(2);
  // Four menus, one for each filter, show that the saved audience has been drawn.
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Menu" })).toHaveLength(4));
  const shown = screen.getAllByRole("listitem").map((item) => item.textContent);
  expect(shown).toEqual(["MERCHANT1", "STATEBA", "REALMlumora", "STORE3,4"]);
});

test("a saved audience keeps its company, and its new filters are created once", async () => {
  await enter("master");
  // The audience belongs to company 2. Working for another one must not move it there, which the
  // body of the last request proves.
  workFor("Brantel");
  const [stored] = await audiencesStore.scope().where({ name: "Gerentes SP" }).rows();
  const { id } = stored!;
  open(routes, `/audience/${id}`);
  for (const [kind, label] of [
    ["CPF", /^Informe o valor/],
    ["Loja", /^Informe os IDS/],
  ] as const) {
    expect((await button("Salvar audiência")).disabled).toBe(true);
    await choose("Selecione o filtro", kind);
    await type(label, "7");
    await press("Incluir Filtro");
    await choose("Selecione o filtro", kind);
    await type(label, "8");
    await press("Incluir Filtro");
    await press("Salvar audiência");
    // Each listed filter has its menu again once the saved ones have arrived; only then may the
    // next round begin.
    await waitFor(() =>
      expect(screen.getAllByRole("button", { name: "Menu" })).toHaveLength(
        screen.getAllByRole("listitem").length,
      ),
    );
  }
  const { body } = await lastRequest(`PUT audiences/${id}`);
  expect(body).toMatchObject({ name: "Gerentes SP", companyId: 2 });
  // The two CPF filters of the first round carry ids by now, and only the two for "Loja" lack
  // them. Without those ids the second save would create the CPF filters again.
  expect(ids(body.audienceFilters).map(Boolean)).toEqual([true, true, true, true, false, false]);
});

test("the next filter waits for the saved ones, whose arrival would take it away", async () => {
  await enter("master");
  const [stored] = await audiencesStore.scope().where({ name: "Gerentes SP" }).rows();
  open(routes, `/audience/${stored!.id}`);
  await choose("Selecione o filtro", "CPF");
  await type(/^Informe o valor/, "7");
  await press("Incluir Filtro");
  // Holds back the reload that follows the save, so that the state in between can be seen.
  const release = hold("GET audiences");
  await press("Salvar audiência");
  await waitFor(() => expect(requests("GET audiences")).toHaveLength(3));
  const next = screen.getByRole("combobox", { name: "Selecione o filtro" });
  expect(next.closest("[inert]")).not.toBeNull();
  release();
  await waitFor(() => expect(next.closest("[inert]")).toBeNull());
});

test("a new audience that was saved slowly does not take the place of one begun for another company", async () => {
  await enter("master");
  open(routes, "/audience/add");
  await type("Nome", "Aurik SP");
  await choose("Selecione o filtro", "CPF");
  await type(/^Informe o valor/, "7");
  await press("Incluir Filtro");
  const release = hold("POST audiences");
  await press("Salvar audiência");
  // The form is emptied for the other company while the first save is still on its way.
  workFor("Brantel");
  await waitFor(async () => expect((await field("Nome")).value).toBe(""));
  release();
  // The late answer has been dealt with from here on, so whatever it might overwrite would show
  // below.
  await waitFor(() => expect(audiencesStore.isWriting()).toBe(false));
  await type("Nome", "Brantel SP");
  expect([RouterStore.pathname, (await field("Nome")).value]).toEqual(["/audience/add", "Brantel SP"]);
});

/*
 * Tests the checklist from the rounding of a grade up to whole visits through the router. The
 * first tests drive a StoreEvaluation directly through begin, without a component; the later ones
 * open the routes and act on what the screen shows. checklistsStore and RouterStore are shared
 * between the tests, so afterEach ends the last visit that begin opened, which also empties the
 * results it left behind.
 */
import { RouterStore, UserStore } from "@trevon/core";
import { answer, button, enter, fail, open, press, screen, user, waitFor, within } from "sandbox/testing";
import { type ChecklistItem, checklistsStore } from "stores";
import { afterEach, beforeEach, expect, test } from "vitest";
import { ChecklistEvaluationScreen } from "./ChecklistEvaluationScreen";
import { ChecklistStoresScreen } from "./ChecklistStoresScreen";
import { StoreEvaluation } from "./StoreEvaluation";

/**
 * The sandbox's data has to hold this store and config: the tests that go through the list expect
 * to land on these ids.
 */
const STORE = 1;
const CONFIG = 2;

/**
 * Stays undefined in tests that open the screens, as those begin visits of their own.
 */
let close: (() => void) | undefined;
/**
 * Does what mounting the screen would do: sets the route and opens the visit, without which load
 * would keep no answers. A second call replaces close, so only the newest visit is ended
 * afterwards.
 */
function begin() {
  RouterStore.replace(`/checklist/${STORE}/${CONFIG}`);
  const evaluation = new StoreEvaluation(STORE, CONFIG, RouterStore);
  close = evaluation.open();
  return evaluation;
}
/**
 * Reads the store on each call, since a load may have replaced the checklist; it throws while
 * there is none.
 */
const items = () => checklistsStore.byStoreMyUserResult!.groups.flatMap((group) => group.items);

beforeEach(() => enter("manager"));
afterEach(() => {
  close?.();
  close = undefined;
});

// A null status counts as SIM, so one of three conforming gives 33.3 and thus 33. 29 of 200 is
// exactly 14.5, which Math.round takes up to 15. No items at all give 0 instead of a division by
// zero.
test.each<[grade: number, statuses: ChecklistItem["status"][]]>([
  [0, []],
  [100, [null, "SIM"]],
  [33, [null, "NAO", "PARCIAL"]],
  [0, ["NAO", "NAO"]],
  [15, Array.from({ length: 200 }, (_, i) => (i < 29 ? "SIM" : "NAO"))], // 14.5
])("the grade is %i", (grade, statuses) => {
  const evaluation = begin();
  const answers = statuses.map((status) => checklistsStore.build({ status }));
  const groups = [{ id: 1, label: "Vitrine", items: answers }];
  // The stored grade is 0 in each case, so any other result can only have been worked out from the
  // items.
  checklistsStore.assign({ byStoreMyUserResult: { grade: 0, reminderDays: [], groups } });
  expect(evaluation.currentGrade).toBe(grade);
});

test("the own answers outlast a look at those of others, however the requests overtake each other", async () => {
  const evaluation = begin();
  // Not awaited: this load has already noted tab 0 when changeTab runs, so its answer arrives
  // while another tab is shown.
  const own = evaluation.load();
  evaluation.changeTab(1);
  await Promise.all([own, evaluation.load()]);
  const others = evaluation.checklist;
  expect(others).not.toBeNull();

  evaluation.changeTab(0);
  expect(evaluation.checklist).not.toBe(others);
  // Sets hasChange, as the first tab is editable. That flag is what keeps the next load from
  // replacing the answers; writing the comment alone would not.
  evaluation.handleClick(items()[0]!);
  items()[0]!.s("comments", "Sem cartaz");
  await evaluation.load();
  expect(items()[0]!.g("comments")).toBe("Sem cartaz");
});

test("an answer that arrives after the visit changes nothing", async () => {
  const loading = begin().load();
  // The visit ends while the first request is under way. load notices this after its await and
  // does not go on to ask for the answers.
  close!();
  await loading;
  expect(checklistsStore).toMatchObject({ byStoreResult: null, byStoreMyUserResult: null });
});

test("every change is asked about on leaving, also one back to SIM", async () => {
  const evaluation = begin();
  await evaluation.load();
  // Nothing has been changed, so this leaves at once without a question.
  evaluation.handleCancel();
  expect(RouterStore.pathname).toBe("/checklist");

  const second = begin();
  await second.load();
  items()[0]!.set({ comments: "Rasgado", picture: "foto.png", reminder: "2026-01-02T12:00:00Z" });
  // This call sets hasChange; clean only empties the three notes and closes its question.
  second.handleClean(items()[0]!);
  second.clean();
  expect(items()[0]!.toJS()).toMatchObject({ comments: null, picture: null, reminder: null });
  second.handleCancel();
  expect(second.confirmExit).toBe(true);
  expect(RouterStore.pathname).toBe(`/checklist/${STORE}/${CONFIG}`);
});

test("a save that fails keeps everything, and the next one arrives once", async () => {
  const evaluation = begin();
  await evaluation.load();
  // Written past the handlers, so hasChange stays false; handleSave does not look at that flag.
  items()[0]!.s("status", "NAO");
  evaluation.handleConfirm();
  evaluation.changeDetails("Voltar na sexta");
  // On a failure only the message is set. Closing the dialog and leaving are kept for success, so
  // the remark is still there for the next try.
  await fail("checklists/save", "Fora do ar");
  await evaluation.handleSave();
  expect(evaluation).toMatchObject({
    errorMessage: "Fora do ar",
    saving: false,
    confirmDialog: true,
    details: "Voltar na sexta",
  });

  await checklistsStore.inMyStores(CONFIG);
  const before = checklistsStore.inMyStoresResult![0]!.checklists!.length;
  // The first call sets saving before it awaits anything, so the second one returns at once.
  // Without that guard two evaluations would be stored.
  await Promise.all([evaluation.handleSave(), evaluation.handleSave()]);
  expect(RouterStore.pathname).toBe("/checklist");
  await checklistsStore.inMyStores(CONFIG);
  const { checklists } = checklistsStore.inMyStoresResult![0]!;
  expect(checklists).toHaveLength(before + 1);
  // The new evaluation has to come first, because the list of stores takes date and grade from the
  // first entry.
  expect(checklists![0]!.grade).toBe(75);
});

const routes = [
  { path: "checklist/:id/:configId", component: ChecklistEvaluationScreen },
  { path: "checklist", component: ChecklistStoresScreen },
];

test("a phone draws thousands of stores to evaluate as far as it is scrolled", async () => {
  // The stores have nothing but an id, so each row shows "-" for its date and the rows can be
  // counted by that text.
  answer(
    "checklists/in-my-stores",
    Array.from({ length: 3000 }, (_, id) => ({ id })),
  );
  open([{ path: "/checklist", component: ChecklistStoresScreen }], "/checklist");
  expect(await screen.findAllByText("Avaliado em: -")).toHaveLength(100);
});

test("a store is evaluated with a comment and a reminder, from its row in the list and back to it", async () => {
  open(routes, "/checklist");
  // The evaluation's path takes its config id from the chosen tab, so the tab has to come before
  // the store.
  await user.click(await screen.findByRole("tab", { name: "Material de campanha" }));
  await press(/Tamandi Pinheiros/);
  expect(RouterStore.pathname).toBe(`/checklist/${STORE}/${CONFIG}`);

  const question = await screen.findByRole("radiogroup", { name: "O código do cartaz está legível?" });
  // Any answer but SIM opens the whole answer by itself, which is where the comment field appears.
  await user.click(within(question).getByRole("radio", { name: "PARCIAL" }));
  await user.type(await screen.findByLabelText("Adicionar comentário"), "Apagado");
  await press("7 dias");
  await press("Fechar");
  await screen.findByTitle("Com comentário");
  await press("Salvar avaliação");
  await press("Enviar");

  await waitFor(() => expect(RouterStore.pathname).toBe("/checklist"));
  await user.click(await screen.findByRole("tab", { name: "Material de campanha" }));
  // The reminder was set seven days ahead, and the row is expected to show it as day and month,
  // next to the new grade of 75.
  const inAWeek = new Date(Date.now() + 7 * 24 * 60 * 60 * 1000);
  const day = inAWeek.toLocaleDateString("pt-BR", { day: "2-digit", month: "2-digit" });
  expect(await screen.findByRole("button", { name: new RegExp(`75.*Tamandi.*${day}`) })).toBeTruthy();
});

test("the phone's own way back closes the answer first, then asks what becomes of the changes", async () => {
  open(routes, "/checklist");
  await press(/Tamandi Pinheiros/);
  // Opens the answer and marks a change, so there is both a dialog to close and something to ask
  // about.
  await user.click((await screen.findAllByRole("radio", { name: "NÃO" }))[0]!);
  await screen.findByRole("dialog");
  window.history.back();
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  window.history.back();
  // Read while the question is still open. One less after leaving shows that the evaluation was
  // taken out of the history and no new entry was put on top.
  const { behind } = window.history.state;
  await press("Sim");
  await waitFor(() => expect(RouterStore.pathname).toBe("/checklist"));
  expect(window.history.state?.behind ?? 0).toBe(behind - 1);
});

test("answers are only read by an administrator and by the other evaluators", async () => {
  // Reading stays possible: the question still opens its answer, but the radios, the comment field
  // and the save button are disabled.
  const expectReadOnly = async () => {
    const question = await screen.findByRole("radiogroup", { name: "O código do cartaz está legível?" });
    expect(within(question).getByRole<HTMLInputElement>("radio", { name: "NÃO" }).disabled).toBe(true);
    expect((await button("Salvar avaliação")).disabled).toBe(true);
    await press("O código do cartaz está legível?");
    expect((await screen.findByLabelText<HTMLInputElement>("Adicionar comentário")).disabled).toBe(true);
    await press("Fechar");
  };
  open(routes, `/checklist/${STORE}/${CONFIG}`);
  await user.click((await screen.findAllByRole("tab"))[1]!);
  await expectReadOnly();
  // With an administrator's login even the first tab, with the own answers, can no longer be
  // edited.
  UserStore.loggedInstance!.set({ adminLogin: true });
  await user.click((await screen.findAllByRole("tab"))[0]!);
  await expectReadOnly();
});

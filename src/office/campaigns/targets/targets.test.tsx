/*
 * Drives the target screens as a user would, against the sandbox, and checks both what is shown
 * and which requests went out. The tests cover saving part of a group after a failure, coming back
 * during a save, and creating targets and groups from dialogs. Each one starts signed in as
 * master, and stored results are read back through targetGroupsStore.
 */
import { Model } from "@trevon/core";
import {
  button,
  choose,
  dialog,
  draw,
  enter,
  fail,
  field,
  hold,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { targetGroupsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { TargetEditor } from "./TargetEditor";
import { TargetGroupRoutes } from "./TargetGroupRoutes";
import { TargetGroupSelect } from "./targetSelects";

beforeEach(() => enter("master"));

/**
 * Reduces each PUT to the part of its path before the first slash, so "product-targets/5" counts
 * as "product-targets". The ids do not matter to the test, but order and number do.
 */
const saved = () => requests("PUT *").map(({ path }) => path.split("/")[0]);

// Three presses give three requests. The first press saves the group and has its product target
// refused, the second sends just the refused record, and the third finds nothing left to send.
test("only the changed records of a group are saved, and a refused one again", async () => {
  const [group] = await targetGroupsStore
    .scope()
    .where({ targetId: { neq: null } })
    .rows();
  const show = () => open([{ path: "/groups", component: TargetGroupRoutes }], `/groups/${group!.id}`);
  const page = show();
  await type("Elegibilidade", "12");
  await type("Sulfixo", " TVs");
  await choose("Categoria", "LOJA");
  await fail("PUT product-targets/*", "Fora do ar");
  await press("Salvar Configurações");
  expect(await notice()).toBe("Fora do ar");
  await press("Salvar Configurações");
  await press("Salvar Configurações");
  expect(saved()).toEqual(["target-groups", "product-targets", "product-targets"]);
  expect(requests("PUT target-groups/*")[0]!.body.sufix).toBe(" TVs");

  // The page is drawn anew, so the values checked below cannot be mere leftovers in the old
  // fields.
  page.unmount();
  show();
  expect((await field("Elegibilidade")).value).toBe("12");
  expect(screen.getByRole("combobox", { name: "Categoria" }).textContent).toBe("LOJA");
});

test("who comes back while a group is being saved waits for it, and then sees it", async () => {
  const routes = [{ path: "/groups", component: TargetGroupRoutes }];
  const page = open(routes, "/groups/1");
  await type("Nome", "Meta de verão");
  // Holding the answer back keeps the save under way while the page is left and opened again.
  // Until the release the new name must not show and the submit button must stay disabled.
  const release = hold("PUT target-groups/1");
  await press("Salvar Configurações");
  page.unmount();
  open(routes, "/groups/1");
  expect((await field("Nome")).value).not.toBe("Meta de verão");
  expect(document.querySelector("button[type=submit]")).toHaveProperty("disabled", true);
  release();
  await waitFor(async () => expect((await field("Nome")).value).toBe("Meta de verão"));
  await button("Salvar Configurações");
});

test("a new group gets a target that is made in its dialog, and a reward for a store", async () => {
  open([{ path: "/add", component: TargetEditor }], "/add");
  await choose(/^Selecione meta/, "Criar nova meta");
  const window = await dialog();
  await type("Descrição", "Dez TVs", window);
  // Enter includes the typed reward. The second Enter meets an emptied field and must add nothing,
  // which is why exactly the rewards 5 and 8 are expected at the end.
  await type(/^Recompensa/, "5{Enter}{Enter}8{Enter}", window);
  await press("Salvar meta", window);
  await waitFor(() =>
    expect(screen.getByRole("combobox", { name: /^Selecione meta/ }).textContent).toBe("Dez TVs"),
  );
  // Saving the target inside the dialog must not submit the group form around it.
  expect(requests("POST target-groups")).toEqual([]);

  await type(/^Descrição/, "Lojas de rua");
  await type("Loja", "Tamandi");
  await user.click((await screen.findAllByRole("option"))[0]!);
  // Index 1 is the second reward field on the page, the one for stores, and the "Incluir" button
  // below is picked the same way.
  await user.type(screen.getAllByLabelText(/^Recompensa/)[1]!, "30");
  await press("Salvar grupo de metas");
  expect(await notice()).toMatch(/^Pressione "Incluir"/);
  await user.click(screen.getAllByRole("button", { name: "Incluir" })[1]!);
  await press("Salvar grupo de metas");
  await notice();
  const [stored] = await targetGroupsStore
    .scope()
    .where({ name: "Lojas de rua", companyId: 2 })
    .include(["targetUsers", "targetStores", { target: "productTargets" }])
    .rows();
  // toMatchObject also compares the length of arrays, so an additional store or product reward
  // would fail here.
  expect(stored).toMatchObject({
    targetUsers: [],
    targetStores: [{ reward: 30, storeId: expect.any(Number), targetId: stored!.targetId }],
    target: { description: "Dez TVs", productTargets: [{ reward: 5 }, { reward: 8 }] },
  });
});

// The model starts without a group, so an id on it shows that saving in the dialog also selects
// the new record. Looking that id up proves that it is the group just named.
test("a group that is made in the dialog of the select is chosen", async () => {
  const model = new Model();
  draw(<TargetGroupSelect model={model} />);
  await choose(/^Selecione meta/, "Criar nova meta");
  await type("Nome", "Natal");
  await press("Salvar Configurações");
  await waitFor(() => expect(model.g("targetGroupId")).toBeDefined());
  expect((await targetGroupsStore.find(model.g("targetGroupId"))).g("name")).toBe("Natal");
});

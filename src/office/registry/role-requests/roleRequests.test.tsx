/*
 * Tests the screens of role requests, partly through the drawn pages and partly by driving
 * RoleChange directly, without its wizard. `hold` keeps an answer back until its release is
 * called, which fixes the order of events, while `fail` and `answer` replace what the service
 * says. Results are checked in three places: the requests that were sent, the stores' records and
 * the rows on the page.
 */
import {
  answer,
  dialog,
  draw,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  logInAs,
  notice,
  open,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { adminUsersStore, realmRoleDetailsStore, usersStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { ManagedStoresDialog } from "./ManagedStoresDialog";
import { RoleRequestRoutes } from "./RoleRequestRoutes";
import { UserRoleOverview } from "./UserRoleOverview";
import { RoleChange } from "./wizard/RoleChange";

/**
 * The paths of RoleRequestRoutes lie below `/requests`, so `/requests/1` opens the approval
 * screen.
 */
const routes = [
  { path: "/overview", component: UserRoleOverview },
  { path: "/requests", component: RoleRequestRoutes },
];

beforeEach(() => enter("master"));

/**
 * Brings a change for user 6 to its work place step with nothing drawn. `chooseRole` takes an id,
 * so the realm's roles are loaded first and searched by key. The change then stands at
 * `multipleWorkPlace` for a role with several stores, and at `workPlace` for the others.
 */
async function changeTo(key: string) {
  const roles = await realmRoleDetailsStore.ofRealm("lumora");
  const change = new RoleChange(6, "lumora");
  change.chooseRole(String(roles.find((role) => role.key === key)?.id));
  change.askWorkPlace();
  return change;
}

test("the stores of a supervisor are drawn as far as they are scrolled", async () => {
  const ids = Array.from({ length: 103 }, (_, i) => i + 1);
  draw(<ManagedStoresDialog open stores={ids} title="Lojas" onClose={() => {}} />);
  expect(await screen.findAllByText(/Comércio Ltda/)).toHaveLength(100);
});

test("the wizard gives a user another role, place and managers", async () => {
  open(routes, "/overview");
  await rows();
  await type("Pesquisar", "Lucas Andrade Pinto{Enter}");
  // Each row has its own edit button, so the search must have narrowed the grid to one row before
  // it is pressed.
  await waitFor(async () => expect(await rows()).toHaveLength(1));
  await press("Editar");
  await press("Continuar");
  await screen.findByText("Escolha um cargo abaixo");
  await user.click(await field("Vendedor"));
  await press("Continuar");
  await type("Código", "999{Enter}");
  await screen.findByText("Loja não encontrada. Confira o código informado.");
  await type("Código", "40223{Enter}");
  await screen.findByText("Loja encontrada");
  // Any failure but a 406 makes the walk ask again and show the message. The check below makes
  // sure that no text about an empty list appears beside it.
  await fail("custom-stores/manager/*", "Fora do ar");
  await press("Continuar");
  await screen.findByText("Fora do ar");
  expect(screen.queryByText(/^Não há nenhum/)).toBeNull();
  // Going back keeps the code in the RoleChange, so the store can be looked up again without
  // typing.
  await press("Voltar");
  await press("Consultar");
  await screen.findByText("Loja encontrada");
  await press("Continuar");
  await user.click(await field("Rogério Nogueira Lima"));
  await press("Próximo");
  await user.click(await field("Essa loja não possui Supervisor regional"));
  // While this answer is held, the wizard stays at `finish` with `busy` set, which is the state
  // the next checks need.
  const release = hold("users/store");
  await user.dblClick(screen.getByText("Próximo"));
  // Left now, the wizard could not tell of a refusal.
  await press("Fechar janela");
  // Nor may whoever has left the page, and is back, send another change beside this one.
  expect(await screen.findByRole("button", { name: "Editar", hidden: true })).toHaveProperty(
    "disabled",
    true,
  );
  release();
  await screen.findByText("Alteração realizada com sucesso!");
  await press("Fechar");

  // The arrays must match in length too, so a second request from the double click would fail
  // here. The level without a manager is sent as `NOT_HAVE` in place of a user id.
  expect(requests("users/store").map(({ body }) => body)).toMatchObject([
    {
      userId: 6,
      roleDetail: "VENDEDOR",
      stores: [{ id: 1 }],
      userSellerManagers: [{ userId: 2 }, { userId: "NOT_HAVE" }],
    },
  ]);
  // Read from the grid behind the wizard, whose list was reset once the change had been stored.
  const [row] = await rows();
  expect(row?.join("|")).toMatch(/40223 - .*\|Vendedor\|.*NOT_HAVE - Minha loja não possui\|.*\|Aprovado/);
});

test("a code that the service answers with nothing is asked for again", async () => {
  const change = await changeTo("VENDEDOR");
  // An empty answer has to count as a failure: the step falls back to `workPlace` rather than
  // showing a result without a store.
  answer("GET stores/lumora/40223", null);
  change.typeCode("40223");
  await change.findStore();
  expect([change.step, change.alert]).toEqual(["workPlace", "Loja não encontrada."]);
});

test("a role for several stores takes each once, and outlives a refusal", async () => {
  const change = await changeTo("DIRETOR");
  await change.askManagers();
  expect(change.alert).toBe("Informe pelo menos um local de trabalho");
  // The third code leads to store 1 again. It is not listed twice but returns to the field with an
  // alert, as nothing else was typed meanwhile.
  for (const code of ["40223", "40236", "40223"]) {
    change.typeCode(code);
    await change.addStore();
  }
  expect([change.alert, change.code]).toEqual(["Esse local de trabalho já foi adicionado", "40223"]);

  // A director's walk ends without a question, so `askManagers` goes straight on to sending. The
  // refusal leads back to the role step.
  await fail("users/store", "Fora do ar");
  await change.askManagers();
  await waitFor(() => expect([change.step, change.alert]).toEqual(["role", "Fora do ar"]));
  // The stores outlive the refusal, so the second attempt needs no codes.
  change.askWorkPlace();
  await change.askManagers();
  await waitFor(() => expect([change.step, change.busy]).toEqual(["finish", false]));
  expect((await adminUsersStore.find(6)).g("seller.managedStores")).toEqual([1, 2]);
});

test("stores stand as they were typed, whichever answer comes first; a code that is unknown is named", async () => {
  const change = await changeTo("DIRETOR");
  const release = hold("stores/SAP/40236");
  // The three lookups start without waiting for one another, and the answer to the first is held
  // back.
  const added = ["40236", "999", "40223"].map((code) => {
    change.typeCode(code);
    return change.addStore();
  });
  // Typed while answers are outstanding, this must not be overwritten: `addStore` puts a code back
  // only into an empty field. The unknown 999 is therefore named in `missed` instead.
  change.typeCode("402");
  await waitFor(() => expect(requests("stores/SAP/*")).toHaveLength(3));
  release();
  await Promise.all(added);
  expect(change.lookups.missed).toBe("999: Loja não encontrada. Confira o código informado.\n");
  // Code 40236 leads to store 2 and 40223 to store 1, so the typed order gives 2, 1 although the
  // answer for store 2 was held.
  expect([change.code, change.stores]).toMatchObject(["402", [{ id: 2 }, { id: 1 }]]);
});

// Store 1 is listed already when the code is left in the field. 40236 adds store 2, 40223 is
// recognised as listed and dropped, and 999 returns to the field and holds the change at its step,
// so no stores are expected.
test.each([
  ["40236", [1, 2]],
  ["40223", [1]],
  ["999", undefined],
])(
  "with the code %s still in the field, the change is sent for the stores %j",
  async (code, managedStores) => {
    const change = await changeTo("DIRETOR");
    change.typeCode("40223");
    await change.addStore();
    change.typeCode(code);
    await change.takeStores();
    if (!managedStores) return expect([change.step, change.code]).toEqual(["multipleWorkPlace", code]);
    await waitFor(() => expect([change.step, change.busy]).toEqual(["finish", false]));
    expect((await adminUsersStore.find(6)).g("seller.managedStores")).toEqual(managedStores);
  },
);

test("a store that was removed does not come back by its code", async () => {
  const change = await changeTo("DIRETOR");
  for (const code of ["40223", "40236", "40223"]) {
    change.typeCode(code);
    await change.addStore();
  }
  // The repeated 40223 still stands in the field. Removing store 1 must clear it as well, or
  // `takeStores` would look it up and add the store again.
  change.removeStore(1);
  await change.takeStores();
  await waitFor(() => expect([change.step, change.busy]).toEqual(["finish", false]));
  expect((await adminUsersStore.find(6)).g("seller.managedStores")).toEqual([2]);
});

test("an answer for a step that was left leads nowhere", async () => {
  const change = await changeTo("SUPERVISOR");
  change.typeCode("40223");
  await change.addStore();
  // No manager stands above a supervisor: the answer would end the walk and send the change.
  const release = hold("custom-stores/manager/*/level/*");
  const asked = change.askManagers();
  // Leaving the step stops the walk, so the answer released next must not send anything.
  change.askWorkPlace();
  release();
  await asked;
  expect([change.step, requests("users/store")]).toEqual(["multipleWorkPlace", []]);
});

test("a participant's request is approved, after a failure too; others are rejected in bulk", async () => {
  await enter("seller", { realm: "brantel" });
  await usersStore.store({ stores: [2], roleDetail: "GERENTE", editReason: "", userSellerManagers: [] });
  await logInAs("master", "Brantel");
  open(routes, "/requests/1");
  // Counted before the approval, so that the list can be seen to shrink by exactly one.
  const waiting = (await rows()).length;
  // All others have named their managers, in whatever realm.
  const withoutManagers = async () => (await rows()).filter((row) => !row[6]).map((row) => row[2]);
  await waitFor(async () => expect(await withoutManagers()).toEqual(["Marina Duarte Alves"]));
  await press("Aprovar", within(screen.getByText("Marina Duarte Alves").closest("tr")!));
  (await dialog()).getByText(/^Marina Duarte Alves, cpf 10000000108, cargo Gerente de loja, loja \w/);
  await fail("user-role-requests/manage-validation", "");
  await press("Confirmar Aprovação");
  expect(await notice()).toMatch(/^Não foi possível concluir sua solicitação/);
  // The dialog stays open after the failure, so the same button serves for the second attempt.
  await press("Confirmar Aprovação");
  await screen.findByText("Cargo aprovado com sucesso!");
  await notice();
  // Approval has carried the store and the role of the request over to the user's seller.
  expect((await adminUsersStore.find(1)).g("seller")).toMatchObject({ storeId: 2, roleDetail: "GERENTE" });

  await waitFor(async () => expect(await rows()).toHaveLength(waiting - 1));
  await user.click(await field("Marcar 68"));
  await user.click(await field("Marcar 70"));
  await user.click(screen.getAllByLabelText("Rejeitar")[0]!);
  await press("Confirmar Reprovação");
  await screen.findByText("Cargo reprovado com sucesso!");
  // One request carries both ids, and 70 comes before 68 although 68 was marked first.
  expect((await lastRequest("user-role-requests/manage-validation")).body).toEqual({
    status: "REPROVE",
    ids: [70, 68],
  });
});

/*
 * Drives both role pages through the router and checks the ticks on screen as well as the bodies
 * sent to roles/update-routes. Each test enters as master and opens a path of `routes`, while
 * `tick` and `save` carry the repeated steps. Several tests change pages or save twice, to catch
 * stale lists and repeated creation.
 */
import { act } from "@testing-library/react";
import { AccessRoutesStore, RouterStore } from "@trevon/core";
import {
  answer,
  enter,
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
} from "sandbox/testing";
import { rolesStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { AwardPermissionRoutes } from "./AwardPermissionRoutes";
import { RoleRoutes } from "./RoleRoutes";

/**
 * Both pages are mounted together, so that a test can go from one to the other with
 * RouterStore.push.
 */
const routes = [
  { path: "/manage/roles", component: RoleRoutes },
  { path: "/awards/permissions", component: AwardPermissionRoutes },
];
const tick = async (label: string) => user.click(await field(label));
/**
 * Waits for the success notice before it reads the last request, so that the body belongs to a
 * save that has been answered.
 */
async function save() {
  await press("Salvar");
  expect(await notice()).toBe("Salvo com sucesso!");
  return (await lastRequest("roles/update-routes")).body;
}

beforeEach(() => enter("master"));

// Restaurar undoes the first tick, so Comunicação must be missing from the menu in the end.
// Relatórios do fornecedor goes while Relatórios stays, as unticking a member leaves its group
// behind.
test("what is ticked here is the menu of the role's users at their next login", async () => {
  open(routes, "/manage/roles");
  await rows();
  await user.click(screen.getByText("Varejo"));
  await tick("Comunicação");
  await press("Restaurar");
  await tick("Dashboards");
  await tick("Relatórios do fornecedor");
  await tick("Redes");
  await save();

  // The list's row is from before the save.
  act(() => RouterStore.push("/awards/permissions/9"));
  await screen.findByText("Varejo");
  act(() => RouterStore.push("/manage/roles/9"));
  expect((await field("Redes")).checked).toBe(true);

  await logInAs("merchant");
  // Read after the change of user, so these are the merchant's entries and not those of the master
  // who saved.
  const menu = (await AccessRoutesStore.all()).map(({ label }) => label);
  const touched = [
    "Comunicação",
    "Dashboards",
    "Participação",
    "Redes",
    "Relatórios",
    "Relatórios do fornecedor",
  ];
  expect(touched.filter((label) => menu.includes(label))).toEqual(["Redes", "Relatórios"]);
});

// The save is held back while the page is left and opened again. The new visit first shows the
// state from before the tick and stays inert; once the save is released it shows the stored list,
// which Restaurar must then give back.
test("after a save that outlived its page, Restaurar gives back what is stored", async () => {
  open(routes, "/manage/roles/9");
  const release = hold("roles/update-routes");
  await tick("Redes");
  // The state after the tick, so `!checked` below is the one from before it.
  const { checked } = await field("Redes");
  await press("Salvar");
  act(() => RouterStore.push("/manage/roles"));
  await rows();
  act(() => RouterStore.push("/manage/roles/9"));
  expect((await field("Redes")).checked).toBe(!checked);
  // What would be ticked now would bring back the rights of before.
  expect((await field("Redes")).closest("[inert]")).not.toBeNull();
  release();
  await waitFor(async () => expect((await field("Redes")).checked).toBe(checked));
  await press("Restaurar");
  expect((await field("Redes")).checked).toBe(checked);
});

// The first save sends a name and no id. The second must carry the id that the first one brought
// back, or it would ask for another new role.
test("a second save of a new role makes no second role", async () => {
  // Loaded up front because the link checked below is drawn only if AccessRoutesStore opens the
  // award page.
  await AccessRoutesStore.all();
  open(routes, "/manage/roles/add");
  await type("Nome", "Auditoria");
  expect((await save()).roleData).toEqual({ name: "Auditoria" });
  const { id } = (await save()).roleData;
  expect(screen.getByRole("link").getAttribute("href")).toBe(`/awards/permissions/${id}`);
  expect(id).toBeGreaterThan(0);
});

test("a role that only gets another description is sent with all that it grants, as the list replaces the stored one", async () => {
  open(routes, "/manage/roles/9");
  await type("Descrição", "Rede");
  const { accessRoutes } = await save();
  expect(accessRoutes).toEqual(rolesStore.workingModel?.get("accessRoutes"));
  expect(accessRoutes).not.toEqual([]);

  act(() => RouterStore.push("/awards/permissions/9"));
  await user.click((await screen.findAllByRole("checkbox"))[0]!);
  const { awardGroups } = await save();
  // Nothing is edited between these two saves, yet the second must send the same list again.
  expect((await save()).awardGroups).toEqual(awardGroups);
});

test("a role keeps its awards when they were not read, and loses one that is unticked again", async () => {
  answer("GET roles", [{ id: 9, name: "Varejo" }]);
  open(routes, "/awards/permissions/9");
  await type("Descrição", "Rede");
  await press("Restaurar");
  // No awardGroups here: the list was never read, and Restaurar puts back that unread state, not
  // an empty list.
  expect(await save()).toEqual({ roleData: { id: 9, name: "Varejo", description: "Rede" } });
  const [group] = await screen.findAllByRole("checkbox");
  await user.click(group!);
  expect((await save()).awardGroups).not.toEqual([]);
  // Unticking the only granted group leaves an empty array, and this one has to be sent, since the
  // list has now been edited.
  await user.click(group!);
  expect((await save()).awardGroups).toEqual([]);
});

test("an award and a group with the same id are ticked apart", async () => {
  // Ids 1 and 2 each occur as a group and as an award. Unticking the award Cinema, id 2, must
  // leave the group Recargas, which also has id 2.
  answer("award-groups", [
    {
      id: 1,
      name: "Vales",
      awards: [
        { id: 2, name: "Cinema", awardGroupId: 1 },
        { id: 3, name: "Livro", awardGroupId: 1 },
      ],
    },
    { id: 2, name: "Recargas", awards: [{ id: 1, name: "Celular", awardGroupId: 2 }] },
  ]);
  open(routes, "/awards/permissions/2");
  const granted = async () => (await save()).awardGroups.map(({ name }: { name: string }) => name);
  await tick("Vales");
  await tick("Recargas");
  await tick("Cinema");
  expect(await granted()).toEqual(["Vales", "Livro", "Recargas", "Celular"]);
  await tick("Vales");
  // Celular has id 1 like the group Vales, but survives its removal because its awardGroupId is 2.
  expect(await granted()).toEqual(["Recargas", "Celular"]);
  expect(requests("roles/update-routes")[0]?.body).not.toHaveProperty("accessRoutes");
});

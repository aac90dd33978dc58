/*
 * Drives the known product screens through their routes, as a user would, and checks both what is
 * shown and which requests go out. The sandbox helpers stand in for the server: answer sets a
 * reply, fail makes a request fail, hold keeps one waiting, and requests and lastRequest give back
 * what was sent. Several tests leave a screen and open it again, because part of the state lives
 * in stores that outlast a component.
 */
import { fireEvent } from "@testing-library/react";
import {
  answer,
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
  rows,
  screen,
  type,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { knownProductsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { KnownProductRoutes } from "./KnownProductRoutes";

/**
 * Mounts the routes below "/known", so "/play_1" opens "/known/play_1" and an empty path opens the
 * list.
 */
const openAt = (path: string) => open([{ path: "/known", component: KnownProductRoutes }], `/known${path}`);
/**
 * Bodies of the preview requests in the order they were sent.
 */
const previews = () => requests("known-products/invoice-products").map(({ body }) => body);

beforeEach(() => enter("master"));

test("a thousand brands are drawn as far as they are scrolled", async () => {
  answer(
    "known-product-brands",
    Array.from({ length: 1000 }, (_, id) => ({ id, name: `Marca ${id}` })),
  );
  openAt("");
  // All 1000 brands are answered, but only the first 100 may be in the document before any
  // scrolling.
  expect(await screen.findAllByRole("checkbox", { name: /^Marca/ })).toHaveLength(100);
});

test("groups and brands narrow the list, and are still chosen on the next visit", async () => {
  // The two counts lie on either side of the display limit: 9999 is written out, 10000 is cut
  // short with a plus. The larger group is expected first although it is answered second.
  answer("known-products/count-pending", [
    { id: 1, description: "Poucos", count: 9999 },
    { id: 2, description: "Muitos", count: 10000 },
  ]);
  // One brand has no name, which the list has to bear.
  answer("known-product-brands", [
    { id: 1, name: null },
    { id: 2, name: "Aurik" },
  ]);
  const { unmount } = openAt("");
  const groups = await screen.findByRole("region", { name: "Grupos de Alias" });
  await waitFor(() => expect(groups.textContent).toContain("999+Muitos9999Poucos"));
  await press(/Poucos/);
  // Which brand comes first is left open, so the filter below expects any number as its id.
  await user.click((await screen.findAllByRole("checkbox"))[0]!);
  unmount();
  openAt("");
  await screen.findByRole("checkbox", { checked: true });
  expect((await lastRequest("GET known-products")).query.filter.where).toEqual({
    knownProductBrandId: { inq: [expect.any(Number)] },
    knownProductAliases: { aliasGroupId: { inq: [1] } },
  });
  // Two visits, but one request: the counts are kept between them.
  expect(requests("known-products/count-pending")).toHaveLength(1);
});

test("a changed rule is previewed once per pause, and saved with the description that was still being typed", async () => {
  // Needs a product that has links, as one of them is taken away below.
  const [known] = await knownProductsStore
    .scope()
    .where({ knownProductProducts: { id: { neq: null } } })
    .limit(1)
    .rows();
  const alias = known?.knownProductAliases?.[0];
  openAt(`/${known?.id}`);
  await choose("Alias", alias?.matchDescription ?? "");
  // The preview of the chosen alias must be out before the filters change, or it could merge with
  // the next one.
  await waitFor(() => expect(previews()).toHaveLength(1));
  const [ean, brand] = [await field("Filtro de EAN"), await field("Filtro de Marca")];
  // Both changes fall into one pause, so a single second preview has to carry the two of them.
  fireEvent.change(ean, { target: { value: "789%" } });
  fireEvent.change(brand, { target: { value: "A%" } });
  await waitFor(() =>
    expect(previews()).toMatchObject([{ id: alias?.id }, { matchEan: "789%", matchBrand: "A%" }]),
  );

  // Marks the first linked product for removal, which is why the saved links are expected to begin
  // with the second.
  await user.click(screen.getAllByTestId("CancelIcon")[0]!);
  // Enter follows the last letter at once, so the submit must not wait for the typing pause to
  // take over the description.
  await type("Filtro de Descrição", "%novo%{Enter}");
  await press("Apenas os novos");
  expect(await notice()).toBe(`Produto ID ${known?.id} atualizado com sucesso!`);
  const { body } = await lastRequest("PUT known-products/*");
  expect(body).toMatchObject({
    force: false,
    selectedAliasId: alias?.id,
    selectedAlias: { matchDescription: "%novo%" },
  });
  expect(body.knownProductProducts).toEqual(known?.knownProductProducts?.slice(1));
  // The alias is offered under its new description, so the reloaded record has reached the editor.
  await choose("Alias", "%novo%");
});

test("a rule that is written without a choice begins like a new one, also after a line was identified", async () => {
  // Opening and leaving this screen loads a pending line first; its description must not slip into
  // the rule written below.
  const { unmount } = openAt("/play_1");
  await field(/^Marca/);
  unmount();
  openAt("/1");
  await choose("Grupo *", /^Celulares/);
  await type("Filtro de EAN", "789%");
  await press("Confirmar");
  await notice();
  const { selectedAliasId, selectedAlias } = (await lastRequest("PUT known-products/1")).body;
  expect(selectedAliasId).toBe(-1);
  // The priority is the starting value from newAlias, and the null description shows that the
  // earlier line left no trace.
  expect(selectedAlias).toMatchObject({ id: -1, priority: 10, matchDescription: null, matchEan: "789%" });
});

test("a rule that was chosen for one product is a new one for the next", async () => {
  openAt("/play_1");
  await rows();
  const [first, second] = document.querySelectorAll("tbody tr");
  await user.click(first!);
  await choose("Alias", /%/);
  // Clicking another product keeps what the rule says but takes away its id and its owner, so the
  // save creates a rule and does not move the first product's.
  await user.click(second!);
  await press("Confirmar");
  await notice();
  const { selectedAliasId, selectedAlias } = (await lastRequest("POST known-products")).body;
  expect([selectedAliasId, selectedAlias.id, selectedAlias.knownProductId]).toEqual([-1, -1, undefined]);
});

test("pending lines are identified one after the other", async () => {
  openAt("/play_1");
  // "Faltam: " is eight characters long, so "Faltam: 12" leaves 12.
  const left = Number((await screen.findByText(/^Faltam: \d+/)).textContent?.slice(8));
  const line = knownProductsStore.pendingResult?.description;
  await within(screen.getByRole("region", { name: "Prévia" })).findAllByText(line ?? "");

  await type(/^Marca/, "Norvea");
  await fail("POST known-products", "Fora do ar");
  await type(/^Nome/, "Celular novo{Enter}");
  expect(await notice()).toBe("Fora do ar");
  // Nothing is typed again after the failure: the form must still hold the brand and name for the
  // second try.
  await press("Confirmar");
  expect(await notice()).toMatch(/^Alias ID \d+ criado ou atualizado com sucesso!$/);
  expect((await lastRequest("POST known-products")).body).toMatchObject({
    brand: "Norvea",
    name: "Celular novo",
    selectedAliasId: -1,
    selectedAlias: { aliasGroupId: 1, matchDescription: line, priority: 10 },
  });
  // The confirmed line lowers the count by one, and the fields below belong to the next line.
  screen.getByText(`Faltam: ${left - 1}`);
  expect((await field(/^Nome/)).value).toBe("");
  expect((await field("Filtro de Descrição")).value).not.toBe(line);

  answer("POST known-products", "");
  await type(/^Marca/, "Norvea");
  await type(/^Nome/, "Outro celular{Enter}");
  expect(await notice()).toBe("Alias criado ou atualizado com sucesso!");
});

test("who comes back while a line is being identified goes on with the next one", async () => {
  const { unmount } = openAt("/play_1");
  await type(/^Marca/, "Norvea");
  const line = knownProductsStore.pendingResult;
  // Keeps the creation unanswered while the screen is left and opened again.
  const release = hold("POST known-products");
  await type(/^Nome/, "Celular novo{Enter}");
  await lastRequest("POST known-products");
  unmount();
  openAt("/play_1");
  const brand = await field(/^Marca/);
  // The new screen rests as well, since the creation begun on the old one is still running.
  expect(brand.closest("[inert]")).not.toBeNull();
  release();
  await waitFor(() => expect(knownProductsStore.pendingResult?.description).not.toBe(line?.description));
  await waitFor(() => expect(brand.closest("[inert]")).toBeNull());
  await button("Confirmar");
  // Coming back must not send the same line a second time.
  expect(requests("POST known-products")).toHaveLength(1);
});

test("a group with nothing left creates one product after another, each with a rule of its own", async () => {
  answer("known-products/pending", { noPending: true });
  openAt("/play_1");
  await screen.findByText("Todos os alias criados para esse grupo");
  await rows();
  await user.click(document.querySelector("tbody tr")!);
  await choose("Alias", /%/);
  for (const name of ["Um", "Dois"]) {
    await type(/^Marca/, "Norvea");
    await type(/^Nome/, `${name}{Enter}`);
    expect(await notice()).toBe("Produto criado com sucesso");
  }
  const saved = requests("POST known-products").map(({ body }) => body.selectedAlias.matchDescription);
  // The first rule came from the clicked product's alias; the second starts fresh and has no
  // description, as there is no line to take one from.
  expect(saved).toEqual([expect.any(String), null]);
});

test("a product that was linked makes room for the next search, and a second Enter does not mark all lines again", async () => {
  openAt("/1");
  await choose("Alias", /%/);
  await choose("Produtos", /- 5 -/);
  expect((await field("Produtos")).value).toBe("");
  await type("Filtro de EAN", "7{Enter}");
  await button("Remarcar todos");
  // The question has just opened; an Enter pressed once too often must not answer it.
  await user.keyboard("{Enter}");
  expect(requests("PUT known-products/1")).toHaveLength(0);
});

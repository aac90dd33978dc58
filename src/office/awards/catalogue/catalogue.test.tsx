/*
 * Drives the award screens from the user's side and checks both the requests sent and what a
 * seller is then offered. Each test starts as `master`, opens one of three routes and works with
 * labels, buttons and notices. The helpers in this module fill in an option and look at the offer
 * through a seller's login. The steps inside a test build on one another, so their order matters.
 */
import { RouterStore } from "@trevon/core";
import {
  button,
  choose,
  dialog,
  enter,
  fail,
  field,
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
  workFor,
} from "sandbox/testing";
import { enabledAwardGroupsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { AwardBlockRoutes } from "../blocks/AwardBlockRoutes";
import { AwardRealmList } from "./AwardRealmList";
import { AwardRoutes } from "./AwardRoutes";

const routes = [
  { path: "/catalogue", component: AwardRoutes },
  { path: "/app", component: AwardRealmList },
  { path: "/blocks", component: AwardBlockRoutes },
];

// Every test begins from the same login. `offeredToSeller` changes the login on its way, but also
// ends as `master`.
beforeEach(() => enter("master"));

/** Ends with Enter, which must not save the award without the option, nor add one without a refused number. */
async function addOption(label: string, price: string) {
  // More than one field can carry this label, and the last one belongs to the option being added.
  await user.type((await screen.findAllByLabelText("Descrição")).at(-1)!, label);
  await type("Pontos", price);
  await type("Valor", "20");
  // "1.2.3" is the refused number: the Enter after "Custo" comes while it stands there, so nothing
  // may be added yet. The Enter after the valid "30" is the one that adds the option.
  await type("Validade (dias)", "1.2.3");
  await type("Custo", "0{Enter}");
  await type("Validade (dias)", "30{Enter}");
}

/**
 * Reads the awards that a seller can get, flattened over the groups; a group without awards adds
 * nothing. The login is back at `master` before it returns, so a test can go on with its open
 * screen.
 */
async function offeredToSeller() {
  await logInAs("seller");
  const groups = await enabledAwardGroupsStore.available();
  await logInAs("master");
  return groups.flatMap((group) => group.get("awards") ?? []);
}

// Follows one award from the form to the seller: refused fields, a failed request, a successful
// one, and then the switch in the app list.
test("a new award outlives a failed save, and reaches the seller once it is switched on for the app", async () => {
  open(routes, "/catalogue/add");
  await type(/^Nome\s*\*/, "Vale Livros");
  await choose(/^Categoria/, /Cart/);
  // With its fields still empty the option must be refused, and the notice says so.
  await press("Adicionar Opção");
  expect(await notice()).toMatch(/^Preencha todos os campos/);
  await addOption("Vinte", "1.299,90");
  // One more is left to the save.
  await user.type((await screen.findAllByLabelText("Descrição")).at(-1)!, "Trinta");
  // Only the description of the second option is filled in, so the save must stop at the missing
  // fields instead of dropping the option.
  await press("Salvar");
  expect(await notice()).toMatch(/^Preencha todos os campos/);
  for (const label of ["Pontos", "Custo", "Valor"]) await type(label, "30");
  // Makes the next creation fail. The second press of "Salvar" enters nothing again, so it proves
  // that the form kept its contents.
  await fail("POST awards", "Fora do ar");
  await press("Salvar");
  expect(await notice()).toBe("Fora do ar");
  await press("Salvar");
  expect(await notice()).toBe("Premiação criada com sucesso");
  // Both options must be in the body, the added one and the one left to the save. The typed
  // "1.299,90" has to arrive as "1299.90", and the zero cost as "0" rather than as a blank.
  expect((await lastRequest("POST awards")).body).toMatchObject({
    awardMethodId: 5,
    awardInputId: 1,
    hidden: false,
    awardOptions: [
      { option: "Vinte", description: "Vinte", price: "1299.90", cost: "0", value: "20", enabled: 1 },
      { option: "Trinta", description: "Trinta", price: "30", cost: "30", value: "30", enabled: 1 },
    ],
  });
  // After the creation the address must hold the new numeric id in place of `add`.
  expect(RouterStore.pathname).toMatch(/^\/catalogue\/\d+$/);
  // Creating the award does not offer it yet: that takes the switch in the second half of the
  // test.
  expect((await offeredToSeller()).map(({ name }) => name)).not.toContain("Vale Livros");

  open(routes, "/app");
  await user.type(await screen.findByPlaceholderText("Pesquisar"), "Vale Livros{Enter}");
  await waitFor(async () => expect(await rows()).toHaveLength(1));
  // Looks the switch up anew at each use, so that an assertion does not rest on an element from an
  // earlier render.
  const release = () => field("Liberar no aplicativo: Vale Livros");
  await fail("PUT award-realms/*", "Sem permissão");
  await user.click(await release());
  expect(await notice()).toBe("Sem permissão");
  // The refused PUT must leave the switch off, as the stored value has not changed.
  expect((await release()).checked).toBe(false);
  await user.click(await release());
  // Waits for `disabled: false` as well, since the switch is locked while its row is being
  // written. Only then is the seller's offer read.
  await waitFor(async () => expect(await release()).toMatchObject({ checked: true, disabled: false }));
  expect((await offeredToSeller()).map(({ name }) => name)).toContain("Vale Livros");
});

test("an option that was added is not added again by the next save, and a removed one is left out", async () => {
  open(routes, "/catalogue/11");
  // Counted before the removal, because the last assertion compares with the number of options
  // first stored.
  const before = (await rows()).length;
  // Buttons named "Remover" may also stand outside the table, so only those in a table body count,
  // and the first of them is pressed.
  await user.click(
    screen.getAllByRole("button", { name: "Remover" }).filter((found) => found.closest("tbody"))[0]!,
  );
  // Saves twice in a row on the same screen, so the second request shows what the first one left
  // in the form.
  for (const name of ["Nova", "Outra"]) {
    await addOption(name, "30");
    await press("Salvar");
    expect(await notice()).toBe("Premiação alterada com sucesso");
  }
  const { awardOptions } = (await lastRequest("PUT awards/11")).body;
  // One stored option was removed and "Nova" got its id from the first save, so the count is
  // unchanged: with 3 at the start, 3 - 1 + 1 = 3. Had "Nova" been sent as new again, only 2 would
  // have an id. "Outra" has none yet.
  expect(awardOptions.filter(({ id }: { id?: number }) => id)).toHaveLength(before);
  expect(awardOptions[0].option).toBe("Nova");
});

// The first click adds the option and empties the fields, so the second finds nothing filled in.
// It must pass without the notice about missing fields, and the save must still succeed.
test("a double click adds an option, and does not ask for the fields that it has emptied", async () => {
  open(routes, "/catalogue/11");
  await user.type((await screen.findAllByLabelText("Descrição")).at(-1)!, "Vinte");
  for (const label of ["Pontos", "Custo", "Valor"]) await type(label, "20");
  await user.dblClick(await button("Adicionar Opção"));
  await press("Salvar");
  expect(await notice()).toBe("Premiação alterada com sucesso");
});

test("a block for a network takes the award from its sellers until it is removed", async () => {
  // Takes the offered award with the highest id; the `!` relies on the seller being offered at
  // least one.
  const { id } = (await offeredToSeller()).sort((a, b) => b.id - a.id)[0]!;
  const isOffered = async () => (await offeredToSeller()).some((award) => award.id === id);
  open(routes, "/blocks/add");
  const create = await button("Criar bloqueio de prêmio");
  // The button stays disabled until both halves of a block are given: here nothing is marked, and
  // further down the award is marked but no network has been handed in yet.
  expect(create.disabled).toBe(true);
  await user.click(await field(`Marcar ${id}`));
  await choose(/^Selecionar Filter/, "Selecionar redes específicas");
  expect(create.disabled).toBe(true);
  await user.click(await field("Enviar 1"));
  await user.click(create);
  expect(await notice()).toBe("Criado com sucesso");
  // The chosen network travels as `value` under the key "MERCHANT", and the award as a list of
  // ids.
  expect(requests("POST award-filters")[0]?.body).toEqual({
    awardIds: [id],
    filterKey: "MERCHANT",
    value: [1],
    realm: "lumora",
  });
  expect(await isOffered()).toBe(false);

  open(routes, "/blocks");
  // The count is taken before the deletion, so the test does not depend on how many blocks were
  // there already.
  const blocks = (await rows()).length;
  await user.click(screen.getAllByRole("button", { name: "Deletar" })[0]!);
  await press("Sim", await dialog());
  await waitFor(async () => expect(await rows()).toHaveLength(blocks - 1));
  // Being offered again also shows that the deleted first row was the block made above.
  expect(await isOffered()).toBe(true);
});

// Edits a stored block while working for the vendor set by `workFor`. The request must still carry
// the realm `lumora`, and its award list must be the newly marked one alone.
test("a stored block stays with its app", async () => {
  workFor("Brantel");
  open(routes, "/blocks/2");
  await user.click(await field("Marcar 43"));
  await press("Criar bloqueio de prêmio");
  expect((await lastRequest("PUT award-filters/2")).body).toMatchObject({ realm: "lumora", awardIds: [43] });
});

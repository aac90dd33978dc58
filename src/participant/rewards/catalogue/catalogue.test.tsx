/*
 * Walks through the catalogue, the registration gate and the award page as users of several
 * realms. Tests log in with enter, sometimes alter the user held in the client with change, then
 * open the shared routes and press their way on. Realms differ in what they demand, so the
 * expected page or notice depends on the pair of realm and account.
 */
import { type LoggedUser, RouterStore, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import HomeHighlights from "participant/home/HomeHighlights";
import {
  draw,
  enter,
  fail,
  loseAnswer,
  notice,
  open,
  press,
  requests,
  screen,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { registrationComplete } from "shared/rewards/registrationComplete";
import { type AwardGroup, enabledAwardGroupsStore } from "stores";
import { expect, test } from "vitest";
import { AwardOptionScreen } from "../option/AwardOptionScreen";
import { blocksOptions, needsReminder, pageBeforeAward } from "../registration";
import { AwardListScreen } from "./AwardListScreen";
import { RegistrationGateScreen } from "./RegistrationGateScreen";
import { AwardCategoryTab } from "./tabs";

const routes = [
  { path: "/", exact: true, component: HomeHighlights },
  { path: "award-list", exact: true, component: AwardListScreen },
  { path: "award-list/:id", component: AwardOptionScreen },
  { path: "info-confirmation", component: RegistrationGateScreen },
];
/**
 * Alters only the client's copy of the user. The backend keeps its own, which comes back as soon
 * as the user is read again.
 */
const change = (fields: Partial<LoggedUser>) => UserStore.loggedInstance!.set(fields);
/**
 * The region role comes from the aria-label that Section sets, so a section is found by its title.
 */
const section = async (name: string) => within(await screen.findByRole("region", { name }));
const GATE = "/info-confirmation";

// The four checks do not follow from one another. In seguro a missing address sends the user to
// the gate but leaves the options open, whereas a missing document validation leads to another
// page though the registration counts as complete. In quenby an empty PIS closes the options, but
// a userDetail that is missing altogether does not.
test.each<[string, Partial<LoggedUser>, boolean, string | null, boolean, boolean]>([
  // realm, what the user lacks: reminder, page before an award, options closed, held at the gate
  ["lumora", { dataConfirmed: false }, true, GATE, true, true],
  ["pontua", { dataConfirmed: false }, false, null, false, true],
  ["melvo_campanhas", { cpfVerified: false }, true, GATE, true, true],
  ["vitrine", { cpfVerified: false }, false, null, false, true],
  ["seguro", { contactData: null }, true, GATE, false, true],
  ["seguro", { userDocumentValidationId: null }, false, "/my-account/info-steps", false, false],
  ["quenby", { userDetail: { id: 1, pis: null } }, true, null, true, true],
  ["quenby", { userDetail: null }, false, null, false, true],
])("each step tests the registration in its own way: %s with %j", async (realm, fields, ...expected) => {
  await enter("seller", { realm });
  change(fields);
  // Same order as the columns; the last is negated because the table says who is held, not who is
  // complete.
  expect([needsReminder(), pageBeforeAward(), blocksOptions(), !registrationComplete()]).toEqual(expected);
});

test("a heart puts an award among the favourites, unless it is refused", async () => {
  await enter("seller", { realm: "pontua" });
  open(routes, "/award-list");
  expect((await section("Prêmios mais trocados")).queryByRole("checkbox")).toBeNull();
  await section("Meus favoritos");
  // Its lowest option is R$ 50, its lowest open value R$ 10; a real is two points.
  screen.getByRole("button", { name: "Pix a partir de 20 Pontos" });
  await user.click(screen.getByRole("tab", { name: "Dinheiro e contas" }));
  const pix = (await section("Opções de resgate")).getByRole("button", { name: /^Pix/ });
  // Within its category the award shows the same lowest price as among the highlights: R$ 10 at
  // two points each.
  expect(pix.textContent).toBe("PixTroque a partir de 20 Pontos");

  const heart = within(pix.parentElement!).getByRole<HTMLInputElement>("checkbox");
  // The failure is used up by the first click, so the second one on the same heart goes through.
  await fail("awards/*/favorite", "Fora do ar");
  await user.click(heart);
  expect([await notice(), heart.checked]).toEqual(["Fora do ar", false]);
  await user.click(heart);
  await waitFor(() => expect(heart.checked).toBe(true));
  await user.click(screen.getByRole("tab", { name: "Destaques" }));
  (await section("Meus favoritos")).getByText("Pix");

  RouterStore.push("/award-list/14");
  const heartOfPix = await screen.findByRole<HTMLInputElement>("checkbox", { name: "Favorito" });
  // Here the request is not refused but its answer is lost, so the client cannot tell whether the
  // change was stored. The notice says it may have been, and the heart must still end up
  // unchecked.
  loseAnswer("awards/*/favorite");
  await user.click(heartOfPix);
  expect(await notice()).toMatch(/pode ter sido concluído/);
  await waitFor(() => expect(heartOfPix.checked).toBe(false));
});

test("a pause goes before a missing e-mail, and that before the gate", async () => {
  await enter("withoutStore", { realm: "seguro" });
  open(routes, "/award-list");
  await user.click(await screen.findByRole("tab", { name: "Vales-presente" }));
  await press(/^Vale Cinema/);
  await screen.findByRole("button", { name: /Clique aqui para cadastrar seu endereço/ });
  // Rows already done have no button, so this shows that the address is lacking and the mobile
  // number is not.
  expect(screen.queryByRole("button", { name: /Celular/ })).toBeNull();
  await press("Preencher depois");

  await screen.findByRole("tablist");
  // The user now lacks both e-mail and address, so what appears first shows which check comes
  // first.
  change({ email: null });
  await press(/^Vale Farmácia/);
  expect(await notice()).toBe("Prêmio temporariamente indisponível, tente novamente mais tarde.");
  // The first request came from opening the catalogue. Returning to it sends none, as the groups
  // are still in the store, so the second belongs to the press on the paused award.
  expect(requests("GET award-groups/available")).toHaveLength(2);
  await press(/^Vale Cinema/);
  await press("Cadastrar");
  expect(RouterStore.pathname).toBe("/my-account/my-data");
  // Going straight to an award's address must ask for the e-mail just as the catalogue does.
  RouterStore.push("/award-list/21");
  await press("Cadastrar");
  expect(RouterStore.pathname).toBe("/my-account/my-data");
});

test("an award that was paused when the catalogue was read opens once the pause is over", async () => {
  await enter("seller");
  await enabledAwardGroupsStore.available();
  const award = enabledAwardGroupsStore.availableResult.flatMap((group) => group.g("awards") ?? [])[0]!;
  // Only the copy in the store is marked as paused, while the backend has the award open. The
  // button can appear only if the page does not rely on that old copy.
  runInAction(() => Object.assign(award, { paused: true }));
  open(routes, `/award-list/${award.id}`);
  await screen.findByRole("button", { name: "Próximo" });
});

test.each([
  ["seguro", "manager", "/my-account/info-steps"],
  ["vitrine", "seller", "/award-list"],
])(
  "the home and the award's own address ask as much as the catalogue: %s, %s",
  async (realm, account, page) => {
    await enter(account, { realm });
    open(routes, "/");
    // The home may show the same award more than once; the first will do.
    await user.click((await screen.findAllByRole("button", { name: /^Cartão pré-pago/ }))[0]!);
    expect(RouterStore.pathname).toBe(page);
    RouterStore.push("/award-list/11");
    // The award's own address has to end on the same page as the press did, so neither way skips a
    // step.
    await waitFor(() => expect(RouterStore.pathname).toBe(page));
  },
);

test("the gate lets through whose registration turns out complete", async () => {
  await enter("seller");
  // The gate opens because the client's copy looks incomplete. Its load on mount brings back the
  // confirmed user, and the redirect follows without a press.
  change({ dataConfirmed: false });
  open(routes, GATE);
  await waitFor(() => expect(RouterStore.pathname).toBe("/award-list"));
});

test("a realm with one award only asks how it is paid", async () => {
  await enter("seller", { realm: "vitrine" });
  open(routes, "/award-list");
  const card = await screen.findByRole<HTMLInputElement>("radio", { name: /Cartão pré-pago/ });
  await fail("users/change-preference-award", "Fora do ar");
  await user.click(card);
  // The radio follows the stored preference, so after a refusal it is unchecked without anything
  // having to undo the click.
  expect([await notice(), card.checked]).toEqual(["Fora do ar", false]);
  await user.click(card);
  // Both are awaited together, since the radio is also disabled while the change is being sent.
  await waitFor(() => expect([card.checked, card.disabled]).toEqual([true, false]));
  change({ adminLogin: true });
  await waitFor(() => expect(card.disabled).toBe(true));
});

// Of 400 awards fewer than 100 may be in the document before any scrolling; drawing them all would
// make a long category slow on a phone.
test("a phone draws a long category as far as it is scrolled", () => {
  const awards = Array.from({ length: 400 }, (_, id) => ({ id, name: `Vale ${id}` }));
  draw(<AwardCategoryTab awardGroup={{ awards } as AwardGroup} walletName={[]} handleClickItem={() => {}} />);
  expect(screen.getAllByRole("button").length).toBeLessThan(100);
});

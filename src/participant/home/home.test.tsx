/*
 * Drives the participant's home and the two acceptance screens through a simulated backend, from
 * login to the requests that are sent. The tests arrange answers, failures or delays first, then
 * act as a user would, and check the screen, the route and the request bodies. They centre on
 * invitations that are accepted or rejected, and on what happens when an answer fails, is late or
 * gets lost.
 */
import { RouterStore, UserStore } from "@trevon/core";
import {
  answer,
  enter,
  fail,
  hold,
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
import { managersStore, storesStore } from "stores";
import { expect, test, vi } from "vitest";
import { BannerAcceptanceScreen } from "./BannerAcceptanceScreen";
import { CampaignAcceptanceScreen } from "./CampaignAcceptanceScreen";
import { ParticipantHomeScreen } from "./ParticipantHomeScreen";

const routes = [
  { path: "/", exact: true, component: ParticipantHomeScreen },
  { path: "terms/banner/:id", component: BannerAcceptanceScreen },
  { path: "terms/:id", component: CampaignAcceptanceScreen },
];

/**
 * Climbs from the heading to its section, so that later queries see only that part of the page.
 * The same campaign name can stand under invitations and under joined campaigns.
 */
const section = async (title: string) =>
  within((await screen.findByText(title, { selector: "h2" })).closest("section")!);
/**
 * Narrows further to one invitation's card, because several cards carry buttons with the same
 * label.
 */
const invitation = async (name: string) =>
  within((await (await section("Convites")).findByText(name)).closest("article")!);

test("a card that cannot be drawn leaves the others standing, and a budget without figures says so", async () => {
  await enter("seller");
  // A target without any content makes its card fail while it is drawn, and the budget names a
  // renderer but brings no figures.
  answer("campaign-users/*/resolve-target", [{}]);
  answer("campaign-users/*/resolve-budget", { indicatorRenderer: "BAR" });
  // React reports caught drawing errors on the console, which would clutter the output of a test
  // that expects them.
  vi.spyOn(console, "error").mockReturnValue();
  open(routes, "/");
  await screen.findAllByText("Algo deu errado");
  await screen.findAllByText(/^Foi encontrada uma inconsistência no orçamento/);
  await invitation("Chip na mão");
});

test("a banner about missing data looks first whether they are still missing", async () => {
  await enter("seller");
  // Only the record in memory is changed. One press then makes the banner vanish, without any data
  // being entered.
  UserStore.loggedInstance!.set({ realm: "melvo_campanhas", cpfVerified: false });
  open(routes, "/");
  await press("Confirmar CPF");
  await waitFor(() => expect(screen.queryByText("Confirmar CPF")).toBeNull());
});

test("an invitation is accepted once the data are shared and the terms are read", async () => {
  await enter("seller");
  open(routes, "/");
  await press("Desejo participar", await invitation("Chip na mão"));
  // The first click disables the button and the second enables it again, so consent cannot be
  // given with the box empty.
  await user.click(await screen.findByRole("checkbox"));
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Permitir" }).disabled).toBe(true);
  await user.click(screen.getByRole("checkbox"));
  await press("Permitir");
  await screen.findByText("Lí e concordo");
  // Going back after the consent shows that it is kept: the second attempt leads straight to the
  // terms.
  window.history.back();
  await press("Desejo participar", await invitation("Chip na mão"));
  await press("Lí e concordo");
  // Holds back the new list of invitations, so that the moment between acceptance and its arrival
  // can be observed.
  const release = hold("campaigns/available");
  await press("Aceito");

  await screen.findByText("Campanha aceita com sucesso!");
  // Until the new list of invitations is there, it can be opened again, but not accepted a second time.
  window.history.forward();
  await screen.findByText("Aceite de Campanha");
  await screen.findByRole("progressbar", { name: "Carregando..." });
  expect(screen.queryByText("Lí e concordo")).toBeNull();
  release();
  expect(await (await section("Campanhas que participo")).findByText("Chip na mão")).toBeTruthy();
  // Exactly two requests in this order. A second consent, or a second acceptance after going
  // forward, would lengthen the list.
  const sent = requests("POST *");
  expect(sent.map(({ path }) => path)).toEqual(["user-consents", "campaign-users/accept"]);
  expect(sent[0]!.body).toEqual({ userId: 1, consentId: 2 });
  expect(sent[1]!.body).toMatchObject({
    campaign: { id: 63 },
    evidenceDetails: { platform: { browser: {} } },
  });
});

test("what was stored without an answer is not offered again", async () => {
  await enter("seller");
  open(routes, "/");
  // The backend stores the confirmation but its answer is lost. The notification must disappear
  // all the same.
  loseAnswer("notifications/confirm");
  await press("Ver", await section("Notificações"));
  await waitFor(() => expect(screen.queryByText("Novos prêmios no catálogo")).toBeNull());

  await press("Desejo participar", await invitation("Ar no ponto"));
  // The same for an acceptance: the campaign has to turn up among the joined ones although no
  // success was reported.
  loseAnswer("campaign-users/accept");
  await press("Lí e concordo");
  await press("Aceito");
  expect(await (await section("Campanhas que participo")).findByText("Ar no ponto")).toBeTruthy();
});

test("the campaigns of a banner are rejected together, and a refusal can be tried again", async () => {
  await enter("invited");
  open(routes, "/");
  await press("Rejeitar", await invitation("Semana do Consumidor"));
  await user.click(await screen.findByRole("radio", { name: "Outro motivo" }));
  await press("Confirmar");
  // Set up just before the press, so that it hits this request; the next attempt succeeds.
  await fail("campaign-users/reject", "Tente mais tarde");
  await press("Rejeitar");
  expect((await screen.findByRole("alert")).textContent).toBe("Tente mais tarde");

  // A double click must count as one attempt. Together with the refused one that makes two
  // requests, which is checked below.
  await user.dblClick(screen.getByRole("button", { name: "Rejeitar" }));
  const rejected = await section("Campanhas rejeitadas");
  await waitFor(() => expect(rejected.getAllByText(/^Semana do Consumidor: /)).toHaveLength(3));
  const sent = requests("POST campaign-users/reject");
  expect(sent).toHaveLength(2);
  // The second request is the one that succeeded. It names the banner and its campaigns, whose
  // order does not matter.
  const { campaign, rejectionDetail } = sent[1]!.body;
  expect(campaign).toEqual({ campaignBannerId: 2, campaignIds: expect.arrayContaining([64, 65, 66]) });
  expect(rejectionDetail).toEqual({ campaignUserStatusDetailId: "7" });
});

test("an administrator who looks on decides nothing", async () => {
  await enter("seller");
  UserStore.loggedInstance!.set({ adminLogin: true });
  open(routes, "/");
  await press("Rejeitar", await invitation("Chip na mão"));
  await user.click(await screen.findByRole("radio", { name: "Outro motivo" }));
  // A reason is already chosen, so only the administrative login can be what keeps the button
  // disabled.
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Confirmar" }).disabled).toBe(true);
  await press("Cancelar");
  await press("Desejo participar", await invitation("Chip na mão"));
  expect((await screen.findByRole<HTMLButtonElement>("button", { name: "Permitir" })).disabled).toBe(true);
});

test.each(["campaign-users/available", "campaigns/available"])(
  "a failure of %s can be tried again",
  async (path) => {
    await enter("seller");
    // Fails one request only, before the screen opens, so the retry gets the regular answer.
    await fail(path, "Fora do ar");
    open(routes, "/");
    expect((await screen.findByRole("alert")).textContent).toContain("Fora do ar");
    await press("Tentar novamente");
    await section("Convites");
    expect(screen.queryByRole("alert")).toBeNull();
  },
);

test("a participant without a store is asked for it and for nothing else", async () => {
  await enter("withoutStore");
  open(routes, "/");
  await press("Escolher local");
  expect(RouterStore.pathname).toBe("/my-account/work-place");
});

test("a new hierarchy is chosen only among managers that could be read", async () => {
  await enter("seller");
  UserStore.loggedInstance!.set({ needUpdateHierarchy: [1] });
  open(routes, "/");
  // The managers cannot be read at the first press. The participant then stays at home and the
  // store is not yet switched to changing only the hierarchy; the second press does both.
  await fail("realm-role-details", "Fora do ar");
  await press("Clique aqui");
  await notice();
  expect([RouterStore.pathname, storesStore.changeOnlyHierarchy]).toEqual(["/", false]);
  await press("Clique aqui");
  await waitFor(() => expect(RouterStore.pathname).toBe("/my-account/work-place"));
  expect(storesStore.changeOnlyHierarchy).toBe(true);
  expect(managersStore.length).toBeGreaterThan(0);
});

test("a notification leads on once its answer has arrived", async () => {
  await enter("seller");
  // The first press fails and must not navigate. Only the confirmed second one leads on and
  // removes the notification from the user's list.
  await fail("notifications/confirm", "Sem conexão");
  open(routes, "/");
  await press("Ver");
  await notice();
  expect(RouterStore.pathname).toBe("/");
  await press("Ver");
  await waitFor(() => expect(RouterStore.pathname).toBe("/award-list"));
  expect(UserStore.notifications.map(({ title }) => title)).not.toContain("Novos prêmios no catálogo");
});

test("who comes by a link waits for the invitation; an unknown one is not found", async () => {
  await enter("invited");
  // Opens the screen directly, without the home having loaded the invitations before.
  open(routes, "/terms/banner/2");
  expect(await screen.findByRole("button", { name: "Baixar PDF" })).toBeTruthy();
  // By contrast, an id without an invitation has to end in a message, not in endless waiting.
  RouterStore.push("/terms/1");
  expect(await screen.findByText("Campanha não encontrada")).toBeTruthy();
});

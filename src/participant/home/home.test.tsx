import { ThemeProvider } from "@mui/material";
import { configure, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, Router, RouterStore, UserStore } from "@trevon/core";
import { enter, fail } from "sandbox/testing";
import { appStateStore, campaignsStore, managersStore, storesStore } from "stores";
import { afterEach, expect, test, vi } from "vitest";
import { BannerAcceptanceScreen } from "./BannerAcceptanceScreen";
import { CampaignAcceptanceScreen } from "./CampaignAcceptanceScreen";
import { ParticipantHomeScreen } from "./ParticipantHomeScreen";

// Drawing thirty cards takes its time without a browser.
vi.setConfig({ testTimeout: 30_000 });
configure({ asyncUtilTimeout: 5000 });

const SELLER = "10000000108";
const WITHOUT_STORE = "10000000604";

const routes = [
  { path: "/", exact: true, component: ParticipantHomeScreen },
  { path: "terms/banner/:id", component: BannerAcceptanceScreen },
  { path: "terms/:id", component: CampaignAcceptanceScreen },
];

function open(path = "/") {
  RouterStore.replace(path);
  render(
    <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
      <Router routes={routes} />
    </ThemeProvider>,
  );
}

afterEach(() => {
  appStateStore.reset();
  campaignsStore.forget({ availableResult: [], managerAvailableResult: [] });
});

const section = async (title: string) =>
  within((await screen.findByText(title, { selector: "h2" })).closest("section")!);
const invitation = async (name: string) =>
  within((await (await section("Convites")).findByText(name)).closest("article")!);
const press = async (name: string, place: Pick<typeof screen, "findByRole"> = screen) =>
  userEvent.click(await place.findByRole("button", { name }));

/** The bodies of what is sent from now on, by path. */
function listen() {
  const sent: [string, any][] = [];
  const send = globalThis.fetch;
  globalThis.fetch = (url, init) => {
    if (init?.method === "POST")
      sent.push([String(url).replace(/^.*\/api\//, ""), JSON.parse(String(init.body))]);
    return send(url, init);
  };
  return sent;
}

test("a banner about missing data looks first whether they are still missing", async () => {
  await enter(SELLER);
  UserStore.loggedInstance!.set({ realm: "melvo_campanhas", cpfVerified: false });
  open();
  await press("Confirmar CPF");
  await waitFor(() => expect(screen.queryByText("Confirmar CPF")).toBeNull());
});

test("an invitation is accepted once the data are shared and the terms are read", async () => {
  await enter(SELLER);
  open();
  const sent = listen();
  await press("Desejo participar", await invitation("Chip na mão"));
  await userEvent.click(await screen.findByRole("checkbox"));
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Permitir" }).disabled).toBe(true);
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Permitir");
  await screen.findByText("Lí e concordo");
  window.history.back();
  await press("Desejo participar", await invitation("Chip na mão"));
  await press("Lí e concordo");
  await press("Aceito");

  expect(await (await section("Campanhas que participo")).findByText("Chip na mão")).toBeTruthy();
  expect(sent.map(([path]) => path)).toEqual(["user-consents", "campaign-users/accept"]);
  expect(sent[0]![1]).toEqual({ userId: 1, consentId: 2 });
  expect(sent[1]![1]).toMatchObject({ campaign: { id: 63 }, evidenceDetails: { platform: { browser: {} } } });
});

test("the campaigns of a banner are rejected together, and a refusal can be tried again", async () => {
  await enter("invited");
  open();
  await press("Rejeitar", await invitation("Semana do Consumidor"));
  await userEvent.click(await screen.findByRole("radio", { name: "Outro motivo" }));
  await press("Confirmar");
  await fail({ path: "campaign-users/reject", message: "Tente mais tarde" });
  await press("Rejeitar");
  expect((await screen.findByRole("alert")).textContent).toBe("Tente mais tarde");

  const sent = listen();
  await userEvent.dblClick(screen.getByRole("button", { name: "Rejeitar" }));
  const rejected = await section("Campanhas rejeitadas");
  await waitFor(() => expect(rejected.getAllByText(/^Semana do Consumidor: /)).toHaveLength(3));
  expect(sent).toHaveLength(1);
  const { campaign, rejectionDetail } = sent[0]![1];
  expect(campaign).toEqual({ campaignBannerId: 2, campaignIds: expect.arrayContaining([64, 65, 66]) });
  expect(rejectionDetail).toEqual({ campaignUserStatusDetailId: "7" });
});

test("an administrator who looks on decides nothing", async () => {
  await enter(SELLER);
  UserStore.loggedInstance!.set({ adminLogin: true });
  open();
  await press("Rejeitar", await invitation("Chip na mão"));
  await userEvent.click(await screen.findByRole("radio", { name: "Outro motivo" }));
  expect(screen.getByRole<HTMLButtonElement>("button", { name: "Confirmar" }).disabled).toBe(true);
  await press("Cancelar");
  await press("Desejo participar", await invitation("Chip na mão"));
  expect((await screen.findByRole<HTMLButtonElement>("button", { name: "Permitir" })).disabled).toBe(true);
});

test.each(["campaign-users/available", "campaigns/available"])(
  "a failure of %s can be tried again",
  async (path) => {
    await enter(SELLER);
    await fail({ path, message: "Fora do ar" });
    open();
    expect((await screen.findByRole("alert")).textContent).toContain("Fora do ar");
    await press("Tentar novamente");
    await section("Convites");
    expect(screen.queryByRole("alert")).toBeNull();
  },
);

test("a participant without a store is asked for it and for nothing else", async () => {
  await enter(WITHOUT_STORE);
  open();
  await press("Escolher local");
  expect(RouterStore.pathname).toBe("/my-account/work-place");
});

test("a new hierarchy is chosen only among managers that could be read", async () => {
  await enter(SELLER);
  UserStore.loggedInstance!.set({ needUpdateHierarchy: [1] });
  open();
  await fail({ path: "realm-role-details", message: "Fora do ar" });
  await press("Clique aqui");
  await press("Ok", within(await screen.findByRole("alertdialog")));
  expect([RouterStore.pathname, storesStore.changeOnlyHierarchy]).toEqual(["/", false]);
  await press("Clique aqui");
  await waitFor(() => expect(RouterStore.pathname).toBe("/my-account/work-place"));
  expect(storesStore.changeOnlyHierarchy).toBe(true);
  expect(managersStore.length).toBeGreaterThan(0);
});

test("a notification leads on once its answer has arrived", async () => {
  await enter(SELLER);
  await fail({ path: "notifications/confirm", message: "Sem conexão" });
  open();
  await press("Ver");
  await press("Ok", within(await screen.findByRole("alertdialog")));
  expect(RouterStore.pathname).toBe("/");
  await press("Ver");
  await waitFor(() => expect(RouterStore.pathname).toBe("/award-list"));
  expect(UserStore.notifications.map(({ title }) => title)).not.toContain("Novos prêmios no catálogo");
});

test("who comes by a link waits for the invitation; an unknown one is not found", async () => {
  await enter(SELLER);
  open("/terms/banner/2");
  expect(await screen.findByRole("button", { name: "Baixar PDF" })).toBeTruthy();
  RouterStore.push("/terms/1");
  expect(await screen.findByText("Campanha não encontrada")).toBeTruthy();
});

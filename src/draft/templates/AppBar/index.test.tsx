/*
 * Draws the frame of the app around a plain text and tests it through what a participant sees and
 * presses, with requests answered by the sandbox. A test first enters an account and a path, then
 * draws, and may change stores or answers in between. The helpers look the page up anew at each
 * call, so they can be used again after a change.
 */
import { act } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import {
  answer,
  draw,
  enter,
  fail,
  lastRequest,
  press,
  screen,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { appStateStore, checklistsStore, salesStore, userScoresStore } from "stores";
import { afterEach, expect, test, vi } from "vitest";
import AppBar from ".";

// Takes back the width that the phone test puts on the window.
afterEach(() => vi.unstubAllGlobals());

/**
 * Returns the drawing as a function instead of doing it, hence the double await in the tests. By
 * the time it is called, the account is entered, the path is set and the drawer's module is
 * loaded. It can be called more than once.
 */
async function open(path: string, { account = "seller", realm = "lumora" } = {}) {
  await enter(account, { realm });
  RouterStore.replace(path);
  await import("./Drawer");
  return () => act(async () => draw(<AppBar>Tela</AppBar>));
}

const title = () => screen.getByRole("heading", { level: 1 }).textContent;
const menu = () => within(screen.getByRole("navigation")).getAllByRole("button");
/**
 * Compares the beginning only, because a badge may follow the label, as in "Histórico42".
 */
const entry = (label: string) => menu().find(({ textContent }) => textContent!.startsWith(label))!;

test("the menu leads to the main pages, the arrow back from all others", async () => {
  await (await open("/"))();
  // The counts depend on the data, so trailing digits are cut off before the labels are compared.
  expect(menu().map(({ textContent }) => textContent!.replace(/\d+$/, ""))).toEqual([
    "Campanhas",
    "Prêmios",
    "Pix",
    "Histórico",
    "Fale Conosco",
    "Comunicação",
    "Perfil",
  ]);
  // The checklist is missing from the list above and joins the menu only through this flag.
  runInAction(() => {
    checklistsStore.checklistEnabled = true;
  });
  await press("Checklist");
  expect([title(), RouterStore.pathname]).toEqual(["Checklist", "/checklist"]);

  // This page is not in the menu: the navigation gives way to the arrow, and the title falls back
  // to the name of the realm.
  RouterStore.push("/campaign/5");
  await waitFor(() => expect(title()).toBe("Lumora"));
  expect(screen.queryByRole("navigation")).toBeNull();
  // As long as overrideBack is set, it takes the press on the arrow. It is set to null again so
  // that the second press really leaves the page.
  const overrideBack = vi.fn();
  runInAction(() => Object.assign(appStateStore, { overrideBack }));
  await press("Voltar");
  expect(overrideBack).toHaveBeenCalled();
  runInAction(() => Object.assign(appStateStore, { overrideBack: null }));
  await press("Voltar");
  await waitFor(() => expect(RouterStore.pathname).not.toBe("/campaign/5"));
});

test("the phone's way back closes the menu, and the page stays", async () => {
  // Set before the drawing, so that the frame starts out narrow and the menu has to be opened by
  // its button.
  vi.stubGlobal("innerWidth", 390);
  await (await open("/history"))();
  await press("Menu");
  await screen.findByRole("navigation");
  // The browser goes back asynchronously, so the result has to be waited for.
  window.history.back();
  await waitFor(() => expect(screen.queryByRole("navigation")).toBeNull());
  expect(title()).toBe("Histórico");
});

test("the balance beside a wide page is brought up to date with each page", async () => {
  await (await open("/"))();
  // The request of the first page has to be out before the answer changes. The new balance can
  // then appear only if the change of page asks again.
  await lastRequest("accounts/*");
  answer("accounts/*", { currentBalance: 12.5 });
  await user.click(entry("Histórico"));
  await screen.findByText("12,5");
});

test("a count stands beside its entry", async () => {
  await (await open("/history"))();
  // Waits for the count that comes from the loading; arriving later, it could overwrite those
  // assigned below.
  await waitFor(() => expect(entry("Histórico").textContent).toMatch(/\d/));
  for (const [count, text] of [
    [0, "Histórico"],
    [99, "Histórico99"],
    [100, "Histórico99+"],
  ] as const) {
    salesStore.assign({ countValidatingResult: count });
    await waitFor(() => expect(entry("Histórico").textContent).toBe(text));
  }
});

test("on a page that is open for days, the button of the home brings all that is shown up to date", async () => {
  const show = await open("/", { realm: "pontua", account: "invited" });
  // Emptied so that the last expectation can tell whether the update filled the notifications
  // again.
  UserStore.assign({ notifications: [] });
  await show();
  // The tip shows that the first score has arrived. Only then are the answers changed, so the new
  // texts must come from the press on the button.
  await screen.findByText("Clique aqui para mais informações");
  answer("user-scores/my", { message: "Dica de hoje" });
  answer("tickets/pending", 41);
  answer("sales/count-validating-sales", 42);
  await press("Atualizar");
  await screen.findByText('"Dica de hoje"');
  await waitFor(() => {
    expect([entry("Fale Conosco").textContent, entry("Histórico").textContent]).toEqual([
      "Fale Conosco41",
      "Histórico42",
    ]);
    expect(UserStore.notifications).not.toEqual([]);
  });
});

test("the score is no condition for the frame; its tip is for sellers on the home", async () => {
  const tip = () => screen.queryByText("Clique aqui para mais informações");
  let show = await open("/", { realm: "pontua" });
  // The failure is arranged before the drawing, so that it meets the frame's own request for the
  // score.
  await fail("user-scores/my");
  let frame = await show();
  screen.getByText("Tela");
  await lastRequest("user-scores/my");
  expect(tip()).toBeNull();
  frame.unmount();

  frame = await show();
  await waitFor(tip);
  RouterStore.push("/history");
  await waitFor(() => expect(tip()).toBeNull());
  frame.unmount();

  show = await open("/", { realm: "pontua", account: "manager" });
  await show();
  // A score with a message has to be there first; without it, a missing tip would say nothing
  // about the role of the manager.
  await waitFor(() => expect(userScoresStore.workingModel?.g("message")).toBeTruthy());
  expect(tip()).toBeNull();
});

test("an administrative login only reads, and ends with its banner", async () => {
  const show = await open("/");
  // The replacement keeps the press on the banner from really ending the session and records the
  // call.
  const logout = vi.spyOn(UserStore, "logout").mockImplementation(() => {});
  UserStore.loggedInstance!.set({ adminLogin: true });
  await show();
  // The comparison is exact: these two entries are disabled, in the order of the menu, and no
  // others.
  expect(menu().filter((button) => button.hasAttribute("disabled"))).toEqual([
    entry("Fale Conosco"),
    entry("Perfil"),
  ]);
  await user.click(within(screen.getByRole("alert")).getByRole("button"));
  expect(logout).toHaveBeenCalled();
});

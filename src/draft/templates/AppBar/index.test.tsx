import { ThemeProvider } from "@mui/material";
import { render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, RouterStore, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { enter, fail } from "sandbox/testing";
import { appStateStore, checklistsStore, salesStore, userScoresStore } from "stores";
import { expect, test, vi } from "vitest";
import AppBar from ".";

const SELLER = "10000000108";
const MANAGER = "10000000280";

async function open(path: string, { cpf = SELLER, realm = "lumora" } = {}) {
  await enter(cpf, { realm });
  userScoresStore.forget({ workingModel: null });
  RouterStore.replace(path);
  return () =>
    render(
      <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
        <AppBar hasScreen={(path) => path !== "/pix"}>Tela</AppBar>
      </ThemeProvider>,
    );
}

const title = () => screen.getByRole("heading", { level: 1 }).textContent;
const menu = () => within(screen.getByRole("navigation")).getAllByRole("button");
const entry = (label: string) => menu().find(({ textContent }) => textContent!.startsWith(label))!;

test("the menu leads to the main pages, the arrow back from all others", async () => {
  (await open("/"))();
  expect(menu().map(({ textContent }) => textContent!.replace(/\d+$/, ""))).toEqual([
    "Campanhas",
    "Prêmios",
    "Histórico",
    "Fale Conosco",
    "Comunicação",
    "Perfil",
  ]);
  runInAction(() => {
    checklistsStore.checklistEnabled = true;
  });
  await userEvent.click(await screen.findByRole("button", { name: "Checklist" }));
  expect([title(), RouterStore.pathname]).toEqual(["Checklist", "/checklist"]);

  RouterStore.push("/campaign/5");
  await waitFor(() => expect(title()).toBe("Lumora"));
  expect(screen.queryByRole("navigation")).toBeNull();
  const overrideBack = vi.fn();
  runInAction(() => Object.assign(appStateStore, { overrideBack }));
  await userEvent.click(screen.getByRole("button", { name: "Voltar" }));
  expect(overrideBack).toHaveBeenCalled();
  runInAction(() => Object.assign(appStateStore, { overrideBack: null }));
  await userEvent.click(screen.getByRole("button", { name: "Voltar" }));
  await waitFor(() => expect(RouterStore.pathname).not.toBe("/campaign/5"));
});

test("a count stands beside its entry", async () => {
  (await open("/history"))();
  await waitFor(() => expect(entry("Histórico").textContent).toMatch(/\d/));
  for (const [count, text] of [
    [0, "Histórico"],
    [99, "Histórico99"],
    [100, "Histórico99+"],
  ] as const) {
    salesStore.forget({ countValidatingResult: count });
    await waitFor(() => expect(entry("Histórico").textContent).toBe(text));
  }
});

test("the score is no condition for the frame; its tip is for sellers on the home", async () => {
  const tip = () => screen.queryByText("Clique aqui para mais informações");
  let draw = await open("/", { realm: "pontua" });
  await fail({ path: "user-scores/my" });
  let frame = draw();
  screen.getByText("Tela");
  await waitFor(() => expect(userScoresStore.workingModel).not.toBeNull());
  expect(tip()).toBeNull();
  frame.unmount();

  frame = draw();
  await waitFor(tip);
  RouterStore.push("/history");
  await waitFor(() => expect(tip()).toBeNull());
  frame.unmount();

  draw = await open("/", { realm: "pontua", cpf: MANAGER });
  draw();
  await waitFor(() => expect(userScoresStore.workingModel?.g("message")).toBeTruthy());
  expect(tip()).toBeNull();
});

test("an administrative login only reads, and ends with its banner", async () => {
  const draw = await open("/");
  UserStore.loggedInstance!.set({ adminLogin: true });
  draw();
  expect(menu().filter((button) => button.hasAttribute("disabled"))).toEqual([
    entry("Fale Conosco"),
    entry("Perfil"),
  ]);
  const logout = vi.spyOn(UserStore, "logout").mockImplementation(() => {});
  await userEvent.click(within(screen.getByRole("alert")).getByRole("button"));
  expect(logout).toHaveBeenCalled();
});

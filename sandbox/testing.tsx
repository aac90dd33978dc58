import { ThemeProvider } from "@mui/material";
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import {
  AppStore,
  apiHeaders,
  apiSetup,
  buildTheme,
  keepPresses,
  RealmStore,
  type Route,
  Router,
  RouterStore,
  UserStore,
} from "@trevon/core";
import { runInAction } from "mobx";
import type { ReactNode } from "react";
import { merchantsStore, vendorsStore } from "stores";
import { expect } from "vitest";
import { type AccountName, accounts, password } from "./accounts.ts";
import { createSandbox, fits, parseQuery, type Rehearsal } from "./index.ts";

export { screen, waitFor, within };

/* The backend. A call is named by its path, with or without a method: "products/*", "POST products". */

interface SentRequest {
  method: string;
  /** Without "/api/". */
  path: string;
  query: Record<string, any>;
  body: any;
}

type Interceptor = (send: () => Promise<Response>) => Promise<Response>;

let sent: SentRequest[] = [];
let interceptors: { call: string; intercept: Interceptor }[] = [];
let answers: { call: string; body: unknown }[] = [];

/** Puts a fresh backend in place of `fetch`; nobody is logged in. */
export function startBackend(realm = "lumora") {
  const sandbox = createSandbox();
  sent = [];
  interceptors = [];
  answers = [];
  apiHeaders({ "X-Sandbox-Realm": realm });
  globalThis.fetch = (address, init = {}) => {
    const url = new URL(String(address), "http://localhost");
    if (url.pathname.startsWith("/sandbox/")) return sandbox(new Request(url, init));
    const request = {
      method: init.method ?? "GET",
      path: url.pathname.replace(/^\/(api\/)?/, ""),
      query: parseQuery(url.searchParams),
      body: typeof init.body === "string" ? JSON.parse(init.body) : init.body,
    };
    sent.push(request);
    const fixed = answers.findLast(({ call }) => isCall(call, request));
    const send = async () => (fixed ? Response.json(fixed.body) : sandbox(new Request(url, init)));
    const found = interceptors.find(({ call }) => isCall(call, request));
    interceptors = interceptors.filter((other) => other !== found);
    return found ? found.intercept(send) : send();
  };
}

function readCall(call: string) {
  const [path = "", method] = call.split(" ").reverse();
  return { method, path };
}

function isCall(call: string, request: SentRequest) {
  const { method = request.method, path } = readCall(call);
  return method === request.method && fits(path, `/${request.path}`);
}

/** What was asked since the login, oldest first. */
export const requests = (call = "*") => sent.filter((request) => isCall(call, request));

/** The newest such request; waits for the first. */
export const lastRequest = (call: string) =>
  waitFor(() => requests(call).at(-1) ?? expect.fail(`Nothing asked for "${call}".`));

/** The next such call is refused, with this message or as the rehearsal says. */
export function fail(call: string | Rehearsal, how: string | Omit<Rehearsal, "path"> = {}) {
  const rehearsal = {
    ...(typeof call === "string" ? readCall(call) : call),
    ...(typeof how === "string" ? { message: how } : how),
  };
  return fetch("/sandbox/next", { method: "POST", body: JSON.stringify({ status: 500, ...rehearsal }) });
}

/** The next such call waits until the returned function is called. */
export function hold(call: string) {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  interceptors.push({ call, intercept: (send) => released.then(send) });
  return release;
}

/** The next such call is carried out, but its answer never arrives. */
export function loseAnswer(call: string) {
  const intercept: Interceptor = (send) => send().then(() => Promise.reject(new TypeError("No connection")));
  interceptors.push({ call, intercept });
}

/** Every such call gets this answer, for a case that the sandbox's data does not have. */
export function answer(call: string, body: unknown) {
  answers.push({ call, body });
}

/** Files leave by this kind of request; here they reach the sandbox as "PUT s3/upload/*". */
class Transfer {
  status = 0;
  upload = {};
  onloadend = () => {};
  #address = "";
  #headers: Record<string, string> = {};

  open(_method: string, address: string) {
    this.#address = address;
  }
  setRequestHeader(name: string, value: string) {
    this.#headers[name] = value;
  }
  async send(body: File) {
    const response = await fetch(this.#address, { method: "PUT", headers: this.#headers, body }).catch(
      () => {},
    );
    this.status = response?.status ?? 0;
    this.onloadend();
  }
  abort() {
    this.onloadend();
  }
}
Object.assign(globalThis, { XMLHttpRequest: Transfer });

/* The user. */

interface Entry {
  realm?: string;
  /** As for `workFor`; else the first of the account. */
  company?: string | null;
}

/** A fresh backend and empty stores, with this account (or CPF) logged in. */
export async function enter(account: AccountName | (string & {}), { realm, company }: Entry = {}) {
  cleanup();
  startBackend(realm);
  await RealmStore.resolve();
  await logInAs(account, company);
}

/** The next user of the same tab; the backend keeps what was saved. */
export async function logInAs(account: AccountName | (string & {}), company?: string | null) {
  cleanup();
  if (UserStore.logged) UserStore.expire();
  const username = accounts[account as AccountName] ?? account;
  const login = await fetch("/api/users/login", {
    method: "POST",
    body: JSON.stringify({ username, password }),
  });
  const { token } = await login.json();
  AppStore.keepToken(token);
  apiSetup("/api/", token, AppStore);
  await UserStore.current();
  workFor(company);
  sent = [];
}

/** Changes the company as the selector does: a part of its name, "merchant" for the first one, null for none. */
export function workFor(name: string | null = "") {
  const { vendors, merchants } = UserStore.logged!;
  const isNamed = ({ company }: { company?: { name?: string } | null }) =>
    name !== null && company?.name?.includes(name);
  const vendor = vendors?.find(isNamed);
  const merchant = name === "merchant" ? merchants?.[0] : merchants?.find(isNamed);
  if (name && !vendor && !merchant) throw new Error(`The account does not work for "${name}".`);
  runInAction(() => {
    vendorsStore.currentVendor = vendor ?? null;
    merchantsStore.currentMerchant = vendor ? null : (merchant ?? null);
  });
}

/* The page. */

keepPresses();

const theme = buildTheme("#e0275a", "#007AFF");
// Windows open and close at once: each would else take a fifth of a second.
Object.assign(theme.transitions.duration, { enteringScreen: 0, leavingScreen: 0 });
const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={theme}>{children}</ThemeProvider>
);

export const draw = (content: ReactNode) => render(content, { wrapper });

/** Draws what the table has for this address. */
export function open(routes: Route[], path: string) {
  RouterStore.replace(path);
  return draw(<Router routes={routes} />);
}

type Name = string | RegExp;
/** `screen`, or `within(element)`. */
type Place = Pick<typeof screen, "findByRole" | "findByLabelText">;

export const user = userEvent.setup({ applyAccept: false });

export const button = (name: Name, place: Place = screen) =>
  place.findByRole<HTMLButtonElement>("button", { name });

export const field = (label: Name, place: Place = screen) =>
  place.findByLabelText<HTMLInputElement>(label, { selector: "input, textarea" });

export const press = async (name: Name, place?: Place) => user.click(await button(name, place));

/** Replaces what the field holds, key by key; "{Enter}" is that key. */
export async function type(label: Name, text: string, place?: Place) {
  const input = await field(label, place);
  // Set once more, a text counts as the mask has written it; else its end would not be cleared.
  input.value += "";
  await user.clear(input);
  if (text) await user.type(input, text);
}

/** Opens a select or a picker and takes an option. */
export async function choose(label: Name, option: Name, place: Place = screen) {
  await user.click(await place.findByRole("combobox", { name: label }));
  await user.click(await screen.findByRole("option", { name: option }));
}

/** Gives a file to the last file input of the page. */
export async function attach(name: string, content = "conteúdo", type = "") {
  const input = await waitFor(
    () =>
      [...document.querySelectorAll<HTMLInputElement>("input[type=file]")].at(-1) ??
      expect.fail("No file input."),
  );
  await user.upload(input, new File([content], name, { type }));
}

/** The window on top, to search or press in. */
export const dialog = async () =>
  within(await waitFor(() => screen.queryByRole("alertdialog") ?? screen.getByRole("dialog")));

/** The message of the notice (a window with one button), which is then closed. */
export async function notice() {
  const { box, close } = await waitFor(() => {
    const box = screen.getByRole("alertdialog");
    return { box, close: within(box).getByRole("button") };
  });
  const message = (box.querySelector(".MuiDialogContent-root") ?? box.querySelector("h2"))?.textContent;
  await user.click(close);
  await waitFor(() => expect(box.isConnected).toBe(false));
  return message;
}

/** The texts of the cells, row by row, once the table shows some. */
export const rows = (table: ParentNode = document) =>
  waitFor(() => {
    const shown = [...table.querySelectorAll("table:not([aria-busy=true]) tbody tr:not([aria-hidden])")];
    expect(shown).not.toHaveLength(0);
    return shown.map((row) => [...row.children].map((cell) => cell.textContent));
  });

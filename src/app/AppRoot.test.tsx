/*
 * Runs the whole main application against the sandbox backend and follows users through login,
 * first access, a forgotten password, administrative links, company choice and logout. A test sets
 * up the realm and the address, renders the root, then acts through the form or prepares a token
 * by a direct request. The stores and the browser's storage are global and outlive a rendered
 * page, so they are reset between tests, while some tests reopen the application on purpose to see
 * what was kept. Held replies fix the order in which realm, user and campaigns arrive.
 */
import { cleanup, render } from "@testing-library/react";
import { AppStore, apiHeaders, RealmStore, RouterStore, UserStore } from "@trevon/core";
import { accounts } from "sandbox/accounts";
import {
  answer,
  fail,
  field,
  hold,
  lastRequest,
  press,
  requests,
  screen,
  startBackend,
  type,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AppRoot } from "./AppRoot";
import { chooseRoot } from "./chooseRoot";

beforeEach(() => startBackend());

// Unmounting comes first, so no page is left to react when the storage is emptied and the user is
// logged out.
afterEach(() => {
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
  UserStore.logout();
});

/**
 * The realm store outlives a test, so it is marked as unresolved again; AppLayoutSwitch draws no
 * layout until it is resolved. Header and address are set before the render, so the first requests
 * already name the realm.
 */
function open(path = "/", realm = "lumora") {
  apiHeaders({ "X-Sandbox-Realm": realm });
  RealmStore.assign({ realmResolved: false });
  RouterStore.replace(path);
  return render(<AppRoot />);
}

/**
 * Ends with the press and does not wait for an outcome, so it serves refused logins as well. The
 * label differs by realm, for example "CPF" or "Código do vendedor".
 */
async function login(username: string, password = "lumora123", label = "CPF") {
  await type(label, username);
  await type("Senha", password);
  await press("Entrar");
}

/**
 * Talks to the backend without the application, to get a token or a code before any page is drawn.
 */
const post = async (path: string, body: object, token = "") => {
  const headers = { Authorization: `Bearer ${token}` };
  return (await fetch(path, { method: "POST", headers, body: JSON.stringify(body) })).json();
};

test("a wrong password leaves the form as it was, the right one leads inside until the logout", async () => {
  const { unmount } = open("/campaign/7");
  await login(accounts.seller, "errada");
  expect((await screen.findByRole("alert")).textContent).toBe("CPF ou senha incorretos.");
  // The refused name is still there, with the punctuation that the field put into it.
  expect(screen.getByLabelText<HTMLInputElement>("CPF").value).toBe("100.000.001-08");

  const release = hold("users/login");
  // Enter is pressed twice while the reply is held. The count of two below is the wrong password
  // plus one of these, so the second press sent nothing.
  await type("Senha", "lumora123{Enter}{Enter}");
  await lastRequest("users/login");
  // Hidden, but it keeps its room: what lies below would move under an impatient finger.
  expect(getComputedStyle(screen.getByText("CPF ou senha incorretos.")).visibility).toBe("hidden");
  release();
  await screen.findByRole("button", { name: "Voltar" });
  expect(RouterStore.pathname).toBe("/campaign/7");
  expect(requests("users/login")).toHaveLength(2);

  // Opened again without typing anything, the application still knows the user.
  unmount();
  open();
  await screen.findByText(/Marina Duarte/);
  UserStore.logout();
  await screen.findByLabelText("CPF");
});

test("a login name loses the blanks of a phone's keyboard, a password keeps its own", async () => {
  // Has to be set before the application opens, because the realm is asked for at the start. This
  // answer brings no label, and the field is then called "Usuário".
  answer("GET realms/current", { key: "codigo", customFlags: { loginType: "code" } });
  open("/", "codigo");
  await login("ana.luz ", "errada ", "Usuário");
  expect((await lastRequest("POST users/login")).body).toEqual({ username: "ana.luz", password: "errada " });
});

test("a first access confirms the telephone, then chooses a password that keeps the rules", async () => {
  open();
  await login(accounts.newcomer, "qualquer");
  await press("Receber código por SMS");
  await type("Código", "123456{Enter}");
  // "curta" has five characters and is refused under the rule of eight.
  await type("Senha", "curta{Enter}");
  await screen.findByText("Pelo menos 8 caracteres");
  await type("Senha", "curta-mas-longa-1{Enter}");
  await screen.findByText(/Bianca Farias/);
  expect(RouterStore.pathname).toBe("/");
});

test("the next one on the device finds no name of whoever was served before", async () => {
  open();
  // Waits for the page that the step should lead to, returns to the login and expects an empty
  // name field. It runs once after a first access and once after a forgotten password.
  const leaveAt = async (outcome: string) => {
    await screen.findByText(outcome);
    await user.click(screen.getByText("Voltar ao login"));
    expect((await field("CPF")).value).toBe("");
  };
  await login(accounts.newcomer, "qualquer");
  await leaveAt("Confirme os seus dados");
  await user.click(screen.getByText("Esqueci minha senha"));
  await type("CPF", `${accounts.seller}{Enter}`);
  await leaveAt("Confira o seu e-mail");
});

test("the link for a forgotten password opens the login with the new one", async () => {
  // The sandbox writes its mail to the console. The spy keeps it out of the test output and lets
  // the link be read from it below.
  const mail = vi.spyOn(console, "info").mockImplementation(() => {});
  open("/forgotten-password");
  await type("CPF", `${accounts.seller}{Enter}`);
  await screen.findByText("Confira o seu e-mail");
  cleanup();

  // The logged arguments are joined into one text, and the link is the part from "/password/" up
  // to the next blank.
  const [, link] = /(\/password\/\S+)/.exec(mail.mock.calls.flat().join(" "))!;
  open(link);
  await type("Nova senha", "outra-senha-1{Enter}");
  await screen.findByText(/Marina Duarte/);
  expect(RouterStore.pathname).toBe("/");
  cleanup();

  // The tab that waited for the link.
  open("/forgotten-password");
  await waitFor(() => expect(RouterStore.pathname).toBe("/"));
});

test("who forgot the password or comes first is led on by a backend that tells no address", async () => {
  open("/", "codigo");
  await login("107", "qualquer", "Código do vendedor");
  await screen.findByText("Confirme o seu e-mail");
  await press("Continuar");
  // The full stop follows "link" directly, so the sentence names no address.
  await screen.findByText(/^Enviamos o link\. /);
  cleanup();

  open("/forgotten-password", "codigo");
  await type("Código do vendedor", "101{Enter}");
  await screen.findByText(/^Enviamos o link\. /);
});

test("an administrative link waits for the realm, and gives way to the login of the other tabs", async () => {
  const { token } = await post("/api/users/login", { username: accounts.master, password: "lumora123" });
  // Making the code needs the administrator's own token; the code then opens a login as user 1.
  const { code } = await post("/api/users/generate-qr", { userId: 1 }, token);
  AppStore.keepToken(token);
  const release = hold("realms/current");
  open(`/master-login/lumora/${code}`);
  await screen.findByLabelText("Código de acesso");
  // The link's page is already drawn, but while the realm is held no login request may go out.
  expect(requests("users/master-login")).toEqual([]);
  release();
  await screen.findByText(/Marina Duarte/);
  expect(UserStore.adminLogin).toBe(true);
  RouterStore.push("/history");
  await press("Sair");
  await screen.findByText("Helena Magalhães Rocha");
  // After leaving the administrative login, the earlier user is back, and both the store and the
  // device's storage hold the first token.
  expect([AppStore.token, localStorage.getItem("token")]).toEqual([token, token]);
});

test("who is faster than the realm is asked for its own login name, and keeps the password", async () => {
  const release = hold("realms/current");
  open("/", "codigo");
  await type("Senha", "lumora123{Enter}");
  // A password input does not have the textbox role, so this says that no name field is drawn
  // while the realm is unknown.
  expect(screen.queryByRole("textbox")).toBeNull();
  release();
  await screen.findByText("Preencha este campo.");
  await type("Código do vendedor", "101{Enter}");
  await screen.findByText(/Marina Duarte/);
  // The early Enter sent nothing; only the one with both fields filled did.
  expect(requests("users/login")).toHaveLength(1);
});

test("a stored login asks for the campaigns once their realm is known", async () => {
  const { token } = await post("/api/users/login", { username: accounts.seller, password: "lumora123" });
  AppStore.keepToken(token);
  const release = hold("realms/current");
  open();
  await waitFor(() => expect(UserStore.logged).not.toBeNull());
  // The user is known by now, but the realm is still held, so the campaigns must not have been
  // asked for.
  expect(requests("campaign-users/available")).toEqual([]);
  release();
  await lastRequest("campaign-users/available");
});

test("a page that the way back wakes up is loaded anew if its login has ended meanwhile", async () => {
  AppStore.keepToken("old");
  const reload = vi.spyOn(window.location, "reload").mockImplementation(() => {});
  // Imitates what a browser sends when it restores a page from its back-forward cache: a pageshow
  // event whose persisted flag is true.
  const wakeUp = () => window.dispatchEvent(Object.assign(new Event("pageshow"), { persisted: true }));
  wakeUp();
  expect(reload).not.toHaveBeenCalled();
  // The first wake-up found the token still in storage and left the page alone. With the storage
  // empty, the second one must reload.
  localStorage.clear();
  wakeUp();
  expect(reload).toHaveBeenCalledOnce();
});

test("the way back to an older page and the view for phones leave the company of a tab alone", async () => {
  // Writes under the key that ownKey builds for user 3, the place where a tab keeps its company.
  const choose = (id: number) =>
    sessionStorage.setItem("currentVendor 3", JSON.stringify({ id, type: "Fornecedor" }));
  choose(97);
  open();
  await login(accounts.master);
  await screen.findByRole("button", { name: "Vek Eletro" });
  choose(95); // on a later page of the tab
  // OfficeLayout answers this event with shareCompany, which writes the company on screen, 97,
  // over the 95 in the tab's storage.
  window.dispatchEvent(new Event("pageshow"));

  // The phone comes first: there choosesCompany is false, so the login must not touch the stored
  // 97. The second login, on a desktop, reads it back. This also leaves the device as a desktop.
  for (const isMobile of [true, false]) {
    UserStore.expire();
    Object.assign(AppStore.device, { isMobile });
    await login(accounts.master);
    await waitFor(() => expect(UserStore.logged).not.toBeNull());
  }
  await screen.findByRole("button", { name: "Vek Eletro" });
});

test("who has one company leaves the choice of a colleague alone", async () => {
  const chosen = JSON.stringify({ id: 96, type: "Fornecedor" });
  localStorage.setItem("currentVendor", chosen);
  open();
  await login(accounts.admin);
  // The click reaches shareCompany, which returns early for a user with fewer than two companies,
  // so the colleague's 96 stays.
  await user.click(await screen.findByText("Validação"));
  expect(localStorage.getItem("currentVendor")).toBe(chosen);
});

test("a login that has expired says so", async () => {
  AppStore.keepToken("old");
  open();
  await screen.findByText(/Sua sessão expirou/);
});

test("what keeps a user out is shown in place of the screens", async () => {
  open();
  await login(accounts.outdated);
  await screen.findByText("Atualize o aplicativo");
  await press("Sair");

  await screen.findByLabelText("CPF");
  // Prepared before the login, because the user's data is requested only after it. AppLayoutSwitch
  // then shows the message, and offers "Sair" because a token is kept.
  await fail("users/current", "Estamos em manutenção.");
  await login(accounts.seller);
  await screen.findByText("Estamos em manutenção.");
  await press("Sair");
  await screen.findByLabelText("CPF");
});

test("a role sees and opens only the sections that it is granted", async () => {
  open("/manage/users");
  await login(accounts.merchant);
  await screen.findByText(/o seu perfil não tem acesso/);
  await press("Gerenciar");
  const links = within(screen.getByRole("navigation")).getAllByRole("link");
  // Compares the whole list, so one link too many fails as well.
  expect(links.map(({ textContent }) => textContent)).toEqual(["Lojas"]);
});

test("an entry that leads into a section which is not granted is left out", async () => {
  // Only the page for adding is granted, not the list above it, so an entry leading to the list
  // must be missing.
  answer("access-routes/my", [
    { id: 1, key: "/campaigns/list/add" },
    { id: 2, key: "/campaigns/banners" },
  ]);
  open("/campaigns/banners");
  await login(accounts.merchant);
  const links = await within(await screen.findByRole("navigation")).findAllByRole("link");
  expect(links.map(({ textContent }) => textContent)).toEqual(["Banners"]);
});

test("a realm has its own login name and texts", async () => {
  open("/", "codigo");
  const code = await screen.findByLabelText<HTMLInputElement>("Código do vendedor");
  // Characters that do not fit are dropped while typing: "1", "0" and "1" stay, while "9", "a",
  // "x", "b" and the last "5" fall out.
  await user.type(code, "9a1x0b15");
  expect(code.value).toBe("101");
  cleanup();

  open("/", "vek");
  await login(accounts.blocked);
  // Reads the markup and not the text, since the realm's message contains a bold part.
  expect((await screen.findByRole("alert")).innerHTML).toContain("dúvidas, envie um e-mail para <b>contato@");
});

// The first segment that is not empty is compared whole and with its case: "activation" and "ACT"
// are not "act", while "//comm" splits into two empty parts and "comm", and so leads to the shared
// post.
test.each([
  ["/", true],
  ["/activation", true],
  ["/ACT/1", true],
  ["/act/123", false],
  ["//comm", false],
])("%s: the main application is %s", (path, isMain) => {
  expect(chooseRoot(path).isMain).toBe(isMain);
});

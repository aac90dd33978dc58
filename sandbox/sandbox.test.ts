/*
 * Drives the backend through plain Request objects, without a server or a browser, and checks what
 * callers rely on: logins and their refusals, realms, saved data, signed uploads and rehearsed
 * failures. Tests call start for a sandbox of their own, log in for a token and hand that token to
 * call. Messages that would go out by e-mail are read from a spy on console.info. The last test
 * skips the requests and walks the tables directly.
 */
import { afterEach, expect, test, vi } from "vitest";
import { createDatabase } from "./core/database.ts";
import { cnpj, createCalendar } from "./core/seed.ts";
import { mergeTables, type Tables } from "./core/tables.ts";
import { createSandbox } from "./index.ts";

const password = "lumora123";
const seller = "100.000.001-08";
const master = "100.000.003-61";

/** A fresh backend, and a short way to call it. */
function start() {
  const sandbox = createSandbox();
  const send = (method: string, path: string, body?: BodyInit, headers: Record<string, string> = {}) =>
    sandbox(new Request(`http://localhost${path}`, { method, body, headers }));
  // Without a token the header is a bare "Bearer ", which has to count as not logged in. Extra
  // headers are spread last and may replace it.
  const call = async (method: string, path: string, body?: unknown, token = "", headers = {}) => {
    const login = { Authorization: `Bearer ${token}`, ...headers };
    const response = await send(method, path, body === undefined ? undefined : JSON.stringify(body), login);
    const text = await response.text();
    // An answer may have no body, and JSON.parse would throw on empty text; data and error are
    // then undefined and only the status can be checked.
    const data = text ? JSON.parse(text) : undefined;
    return { status: response.status, data, error: data?.error };
  };
  const login = async (username: string) =>
    (await call("POST", "/api/users/login", { username, password })).data.token as string;
  return { send, call, login };
}

// Runs after failed tests too, so a silenced console.info cannot leak into the next one.
afterEach(() => {
  vi.restoreAllMocks();
});

test("lets every account of the README in", async () => {
  const { call, login } = start();
  const office = { isOfficeUser: true };
  // toMatchObject ignores additional properties but compares the length of arrays: "merchants: []"
  // demands none at all, and one listed vendor demands exactly one.
  const accounts: [string, object][] = [
    [seller, { isOfficeUser: false, seller: { store: { contactData: { city: { name: "São Paulo" } } } } }],
    ["100.000.002-80", { isManager: 1, storeManager: { id: 1 } }],
    [master, { ...office, vendors: expect.any(Array), merchants: [{ id: 1 }], roles: [{ id: 1 }] }],
    [
      "100.000.004-42",
      { ...office, vendors: [{ companyId: 2 }], merchants: [], roles: [{ name: "Administrador" }] },
    ],
    ["100.000.005-23", { ...office, vendors: [], merchants: [{ id: 1 }] }],
    ["100.000.006-04", { isOfficeUser: false, seller: null }],
  ];
  for (const [cpf, expected] of accounts) {
    const { data } = await call("GET", "/api/users/current", undefined, await login(cpf));
    expect(data).toMatchObject(expected);
  }
  const { error } = await call("GET", "/api/users/current", undefined, await login("100.000.009-57"));
  expect(error).toMatchObject({ statusCode: 426, code: "UPGRADE_NEEDED" });
});

test.each([
  ["10000000108", "errada", 401, undefined],
  ["999.999.999-99", password, 401, undefined],
  ["100.000.008-76", password, 403, "USER_BLOCKED"],
  ["100.000.007-95", "", 403, "FIRST_ACCESS"],
])("refuses the login of %s with %j", async (username, password, status, code) => {
  // An undefined code adds nothing to the expectation, so the 401 rows check the status alone.
  const { error } = await start().call("POST", "/api/users/login", { username, password });
  expect(error).toMatchObject({ statusCode: status, ...(code && { code }) });
});

test("gives nothing without a login, and names a call that does not exist", async () => {
  const { call, login } = start();
  expect((await call("GET", "/api/stores")).status).toBe(401);
  const token = await login(seller);
  // The encoded filter reads {"limit":2}, hence the two rows expected.
  expect((await call("GET", "/api/stores?filter=%7B%22limit%22%3A2%7D", undefined, token)).data).toHaveLength(
    2,
  );
  // Both paths are misspelt on purpose. The message has to repeat method and path, so that a typo
  // in a call is told apart from a record that is missing.
  for (const path of ["/api/stoers", "/api/users/curent"]) {
    const { status, error } = await call("GET", path, undefined, token);
    expect([status, error.message]).toEqual([404, expect.stringContaining(`GET ${path}`)]);
  }
  await call("POST", "/api/users/logout", {}, token);
  expect((await call("GET", "/api/stores", undefined, token)).status).toBe(401);
});

test("leads a newcomer to a password and a confirmed e-mail of his own", async () => {
  const { send, call } = start();
  const username = "100.000.007-95";
  const found = await call("POST", "/api/users/first-access", { username });
  expect(found.data.email).toBe("b***@exemplo.com.br");
  expect(found.data.mobile).toMatch(/^\(\d\d\) 9\*{4}-\d{4}$/);

  await call("POST", "/api/users/send-sms", { username });
  expect((await call("POST", "/api/users/confirm-sms", { username, code: "000000" })).status).toBe(422);
  const { proof } = (await call("POST", "/api/users/confirm-sms", { username, code: "123456" })).data;

  const choose = (body: object) => call("POST", "/api/users/first-access/password", { username, ...body });
  // The right code yields a proof, and without it the password is refused with 403 before any rule
  // about its length is reported. The proof has to survive the refused short password, because the
  // same one is sent again below.
  expect((await choose({ password: "nova-senha-1" })).status).toBe(403);
  const refused = await choose({ password: "curta", proof });
  expect(refused.error).toMatchObject({
    code: "PASSWORD_RULE",
    detail: expect.arrayContaining([expect.any(String)]),
  });
  // The spy is set just before the password is accepted, so its first call holds the confirmation
  // link. Opening that link needs no token.
  const log = vi.spyOn(console, "info").mockImplementation(() => {});
  const { token } = (await choose({ password: "nova-senha-1", proof })).data;
  const link = new URL(/http\S+/.exec(log.mock.calls[0]![0])![0]);
  expect(await (await send("GET", link.pathname)).text()).toContain("E-mail confirmado");
  const confirmed = { emailVerified: true, dataConfirmed: true };
  expect((await call("GET", "/api/users/current", undefined, token)).data).toMatchObject(confirmed);

  const again = await call("POST", "/api/users/login", { username, password: "nova-senha-1" });
  expect(again.status).toBe(200);
  expect((await call("POST", "/api/users/first-access", { username })).status).toBe(404);
});

test("tells a newcomer whom no message would reach what is missing", async () => {
  const { call, login } = start();
  // Registered with nothing but a CPF and a realm, so there is no address or number that a code
  // could be sent to.
  const cpf = "52998224725";
  await call("POST", "/api/users/register", { cpf, realm: "lumora" }, await login(master));
  const { error } = await call("POST", "/api/users/first-access", { username: cpf });
  expect(error.message).toMatch(/não tem e-mail nem celular/);
});

test("sends a link for a forgotten password without telling who exists", async () => {
  const { call } = start();
  const log = vi.spyOn(console, "info").mockImplementation(() => {});
  const stranger = await call("POST", "/api/users/forgot-password", { username: "999.999.999-99" });
  const known = await call("POST", "/api/users/forgot-password", { username: seller });
  // Known and unknown names must get an answer of the same shape, a masked address, or the form
  // would reveal who has an account.
  for (const { data } of [stranger, known]) {
    expect(data).toEqual({ email: expect.stringMatching(/^[a-z]\*\*\*@exemplo\.com\.br$/) });
  }
  // Takes the first logged message although the stranger asked first: a link logged for the
  // unknown name would land here and the reset below would fail.
  const token = /\/password\/(\S+)/.exec(log.mock.calls[0]![0])![1];
  const reset = () => call("POST", "/api/users/reset-password", { token, password: "outra-senha-2" });
  expect((await reset()).data.token).toBeTruthy();
  // The token is spent by the first reset; using it again gives 403.
  expect((await reset()).status).toBe(403);
});

test("shows an administrator the screens of a user, but changes nothing", async () => {
  const { call, login } = start();
  const sellerToken = await login(seller);
  expect((await call("POST", "/api/users/generate-qr", { userId: 3 }, sellerToken)).status).toBe(403);

  const { code } = (await call("POST", "/api/users/generate-qr", { userId: 1 }, await login(master))).data;
  const { token } = (await call("POST", "/api/users/master-login", { code })).data;
  // The code from generate-qr works for one login only. The session it opens reads as user 1 and
  // carries adminLogin.
  expect((await call("POST", "/api/users/master-login", { code })).status).toBe(403);
  expect((await call("GET", "/api/users/current", undefined, token)).data).toMatchObject({
    id: 1,
    adminLogin: true,
  });
  expect((await call("PATCH", "/api/users/1", { name: "Outra" }, token)).status).toBe(403);
  // Signing is refused although it is a GET, since the address it returns would allow an upload.
  expect((await call("GET", "/s3/sign?objectName=a.png", undefined, token)).status).toBe(403);
});

test("answers with the realm that the tab has chosen", async () => {
  const { call } = start();
  // Without a chosen realm the argument is undefined, so the default of call applies and the host
  // decides. A chosen key wins over the host, and an unknown one gives 404 instead of falling
  // back.
  const realm = async (host: string, chosen?: string) =>
    call("GET", `/api/realms/current?host=${host}`, undefined, "", chosen && { "X-Sandbox-Realm": chosen });
  expect((await realm("localhost")).data.key).toBe("lumora");
  expect((await realm("vek-trade.exemplo.com.br")).data.key).toBe("vek_trade");
  expect((await realm("vek.exemplo.com.br", "premios")).data).toMatchObject({
    key: "premios",
    customFlags: { onlyAwards: true },
  });
  expect((await realm("localhost", "nenhum")).status).toBe(404);
});

test("shows in the next read what was saved", async () => {
  const { call, login } = start();
  const token = await login(master);
  const created = await call(
    "POST",
    "/api/vendors",
    { realm: "vek", company: { name: "Novo Fornecedor", enabled: true } },
    token,
  );
  // Sends only the name of the company. The read below still expects enabled to be true, so a
  // nested change must be merged into the related record, not replace it.
  await call("PATCH", `/api/vendors/${created.data.id}`, { company: { name: "Fornecedor" } }, token);
  const filter = encodeURIComponent(JSON.stringify({ include: "company" }));
  const { data } = await call("GET", `/api/vendors/${created.data.id}?filter=${filter}`, undefined, token);
  expect(data).toMatchObject({ realm: "vek", company: { name: "Fornecedor", enabled: true } });
  const current = await call("GET", "/api/users/current", undefined, await login(seller), {
    "X-Realm": "vek",
  });
  expect(current.status).toBe(200);

  // The address already belongs to someone else; clients recognise the clash by this code, the one
  // MySQL uses for duplicate keys.
  const taken = await call("PATCH", "/api/users/1", { email: "caio.ramos@exemplo.com.br" }, token);
  expect(taken.error.code).toBe("ER_DUP_ENTRY");
});

test("stores a file once under its signed address, and never serves it as a page", async () => {
  const { send, call, login } = start();
  const sign = async (name: string, type: string) => {
    const query = new URLSearchParams({ objectName: name, contentType: type, path: "local/temp/" });
    return (await call("GET", `/s3/sign?${query}`, undefined, await login(seller))).data;
  };
  const { signedUrl, filename } = await sign("Ação.png", "image/png");
  expect(filename).toMatch(/^local\/temp\/[\w-]{36}_Ação\.png$/);
  // Replaces everything from the first "=" with "=x", which spoils the signature. The failed
  // attempt must not use up the address, as the untouched one is accepted next.
  expect((await send("PUT", signedUrl.replace(/=.*/, "=x"), "falso")).status).toBe(403);
  expect((await send("PUT", signedUrl, "bytes")).ok).toBe(true);
  // The second upload is refused and the read below still finds "bytes", so a stored file cannot
  // be overwritten through its old address.
  expect((await send("PUT", signedUrl, "outros")).status).toBe(403);
  const stored = await send("GET", `/s3/img/${filename}`);
  expect([stored.headers.get("Content-Type"), await stored.text()]).toEqual(["image/png", "bytes"]);

  // HTML comes back as a plain byte stream, so a browser does not run the script within it on the
  // origin of the application.
  const page = await sign("a.html", "text/html");
  await send("PUT", page.signedUrl, "<script>alert(1)</script>");
  expect((await send("GET", `/s3/img/${page.filename}`)).headers.get("Content-Type")).toBe(
    "application/octet-stream",
  );
});

test("makes the next matching request fail or wait", async () => {
  const { call, login } = start();
  const token = await login(seller);
  // The pattern covers /api/stores/1 but not /api/stores, so the first read passes without using
  // up the rehearsal. The next one fails, and the one after it succeeds again.
  const rehearsal = { method: "GET", path: "stores/*", status: 412, code: "X", message: "Informe a rede." };
  await call("POST", "/sandbox/next", rehearsal);
  expect((await call("GET", "/api/stores", undefined, token)).status).toBe(200);
  const failed = await call("GET", "/api/stores/1", undefined, token);
  expect(failed.error).toEqual({ message: "Informe a rede.", statusCode: 412, code: "X" });
  expect((await call("GET", "/api/stores/1", undefined, token)).status).toBe(200);

  await call("POST", "/sandbox/next", { path: "/api/stores", delay: 30 });
  const before = performance.now();
  expect((await call("GET", "/api/stores", undefined, token)).status).toBe(200);
  // A rehearsal without a status only delays the normal answer. The limit lies 2 ms below the
  // delay of 30 because timers and clock may differ slightly.
  expect(performance.now() - before).toBeGreaterThan(28);
});

test("holds a world without loose ends", () => {
  // A CNPJ has eight digits for the company, four for the branch and two check digits: 11222333,
  // 0001 and 81.
  expect(cnpj("11222333", 1)).toBe("11222333000181");
  const tables = mergeTables(
    Object.values(import.meta.glob<Tables>("./data/*.ts", { eager: true, import: "default" })),
  );
  const db = createDatabase(tables, createCalendar());
  // Includes every declared relation for up to 20 rows of each table, so a relation that cannot be
  // resolved throws here, with the path naming the table. Entries with view or of are left out.
  for (const [path, { relations = {}, view, of }] of Object.entries(tables)) {
    if (view || of) continue;
    expect(() => db.list(path, { include: Object.keys(relations), limit: 20 }), path).not.toThrow();
  }
});

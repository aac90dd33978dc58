/*
 * Builds request handlers that behave like a backend, with a database, a storage and rehearsed
 * failures held in one replaceable state. A request is split into path segments, may be delayed or
 * refused by a rehearsal, and then reaches the router, whose operation receives the database,
 * user, realm, parameters and body. The result is serialised in the style chosen for the user, and
 * a thrown Refusal becomes an error body in the outermost function. Sessions are kept outside the
 * state, so a reset leaves logins in place.
 */
import { AMOUNTS, JSON_FIELDS } from "../src/core/rest/readValue.ts";
import { createDatabase, readOnly } from "./core/database.ts";
import { embeddedChart } from "./core/embedded.ts";
import { fail, Refusal } from "./core/failure.ts";
import { type Call, createRouter, mergeOperations, type Operations } from "./core/operations.ts";
import { outsidePage } from "./core/pages.ts";
import { resourceOperations, unknownCall } from "./core/resources.ts";
import { createCalendar } from "./core/seed.ts";
import { createStorage } from "./core/storage.ts";
import { mergeTables, type Tables } from "./core/tables.ts";
import { oldReport } from "./story/oldReports.ts";

/**
 * The eager glob loads the modules at import time, so a new file with a default export joins in
 * without being listed here.
 */
const tables = mergeTables(
  Object.values(import.meta.glob<Tables>("./data/*.ts", { eager: true, import: "default" })),
);
/**
 * Operations from the folder are spread last, so they replace a generic resource operation that
 * has the same key.
 */
const route = createRouter({
  ...resourceOperations(tables),
  ...mergeOperations(
    Object.values(import.meta.glob<Operations>("./operations/*.ts", { eager: true, import: "default" })),
  ),
});

/** Who is logged in, by token. Whoever keeps the map keeps the logins beyond one sandbox. */
export type Sessions = Map<string, { userId: number; adminLogin: boolean }>;

/** A request that is made to fail or wait. */
export interface Rehearsal {
  /**
   * Left out, the rehearsal matches whatever method the call uses.
   */
  method?: string;
  path: string;
  status?: number;
  code?: string;
  message?: string;
  detail?: unknown;
  delay?: number;
  times?: number;
}

/** A backend of its own, with its own data. */
export function createSandbox(sessions: Sessions = new Map()): (request: Request) => Promise<Response> {
  const start = () => ({
    db: createDatabase(tables, createCalendar()),
    storage: createStorage(),
    rehearsals: [] as Rehearsal[],
  });
  let state = start();

  async function answer(request: Request): Promise<unknown> {
    if (request.url.length > 8000) fail(414, "O endereço da chamada é longo demais.");
    const { pathname, searchParams } = new URL(request.url);
    // Splitting before decoding keeps an encoded slash, %2F, inside its segment instead of making
    // two segments of it.
    const [area, ...path] = pathname.slice(1).split("/").map(decode);
    // Control calls branch off before `rehearse`, so setting up a failure never uses one up.
    if (area === "sandbox") return control(request, path.join("/"));
    await rehearse(request.method, pathname);
    if (area === "embed-chart") return embeddedChart(request, path);
    if (area === "s3") return files(request, path, searchParams);
    const found = (area === "api" && route(request.method, path)) || unknownCall(request);
    const call = { ...context(request), params: found.params, query: parseQuery(searchParams) };
    // This check comes before the body is read. An operation marked `open` also runs when there is
    // no user.
    if (!call.user && !found.operation.open) fail(401, "Sua sessão terminou. Entre novamente.");
    const result = await found.operation({ ...call, body: await parseBody(request) });
    // The user was looked up before the operation ran, so the answer to a login is still written
    // in the style for nobody.
    return result instanceof Response ? result : json(result, 200, sentTo(call.user));
  }

  /** Who asks, in which realm. */
  function context(request: Request): Omit<Call, "params" | "query" | "body"> {
    const token = request.headers.get("Authorization")?.replace("Bearer ", "") ?? "";
    const session = sessions.get(token);
    const { db } = state;
    const user = db.find("users", session?.userId);
    const key = request.headers.get("X-Sandbox-Realm") || request.headers.get("X-Realm") || "lumora";
    return {
      db: session?.adminLogin ? readOnly(db) : db,
      user: (user?.enabled ? user : undefined) as Call["user"],
      realm: db.by("realms", "name", key)[0] ?? fail(404, `O aplicativo "${key}" não existe.`),
      adminLogin: session?.adminLogin ?? false,
      parameters: {},
      // Adds a session beside those the user already has, so earlier tokens remain valid.
      login(user, adminLogin = false) {
        const token = crypto.randomUUID();
        sessions.set(token, { userId: user.id, adminLogin });
        return token;
      },
      // Removes the token this request came with, not one that `login` has just made.
      logout: () => sessions.delete(token),
      request,
    };
  }

  function files(request: Request, [action, ...rest]: string[], query: URLSearchParams) {
    const key = rest.join("/");
    const { storage } = state;
    if (request.method === "PUT" && action === "upload")
      return storage.store(key, query.get("signature"), request);
    if (request.method !== "GET") return unknownCall(request);
    if (action === "img" && rest[0] === "old_reports") return oldReport(state.db, rest.slice(1).join("/"));
    if (action === "img") return storage.serve(key);
    if (action !== "sign") return unknownCall(request);
    // `answer` hands storage calls over before its own login check, so signing has to look up the
    // user and refuse administrative logins itself.
    const { user, adminLogin } = context(request);
    if (!user) fail(401, "Sua sessão terminou. Entre novamente.");
    if (adminLogin) fail(403, "O login administrativo é somente leitura.");
    return storage.sign(query);
  }

  async function control(request: Request, action: string) {
    if (request.method !== "POST") return outsidePage(action) ?? unknownCall(request);
    if (action === "reset") {
      state = start();
      return;
    }
    const rehearsal = (await parseBody(request)) as Rehearsal | undefined;
    if (action !== "next") return unknownCall(request);
    if (!rehearsal?.path)
      return fail(400, 'Informe "path": o caminho da próxima chamada que deve falhar ou esperar.');
    // The spread comes second, so a `times` in the body wins over the default: with 3, the next
    // three matching calls are affected.
    state.rehearsals.push({ times: 1, ...rehearsal });
  }

  async function rehearse(method: string, pathname: string) {
    const next = state.rehearsals.find(
      (next) => (next.method ?? method) === method && fits(next.path, pathname),
    );
    if (!next) return;
    // Counting down and removing happen before the wait, so a parallel call that arrives during
    // the delay does not find a rehearsal that is already used up.
    next.times!--;
    if (next.times! <= 0) state.rehearsals = state.rehearsals.filter((other) => other !== next);
    if (next.delay) await new Promise((resolve) => setTimeout(resolve, next.delay));
    const {
      status,
      code,
      message = "O serviço está indisponível no momento. Tente novamente.",
      detail,
    } = next;
    // A path with only a delay waits and then lets the call go on. With a status, a code or a
    // message it fails after the wait, and a path with nothing else fails at once with 500.
    if (status || code || next.message || !next.delay) fail(status ?? 500, message, { code, detail });
  }

  return async (request) => {
    try {
      const result = await answer(request);
      return result instanceof Response ? result : json(result);
    } catch (reason) {
      // Refusals are ordinary outcomes and stay out of the console. Other errors are logged with
      // their cause, while the caller gets a general 500.
      if (!(reason instanceof Refusal)) console.error(`${request.method} ${request.url}`, reason);
      const { status, message, extras } =
        reason instanceof Refusal ? reason : new Refusal(500, "Ocorreu um erro inesperado no servidor.");
      return json({ error: { message, statusCode: status, ...extras } }, status);
    }
  };
}

/**
 * The shape that JSON.stringify and JSON.parse expect of their callbacks; `this` is the object
 * that holds the field.
 */
type Change = (this: object, field: string, value: unknown) => unknown;

const amounts = new Set<string>(AMOUNTS);
/** What is an amount in some tables and a text in others. */
const mixed = new Set(["operation", "result", "value"]);
/** Amounts of reports are text too, "120" where they are whole. */
const REPORTED = /^(award|custo|nota|saldo_usuario|[pst]\d{4})$/;
const DAYS = new Set(
  `acceptedAt admissionDate depositAt determinationDate expirationDate paymentAcceptedAt paymentCreated
  purchaseDate saleDate scheduledPix validationDate workStartDate`.split(/\s+/),
);

/** Backends write values in more than one way. Decimals always leave as text, "900.00"; the rest depends on who asks. */
function sentTo(user?: Call["user"]): Change {
  // The leading zero of the CPF picks the barer style, so one user gets the same style on every
  // call.
  const isBare = user?.cpf?.startsWith("0");
  // This can't be an arrow function, because the test for `label` needs the `this` that
  // JSON.stringify sets.
  return function (field, value) {
    // What stands beside a label comes out of stored JSON, where numbers stay numbers.
    if (typeof value === "number" && (amounts.has(field) || mixed.has(field)) && !("label" in this))
      return value.toFixed(2);
    if (typeof value === "number" && REPORTED.test(field)) return String(value);
    if (typeof value === "boolean" && user?.isManager) return Number(value);
    if (!isBare) return value;
    // The nested value is turned into text here without this function, so its inner numbers and
    // booleans keep their plain form.
    if (value && typeof value === "object" && JSON_FIELDS.has(field)) return JSON.stringify(value);
    if (typeof value !== "string") return value;
    // "01234567890" leaves as 1234567890, so a reader has to pad it back to eleven digits.
    if (/(cpf|cnpj|postalcode)$/i.test(field) && /^\d{8,14}$/.test(value)) return Number(value);
    // Midnight and the last second of a day are cut off, leaving the bare date; another time of
    // day stays whole.
    return DAYS.has(field) ? value.replace(/T(00:00:00|23:59:59)(\.\d+)?Z$/, "") : value;
  };
}

/** Forms send the amounts that are typed into them as text. */
const asStored: Change = (field, value) =>
  typeof value === "string" && amounts.has(field) && /^-?(0|[1-9]\d*)(\.\d+)?$/.test(value)
    ? Number(value)
    : value;

function json(value: unknown, status = 200, replacer?: Change) {
  // An operation that returns nothing answers 204 without a body, while null is sent as JSON with
  // status 200.
  if (value === undefined) return new Response(null, { status: 204 });
  return new Response(JSON.stringify(value, replacer), {
    status,
    headers: { "Content-Type": "application/json" },
  });
}

/** "campaigns/*" fits "/api/campaigns/7/ranking" as well as "/api/campaigns/7". */
export function fits(pattern: string, pathname: string) {
  // The star is not among the escaped characters, so the next step can turn it into ".*", which
  // crosses slashes too.
  const wanted = pattern.replace(/^\/?(api\/)?/, "").replace(/[\\^$.+?()[\]{}|]/g, "\\$&");
  return new RegExp(`^/(api/)?${wanted.replace(/\*/g, ".*")}$`).test(pathname);
}

function decode(segment: string) {
  try {
    // Malformed escapes such as "%zz" make this throw; caught here, they become a 400 instead of a
    // 500.
    return decodeURIComponent(segment);
  } catch {
    return fail(400, "O endereço não é válido.");
  }
}

/**
 * Text that opens with a bracket or brace is read as JSON and the rest stays text, so "7" is not a
 * number. Of a repeated name the last value remains.
 */
export function parseQuery(params: URLSearchParams) {
  return Object.fromEntries(
    [...params].map(([name, text]) => [name, /^[[{]/.test(text) ? parseJson(text) : text]),
  );
}

async function parseBody(request: Request) {
  // An empty body becomes undefined, which is why operations read it with `body?.`.
  const text = request.method === "GET" ? "" : await request.text();
  return text ? parseJson(text, asStored) : undefined;
}

function parseJson(text: string, reviver?: Change) {
  try {
    return JSON.parse(text, reviver);
  } catch {
    return fail(400, "A chamada traz um JSON que não se pode ler.");
  }
}

import { Failure, type FailureDetails, UNEXPLAINED } from "./failure";
import { requireLogin } from "./login";
import { readValue } from "./readValue";

interface ApiOptions {
  platform: string;
  version: string;
}

export interface RequestOptions {
  method?: "GET" | "POST" | "PATCH" | "PUT" | "DELETE";
  query?: Record<string, any>;
  body?: unknown;
  responseType?: "json" | "blob";
  /** Nobody waits for it: it makes no store busy, and is sent as often as it is asked for. */
  background?: boolean;
  /** Whether it changes data; unless told otherwise, everything but a GET does. */
  writes?: boolean;
  /** The answer counts even when the login ends meanwhile. */
  outlivesLogin?: boolean;
  /** The screen works without the answer, so a refusal does not end the login. */
  isOptional?: boolean;
}

/** Marks a POST that only reads. */
export const READS: RequestOptions = { writes: false };
/** Marks a GET that changes data. */
export const WRITES: RequestOptions = { writes: true };

export const READ_ONLY_LOGIN = "Login administrativo somente leitura";

/** Reports are slow. A write waits as long as it takes: cut off, it would go through all the same. */
const READ_TIMEOUT = 5 * 60_000;

const setup = {
  base: "/api/",
  token: null as string | null,
  options: { platform: "web", version: "" } as ApiOptions,
  /** Extra headers of the application frame, such as the realm of the page. */
  headers: {} as Record<string, string>,
  onExpired: (_failure: Failure) => {},
  isReadOnly: () => false,
};

/** Every later request goes to this base with this token; the last call wins. */
export function apiSetup(base: string, token: string | null, options: ApiOptions) {
  Object.assign(setup, { base, token, options });
}

/** Adds headers to every later request. */
export function apiHeaders(headers: Record<string, string>) {
  setup.headers = { ...setup.headers, ...headers };
}

export function onLoginExpired(handler: (failure: Failure) => void) {
  setup.onExpired = handler;
}

/** While this holds, no request that changes data is sent. */
export function refuseWrites(isReadOnly: () => boolean) {
  setup.isReadOnly = isReadOnly;
}

type Write = <T>(key: string, path: string, send: () => Promise<T>) => Promise<T>;
let sendWrite: Write = (_key, _path, send) => send();

/** What becomes of writes. It is told from outside: the entry asks for the first data before any library is there. */
export function handleWrites(handler: Write) {
  sendWrite = handler;
}

/** The API host, where the picture and upload routes live beside "/api/". */
export const apiHost = () => setup.base.replace(/\/api\/$/, "");

/**
 * Builds a request path: every inserted value becomes exactly one segment, whatever was typed into it.
 * path`${id}/stores`
 */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((built, text, i) => built + segment(values[i - 1]!) + text);
}

function segment(value: string | number): string {
  const text = String(value ?? "");
  if (["", ".", ".."].includes(text)) throw new Failure({ message: "Endereço inválido.", statusCode: 400 });
  return encodeURIComponent(text);
}

/** Objects and lists travel as JSON text, dates as ISO text; missing values are left out. */
function queryText(query: Record<string, any> = {}): string {
  const params = new URLSearchParams();
  for (const [key, given] of Object.entries(query)) {
    const value = given?.toJSON ? given.toJSON() : given;
    if (value === undefined || value === null) continue;
    params.set(key, typeof value === "object" ? JSON.stringify(value) : String(value));
  }
  const text = params.toString();
  return text && `?${text}`;
}

const prefetched = new Map<string, Promise<any>>();
// Only the start is served: who presses something wants to see what is stored now.
for (const press of ["pointerdown", "keydown", "click"]) {
  window.addEventListener(press, () => prefetched.clear(), { capture: true });
}
const keyOf = (path: string, query?: Record<string, any>) => `${setup.token} ${path}${queryText(query)}`;

/** Reads ahead of the store that will ask the same within a few seconds, and then gets this answer. */
export function prefetch<T>(path: string, query?: Record<string, any>): Promise<T> {
  const key = keyOf(path, query);
  const answer = send(path, { query });
  prefetched.set(key, answer);
  setTimeout(() => prefetched.delete(key), 10_000);
  return answer;
}

function takePrefetched(path: string, query?: Record<string, any>) {
  const key = keyOf(path, query);
  const answer = prefetched.get(key);
  prefetched.delete(key);
  return answer;
}

export async function request<T = any>(path: string, options: RequestOptions = {}): Promise<T> {
  const { method = "GET", writes = method !== "GET", outlivesLogin, background, query, body } = options;
  if (writes && setup.isReadOnly()) {
    throw new Failure({ message: READ_ONLY_LOGIN, statusCode: 403, code: "READ_ONLY" });
  }
  // What was read ahead of a write may no longer hold.
  if (writes) prefetched.clear();
  const checkLogin = requireLogin();
  const early = method === "GET" && takePrefetched(path, query);
  const ask = () => send(path, { ...options, writes });
  const key = `${method} ${keyOf(path, query)} ${JSON.stringify(body)}`;
  const answer = await (writes && !background ? sendWrite(key, path, ask) : early ? early.catch(ask) : ask());
  if (!outlivesLogin) checkLogin();
  return answer;
}

async function send(path: string, options: RequestOptions) {
  const { method = "GET", query, body, responseType = "json", writes: isWrite, isOptional } = options;
  const { token, options: application, headers } = setup;
  const isOffline = navigator.onLine === false;
  const slow = new AbortController();
  const timer = isWrite ? undefined : setTimeout(() => slow.abort(), READ_TIMEOUT);
  let response: Response;
  let answer: any;
  try {
    response = await fetch(setup.base + path + queryText(query), {
      method,
      headers: {
        ...headers,
        "X-Platform": application.platform,
        "X-Version": application.version,
        ...(token && { Authorization: `Bearer ${token}` }),
        ...(body !== undefined && { "Content-Type": "application/json" }),
      },
      body: JSON.stringify(body),
      // Some operations that change data are GET requests: the backend has to see each of them. And what the browser
      // keeps, the next user of the device could read.
      cache: "no-store",
      signal: slow.signal,
    });
    answer = response.ok && responseType === "blob" ? await response.blob() : await readAnswer(response);
  } catch {
    if (isWrite && !isOffline) throw unanswered(0);
    throw new Failure({
      message: slow.signal.aborted
        ? "O servidor demorou para responder. Tente novamente."
        : "Não foi possível conectar ao servidor. Verifique sua internet e tente novamente.",
      statusCode: 0,
      code: slow.signal.aborted ? "TIMEOUT" : "NETWORK",
      isWrite,
    });
  } finally {
    clearTimeout(timer);
  }
  if (response.ok) return answer;
  // The gateway has lost the server, which may go on working.
  if (isWrite && [502, 504].includes(response.status)) throw unanswered(response.status);
  const failure = new Failure({ ...failureDetails(response, answer), isWrite });
  const isAboutLogin = response.status === 401 && !isOptional && failure.error.code !== "INVALID_PASSWORD";
  // An answer to a login that has ended since must not end the one after it.
  if (isAboutLogin && token && token === setup.token) setup.onExpired(failure);
  throw failure;
}

const unanswered = (statusCode: number) =>
  new Failure({
    message:
      "A resposta do servidor não chegou, mas o envio pode ter sido concluído. Confira antes de tentar novamente.",
    statusCode,
    code: "UNANSWERED",
    isWrite: true,
    unanswered: true,
  });

async function readAnswer(response: Response) {
  const text = await response.text();
  if (!text) return undefined;
  try {
    return JSON.parse(text, readValue);
  } catch (reason) {
    // Some operations answer in bare words. A page comes from whatever stands between us and the backend.
    if (!text.trimStart().startsWith("<")) return text;
    if (response.ok) throw reason;
  }
}

function failureDetails(response: Response, answer: any): FailureDetails {
  const error = answer?.error ?? answer;
  return {
    ...(typeof error === "object" && error),
    message: error?.message || (typeof error === "string" && error) || UNEXPLAINED,
    statusCode: response.status,
  };
}

/** The raw client, for value lists that belong to no store. */
export function apiClient() {
  return {
    get: (path: string, query?: Record<string, any>) => ({ promise: request(path, { query }) }),
  };
}

import { AppStore, apiSetup, UserStore } from "@trevon/core";
import { createSandbox } from "./index.ts";

/** Puts a fresh backend in place of `fetch` and logs an account of the README in. */
export async function enter(cpf: string) {
  const sandbox = createSandbox();
  globalThis.fetch = (url, init) => sandbox(new Request(new URL(String(url), "http://localhost"), init));
  const login = { method: "POST", body: JSON.stringify({ username: cpf, password: "lumora123" }) };
  const { token } = await (await fetch("/api/users/login", login)).json();
  apiSetup("/api/", token, AppStore);
  await UserStore.current();
}

/** Makes the next request to the path fail, or another rehearsal that the README describes. */
export const fail = (rehearsal: { path: string; method?: string; status?: number; message?: string }) =>
  fetch("/sandbox/next", { method: "POST", body: JSON.stringify({ status: 500, ...rehearsal }) });

import { apiHeaders } from "@trevon/core";

/** "?realm=vek" shows that realm in this browser tab until another one is named; so does a login link. */
export function chooseSandboxRealm() {
  const { pathname, search } = window.location;
  const named = new URLSearchParams(search).get("realm") ?? /^\/master-login\/(\w+)\//.exec(pathname)?.[1];
  if (named) sessionStorage.setItem("realm", named);
  const realm = sessionStorage.getItem("realm");
  if (realm) apiHeaders({ "X-Sandbox-Realm": realm });
}

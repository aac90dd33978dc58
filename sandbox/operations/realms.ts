import { type Operations, withoutLogin } from "../core/operations.ts";

export default {
  /** "vek-trade.exemplo.com.br" belongs to the realm "vek_trade"; other hosts to the one that the request names. */
  "GET realms/current": withoutLogin(({ query, db, realm, request }) => {
    const [label = ""] = String(query.host ?? "").split(".");
    const chosen = request.headers.get("X-Sandbox-Realm")
      ? undefined
      : db.by("realms", "name", label.replace(/-/g, "_"))[0];
    const { config, ...currentRealm } = chosen ?? realm;
    return { key: currentRealm.name, appName: currentRealm.appName, ...config, currentRealm };
  }),
} satisfies Operations;

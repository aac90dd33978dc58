import {
  apiHeaders,
  apiSetup,
  client,
  isLoginLink,
  type LoggedUser,
  prefetch,
  storedToken,
} from "@trevon/core";
import { api } from "shared/settings";

/**
 * Who is logged in needs the same few answers and one of two layouts. They are asked for while the scripts
 * load; whatever fails here is asked for again by the application, which tells of it.
 */
export async function headStart() {
  const token = storedToken();
  if (!token || isLoginLink(window.location.pathname)) return;
  apiSetup(api, token, client);
  try {
    const [realm, user] = await Promise.all([
      prefetch<{ key: string }>("realms/current", { host: window.location.hostname }),
      prefetch<LoggedUser>("users/current"),
    ]);
    apiHeaders({ "X-Realm": realm.key });
    if (user.isOfficeUser && !client.device.isMobile) {
      await Promise.all([prefetch("access-routes/my", { filter: {} }), import("./OfficeLayout")]);
    } else {
      await Promise.all([user.seller && prefetch("campaign-users/available"), import("./ParticipantRoutes")]);
    }
  } catch {}
}

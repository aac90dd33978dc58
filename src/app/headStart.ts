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
 * Every start needs the realm; who is logged in, the same few answers and one of two layouts. They are asked for while
 * the scripts load; whatever fails here is asked for again by the application, which tells of it.
 */
export async function headStart() {
  const token = storedToken();
  const isLoggedIn = token && !isLoginLink(window.location.pathname);
  apiSetup(api, token, client);
  const whenLineIsFree = watchLine();
  try {
    const [realm, user] = await Promise.all([
      prefetch<{ key: string }>("realms/current", { host: window.location.hostname }),
      isLoggedIn ? prefetch<LoggedUser>("users/current") : null,
    ]);
    apiHeaders({ "X-Realm": realm.key });
    if (!user) return;
    const isOffice = user.isOfficeUser && !client.device.isMobile;
    whenLineIsFree(() =>
      (isOffice ? import("./OfficeLayout") : import("./ParticipantRoutes")).catch(() => {}),
    );
    if (isOffice) await prefetch("access-routes/my", { filter: {} });
    else if (user.seller) await prefetch("campaign-users/available");
  } catch {}
}

/**
 * The largest script keeps the line to itself. The build makes it say "arrived" before it runs, which takes
 * a cheap phone as long as the layout takes to load.
 */
function watchLine() {
  let isFree = false;
  window.addEventListener("arrived", () => (isFree = true));
  return (load: () => void) => (isFree ? load() : window.addEventListener("arrived", load));
}

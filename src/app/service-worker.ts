import { clientsClaim } from "workbox-core";
import { cleanupOutdatedCaches, createHandlerBoundToURL, precacheAndRoute } from "workbox-precaching";
import { NavigationRoute, registerRoute } from "workbox-routing";

declare const self: Window & {
  __WB_MANIFEST: { url: string; revision: string | null }[];
  skipWaiting: () => void;
};

/**
 * Files, what the backend answers where it shares the host of the page, and the pages without a login, whose
 * scripts are not kept.
 */
const notPages = [/^\/_/, /^[^?]*\/[^/?]+\.[^/?]+(\?|$)/, /^\/(api|s3|sandbox|embed-chart|act|comm)\//];

clientsClaim();
cleanupOutdatedCaches();
precacheAndRoute(self.__WB_MANIFEST);
registerRoute(new NavigationRoute(createHandlerBoundToURL("/index.html"), { denylist: notPages }));

self.addEventListener("message", ({ data }) => {
  if (data === "skipWaiting") self.skipWaiting();
});

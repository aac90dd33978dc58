import { clientsClaim } from "workbox-core";
import {
  addPlugins,
  cleanupOutdatedCaches,
  createHandlerBoundToURL,
  precacheAndRoute,
} from "workbox-precaching";
import { NavigationRoute, registerRoute } from "workbox-routing";

declare const self: Window & {
  __WB_MANIFEST: { url: string; revision: string | null }[];
  skipWaiting: () => void;
  registration: ServiceWorkerRegistration;
};

/**
 * Files, what the backend answers where it shares the host of the page, and the pages without a login, whose
 * scripts are not kept.
 */
const notPages = [/^\/_/, /^[^?]*\/[^/?]+\.[^/?]+(\?|$)/, /^\/+(api|s3|sandbox|embed-chart|act|comm)\//];

clientsClaim();
cleanupOutdatedCaches();
// A still newer version has its files in the same cache. It deletes the old ones when it takes over.
self.addEventListener("activate", (event) => {
  const { installing, waiting } = self.registration;
  if (installing || waiting) event.stopImmediatePropagation();
});
const kept = self.__WB_MANIFEST;
// While a version is being published, hosts answer with the page in place of a script that is still missing, or with the
// page of the former version. Kept for good, either would leave the device with a blank page.
addPlugins([
  {
    cacheWillUpdate: async ({ request, response }) => {
      if (!response.ok) return null;
      if (!request.url.includes("/index.html"))
        return /html/.test(response.headers.get("content-type") ?? "") ? null : response;
      // Hosts may add scripts and links of their own.
      const page = await response.clone().text();
      return kept.some(({ url }) => /\/index-.*js$/.test(url) && page.includes(url)) ? response : null;
    },
  },
]);
precacheAndRoute(kept);
registerRoute(new NavigationRoute(createHandlerBoundToURL("/index.html"), { denylist: notPages }));

self.addEventListener("message", ({ data }) => {
  if (data === "skipWaiting") self.skipWaiting();
});

/*
 * Maps the known product paths to their screens; the two record screens are loaded on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { KnownProductBrowser } from "./KnownProductBrowser";

/**
 * A path such as "/play_1" also fits "/:id", so the narrower pattern stands first.
 */
export const KnownProductRoutes = screens([
  { path: "/play_:id", component: lazyScreen(() => import("./PendingAliasIdentification")) },
  { path: "/:id", component: lazyScreen(() => import("./KnownProductEditor")) },
  { path: "/", component: KnownProductBrowser },
]);

import { lazyScreen, Router } from "@trevon/core";
import { KnownProductBrowser } from "./KnownProductBrowser";

const routes = [
  { path: "/play_:id", component: lazyScreen(() => import("./PendingAliasIdentification")) },
  { path: "/:id", component: lazyScreen(() => import("./KnownProductEditor")) },
  { path: "/", component: KnownProductBrowser },
];

export const KnownProductRoutes = () => <Router routes={routes} />;

/*
 * Opens the access report and, under an id, the user overview loaded on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { AccessLogReport } from "./AccessLogReport";

export const UserRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("office/registry/overview/UserOverviewPage")) },
  { path: "/", component: AccessLogReport },
]);

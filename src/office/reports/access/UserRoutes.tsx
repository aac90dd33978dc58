import { lazyScreen, screens } from "@trevon/core";
import { AccessLogReport } from "./AccessLogReport";

const UserOverviewPage = lazyScreen(() => import("office/registry/overview/UserOverviewPage"));

export const UserRoutes = screens([
  { path: "/:id", component: UserOverviewPage },
  { path: "/", component: AccessLogReport },
]);

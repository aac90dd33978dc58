import { lazyScreen, Router } from "@trevon/core";
import { AccessLogReport } from "./AccessLogReport";

const UserOverviewPage = lazyScreen(() => import("office/registry/overview/UserOverviewPage"));

const routes = [
  { path: "/:id", component: UserOverviewPage },
  { path: "/", component: AccessLogReport },
];

export const UserRoutes = () => <Router routes={routes} />;

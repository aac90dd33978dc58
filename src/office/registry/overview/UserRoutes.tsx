/*
 * Shows the access log at the root and one user's overview, imported on demand, under an id.
 */
import { lazyScreen, Router } from "@trevon/core";
import { AccessLogReport } from "office/reports/access/AccessLogReport";

const UserOverviewPage = lazyScreen(() => import("./UserOverviewPage"));

const routes = [
  { path: "/:id", component: UserOverviewPage },
  { path: "/", component: AccessLogReport },
];

export const UserRoutes = () => <Router routes={routes} />;

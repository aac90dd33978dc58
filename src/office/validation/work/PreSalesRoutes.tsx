import { lazyScreen, Router } from "@trevon/core";
import { SalesWorkTabs } from "./SalesWorkTabs";

const routes = [
  { path: "/add", component: lazyScreen(() => import("./PreSalesLoadForm")) },
  { path: "/", component: SalesWorkTabs },
];

/** Mounted at "/:id/work" for a batch, or at "/:campaignId/work" for a campaign. */
export const PreSalesRoutes = () => <Router routes={routes} />;

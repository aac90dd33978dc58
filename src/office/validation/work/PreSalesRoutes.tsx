import { lazyScreen, screens } from "@trevon/core";
import { SalesWorkTabs } from "./SalesWorkTabs";

/** Mounted at "/:id/work" for a batch, or at "/:campaignId/work" for a campaign. */
export const PreSalesRoutes = screens([
  { path: "/add", component: lazyScreen(() => import("./PreSalesLoadForm")) },
  { path: "/", component: SalesWorkTabs },
]);

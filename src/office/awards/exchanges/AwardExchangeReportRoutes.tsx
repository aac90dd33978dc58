/*
 * Serves the report's tabs at the root and loads the delivery form on demand for an id.
 */
import { lazyScreen, screens } from "@trevon/core";
import { AwardExchangeReportTabs } from "./AwardExchangeReportTabs";

export const AwardExchangeReportRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./AwardExchangeDelivery")) },
  { path: "/", component: AwardExchangeReportTabs },
]);

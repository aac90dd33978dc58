import { lazyScreen, screens } from "@trevon/core";
import { AwardExchangeReportTabs } from "./AwardExchangeReportTabs";

const AwardExchangeDelivery = lazyScreen(() => import("./AwardExchangeDelivery"));

export const AwardExchangeReportRoutes = screens([
  { path: "/:id", component: AwardExchangeDelivery },
  { path: "/", component: AwardExchangeReportTabs },
]);

import { lazyScreen, Router } from "@trevon/core";
import { AwardExchangeReportTabs } from "./AwardExchangeReportTabs";

const AwardExchangeDelivery = lazyScreen(() => import("./AwardExchangeDelivery"));

const routes = [
  { path: "/:id", component: AwardExchangeDelivery },
  { path: "/", component: AwardExchangeReportTabs },
];

export const AwardExchangeReportRoutes = () => <Router routes={routes} />;

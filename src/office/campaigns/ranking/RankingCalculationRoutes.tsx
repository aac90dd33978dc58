import { lazyScreen, screens } from "@trevon/core";
import { RankingCampaignList } from "./RankingCampaignList";

export const RankingCalculationRoutes = screens([
  // Not ":id", which the work page would take for a batch.
  { path: "/:campaignId/work", component: lazyScreen(() => import("office/validation/work/PreSalesRoutes")) },
  { path: "/:id", component: lazyScreen(() => import("./RankingCalculationPage")) },
  { path: "/", component: RankingCampaignList },
]);

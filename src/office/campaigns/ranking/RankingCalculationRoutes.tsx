import { lazyScreen, screens } from "@trevon/core";
import { RankingCampaignList } from "./RankingCampaignList";

const PreSalesRoutes = lazyScreen(() => import("office/validation/work/PreSalesRoutes"));
const RankingCalculationPage = lazyScreen(() => import("./RankingCalculationPage"));

export const RankingCalculationRoutes = screens([
  // Not ":id", which the work page would take for a batch.
  { path: "/:campaignId/work", component: PreSalesRoutes },
  { path: "/:id", component: RankingCalculationPage },
  { path: "/", component: RankingCampaignList },
]);

import { lazyScreen, screens } from "@trevon/core";
import { CampaignCardsPage } from "./CampaignCardsPage";

const CampaignRankingList = lazyScreen(() => import("./CampaignRankingList"));

export const CampaignCardsRoutes = screens([
  { path: "/:id", component: CampaignRankingList },
  { path: "/", component: CampaignCardsPage },
]);

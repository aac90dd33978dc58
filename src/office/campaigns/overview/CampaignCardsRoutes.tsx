import { lazyScreen, Router } from "@trevon/core";
import { CampaignCardsPage } from "./CampaignCardsPage";

const CampaignRankingList = lazyScreen(() => import("./CampaignRankingList"));

const routes = [
  { path: "/:id", component: CampaignRankingList },
  { path: "/", component: CampaignCardsPage },
];

export const CampaignCardsRoutes = () => <Router routes={routes} />;

/*
 * Leads an id to that campaign's ranking, imported on demand, and the bare path to the cards.
 */
import { lazyScreen, screens } from "@trevon/core";
import { CampaignCardsPage } from "./CampaignCardsPage";

export const CampaignCardsRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./CampaignRankingList")) },
  { path: "/", component: CampaignCardsPage },
]);

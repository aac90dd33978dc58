/*
 * Opens the summary of scores at the root and a user's page, loaded on demand, under an id.
 */
import { lazyScreen, screens } from "@trevon/core";
import { SellerScoreSummary } from "./SellerScoreSummary";

export const SellerScoreRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("office/registry/overview/UserOverviewPage")) },
  { path: "/", component: SellerScoreSummary },
]);

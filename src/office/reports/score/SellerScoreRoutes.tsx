import { lazyScreen, Router } from "@trevon/core";
import { SellerScoreSummary } from "./SellerScoreSummary";

const routes = [
  { path: "/:id", component: lazyScreen(() => import("office/registry/overview/UserOverviewPage")) },
  { path: "/", component: SellerScoreSummary },
];

export const SellerScoreRoutes = () => <Router routes={routes} />;

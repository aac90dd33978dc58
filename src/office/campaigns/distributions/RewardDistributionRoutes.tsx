import { lazyScreen, Router } from "@trevon/core";
import { RewardDistributionList } from "./RewardDistributionList";

const RewardDistributionEditor = lazyScreen(() => import("./RewardDistributionEditor"));

const routes = [
  { path: "/add", component: RewardDistributionEditor },
  { path: "/:id", component: RewardDistributionEditor },
  { path: "/", component: RewardDistributionList },
];

export const RewardDistributionRoutes = () => <Router routes={routes} />;

import { lazyScreen, Router } from "@trevon/core";
import { ConsumerRewardRequestList } from "./ConsumerRewardRequestList";

const TargetEditor = lazyScreen(() => import("office/campaigns/targets/TargetEditor"));

const routes = [
  { path: "/add", component: TargetEditor },
  { path: "/:id", component: TargetEditor },
  { path: "/", component: ConsumerRewardRequestList },
];

export const ConsumerRewardRequestRoutes = () => <Router routes={routes} />;

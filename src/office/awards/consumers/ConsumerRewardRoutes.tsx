import { lazyScreen, Router } from "@trevon/core";
import { ConsumerRewardSendForm } from "./ConsumerRewardSendForm";

const ConsumerRewardSentPage = lazyScreen(() => import("./ConsumerRewardSentPage"));

const routes = [
  { path: "/result", component: ConsumerRewardSentPage },
  { path: "/", component: ConsumerRewardSendForm },
];

export const ConsumerRewardRoutes = () => <Router routes={routes} />;

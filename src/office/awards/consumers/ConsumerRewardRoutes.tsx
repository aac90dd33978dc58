import { lazyScreen, screens } from "@trevon/core";
import { ConsumerRewardSendForm } from "./ConsumerRewardSendForm";

const ConsumerRewardSentPage = lazyScreen(() => import("./ConsumerRewardSentPage"));

export const ConsumerRewardRoutes = screens([
  { path: "/result", component: ConsumerRewardSentPage },
  { path: "/", component: ConsumerRewardSendForm },
]);

/*
 * Shows the send form at the root and the lazily imported confirmation under `/result`.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ConsumerRewardSendForm } from "./ConsumerRewardSendForm";

export const ConsumerRewardRoutes = screens([
  { path: "/result", component: lazyScreen(() => import("./ConsumerRewardSentPage")) },
  { path: "/", component: ConsumerRewardSendForm },
]);

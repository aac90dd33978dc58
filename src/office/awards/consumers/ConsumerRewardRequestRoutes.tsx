/*
 * Pairs the reward request list with the lazily imported `TargetEditor` of the campaigns.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { ConsumerRewardRequestList } from "./ConsumerRewardRequestList";

export const ConsumerRewardRequestRoutes = listWithEditor(
  ConsumerRewardRequestList,
  lazyScreen(() => import("office/campaigns/targets/TargetEditor")),
);

/*
 * Joins the distribution list to an editor whose code is imported on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { RewardDistributionList } from "./RewardDistributionList";

export const RewardDistributionRoutes = listWithEditor(
  RewardDistributionList,
  lazyScreen(() => import("./RewardDistributionEditor")),
);

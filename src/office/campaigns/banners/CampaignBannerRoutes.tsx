/*
 * Joins the banner list with its editor, which is imported on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { CampaignBannerList } from "./CampaignBannerList";

export const CampaignBannerRoutes = listWithEditor(
  CampaignBannerList,
  lazyScreen(() => import("./CampaignBannerEditor")),
);

import { lazyScreen, screens } from "@trevon/core";
import { TrackedCampaignList } from "./TrackedCampaignList";

/**
 * The detail screen is imported on demand, while the list is part of this module.
 */
export const TrackedCampaignRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./CampaignTrackingDetail")) },
  { path: "/", component: TrackedCampaignList },
]);

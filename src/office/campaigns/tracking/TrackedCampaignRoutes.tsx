import { lazyScreen, screens } from "@trevon/core";
import { TrackedCampaignList } from "./TrackedCampaignList";

const CampaignTrackingDetail = lazyScreen(() => import("./CampaignTrackingDetail"));

export const TrackedCampaignRoutes = screens([
  { path: "/:id", component: CampaignTrackingDetail },
  { path: "/", component: TrackedCampaignList },
]);

import { lazyScreen, Router } from "@trevon/core";
import { TrackedCampaignList } from "./TrackedCampaignList";

const CampaignTrackingDetail = lazyScreen(() => import("./CampaignTrackingDetail"));

const routes = [
  { path: "/:id", component: CampaignTrackingDetail },
  { path: "/", component: TrackedCampaignList },
];

export const TrackedCampaignRoutes = () => <Router routes={routes} />;

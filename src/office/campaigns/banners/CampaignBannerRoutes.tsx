import { Router } from "@trevon/core";
import { CampaignBannerEditor } from "./CampaignBannerEditor";
import { CampaignBannerList } from "./CampaignBannerList";

const routes = [
  { path: "/add", component: CampaignBannerEditor },
  { path: "/:id", component: CampaignBannerEditor },
  { path: "/", component: CampaignBannerList },
];

export const CampaignBannerRoutes = () => <Router routes={routes} />;

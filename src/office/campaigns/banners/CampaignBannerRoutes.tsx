import { lazyScreen, Router } from "@trevon/core";
import { CampaignBannerList } from "./CampaignBannerList";

const CampaignBannerEditor = lazyScreen(() => import("./CampaignBannerEditor"));

const routes = [
  { path: "/add", component: CampaignBannerEditor },
  { path: "/:id", component: CampaignBannerEditor },
  { path: "/", component: CampaignBannerList },
];

export const CampaignBannerRoutes = () => <Router routes={routes} />;

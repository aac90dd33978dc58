import { lazyScreen, screens } from "@trevon/core";
import { CampaignOverviewPage } from "./overview/CampaignOverviewPage";

const CampaignEditor = lazyScreen(() => import("./editor/CampaignEditor"));
const CampaignReportPage = lazyScreen(() => import("./report/CampaignReportPage"));

export const CampaignRoutes = screens([
  { path: "/add", component: CampaignEditor },
  { path: "/clone/:id", component: CampaignEditor },
  { path: "/edit/:id", component: CampaignEditor },
  { path: "/:id", component: CampaignReportPage },
  { path: "/", component: CampaignOverviewPage },
]);

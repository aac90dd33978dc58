/*
 * Maps the campaign paths to their screens.
 */
import { lazyScreen, screens } from "@trevon/core";
import { CampaignOverviewPage } from "./overview/CampaignOverviewPage";

/**
 * Shared by three paths: a `lazyScreen` for each would be a component type of its own, and React
 * remounts where the type changes.
 */
const CampaignEditor = lazyScreen(() => import("./editor/CampaignEditor"));

export const CampaignRoutes = screens([
  { path: "/add", component: CampaignEditor },
  { path: "/clone/:id", component: CampaignEditor },
  { path: "/edit/:id", component: CampaignEditor },
  { path: "/:id", component: lazyScreen(() => import("./report/CampaignReportPage")) },
  { path: "/", component: CampaignOverviewPage },
]);

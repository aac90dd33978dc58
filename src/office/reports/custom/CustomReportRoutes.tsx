/*
 * Opens the report tabs and, under manage, the access page loaded on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { CustomReportTabs } from "./CustomReportTabs";

export const CustomReportRoutes = screens([
  { path: "/manage", component: lazyScreen(() => import("./CustomReportAccessManager")) },
  { path: "/", component: CustomReportTabs },
]);

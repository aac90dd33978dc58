import { lazyScreen, Router } from "@trevon/core";
import { CustomReportTabs } from "./CustomReportTabs";

const routes = [
  { path: "/manage", component: lazyScreen(() => import("./CustomReportAccessManager")) },
  { path: "/", component: CustomReportTabs },
];

export const CustomReportRoutes = () => <Router routes={routes} />;

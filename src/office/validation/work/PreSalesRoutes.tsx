import { lazyScreen, Router } from "@trevon/core";
import { SalesWorkTabs } from "./SalesWorkTabs";

const routes = [
  { path: "/add", component: lazyScreen(() => import("./PreSalesLoadForm")) },
  { path: "/", component: SalesWorkTabs },
];

/** Mounted at "/:id/work" of a section. */
export const PreSalesRoutes = () => <Router routes={routes} />;

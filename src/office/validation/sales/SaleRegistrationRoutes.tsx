import { lazyScreen, Router } from "@trevon/core";
import { SaleList } from "./SaleList";

const routes = [
  { path: "/:id", component: lazyScreen(() => import("./SaleTrackingPage")) },
  { path: "/", component: SaleList },
];

export const SaleRegistrationRoutes = () => <Router routes={routes} />;

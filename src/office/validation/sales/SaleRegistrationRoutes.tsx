/*
 * Maps the sales list and, loaded on demand, the page of one sale.
 */
import { lazyScreen, screens } from "@trevon/core";
import { SaleList } from "./SaleList";

export const SaleRegistrationRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./SaleTrackingPage")) },
  { path: "/", component: SaleList },
]);

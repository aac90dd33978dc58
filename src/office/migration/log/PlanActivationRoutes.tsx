/*
 * Puts the list at the root and a detail screen, loaded on demand, under an id.
 */
import { lazyScreen, screens } from "@trevon/core";
import { PlanActivationList } from "./PlanActivationList";

export const PlanActivationRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./PlanActivationDetail")) },
  { path: "/", component: PlanActivationList },
]);

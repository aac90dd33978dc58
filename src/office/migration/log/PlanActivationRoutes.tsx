import { lazyScreen, Router } from "@trevon/core";
import { PlanActivationList } from "./PlanActivationList";

const routes = [
  { path: "/:id", component: lazyScreen(() => import("./PlanActivationDetail")) },
  { path: "/", component: PlanActivationList },
];

export const PlanActivationRoutes = () => <Router routes={routes} />;

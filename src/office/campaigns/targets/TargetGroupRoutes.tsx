import { lazyScreen, Router } from "@trevon/core";
import { TargetGroupList } from "./TargetGroupList";

const TargetGroupEditor = lazyScreen(() => import("./TargetGroupEditor"));

const routes = [
  { path: "/:id", component: TargetGroupEditor },
  { path: "/", component: TargetGroupList },
];

export const TargetGroupRoutes = () => <Router routes={routes} />;

import { lazyScreen, screens } from "@trevon/core";
import { TargetGroupList } from "./TargetGroupList";

const TargetGroupEditor = lazyScreen(() => import("./TargetGroupEditor"));

export const TargetGroupRoutes = screens([
  { path: "/:id", component: TargetGroupEditor },
  { path: "/", component: TargetGroupList },
]);

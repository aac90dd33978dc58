/*
 * Sends a path with an id to the lazily loaded group editor, and the bare path to the list.
 */
import { lazyScreen, screens } from "@trevon/core";
import { TargetGroupList } from "./TargetGroupList";

export const TargetGroupRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./TargetGroupEditor")) },
  { path: "/", component: TargetGroupList },
]);

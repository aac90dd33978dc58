/*
 * Maps the notification screens, two of them loaded lazily, with /add ahead of /:id, a pattern
 * that it would also fit.
 */
import { lazyScreen, screens } from "@trevon/core";
import { NotificationBatchList } from "./NotificationBatchList";

export const NotificationRoutes = screens([
  { path: "/add", component: lazyScreen(() => import("./create/NotificationCreate")) },
  { path: "/:id", component: lazyScreen(() => import("./batch/NotificationBatchDetail")) },
  { path: "/", component: NotificationBatchList },
]);

import { lazyScreen, Router } from "@trevon/core";
import { NotificationBatchList } from "./NotificationBatchList";

const routes = [
  { path: "/add", component: lazyScreen(() => import("./create/NotificationCreate")) },
  { path: "/:id", component: lazyScreen(() => import("./batch/NotificationBatchDetail")) },
  { path: "/", component: NotificationBatchList },
];

export const NotificationRoutes = () => <Router routes={routes} />;

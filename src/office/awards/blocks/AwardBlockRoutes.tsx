import { lazyScreen, Router } from "@trevon/core";
import { AwardBlockList } from "./AwardBlockList";

const AwardBlockEditor = lazyScreen(() => import("./AwardBlockEditor"));
const AwardFilterDetailStub = lazyScreen(() => import("./AwardFilterDetailStub"));

const routes = [
  { path: "/add", component: AwardBlockEditor },
  { path: "/:id/detail", component: AwardFilterDetailStub },
  { path: "/:id", component: AwardBlockEditor },
  { path: "/", component: AwardBlockList },
];

export const AwardBlockRoutes = () => <Router routes={routes} />;

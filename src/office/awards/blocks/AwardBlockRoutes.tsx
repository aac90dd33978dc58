import { lazyScreen, screens } from "@trevon/core";
import { AwardBlockList } from "./AwardBlockList";

const AwardBlockEditor = lazyScreen(() => import("./AwardBlockEditor"));
const AwardFilterDetailStub = lazyScreen(() => import("./AwardFilterDetailStub"));

export const AwardBlockRoutes = screens([
  { path: "/add", component: AwardBlockEditor },
  { path: "/:id/detail", component: AwardFilterDetailStub },
  { path: "/:id", component: AwardBlockEditor },
  { path: "/", component: AwardBlockList },
]);

/*
 * Maps the paths of the award blocks to their screens; the list is imported at once, the editor
 * and the detail page on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { AwardBlockList } from "./AwardBlockList";

const AwardBlockEditor = lazyScreen(() => import("./AwardBlockEditor"));

/**
 * "/:id" would fit "/add" too, with "add" as the id, so the literal path stands first.
 */
export const AwardBlockRoutes = screens([
  { path: "/add", component: AwardBlockEditor },
  { path: "/:id/detail", component: lazyScreen(() => import("./AwardFilterDetailStub")) },
  { path: "/:id", component: AwardBlockEditor },
  { path: "/", component: AwardBlockList },
]);

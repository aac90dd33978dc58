/*
 * Maps the bare path to the pending list and `/:id` to a lazily imported approval screen.
 */
import { lazyScreen, screens } from "@trevon/core";
import { PendingRoleRequestList } from "./PendingRoleRequestList";

export const RoleRequestRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./RoleRequestApproval")) },
  { path: "/", component: PendingRoleRequestList },
]);

import { lazyScreen, screens } from "@trevon/core";
import { PendingRoleRequestList } from "./PendingRoleRequestList";

const RoleRequestApproval = lazyScreen(() => import("./RoleRequestApproval"));

export const RoleRequestRoutes = screens([
  { path: "/:id", component: RoleRequestApproval },
  { path: "/", component: PendingRoleRequestList },
]);

import { lazyScreen, Router } from "@trevon/core";
import { PendingRoleRequestList } from "./PendingRoleRequestList";

const RoleRequestApproval = lazyScreen(() => import("./RoleRequestApproval"));

const routes = [
  { path: "/:id", component: RoleRequestApproval },
  { path: "/", component: PendingRoleRequestList },
];

export const RoleRequestRoutes = () => <Router routes={routes} />;

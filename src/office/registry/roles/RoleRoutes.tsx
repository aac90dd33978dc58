import { lazyScreen, Router } from "@trevon/core";
import { RoleList } from "./RoleList";

const RoleEditor = lazyScreen(() => import("./RoleEditor"));

const routes = [
  { path: "/add", component: RoleEditor },
  { path: "/:id", component: RoleEditor },
  { path: "/", component: RoleList },
];

export const RoleRoutes = () => <Router routes={routes} />;

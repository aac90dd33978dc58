import { lazyScreen, Router } from "@trevon/core";
import { RoleGrid } from "./RoleList";

const AwardPermissionEditor = lazyScreen(() => import("./AwardPermissionEditor"));
const RoleChoice = () => <RoleGrid controlBar="Escolha o perfil de acesso" />;

const routes = [
  { path: "/:id", component: AwardPermissionEditor },
  { path: "/", component: RoleChoice },
];

export const AwardPermissionRoutes = () => <Router routes={routes} />;

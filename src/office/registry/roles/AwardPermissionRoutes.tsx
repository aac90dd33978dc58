import { lazyScreen, screens } from "@trevon/core";
import { RoleGrid } from "./RoleList";

const AwardPermissionEditor = lazyScreen(() => import("./AwardPermissionEditor"));
const RoleChoice = () => <RoleGrid controlBar="Escolha o perfil de acesso" />;

export const AwardPermissionRoutes = screens([
  { path: "/:id", component: AwardPermissionEditor },
  { path: "/", component: RoleChoice },
]);

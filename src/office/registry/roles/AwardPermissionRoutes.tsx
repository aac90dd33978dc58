/*
 * Maps the bare path to a grid of roles to pick from, and an id below it to that role's award
 * editor, imported on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { RoleGrid } from "./RoleList";

const RoleChoice = () => <RoleGrid controlBar="Escolha o perfil de acesso" />;

export const AwardPermissionRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./AwardPermissionEditor")) },
  { path: "/", component: RoleChoice },
]);

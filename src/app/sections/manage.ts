/*
 * Lists the pages that manage users, stores, networks, vendors and roles, each with a function
 * that imports its screen on demand.
 */
import icon from "@mui/icons-material/PeopleAltOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * All the screens come from office/registry. The overview, the requests and the approval of roles
 * are three modules of its role-requests folder, while /manage/roles opens RoleRoutes from the
 * roles folder.
 */
export const manage: SectionGroup = {
  label: "Gerenciar",
  icon,
  sections: [
    section("/manage/users", "Usuários", () => import("office/registry/users/OfficeUserRoutes")),
    section("/manage/stores", "Lojas", () => import("office/registry/stores/StoreRoutes")),
    section("/manage/networks", "Redes", () => import("office/registry/networks/NetworkRoutes")),
    section("/manage/vendors", "Fornecedores", () => import("office/registry/vendors/VendorRoutes")),
    section("/manage/roles", "Perfis de acesso", () => import("office/registry/roles/RoleRoutes")),
    section(
      "/manage/role-overview",
      "Cargos e hierarquia",
      () => import("office/registry/role-requests/UserRoleOverview"),
    ),
    section(
      "/manage/role-requests",
      "Solicitações de cargo",
      () => import("office/registry/role-requests/RoleRequestRoutes"),
    ),
    section(
      "/manage/role-approval",
      "Aprovação de cargos",
      () => import("office/registry/role-requests/RoleRequestApproval"),
    ),
  ],
};

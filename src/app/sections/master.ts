/*
 * Gathers pages from several areas, among them validation, campaigns, registry and dashboards,
 * into one menu group. Each entry has a function that imports its screen when called.
 */
import icon from "@mui/icons-material/AdminPanelSettingsOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * Stores and networks appear in the group "manage" as well, but with other screens: /manage/stores
 * opens StoreRoutes and /master/stores PlainStoreRoutes, /manage/networks opens NetworkRoutes and
 * /master/networks MerchantRoutes. A change to one of a pair does not change its counterpart's
 * entry.
 */
export const master: SectionGroup = {
  label: "Master",
  icon,
  sections: [
    section(
      "/master/known-products",
      "Produtos conhecidos",
      () => import("office/validation/knownProducts/KnownProductRoutes"),
    ),
    section(
      "/master/campaign-details",
      "Rastreamento de Campanha",
      () => import("office/campaigns/tracking/TrackedCampaignRoutes"),
    ),
    section(
      "/master/checkpoints",
      "Versões de hierarquia",
      () => import("office/registry/checkpoints/CheckpointRoutes"),
    ),
    section(
      "/master/test-users",
      "Usuários de teste",
      () => import("office/campaigns/test-users/TestUsersPage"),
    ),
    section("/master/activations", "Ativações", () => import("office/migration/log/PlanActivationRoutes")),
    section(
      "/master/stores",
      "Lojas (lista simples)",
      () => import("office/registry/stores/PlainStoreRoutes"),
    ),
    section(
      "/master/networks",
      "Redes (editor simples)",
      () => import("office/registry/networks/MerchantRoutes"),
    ),
    section("/master/map", "Mapa", () => import("office/dashboards/mockups/DetailedMapDialog")),
    section(
      "/master/ad-campaign",
      "Campanha de anúncios",
      () => import("office/dashboards/mockups/AdCampaignMockup"),
    ),
  ],
};

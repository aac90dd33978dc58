import icon from "@mui/icons-material/AdminPanelSettingsOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const master: SectionGroup = {
  label: "Master",
  icon,
  sections: [
    section(
      "/master/known-products",
      "Produtos conhecidos",
      () => import("office/validation/knownProducts/KnownProductRoutes"),
    ),
    section("/master/map", "Mapa", () => import("office/dashboards/mockups/DetailedMapDialog")),
    section(
      "/master/ad-campaign",
      "Campanha de anúncios",
      () => import("office/dashboards/mockups/AdCampaignMockup"),
    ),
  ],
};

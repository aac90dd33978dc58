import icon from "@mui/icons-material/CampaignOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const campaigns: SectionGroup = {
  label: "Campanhas",
  icon,
  sections: [
    section("/campaigns/products", "Produtos", () => import("office/campaigns/products/ProductRoutes")),
    section("/campaigns/banners", "Banners", () => import("office/campaigns/banners/CampaignBannerRoutes")),
    section(
      "/campaigns/regulations",
      "Regulamentos",
      () => import("office/campaigns/regulations/RegulationEditor"),
    ),
  ],
};

/*
 * Lists the campaign pages for the menu. An entry made with section holds a function that imports
 * its screen when called, so naming a screen here does not load its code.
 */
import icon from "@mui/icons-material/CampaignOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * /campaigns/list/add is a plain object with a path and a label and names no screen. It lies
 * beneath /campaigns/list, whose entry names CampaignRoutes, so a change to the parent path has to
 * be made in both.
 */
export const campaigns: SectionGroup = {
  label: "Campanhas",
  icon,
  sections: [
    section("/campaigns/list", "Campanhas", () => import("office/campaigns/CampaignRoutes")),
    { path: "/campaigns/list/add", label: "Nova campanha" },
    section(
      "/campaigns/cards",
      "Campanhas do mês",
      () => import("office/campaigns/overview/CampaignCardsRoutes"),
    ),
    section("/campaigns/products", "Produtos", () => import("office/campaigns/products/ProductRoutes")),
    section("/campaigns/audience", "Audiência", () => import("office/campaigns/audiences/AudienceRoutes")),
    section(
      "/campaigns/target-groups",
      "Grupos de metas",
      () => import("office/campaigns/targets/TargetGroupRoutes"),
    ),
    section(
      "/campaigns/reward-distributions",
      "Distribuição de prêmios",
      () => import("office/campaigns/distributions/RewardDistributionRoutes"),
    ),
    section("/campaigns/banners", "Banners", () => import("office/campaigns/banners/CampaignBannerRoutes")),
    section(
      "/campaigns/regulations",
      "Regulamentos",
      () => import("office/campaigns/regulations/RegulationEditor"),
    ),
    section(
      "/campaigns/ranking",
      "Ranking",
      () => import("office/campaigns/ranking/RankingCalculationRoutes"),
    ),
  ],
};

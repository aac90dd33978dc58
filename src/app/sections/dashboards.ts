/*
 * Lists the dashboard pages for the menu, each with its path, its label and a function that
 * imports the screen on demand.
 */
import icon from "@mui/icons-material/InsertChartOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * /dashboards/seller-score takes its screen from office/reports/score, while the other five come
 * from office/dashboards. A change among the report screens can therefore reach this group too.
 */
export const dashboards: SectionGroup = {
  label: "Dashboards",
  icon,
  sections: [
    section("/dashboards/sales", "Vendas", () => import("office/dashboards/sales/SalesDashboardPage")),
    section(
      "/dashboards/invoices",
      "Notas fiscais",
      () => import("office/dashboards/invoices/InvoiceDashboard"),
    ),
    section(
      "/dashboards/participation",
      "Participação",
      () => import("office/dashboards/participation/ParticipationRoutes"),
    ),
    section(
      "/dashboards/adoption",
      "Adesão das redes",
      () => import("office/dashboards/adoption/MerchantAdoptionSummary"),
    ),
    section("/dashboards/points", "Pontos", () => import("office/dashboards/points/PointsPerUserPage")),
    section(
      "/dashboards/seller-score",
      "Score dos vendedores",
      () => import("office/reports/score/SellerScoreRoutes"),
    ),
  ],
};

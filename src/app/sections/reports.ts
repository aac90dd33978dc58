/*
 * Lists the report pages for the menu. Each entry joins a path and a label to a function that
 * imports the screen, so the code of a report is not fetched by building the list.
 */
import icon from "@mui/icons-material/DescriptionOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * Two entries have modules with names that are easily confused: /reports/custom opens
 * CustomReportRoutes from the custom folder, /reports/clients opens CustomReportsPage from the
 * clients folder. That folder also serves commission, contracts and acceptances. /reports/tickets
 * is the one entry with a screen outside office/reports, in registry/tickets.
 */
export const reports: SectionGroup = {
  label: "Relatórios",
  icon,
  sections: [
    section(
      "/reports/vendor",
      "Relatórios do fornecedor",
      () => import("office/reports/vendor/VendorReportRoutes"),
    ),
    section("/reports/sales", "Vendas", () => import("office/reports/vendor/SalesReportPage")),
    section(
      "/reports/sale-registrations",
      "Registros de vendas",
      () => import("office/reports/registrations/SaleRegistrationReport"),
    ),
    section(
      "/reports/custom",
      "Relatórios personalizados",
      () => import("office/reports/custom/CustomReportRoutes"),
    ),
    section("/reports/access", "Acesso administrativo", () => import("office/reports/access/UserRoutes")),
    section(
      "/reports/access-log",
      "Registro de acessos",
      () => import("office/reports/access/AccessLogGrid"),
    ),
    section("/reports/tax", "Relatório tributário", () => import("office/reports/tax/TaxReportRoutes")),
    section("/reports/tickets", "Atendimentos", () => import("office/registry/tickets/TicketRoutes")),
    section(
      "/reports/productivity",
      "Produtividade",
      () => import("office/reports/productivity/ProductivityReport"),
    ),
    section("/reports/invites", "Convites", () => import("office/reports/invites/InvitedUsersReportRoutes")),
    section("/reports/commission", "Comissões", () => import("office/reports/clients/CommissionReport")),
    section(
      "/reports/clients",
      "Relatórios de clientes",
      () => import("office/reports/clients/CustomReportsPage"),
    ),
    section("/reports/contracts", "Contratos", () => import("office/reports/clients/ContractsReport")),
    section("/reports/acceptances", "Aceites", () => import("office/reports/clients/CampaignAcceptReport")),
    section(
      "/reports/legacy-site",
      "Sistema anterior",
      () => import("office/reports/legacy/LegacySystemReportLinks"),
    ),
  ],
};

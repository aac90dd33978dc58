import icon from "@mui/icons-material/DescriptionOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const reports: SectionGroup = {
  label: "Relatórios",
  icon,
  sections: [
    section("/reports/access", "Acesso administrativo", () => import("office/registry/overview/UserRoutes")),
    section("/reports/tickets", "Atendimentos", () => import("office/registry/tickets/TicketRoutes")),
  ],
};

/*
 * Lists the validation pages for the menu, each with a function that imports its screen on demand.
 */
import icon from "@mui/icons-material/FactCheckOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * Two entries sound alike: /validation/validations opens the batches, through
 * ValidationBatchRoutes, and /validation/records opens ValidationRoutes.
 */
export const validation: SectionGroup = {
  label: "Validação",
  icon,
  sections: [
    section(
      "/validation/validations",
      "Lotes de Validação",
      () => import("office/validation/batches/ValidationBatchRoutes"),
    ),
    section(
      "/validation/approvals",
      "Aprovação de lotes",
      () => import("office/validation/approvals/ApprovalRoutes"),
    ),
    section("/validation/records", "Validações", () => import("office/validation/records/ValidationRoutes")),
    section(
      "/validation/sales",
      "Vendas registradas",
      () => import("office/validation/sales/SaleRegistrationRoutes"),
    ),
  ],
};

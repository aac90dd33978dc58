/*
 * Lists the finance pages for the menu, each with a function that imports its screen.
 */
import icon from "@mui/icons-material/AccountBalanceOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * The screens live under office/awards, in finance, credits and payments; there is no
 * office/finance folder behind these paths.
 */
export const finance: SectionGroup = {
  label: "Financeiro",
  icon,
  sections: [
    section(
      "/finance/vendor",
      "Financeiro do fornecedor",
      () => import("office/awards/finance/VendorFinanceRoutes"),
    ),
    section("/finance/credits", "Créditos", () => import("office/awards/credits/VendorCreditsPage")),
    section(
      "/finance/manual-payments",
      "Pagamentos manuais",
      () => import("office/awards/payments/ManualPaymentRoutes"),
    ),
  ],
};

import { lazyScreen, screens } from "@trevon/core";
import { VendorFinancePage } from "./VendorFinancePage";

const StatementTabs = lazyScreen(() => import("../statements/StatementTabs"));

export const VendorFinanceRoutes = screens([
  { path: "/detail", component: StatementTabs },
  { path: "/", component: VendorFinancePage },
]);

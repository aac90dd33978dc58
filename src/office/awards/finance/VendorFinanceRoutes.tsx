/*
 * Maps the finance paths to their screens, loading the statements only when they are opened.
 */
import { lazyScreen, screens } from "@trevon/core";
import { VendorFinancePage } from "./VendorFinancePage";

export const VendorFinanceRoutes = screens([
  { path: "/detail", component: lazyScreen(() => import("../statements/StatementTabs")) },
  { path: "/", component: VendorFinancePage },
]);

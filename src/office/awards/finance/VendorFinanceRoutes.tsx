import { lazyScreen, Router } from "@trevon/core";
import { VendorFinancePage } from "./VendorFinancePage";

const StatementTabs = lazyScreen(() => import("../statements/StatementTabs"));

const routes = [
  { path: "/detail", component: StatementTabs },
  { path: "/", component: VendorFinancePage },
];

export const VendorFinanceRoutes = () => <Router routes={routes} />;

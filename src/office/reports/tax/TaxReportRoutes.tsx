import { Router } from "@trevon/core";
import { TaxReport } from "./TaxReport";

const routes = [{ path: "/", component: TaxReport }];

export const TaxReportRoutes = () => <Router routes={routes} />;

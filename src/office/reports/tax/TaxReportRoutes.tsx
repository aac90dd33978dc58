/*
 * Puts the tax report at the root of its routes.
 */
import { screens } from "@trevon/core";
import { TaxReport } from "./TaxReport";

export const TaxReportRoutes = screens([{ path: "/", component: TaxReport }]);

/*
 * Routes the vendor's reports: the hub at "/" and the older reports at "/legacy", where the realm
 * picks between two screens that load only when needed.
 */
import { lazyScreen, Router } from "@trevon/core";
import { VendorOnly } from "components";
import { ReportsHub } from "./ReportsHub";

const LegacyFileReports = lazyScreen(() => import("../legacy/LegacyFileReports"));
const LegacyReports = lazyScreen(() => import("../legacy/LegacyReports"));

export const VendorReportRoutes = () => (
  <VendorOnly>
    {({ realm }) => (
      <Router
        routes={[
          { path: "/legacy", component: realm === "brantel" ? LegacyFileReports : LegacyReports },
          { path: "/", component: ReportsHub },
        ]}
      />
    )}
  </VendorOnly>
);

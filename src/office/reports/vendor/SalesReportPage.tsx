/*
 * Wraps SalesReport, working out at render whether the user has a merchant role.
 */
import { observer } from "mobx-react-lite";
import { hasMerchantRole } from "shared/roles";
import { SalesReport } from "./SalesReport";

export const SalesReportPage = observer(function SalesReportPage() {
  return <SalesReport isMerchant={hasMerchantRole()} />;
});

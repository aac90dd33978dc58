import { observer } from "mobx-react-lite";
import { hasMerchantRole } from "office/reports/frame/roles";
import { SalesReport } from "./SalesReport";

export const SalesReportPage = observer(function SalesReportPage() {
  return <SalesReport isMerchant={hasMerchantRole()} />;
});

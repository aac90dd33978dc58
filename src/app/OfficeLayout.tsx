import { UserStore, WebLayout } from "@trevon/core";
import { MultListSelect } from "components";
import { observer } from "mobx-react-lite";
import { merchantsStore, vendorsStore } from "stores";
import { pickCompany } from "./company";
import { sections } from "./sections";

/** The back-office, with the company selector for users who work for more than one. */
export default observer(function OfficeLayout() {
  const { vendors = [], merchants = [] } = UserStore.logged!;
  const current = vendorsStore.currentVendor ?? merchantsStore.currentMerchant;
  const selector = vendors.length + merchants.length > 1 && current && (
    <MultListSelect
      options={{ Fornecedor: vendors, Varejo: merchants }}
      onChange={(_event, company) => pickCompany(company)}
    />
  );
  return <WebLayout title={selector || false} groups={sections} />;
});

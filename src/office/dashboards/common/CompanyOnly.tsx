import { NoInfoMessage } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { merchantsStore, vendorsStore } from "stores";

export interface CompanyContext {
  companyId: number;
  /** The company is a network. */
  merchantMode: boolean;
}

/** A page for the current merchant, else for the current vendor. */
export const CompanyOnly = observer(function CompanyOnly(props: {
  children: (company: CompanyContext) => ReactNode;
}) {
  const { currentMerchant } = merchantsStore;
  const current = currentMerchant ?? vendorsStore.currentVendor;
  if (!current) return <NoInfoMessage message="Escolha uma empresa para continuar." />;
  return props.children({ companyId: current.companyId, merchantMode: Boolean(currentMerchant) });
});

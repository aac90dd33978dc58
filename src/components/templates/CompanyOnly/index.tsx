import EmptyMessage from "draft/organisms/EmptyMessage";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext } from "react";
import { OwnerCompany } from "shared/ownerCompany";
import { merchantsStore, vendorsStore } from "stores";

interface Props {
  children: (companyId: number, isMerchant: boolean) => ReactNode;
}

/** An office page that works for a vendor and a merchant alike; without either it asks for nothing. */
export default observer(function CompanyOnly({ children }: Props) {
  const { currentMerchant } = merchantsStore;
  const current = vendorsStore.currentVendor ?? currentMerchant;
  const owner = useContext(OwnerCompany);
  if (current) return children(owner ?? current.companyId, current === currentMerchant);
  return <EmptyMessage content={<b>O fornecedor escolhido não é válido.</b>} />;
});

import EmptyMessage from "draft/organisms/EmptyMessage";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { currentCompanyId } from "stores";

/** An office page that works for a vendor and a merchant alike; without either it asks for nothing. */
export default observer(function CompanyOnly({ children }: { children: (companyId: number) => ReactNode }) {
  const companyId = currentCompanyId();
  if (companyId !== undefined) return children(companyId);
  return <EmptyMessage content={<b>O fornecedor escolhido não é válido.</b>} />;
});

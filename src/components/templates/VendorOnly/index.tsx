import EmptyMessage from "draft/organisms/EmptyMessage";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { type Vendor, vendorsStore } from "stores";

interface Props {
  /** Draws the page of the current vendor. */
  children: (vendor: Vendor) => ReactNode;
  message?: string;
}

/** An office page that works for a vendor; without a current one it asks for nothing and says why. */
export default observer(function VendorOnly({
  children,
  message = "O fornecedor escolhido não é válido.",
}: Props) {
  const { currentVendor } = vendorsStore;
  if (currentVendor) return children(currentVendor);
  return <EmptyMessage content={<b>{message}</b>} />;
});

import { observer } from "mobx-react-lite";
import type { Participation, ProductCampaign } from "stores";
import { ProductSalesTable } from "./ProductSalesTable";
import { managerLines } from "./productLines";

interface Props {
  data: ProductCampaign[];
  busy: boolean;
  campaignUser: Participation;
  isManager?: boolean;
}

/** What a manager's people sold in a campaign. */
export const ManagerProductsPanel = observer(function ManagerProductsPanel({ data, busy, ...others }: Props) {
  const { attributes } = others.campaignUser;
  return (
    <ProductSalesTable
      data={busy && data.length === 0 ? undefined : managerLines(data, attributes)}
      countProcessing={attributes.countProcessing}
      {...others}
    />
  );
});

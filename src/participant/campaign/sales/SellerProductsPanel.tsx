import { observer } from "mobx-react-lite";
import type { Participation, ProductCampaign } from "stores";
import { isRanking } from "../../../draft/organisms/Campaign/cardProps";
import { ProductSalesTable } from "./ProductSalesTable";
import { sellerLines } from "./productLines";

interface Props {
  products: ProductCampaign[];
  campaignUser: Participation;
  isManager?: boolean;
}

/** What the participant sold in a campaign. */
export const SellerProductsPanel = observer(function SellerProductsPanel({ products, ...others }: Props) {
  const { lines, countProcessing } = sellerLines(products, isRanking(others.campaignUser.g("campaign")!));
  return <ProductSalesTable data={lines} countProcessing={countProcessing} {...others} />;
});

/*
 * Loads what the participant sold in a campaign and shows it as product lines. The load is started
 * here, its outcome is read from campaignsStore, and sellerLines turns it into approved sales,
 * rewards and a count of the rest.
 */
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { isRanking } from "shared/campaign/cardProps";
import { campaignsStore, type Participation } from "stores";
import { ProductSalesTable } from "./ProductSalesTable";
import { sellerLines } from "./productLines";

interface Props {
  campaignUser: Participation;
  isManager?: boolean;
}

/** What the participant sold in a campaign. */
export const SellerProductsPanel = observer(function SellerProductsPanel(props: Props) {
  const { campaignId, campaign } = props.campaignUser.attributes;
  const { loaded } = useLoad(() => campaignsStore.userSales(campaignId), [campaignId]);
  const { lines, countProcessing } = sellerLines(campaignsStore.userSalesResult, isRanking(campaign!));
  // The store's result is not tied to a campaign here, so the lines are held back until this load
  // is done.
  return <ProductSalesTable {...props} data={loaded ? lines : undefined} countProcessing={countProcessing} />;
});

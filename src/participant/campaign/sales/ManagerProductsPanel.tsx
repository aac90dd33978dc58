/*
 * Loads the products of the campaign and joins them with the participation's attributes into the
 * lines that ProductSalesTable draws, with its dialogs for managers switched on.
 */
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { campaignsStore, type Participation } from "stores";
import { ProductSalesTable } from "./ProductSalesTable";
import { managerLines } from "./productLines";

/** What a manager's people sold in a campaign. */
export const ManagerProductsPanel = observer(function ManagerProductsPanel({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const { attributes } = campaignUser;
  const { campaignId, countProcessing } = attributes;
  // productsResult belongs to the shared store, so it is read only once this load is through.
  const { loaded } = useLoad(() => campaignsStore.products(campaignId), [campaignId]);
  return (
    <ProductSalesTable
      data={loaded ? managerLines(campaignsStore.productsResult, attributes) : undefined}
      countProcessing={countProcessing}
      campaignUser={campaignUser}
      isManager
    />
  );
});

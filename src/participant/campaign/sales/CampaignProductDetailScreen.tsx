/*
 * Takes both ids from the route and leaves loading and drawing to SellersScreen. The title is read
 * from a first sale and stays undefined where there is none.
 */
import { useParams } from "@trevon/core";
import { campaignsStore } from "stores";
import { ProductSellersTable, SellersScreen } from "./SellersScreen";

/** Who sold a product of a campaign. */
export function CampaignProductDetailScreen() {
  const { campaignId, productId } = useParams();
  return (
    <SellersScreen
      load={() => campaignsStore.sellersOfProduct(campaignId!, productId!)}
      title={({ sales }) => sales?.[0]?.productCampaign?.product?.name}
      Table={ProductSellersTable}
      emptyMessage="Não há detalhes"
    />
  );
}

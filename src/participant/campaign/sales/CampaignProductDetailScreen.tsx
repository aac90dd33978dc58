import { path, useParams } from "@trevon/core";
import { campaignsStore } from "stores";
import { SellersScreen } from "./SellersScreen";

/** Who sold a product of a campaign. */
export function CampaignProductDetailScreen() {
  const { campaignId, productId } = useParams();
  return (
    <SellersScreen
      load={() => campaignsStore.rpcGet(path`${campaignId!}/products/${productId!}`)}
      title={({ sales }) => sales?.[0]?.productCampaign?.product?.name}
      showsStore
      emptyMessage="Não há detalhes"
    />
  );
}

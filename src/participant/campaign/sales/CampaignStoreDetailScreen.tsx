/*
 * Takes both ids from the route and gives SellersScreen the request for that one store. The title
 * is the key of the custom store, undefined where there is none.
 */
import { useParams } from "@trevon/core";
import { campaignsStore } from "stores";
import { SellersScreen, StoreSellersTable } from "./SellersScreen";

/** Who sold in a store during a campaign. */
export function CampaignStoreDetailScreen() {
  const { campaignId, storeId } = useParams();
  return (
    <SellersScreen
      load={() => campaignsStore.sellersOfStore(campaignId!, storeId!)}
      title={({ store }) => store?.customStore?.key}
      Table={StoreSellersTable}
      emptyMessage="Não há detalhes para a linha selecionada"
    />
  );
}

import { path, useParams } from "@trevon/core";
import { campaignsStore } from "stores";
import { SellersScreen, StoreSellersTable } from "./SellersScreen";

/** Who sold in a store during a campaign. */
export function CampaignStoreDetailScreen() {
  const { campaignId, storeId } = useParams();
  return (
    <SellersScreen
      load={() => campaignsStore.rpcGet(path`${campaignId!}/stores/${storeId!}`)}
      title={({ store }) => store?.customStore?.key}
      Table={StoreSellersTable}
      emptyMessage="Não há detalhes para a linha selecionada"
    />
  );
}

/*
 * Two sections about sold products, one for a seller and one for a manager, each drawing from a
 * result kept in the campaigns store. A load is started per campaign id, and its loaded flag
 * decides whether the stored result or the campaign's own product list tells if there is anything
 * to show.
 */
import { observer } from "mobx-react-lite";
import { campaignsStore, type Participation } from "stores";
import { ManagerProductsPanel } from "../sales/ManagerProductsPanel";
import { ProductSalesTable } from "../sales/ProductSalesTable";
import { SellerProductsPanel } from "../sales/SellerProductsPanel";
import { useLoad } from "../useLoad";
import { Section } from "./Section";

interface Props {
  campaignUser: Participation;
  isManager?: boolean;
}

/** What the participant sold, product by product. */
export const SellerProducts = observer(function SellerProducts({ campaignUser, isManager }: Props) {
  const { campaignId, campaign } = campaignUser.attributes;
  // The answer is read from the store, not from this call, so loaded is what says when that result
  // can be relied on.
  const { loaded } = useLoad(() => campaignsStore.userSales(campaignId), [campaignId]);
  const products = campaignsStore.userSalesResult;
  // Where there are no products, there will be no sales either: nothing holds their place meanwhile.
  if ((loaded ? products : campaign?.productCampaigns)?.length === 0) return null;
  return (
    <Section title="Produtos">
      {loaded ? (
        <SellerProductsPanel products={products} campaignUser={campaignUser} isManager={isManager} />
      ) : (
        <ProductSalesTable campaignUser={campaignUser} />
      )}
    </Section>
  );
});

/** What the manager's people sold, product by product. */
export const ManagerProducts = observer(function ManagerProducts({ campaignUser }: Props) {
  const { campaignId, campaign } = campaignUser.attributes;
  const { loaded } = useLoad(() => campaignsStore.products(campaignId), [campaignId]);
  const data = campaignsStore.productsResult;
  // Just a known, empty list removes the section. A missing list has an undefined length, which is
  // not 0, so the section stays.
  if ((loaded ? data : campaign?.productCampaigns)?.length === 0) return null;
  return (
    <Section title="Produtos">
      <ManagerProductsPanel data={data} busy={!loaded} campaignUser={campaignUser} isManager />
    </Section>
  );
});

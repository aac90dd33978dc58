/*
 * Arranges the parts of a ranking campaign: standing, prizes and, where the participation carries
 * sales, products. The custom options of the campaign and the realm decide which parts appear and
 * in what order.
 */
import { observer } from "mobx-react-lite";
import type { Participation } from "stores";
import { Section } from "../Section";
import { SellerProductsPanel } from "../sales/SellerProductsPanel";
import { CampaignRankingPanel } from "./CampaignRankingPanel";
import { RankingPrizesPanel } from "./RankingPrizesPanel";
import { isInRealm } from "./summary";

/** What a ranking is about: who is where, and what the places bring. */
export const RankingCampaignContent = observer(function RankingCampaignContent({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const options = campaignUser.g("campaign.customOptions");
  const hideRankingTable = Boolean(options?.hideRankingTable) || isInRealm("tarvel");
  // Built once and placed in one of two spots below: before the prizes when reduced to the
  // participant's own place, after them when it has its table.
  const ranking = <CampaignRankingPanel campaignUser={campaignUser} hideRankingTable={hideRankingTable} />;
  return (
    <>
      {hideRankingTable && ranking}
      {!options?.hidePrizeList && (
        <Section title="Prêmios">
          <RankingPrizesPanel campaignUser={campaignUser} />
        </Section>
      )}
      {!hideRankingTable && ranking}
      {campaignUser.g("sales") && <SellerProductsPanel campaignUser={campaignUser} />}
    </>
  );
});

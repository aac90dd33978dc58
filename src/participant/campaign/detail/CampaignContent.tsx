/*
 * Picks the main block of a campaign's page by campaign type, role and realm. The order of the
 * checks decides: a ranking comes before everything else, managers branch off next, and only the
 * others reach the ladder or the plain product list. A null leaves the block out.
 */
import { Skeleton } from "@mui/material";
import { TargetRangeTable } from "draft";
import { observer } from "mobx-react-lite";
import { hasLadder, isRanking } from "shared/campaign/cardProps";
import type { Participation } from "stores";
import { ManagerProductsPanel } from "../sales/ManagerProductsPanel";
import { SellerProductsPanel } from "../sales/SellerProductsPanel";
import { RankingCampaignContent } from "./RankingCampaignContent";
import { ESTATE_AGENCIES, isInRealm } from "./summary";

/** What the type of the campaign is about. */
export const CampaignContent = observer(function CampaignContent({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const campaign = campaignUser.g("campaign")!;
  // Without custom options this is undefined, so the product lists are shown.
  const { hideProductsList } = campaign.customOptions ?? {};
  if (isRanking(campaign)) return <RankingCampaignContent campaignUser={campaignUser} />;
  if (campaignUser.g("isManager")) {
    // In this realm managers get the sellers' panel, and hideProductsList is not asked.
    if (isInRealm("melvo_campanhas")) {
      return campaign.id === ESTATE_AGENCIES ? null : (
        <SellerProductsPanel campaignUser={campaignUser} isManager />
      );
    }
    return hideProductsList || isInRealm("qz") ? null : <ManagerProductsPanel campaignUser={campaignUser} />;
  }
  if (hasLadder(campaign)) {
    // CampaignDetail starts this load; the skeleton holds the place until the result is on the
    // model.
    return campaignUser.resolveTargetResult ? (
      <TargetRangeTable campaignUser={campaignUser} />
    ) : (
      <Skeleton variant="rounded" height={260} />
    );
  }
  return hideProductsList ? null : <SellerProductsPanel campaignUser={campaignUser} />;
});

/*
 * Finds the invitation with the id in the route and shows its terms, with the summary inside
 * unless the campaign options disable it.
 */
import { useParams } from "@trevon/core";
import { CampaignSummary } from "./CampaignSummary";
import { CampaignTerms } from "./CampaignTerms";
import { Invitation } from "./Invitation";

/** What a campaign is about, and its terms. */
export function CampaignAcceptanceScreen() {
  // Text that is no number gives NaN, which equals no id.
  const id = Number.parseInt(useParams().id!, 10);
  return (
    <Invitation matches={(invitation) => invitation.id === id}>
      {(campaign) => (
        <CampaignTerms campaign={{ id }} rule={campaign.rule?.rule}>
          {!campaign.customOptions?.disabledResume && <CampaignSummary campaign={campaign} />}
        </CampaignTerms>
      )}
    </Invitation>
  );
}

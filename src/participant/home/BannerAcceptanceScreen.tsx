/*
 * Finds the invitation whose banner has the id in the route, and passes the ids of all its
 * campaigns to one set of terms.
 */
import { useParams } from "@trevon/core";
import { CampaignTerms } from "./CampaignTerms";
import { Invitation } from "./Invitation";

/** The terms of several campaigns that are accepted together. */
export function BannerAcceptanceScreen() {
  // The parameter is text and the comparison strict: "12" has to become 12.
  const id = Number.parseInt(useParams().id!, 10);
  return (
    <Invitation matches={({ banner }) => banner?.id === id}>
      {({ banner, campaigns }) => (
        <CampaignTerms
          campaign={{ banner: true, id, campaignIds: campaigns?.map((campaign) => campaign.id) ?? [] }}
          rule={banner?.rule?.rule}
        />
      )}
    </Invitation>
  );
}

import { campaignTime } from "shared/campaign/campaignTime";
import { useRedrawAfter } from "shared/hooks/useRedrawAfter";
import type { CampaignRecord } from "stores";

/** The time of a campaign, drawn again when it changes: a page left open must not offer what is over. */
export function useCampaignTime(campaign: CampaignRecord) {
  const time = campaignTime(campaign);
  useRedrawAfter(time.changesIn);
  return time;
}

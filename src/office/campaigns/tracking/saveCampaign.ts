import { type CampaignModel, type CampaignRecord, campaignsStore } from "stores";

/**
 * Saves the whole campaign with these corrections. It is read again first: the page may have been open for hours, and
 * would else undo what others have changed since. Who cannot read it saves it as it is shown.
 */
export function saveCampaign(campaign: CampaignModel, corrections: () => Partial<CampaignRecord>) {
  return campaignsStore.asOneWrite(
    String(campaign.id),
    campaignsStore.find(campaign.id).catch(() => undefined),
    (stored) => {
      if (stored) campaign.renew(stored);
      return campaign.save(corrections(), { patch: false });
    },
  );
}

import { type CampaignModel, type CampaignRecord, campaignsStore } from "stores";

const saves = new WeakMap<CampaignModel, Promise<unknown>>();

/**
 * Saves the whole campaign with these corrections. It is read again first: the page may have been open for hours, and
 * would else undo what others have changed since. Who cannot read it saves it as it is shown. One save waits for the
 * other, since a picture may arrive while the other fields are being saved.
 */
export function saveCampaign(campaign: CampaignModel, corrections: () => Partial<CampaignRecord>) {
  const saved = campaignsStore.asOneWrite(
    String(campaign.id),
    Promise.allSettled([saves.get(campaign)])
      .then(() => campaignsStore.find(campaign.id))
      .catch(() => undefined),
    (stored) => {
      if (stored) campaign.renew(stored);
      return campaign.save(corrections(), { patch: false });
    },
  );
  saves.set(campaign, saved);
  return saved;
}

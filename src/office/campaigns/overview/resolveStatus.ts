/*
 * Derives a campaign's status label: disabled outranks ended, ended outranks the start date, and a
 * start equal to `now` already counts as "Ativa".
 */
import { hasEnded, moment, wallClock } from "shared/campaign/campaignTime";
import type { CampaignRecord } from "stores";

export function resolveStatus(
  campaign: Pick<CampaignRecord, "enabled" | "campaignStart" | "campaignEnd">,
  now = wallClock(),
) {
  if (!campaign.enabled) return "Desabilitada";
  if (hasEnded(campaign, now)) return "Expirada";
  return now >= moment(campaign.campaignStart) ? "Ativa" : "Programada";
}

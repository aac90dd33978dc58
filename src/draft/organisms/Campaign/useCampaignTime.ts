import { useEffect, useReducer } from "react";
import { campaignTime } from "shared/campaign/campaignTime";
import type { CampaignRecord } from "stores";

/** The time of a campaign, drawn again when it changes, so that a page left open does not offer what is over. */
export function useCampaignTime(campaign: CampaignRecord) {
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  const time = campaignTime(campaign);
  useEffect(() => {
    const timer = setTimeout(redraw, time.changesIn);
    // Timers stand still while a phone sleeps.
    document.addEventListener("visibilitychange", redraw);
    return () => {
      clearTimeout(timer);
      document.removeEventListener("visibilitychange", redraw);
    };
  });
  return time;
}

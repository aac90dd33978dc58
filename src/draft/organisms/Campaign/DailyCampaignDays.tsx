import NumberedDots, { type DotLook } from "draft/atoms/NumberedDots";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { pastDays } from "shared/campaign/campaignTime";
import type { Participation } from "stores";

const LOOKS: Record<string, DotLook> = { achieved: "done", failed: "outlined" };

/** How each day of a daily target went. Until that is known the days stand there without a result. */
export const DailyCampaignDays = observer(function DailyCampaignDays({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  useEffect(() => {
    campaignUser.detail?.().catch(() => {});
  }, [campaignUser]);
  const days =
    campaignUser.detailResult ??
    pastDays(campaignUser.g("campaign")!).map((day) => ({ day, status: "neutral" }));
  return (
    <NumberedDots
      size={24}
      dots={days.map(({ day, status }) => ({ label: day, look: LOOKS[status] ?? "open" }))}
    />
  );
});

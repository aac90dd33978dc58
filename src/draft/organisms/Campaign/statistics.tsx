/*
 * Builds the figures that a campaign card shows until the participant is eligible. untilEligible
 * chooses by the kind of campaign: a ranking shows the position and the number of participants, a
 * campaign with targets only shows those reached, and any other shows a sales label. The last two
 * take their right side from earnings, while Participants loads its own count. Custom options of
 * the campaign can replace the label and the value on the right.
 */
import { CircularProgress } from "@mui/material";
import { UserStore, useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { type CardProps, hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import { resolvePosition, targetsOf, targetsReached } from "shared/campaign/progress";
import type { Participation } from "stores";
import type { Statistics } from "./CampaignStatsRow";

type Source = Pick<CardProps, "campaign" | "campaignUser">;

export const NO_TARGET =
  "Não existe meta definida para o seu usuário. Entre em contato com o anunciante da campanha";

/** How many take part. Managers are not told before they open the campaign. */
export const Participants = observer(function Participants({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const count = campaignUser.participantsCountResult;
  const { busy } = useLoad(() => {
    // Only a count of null is requested, so one that is already there, 0 included, is not loaded
    // again.
    const isNeeded = campaignUser.participantsCountResult === null && !campaignUser.g("isManager");
    return isNeeded ? campaignUser.participantsCount?.() : undefined;
  }, [campaignUser]);
  if (count != null) return <>{count.toLocaleString("pt-BR")}</>;
  return busy ? <CircularProgress size={24} aria-label="Carregando..." /> : "-";
});

/** The points earned, provisional until the participant is eligible. */
export function earnings(
  { campaign, campaignUser }: Source,
  isEligible = campaignUser.g("eligible"),
): Statistics {
  const { customRightLabel, customRightValue } = campaign.customOptions ?? {};
  // An empty custom label gives way to the standard one, but a custom value of 0 or an empty text
  // stays, since only null and undefined are replaced.
  return {
    rightLabel: customRightLabel || (isEligible ? "Acúmulo" : "Provisionado"),
    rightValue: customRightValue ?? campaignUser.g("reward"),
    highlightRight: !isEligible,
  };
}

/** What the card of any type shows until the participant is eligible. */
export function untilEligible(source: Source): Statistics {
  const { campaign, campaignUser } = source;
  const { customRightLabel, customRightValue, overrideSalesLabel } = campaign.customOptions ?? {};
  const { eligible, isManager, reward } = campaignUser.attributes;
  // Only an empty list blocks the card; a list that is undefined gives no message.
  const blockMessage = targetsOf(campaignUser)?.length === 0 ? NO_TARGET : undefined;

  if (isRanking(campaign)) {
    return {
      centerLabel: "Posição",
      centerValue: resolvePosition(campaignUser),
      rightLabel: customRightLabel || "Participando",
      rightValue: customRightValue ?? <Participants campaignUser={campaignUser} />,
      blockMessage,
    };
  }
  // A manager logged into this realm sees the points as earned, not as provisional, even without
  // being eligible.
  const right = earnings(source, eligible || (isManager && UserStore.logged?.realm === "melvo_campanhas"));
  if (hasTargetOnly(campaign)) {
    // A reward of exactly 0 hides the right side unless a custom label asks for it; spreading
    // false adds no keys.
    const showsRight = customRightLabel || reward !== 0;
    return {
      centerLabel: "Progresso",
      centerValue: targetsReached(campaignUser),
      ...(showsRight && right),
      blockMessage,
    };
  }
  return { centerLabel: overrideSalesLabel || "Vendas", ...right, blockMessage };
}

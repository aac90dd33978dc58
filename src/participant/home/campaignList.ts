import { CAMPAIGN_USER_STATUS, type CampaignBanner, type CampaignModel, type Participation } from "stores";

/** What a participant joined under one banner. */
export interface CampaignBannerGroup {
  id: number;
  banner?: CampaignBanner | null;
  campaigns: Participation[];
  /** The one budget that all campaigns of the group draw on. */
  budget?: { id: number };
}

/** Sorts the participations as the home shows them, without making records of those that are not drawn yet. */
export function groupCampaigns(participations: Participation[]) {
  const joined: Participation[] = [];
  const rejected: Participation[] = [];
  const groups = new Map<number, CampaignBannerGroup>();
  for (const participation of participations) {
    const id = participation.peek("campaign.campaignBannerId");
    if (participation.peek("campaignUserStatusId") === CAMPAIGN_USER_STATUS.rejected)
      rejected.push(participation);
    else if (!id) joined.push(participation);
    else if (groups.has(id)) groups.get(id)!.campaigns.push(participation);
    else
      groups.set(id, {
        id,
        banner: participation.peek("campaign.campaignBanner"),
        campaigns: [participation],
      });
  }
  for (const group of groups.values()) group.budget = commonBudget(group.campaigns);
  return { joined, rejected, bannerGroups: [...groups.values()].sort((a, b) => a.id - b.id) };
}

function commonBudget(campaigns: Participation[]) {
  const budgets = campaigns.map(
    (participation) => participation.peek("campaign.campaignBudgetLimitGroups")?.[0]?.budgetLimitGroup,
  );
  const [first] = budgets;
  return first && budgets.every((budget) => budget?.id === first.id) ? first : undefined;
}

/** The invitations that still wait for an answer: a new list of them arrives some time after each answer. */
export function openInvitations(invitations: CampaignModel[], participations: Participation[]) {
  const answered = new Set(participations.map((participation) => participation.peek("campaign.id")));
  return invitations.filter((invitation) => {
    const campaigns: { id: number }[] = invitation.peek("campaigns") ?? [invitation];
    return !campaigns.every(({ id }) => answered.has(id));
  });
}

import type { Database } from "../core/database.ts";
import type { Include } from "../core/filter.ts";
import type { Call } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { type Campaign, hasStarted, isRunning } from "../data/campaigns.ts";
import { audienceTest } from "../data/targets.ts";
import type { Participation } from "./history.ts";
import { planOf } from "./plans.ts";

const parts = { productTargets: { productTargetProducts: "product" } };
const day = 86_400_000;

/** The campaign as cards, terms and details show it to one person: only what concerns that person. */
export function campaignFor(db: Database, userId: number): Include {
  const storeId = db.by("sellers", "userId", userId)[0]?.storeId ?? 0;
  const only = (relation: string, where: object, include?: Include) => ({
    relation,
    scope: { where, include },
  });
  return [
    "campaignType",
    "campaignInput",
    "rule",
    "audience",
    { campaignBanner: "rule", campaignBudgetLimitGroups: "budgetLimitGroup" },
    { relation: "company", scope: { include: { consent: only("userConsents", { userId }) } } },
    { productCampaigns: productLine },
    { rankingConfig: { rankingAwardGroup: { rankingAwards: { awardOption: "award" } } } },
    { campaignElements: only("campaignElementData", { userId }) },
    {
      targetGroups: [
        "targetType",
        "targetCalculationMethod",
        { target: parts },
        only("targetUsers", { userId }, { target: parts }),
        only("targetStores", { storeId }, { target: parts }),
      ],
    },
  ];
}

/** A product in a campaign, with what it brings to whom. */
export const productLine: Include = [
  "productBoosts",
  { product: "productCategory" },
  {
    productCampaignRewardDistributions: {
      rewardDistribution: { rewardDistributionDetails: "rewardDistributionTarget" },
    },
  },
];

const isShownIn = (campaign: Campaign, realm: { name: string }) =>
  !campaign.realm || campaign.realm === realm.name;

/** The office has cancelled the rejection: the participant is asked once more. */
const isAskedAgain = ({ campaignUserStatusId, rejectionDate }: Participation) =>
  campaignUserStatusId === 1 && Boolean(rejectionDate);

/** The participations of a user; ended campaigns stay for a week. */
export function participationsOf(
  { db, realm }: Pick<Call, "db" | "realm">,
  userId: number,
  now = wallClock(),
) {
  const since = new Date(Date.parse(now) - 7 * day).toISOString();
  const shown = db
    .by("campaign-users", "userId", userId)
    .filter((participation) => {
      const { campaignId, campaignUserStatusId } = participation;
      if (isAskedAgain(participation)) return false;
      const campaign = db.find("campaigns", campaignId)!;
      const isCurrent = campaignUserStatusId === 1 ? campaign.campaignEnd >= since : isRunning(campaign, now);
      return campaign.enabled && hasStarted(campaign, now) && isCurrent && isShownIn(campaign, realm);
    })
    .map(({ id }) => id);
  return db.list("campaign-users", {
    where: { id: { inq: shown } },
    include: [
      { campaign: campaignFor(db, userId) },
      "campaignUserStatus",
      "campaignUserStatusDetail",
      { sales: "validation" },
    ],
    order: "campaign.displayOrder, id",
  });
}

/** Invitations, or participations: those of one banner come together. */
export function byBanner(rows: any[]) {
  const banners = new Map<number, { banner: any; campaigns: any[] }>();
  const single = rows.filter((row) => {
    const { campaignBannerId: id, campaignBanner: banner } = row.campaign ?? row;
    if (id) banners.set(id, { banner, campaigns: [...(banners.get(id)?.campaigns ?? []), row] });
    return !id;
  });
  return [...banners.values(), ...single];
}

/** The home of the README's seller begins with two invitations, not with all kinds. */
function isSpared(userId: number, campaignId: number) {
  const { answer, greets } = planOf(campaignId);
  return userId === 1 && answer === "invited" && !greets;
}

/** The campaigns that wait for the answer of a user. */
export function invitationsOf(
  { db, realm }: Pick<Call, "db" | "realm">,
  user: any,
  now = wallClock(),
): Campaign[] {
  if (!db.by("sellers", "userId", user.id)[0]) return [];
  const answers = db.by("campaign-users", "userId", user.id).filter((answer) => !isAskedAgain(answer));
  const answered = new Set(answers.map(({ campaignId }) => campaignId));
  return db
    .rows("campaigns")
    .filter(
      (campaign) =>
        isRunning(campaign, now) &&
        !answered.has(campaign.id) &&
        !isSpared(user.id, campaign.id) &&
        isShownIn(campaign, realm) &&
        (!user.isManager || campaign.availableToManagers) &&
        audienceTest(db, campaign.audienceId)(user),
    );
}

/** The office previews an invitation as the participation that it would become; its id tells whose and where. */
export const foreseenId = (userId: number, campaignId: number) => -(userId * 10_000 + campaignId);

export const foreseen = (id: number) => ({
  id,
  userId: Math.trunc(-id / 10_000),
  campaignId: -id % 10_000,
  agreementDate: null,
  count: 0,
  countPre: 0,
  balance: 0,
  reward: 0,
});

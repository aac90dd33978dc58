/*
 * Computes what sales are worth and how far participants have come, from the sales, targets and
 * quiz tries in the database. A sale gets its reward from rewardOf; figuresOf sums these per
 * participation, and withFigures adds target progress and ranking positions. progressOf and
 * productTargetsOf load their groups and parts once and return a function to apply to many
 * participants. Nothing is stored until recount writes the changed fields back.
 */
import type { Database } from "../core/database.ts";
import { cents } from "../core/ledger.ts";
import { wallClock } from "../core/seed.ts";
import { type Campaign, isRanking } from "../data/campaigns.ts";
import type { Participation, Sale } from "./history.ts";

/** What a sale is worth to the seller: the share in the distributions of its product. In a ranking they do not count. */
export function rewardOf(db: Database, sale: Sale): number {
  // The unit comes from the distributions, else from the product line, else from the fixed reward
  // of the campaign, else it is 0. A unit of 10 with a boost of 1.5 and quantity 2 gives 30. The
  // boost is the one recorded on the sale, whatever runs now.
  const line = db.find("product-campaigns", sale.productCampaignId);
  const campaign = db.find("campaigns", sale.campaignId);
  // A share with reward 0 is still an object and wins over the line; just undefined, for a product
  // without distributions, falls through.
  const share = campaign && isRanking(campaign) ? undefined : shareOf(db, sale, 1);
  const unit = share ? share.reward : line?.reward;
  const rate = db.find("product-boosts", sale.productBoostId)?.rate ?? 1;
  return cents((unit ?? campaign?.fixedReward ?? 0) * rate * sale.quantity);
}

/** What the distributions of the sold product, if it has any, give to sellers (1) or to the managers of shops (3). */
export function shareOf(db: Database, sale: Sale | undefined, target: number) {
  // Takes at most one detail per distribution for the target and adds them up, so two
  // distributions of 6 and 4 give 10, while detailId names the first.
  const links = db.by("product-campaign-reward-distributions", "productCampaignId", sale?.productCampaignId);
  if (links.length === 0) return undefined;
  const details = links.flatMap(({ rewardDistributionId }) =>
    db
      .by("reward-distribution-details", "rewardDistributionId", rewardDistributionId)
      .filter(({ rewardDistributionTargetId }) => rewardDistributionTargetId === target)
      .slice(0, 1),
  );
  return { reward: details.reduce((sum, { reward }) => sum + reward, 0), detailId: details[0]?.id };
}

/** What multiplies the points of a product that is sold at this instant. */
export function boostAt(db: Database, productCampaignId: number | undefined, instant?: string) {
  // Start and end are compared as text with the wall clock, so they must share its layout. Both
  // ends are included, and the first matching boost wins.
  const now = wallClock(instant);
  return db
    .by("product-boosts", "productCampaignId", productCampaignId)
    .find(({ boostStart, boostEnd }) => boostStart <= now && boostEnd >= now);
}

/**
 * Rounds once, after adding, so that rounding does not pile up over many sales.
 */
const total = (sales: readonly Sale[], value: (sale: Sale) => number) =>
  cents(sales.reduce((sum, sale) => sum + value(sale), 0));
const pieces = (sale: Sale) => sale.quantity;
/**
 * A sale without a price adds nothing to the turnover.
 */
const turnover = (sale: Sale) => (sale.price ?? 0) * sale.quantity;
const approved = (sales: readonly Sale[]) => sales.filter(({ statusId }) => statusId === 2);

/** Tells how far participants are from each target of the campaign; targets that nobody set are left out. */
export function progressOf(db: Database, campaignId: number) {
  const links = db.by("campaign-target-groups", "campaignId", campaignId);
  const groups = db.list("target-groups", {
    where: { id: { inq: links.map(({ targetGroupId }) => targetGroupId) } },
    include: ["targetType", "targetCalculationMethod"],
  });
  // Holds the function that productTargetsOf returns for a target, so its parts are loaded once
  // and not again for each participant.
  const salesByProduct = new Map<number, ReturnType<typeof productTargetsOf>>();
  const partsOf = (targetId: number) => {
    const parts = salesByProduct.get(targetId) ?? productTargetsOf(db, targetId);
    salesByProduct.set(targetId, parts);
    return parts;
  };

  // Takes the id of the participation and the user: own sales are found by the first, store and
  // personal targets through the second.
  return ({ id, userId }: { id: number; userId: number }) => {
    const storeId = db.by("sellers", "userId", userId)[0]?.storeId;
    return groups.flatMap((group) => {
      // In a LOJA group the target belongs to the store and the sales of all its sellers in the
      // campaign count towards it.
      const isShared = group.targetType.key === "LOJA";
      const given = isShared
        ? db.by("target-stores", "targetGroupId", group.id).find((target) => target.storeId === storeId)
        : db.by("target-users", "targetGroupId", group.id).find((target) => target.userId === userId);
      // A target given to this store or user goes before the default of the group.
      const target = db.find("targets", given?.targetId ?? group.targetId);
      if (!target) return [];
      const sales = approved(
        isShared
          ? db.by("sales", "campaignId", campaignId).filter((sale) => sale.storeId === storeId)
          : db.by("sales", "campaignUserId", id),
      );
      const productTargets = partsOf(target.id)(sales);
      const amount = productTargets.reduce((sum, part) => sum + part.target, 0);
      const [count, sumPrice] = [total(sales, pieces), total(sales, turnover)];
      const isFinancial = group.targetCalculationMethod.key.includes("FINANCIAL");
      const reached = isFinancial ? sumPrice : count;
      // A circular target starts over once reached: 25 of 10 shows current 5, multiplier 2 and
      // rate 0.5, and still counts as achieved.
      const current = group.isCircular ? reached % amount : reached;
      return [
        {
          id: target.id,
          targetGroup: group,
          notDefined: amount === 0,
          current,
          target: amount,
          productTargets,
          handcap: null,
          label: group.label,
          isFinancial,
          achieved: reached >= amount,
          reward: target.reward,
          circularMultiplier: group.isCircular ? Math.floor(reached / amount) : 0,
          rate: amount > 0 ? Math.min(1, cents(current / amount)) : 0,
          count,
          sumPrice,
          targetRanges: target.targetRanges,
        },
      ];
    });
  };
}

/** The products that count for a target, with what was sold of them. */
export function productTargetsOf(db: Database, targetId: number) {
  const parts = db.list("product-targets", {
    where: { targetId },
    include: { productTargetProducts: "product" },
  });
  return (sales: readonly Sale[]) =>
    parts.map((part) => {
      // Sales match by product, not by line, so a sale can count in several parts that list its
      // product.
      const counted = approved(sales).filter(({ productCampaignId }) => {
        const line = db.find("product-campaigns", productCampaignId);
        return part.productTargetProducts.some(({ productId }: any) => productId === line?.productId);
      });
      return { ...part, sales: total(counted, pieces) };
    });
}

/** The counters that cards, rankings and the lists of the office show of the participants of a campaign. */
export function withFigures(db: Database, campaign: Campaign, participations: readonly Participation[]) {
  // Without eligibility there are no targets to load, and figuresOf treats everybody as eligible.
  const progress = campaign.hasEligibility ? progressOf(db, campaign.id) : () => [];
  const rows = participations.map((participation) => ({
    ...participation,
    ...figuresOf(db, campaign, participation, progress(participation)),
  }));
  // Other campaigns keep the null positions that figuresOf set.
  if (!isRanking(campaign)) return rows;
  // In a ranking of stores everybody competes with the points of the whole store.
  const competitor = ({ id, userId }: (typeof rows)[number]) =>
    campaign.campaignTypeId === 12 ? db.by("sellers", "userId", userId)[0]?.storeId : id;
  const active = rows.filter(({ campaignUserStatusId }) => campaignUserStatusId === 1);
  const scores = new Map<number, number>();
  // Members of one store share a key, so 30 and 20 points make 50 for both. Participations that
  // are not active add nothing.
  for (const row of active) scores.set(competitor(row), (scores.get(competitor(row)) ?? 0) + row.reward);
  // The set keeps a store from taking several places. Equal scores keep the order of the rows and
  // get different positions.
  const order = (among: typeof rows) =>
    [...new Set(among.map(competitor))].sort((a, b) => scores.get(b)! - scores.get(a)!);
  // Both orders use the same scores; a store enters the eligible one as soon as one active member
  // is eligible, with its full points.
  const [eligible, all] = [order(active.filter((row) => row.eligible)), order(active)];
  return rows.map((row) => ({
    ...row,
    rankingResult: scores.get(competitor(row)) ?? 0,
    position: eligible.indexOf(competitor(row)) + 1 || null,
    positionAll: all.indexOf(competitor(row)) + 1 || null,
  }));
}

function figuresOf(
  db: Database,
  campaign: Campaign,
  participation: Participation,
  targets: { achieved: boolean; target: number }[],
) {
  const sales = db.by("sales", "campaignUserId", participation.id);
  const tries = db.by("quiz-tries", "campaignUserId", participation.id);
  const valid = approved(sales);
  const passed = tries.filter((quizTry) => quizTry.approved);
  // every() is true for an empty list, so the length check is what keeps a campaign with
  // eligibility but no targets from making everybody eligible.
  const eligible =
    !campaign.hasEligibility || (targets.length > 0 && targets.every(({ achieved }) => achieved));
  // Of the passed tries the first one alone pays, though count includes all of them. Points show
  // in reward even when balance is 0 for lack of eligibility.
  const points = total(valid, (sale) => rewardOf(db, sale)) + (passed[0]?.reward ?? 0);
  return {
    count: total(valid, pieces) + passed.length,
    countPre: total(sales, pieces) + tries.length,
    countProcessing: sales.filter(({ statusId }) => statusId === 1).length,
    sumPrice: total(valid, turnover),
    reward: points,
    balance: eligible ? points : 0,
    target: targets[0]?.target ?? 0,
    eligible,
    rankingResult: null as number | null,
    position: null as number | null,
    positionAll: null as number | null,
  };
}

/** Counts a campaign anew after a change to its sales. */
export function recount(db: Database, campaignId: number) {
  const campaign = db.find("campaigns", campaignId)!;
  const before = db.by("campaign-users", "campaignId", campaignId);
  // withFigures keeps the order and number of rows, which is why the index finds the earlier row
  // in before.
  for (const [i, row] of withFigures(db, campaign, before).entries()) {
    // Compares with !==, so unchanged rows cause no update.
    const changed = Object.entries(row).filter(([field, value]) => before[i]![field] !== value);
    if (changed.length > 0) db.update("campaign-users", row.id, Object.fromEntries(changed));
  }
}

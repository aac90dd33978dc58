import type { Database } from "../core/database.ts";
import { cents } from "../core/ledger.ts";
import { type Campaign, isRanking } from "../data/campaigns.ts";
import type { Participation, Sale } from "./history.ts";

/** What a sale is worth to the seller. */
export function rewardOf(db: Database, sale: Sale): number {
  const line = db.find("product-campaigns", sale.productCampaignId);
  const rate = db.find("product-boosts", sale.productBoostId)?.rate ?? 1;
  return cents(
    (line?.reward ?? db.find("campaigns", sale.campaignId)?.fixedReward ?? 0) * rate * sale.quantity,
  );
}

const total = (sales: readonly Sale[], value: (sale: Sale) => number) =>
  cents(sales.reduce((sum, sale) => sum + value(sale), 0));
const pieces = (sale: Sale) => sale.quantity;
const turnover = (sale: Sale) => (sale.price ?? 0) * sale.quantity;
const approved = (sales: readonly Sale[]) => sales.filter(({ statusId }) => statusId === 2);

/** How far a participant is from each target of the campaign; targets that nobody set are left out. */
export function progressOf(db: Database, { id, userId, campaignId }: Participation) {
  const storeId = db.by("sellers", "userId", userId)[0]?.storeId;
  return db.by("campaign-target-groups", "campaignId", campaignId).flatMap(({ targetGroupId }) => {
    const [group] = db.list("target-groups", {
      where: { id: targetGroupId },
      include: ["targetType", "targetCalculationMethod"],
    });
    const { key: method } = group.targetCalculationMethod;
    const isShared = group.targetType.key === "LOJA";
    const given = isShared
      ? db.by("target-stores", "targetGroupId", targetGroupId).find((target) => target.storeId === storeId)
      : db.by("target-users", "targetGroupId", targetGroupId).find((target) => target.userId === userId);
    const target = db.find("targets", given?.targetId ?? group.targetId);
    if (!target) return [];
    const sales = approved(
      isShared
        ? db.by("sales", "campaignId", campaignId).filter((sale) => sale.storeId === storeId)
        : db.by("sales", "campaignUserId", id),
    );
    const productTargets = productTargetsOf(db, target.id, sales);
    const amount = productTargets.reduce((sum, part) => sum + part.target, 0);
    const [count, sumPrice] = [total(sales, pieces), total(sales, turnover)];
    const isFinancial = method.includes("FINANCIAL");
    const reached = isFinancial ? sumPrice : count;
    const current = group.isCircular ? reached % amount : reached;
    return [
      {
        id: target.id,
        targetGroup: group,
        notDefined: false,
        current,
        target: amount,
        productTargets,
        handcap: null,
        label: group.label,
        isFinancial,
        achieved: reached >= amount,
        reward: target.reward,
        circularMultiplier: group.isCircular ? Math.floor(reached / amount) : 0,
        rate: Math.min(1, cents(current / amount)),
        count,
        sumPrice,
        targetRanges: target.targetRanges,
      },
    ];
  });
}

export const productTargetsOf = (db: Database, targetId: number, sales: readonly Sale[]) =>
  db
    .list("product-targets", { where: { targetId }, include: { productTargetProducts: "product" } })
    .map((part) => {
      const products = new Set(part.productTargetProducts.map(({ productId }: any) => productId));
      const counted = approved(sales).filter(({ productCampaignId }) =>
        products.has(db.find("product-campaigns", productCampaignId)?.productId),
      );
      return { ...part, sales: total(counted, pieces) };
    });

/** The counters that cards, rankings and the lists of the office show of the participants of a campaign. */
export function withFigures(db: Database, campaign: Campaign, participations: readonly Participation[]) {
  const rows = participations.map((participation) => ({
    ...participation,
    ...figuresOf(db, campaign, participation),
  }));
  if (!isRanking(campaign)) return rows;
  const scores = scoresOf(db, campaign, rows);
  const place = (among: typeof rows) => {
    const order = [...new Set(among.map(({ id }) => scores.get(id)!))].sort((a, b) => b - a);
    return new Map(among.map(({ id }) => [id, order.indexOf(scores.get(id)!) + 1]));
  };
  const active = rows.filter(({ campaignUserStatusId }) => campaignUserStatusId === 1);
  const [positions, all] = [place(active.filter(({ eligible }) => eligible)), place(active)];
  return rows.map((row) => ({
    ...row,
    rankingResult: scores.get(row.id)!,
    position: positions.get(row.id) ?? null,
    positionAll: all.get(row.id) ?? null,
  }));
}

/** In a ranking of stores everybody has the points of the own store. */
function scoresOf(
  db: Database,
  campaign: Campaign,
  rows: readonly { id: number; userId: number; balance: number; reward: number }[],
) {
  const points = rows.map(({ id, userId, reward }) => ({
    id,
    reward,
    storeId: campaign.campaignTypeId === 12 ? db.by("sellers", "userId", userId)[0]?.storeId : id,
  }));
  const sums = new Map<number, number>();
  for (const { storeId, reward } of points) sums.set(storeId, (sums.get(storeId) ?? 0) + reward);
  return new Map(points.map(({ id, storeId }) => [id, sums.get(storeId)!]));
}

function figuresOf(db: Database, campaign: Campaign, participation: Participation) {
  const sales = db.by("sales", "campaignUserId", participation.id);
  const tries = db.by("quiz-tries", "campaignUserId", participation.id);
  const valid = approved(sales);
  const passed = tries.filter((quizTry) => quizTry.approved);
  const targets = campaign.hasEligibility ? progressOf(db, participation) : [];
  const eligible =
    !campaign.hasEligibility || (targets.length > 0 && targets.every(({ achieved }) => achieved));
  const points = total(valid, (sale) => rewardOf(db, sale)) + (passed[0]?.reward ?? 0);
  return {
    count: total(valid, pieces) + passed.length,
    countPre: sales.length + tries.length,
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
  for (const [i, row] of withFigures(db, campaign, before).entries()) {
    const changed = Object.entries(row).filter(([field, value]) => before[i]![field] !== value);
    if (changed.length > 0) db.update("campaign-users", row.id, Object.fromEntries(changed));
  }
}

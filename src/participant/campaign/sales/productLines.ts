import { isSecret, moment, wallClock } from "shared/campaign/campaignTime";
import { sumOf } from "shared/sumOf";
import {
  type CampaignUser,
  type ProductBoost,
  type ProductCampaign,
  type RewardDistributionDetail,
  SALE_STATUS,
  type Sale,
} from "stores";

/** A product of a campaign with the sales that count for the reader, and the points that each unit brings. */
export interface ProductLine {
  productCampaign: ProductCampaign;
  sales: Sale[];
  reward: number;
}

/** The lines of a participant, and how many sales do not count, or not yet. */
export function sellerLines(products: ProductCampaign[], isRanking: boolean) {
  let countProcessing = 0;
  const lines = products.map((productCampaign): ProductLine => {
    const { reward, productCampaignRewardDistributions } = productCampaign;
    const sales = productCampaign.sales ?? [];
    const approved = sales.filter(({ validation }) => validation?.statusId === SALE_STATUS.approved);
    countProcessing += sales.length - approved.length;
    return {
      productCampaign,
      sales: approved,
      // What is not distributed goes to the seller alone.
      reward:
        isRanking || !productCampaignRewardDistributions?.length
          ? reward
          : rewardShare(
              productCampaign,
              ({ rewardDistributionTarget }) => rewardDistributionTarget?.key === "SELLER",
            ),
    };
  });
  return { lines, countProcessing };
}

export function managerLines(
  products: ProductCampaign[],
  { managerKind, managerLevel }: Pick<CampaignUser, "managerKind" | "managerLevel">,
): ProductLine[] {
  return products.map((productCampaign) => ({
    productCampaign: {
      ...productCampaign,
      productBoosts: productCampaign.productBoosts?.map((boost) => ({
        ...boost,
        rate: boost.onlySeller ? 1 : boost.rate,
      })),
    },
    sales: productCampaign.sales ?? [],
    reward: rewardShare(
      productCampaign,
      ({ rewardDistributionTarget, targetConfig }) =>
        rewardDistributionTarget?.key === managerKind &&
        targetConfig &&
        // Either may be a number or text.
        String(targetConfig.level) === String(managerLevel),
    ),
  }));
}

/** Each distribution pays the first share that fits, and no other. */
function rewardShare(
  { productCampaignRewardDistributions }: ProductCampaign,
  fits: (detail: RewardDistributionDetail) => unknown,
) {
  return sumOf(
    productCampaignRewardDistributions,
    ({ rewardDistribution }) => rewardDistribution?.rewardDistributionDetails?.find(fits)?.reward,
  );
}

/** By category; those without one, or whose category has no name, last. */
export function groupLines<Line extends Pick<ProductLine, "productCampaign">>(lines: Line[]) {
  const groups = new Map<number, { title?: string; lines: Line[] }>();
  for (const line of lines) {
    const { productCategoryId, productCategory } = line.productCampaign.product ?? {};
    const title = productCategory?.name;
    const key = title ? Number(productCategoryId) : Number.POSITIVE_INFINITY;
    if (!groups.has(key)) groups.set(key, { title: title || "Outros", lines: [] });
    groups.get(key)!.lines.push(line);
  }
  return [...groups].sort(([a], [b]) => a - b).map(([, group]) => group);
}

/** A row of the table: a product, or one of the periods in which it brings more. */
export interface ProductRow {
  id: string;
  productCampaign: ProductCampaign;
  boost?: ProductBoost;
  quantity: number;
  reward: number;
}

/** The product, followed by its boosts; what was sold during a boost counts there alone. */
export function productRows(
  { productCampaign, sales, reward }: ProductLine,
  now = wallClock(),
): ProductRow[] {
  const boosts = (productCampaign.productBoosts ?? []).flatMap((boost): ProductRow[] => {
    const boosted = sales.filter(({ productBoostId }) => productBoostId === boost.id);
    const isOver = moment(boost.boostEnd) <= now;
    if (isSecret(boost, now) || (isOver && boosted.length === 0)) return [];
    return [
      {
        id: `${productCampaign.id} ${boost.id}`,
        productCampaign,
        boost,
        quantity: sumQuantity(boosted),
        reward: reward * boost.rate,
      },
    ];
  });
  const quantity = boosts.reduce((rest, boost) => rest - boost.quantity, sumQuantity(sales));
  return [{ id: String(productCampaign.id), productCampaign, quantity, reward }, ...boosts];
}

const sumQuantity = (sales: Sale[]) => sumOf(sales, ({ quantity }) => quantity);

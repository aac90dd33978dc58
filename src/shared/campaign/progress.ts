import { figure, twoDecimals } from "@trevon/core";
import type { BudgetProgress, CampaignRecord, Participation, TargetProgress } from "stores";
import { sumOf } from "../sumOf";

/** The targets of a participant; null until they have arrived. */
export function targetsOf({ resolveTargetResult }: Participation): TargetProgress[] | null {
  return resolveTargetResult ? [resolveTargetResult].flat() : null;
}

/** "85%": how far the targets are reached on average. */
export function meanRate(targets: TargetProgress[] | null) {
  if (!targets?.length) return "-";
  const sum = sumOf(targets, ({ rate }) => rate);
  return `${Math.round((100 * sum) / targets.length).toLocaleString("pt-BR")}%`;
}

/** "85%" of the targets, once there is something to compare. */
export function targetsReached(campaignUser: Participation) {
  const { count, target } = campaignUser.attributes;
  return count && target ? meanRate(targetsOf(campaignUser)) : "-";
}

/** "3º", or "-" for who is not placed yet. */
export function resolvePosition(campaignUser: Participation) {
  const { position, positionAll } = campaignUser.attributes;
  const place = campaignUser.g("campaign.rankingConfig.showNotEligibleRanking") ? positionAll : position;
  return place ? `${place}º` : "-";
}

/** What the office shows of a campaign in place of the figures of its type. */
export const resumeFigures = ({ campaignElements }: CampaignRecord) =>
  (campaignElements ?? [])
    .filter(({ type, data }) => type === "RESUME" && data && data.showOnly !== "DETAIL")
    .map(({ data, campaignElementData }) => ({ ...data, ...campaignElementData?.[0]?.data }));

/** The figures of one target, as numbers for its bar and as texts. */
export function readTarget(item: TargetProgress) {
  const { targetGroup, productTargets, handcap, label, isFinancial } = item;
  const current = Number(item.current) || sumOf(productTargets, ({ sales }) => sales);
  const target = Number(item.target) || sumOf(productTargets, (product) => product.target);
  const isShare = targetGroup.targetCalculationMethod?.usePercentual && handcap;
  const format = Number.isInteger(target) ? figure : twoDecimals;
  return {
    current,
    target,
    currentText: format(current),
    targetText: format(isShare ? target * handcap : target),
    units: (label
      ? [label, `${label}s`]
      : isFinancial
        ? ["real", "reais"]
        : ["venda", "vendas"]) as readonly [string, string],
  };
}

/** What a budget shows; null for one without figures. */
export function readBudget({ indicatorRenderer, fromProvisioned, hideBudget, budgetItems }: BudgetProgress) {
  const item = budgetItems?.[0];
  if (!item) return null;
  const current = Number(item.current) || 0;
  const isProvisioned = fromProvisioned && Number(item.currentProvisioned) > current;
  const used = isProvisioned ? Math.min(item.currentProvisioned, item.target) : current;
  const total = Number(item.budget);
  const percent = Math.trunc((100 * used) / total);
  const texts = (amount: number, share: number) =>
    hideBudget ? total > 0 && `${share}%` : `${amount ? "R$ " : ""}${figure(amount)}/R$ ${figure(total)}`;

  if (indicatorRenderer !== "REGRESS_BAR") {
    return {
      current: item.isSoldOut ? total : used,
      target: total,
      indicatorText: " ",
      text: texts(used, percent),
    };
  }
  const rest = item.isSoldOut ? 0 : Math.max(total - used, 0);
  return {
    current: rest,
    target: total,
    indicatorText: rest ? " " : "O orçamento foi atingido.",
    text: texts(rest, rest && 100 - percent),
  };
}

/*
 * Picks the few labelled figures shown under a campaign's header. The choice goes from the special
 * to the general: figures configured in the campaign itself, then those for managers, then target
 * campaigns, rankings, and at last the campaign type. Small builders turn labels and amounts into
 * Statistic objects, deciding on plural, highlight and the provisional wording. Values that are
 * still to come are shown as a skeleton, which is why a value may be a React node.
 */
import { Skeleton, Typography } from "@mui/material";
import { type Flag, UserStore } from "@trevon/core";
import { CurrencyHandler, CustomRealmOptions } from "draft";
import type { Statistic } from "draft/molecules/CampaignSubheader";
import { pointsOrText } from "draft/organisms/Campaign/CampaignStatsRow";
import type { ReactNode } from "react";
import { hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import { resolvePosition, resumeFigures, targetsOf, targetsReached } from "shared/campaign/progress";
import { type CampaignRecord, campaignsStore, type Participation } from "stores";

/** Its managers answer for estate agencies in place of stores. */
export const ESTATE_AGENCIES = 1189;

/**
 * Without a logged user the comparison is with undefined, so the answer is false.
 */
export const isInRealm = (realm: string) => UserStore.logged?.realm === realm;

/** The figures that count in a campaign of this type, for a participant or for a manager. */
export function resolveSubheader(campaignUser: Participation): Statistic[] {
  const campaign = campaignUser.g("campaign")!;
  const figures = resumeFigures(campaign);
  // Configured figures replace all others, also for a manager: one RESUME element worth 4 gives
  // just "Pontos 4".
  if (figures.length > 0) return figures;
  if (campaignUser.g("isManager")) return managerFigures(campaignUser);

  const { customOptions, hasEligibility, rankingConfig } = campaign;
  const { count, countPre, balance, reward, eligible, rankingResult } = campaignUser.attributes;
  // Both conditions are needed here. Someone not eligible sees the reward of 60 as provisional if
  // the campaign has eligibility; otherwise the balance of 40 counts as accumulated. The target,
  // invite and quiz labels go by eligible alone.
  const isProvisional = hasEligibility && !eligible;

  if (hasTargetOnly(campaign)) {
    const { customRightLabel, customRightValue } = customOptions ?? {};
    const earned = points(reward, !eligible);
    // Label and value are overridden separately. An empty label falls back to the wallet's,
    // whereas a value falls back only on null or undefined, so a custom 0 is shown. The highlight
    // of the earned points stays either way.
    return [
      fixed("Progresso", resolveTargetProgress(campaignUser)),
      {
        ...earned,
        label: customRightLabel || earned.label,
        value: customRightValue == null ? earned.value : customValue(customRightValue),
      },
    ];
  }
  if (isRanking(campaign)) {
    // Only a missing count is pending; a count of 0 is shown as 0.
    const participants = campaignUser.participantsCountResult ?? <Pending />;
    const position = resolvePosition(campaignUser);
    if (isInRealm("tarvel")) {
      return [
        fixed("Pontos acumulados", count),
        fixed("Posição no Ranking", position),
        fixed("Participantes", participants),
      ];
    }
    return [
      fixed("Participando", participants),
      customOptions?.hideSalesCount
        ? fixed(rankingConfig?.extra?.pointsLabel || "Pontuação", rankingResult || "-")
        : sales(campaignUser),
      fixed("Posição", position),
    ];
  }
  switch (campaign.campaignType?.key) {
    case "CONVIDE_AMIGO":
      // The spread comes first, so that highlight: false wins over the highlight points() gives to
      // provisional amounts.
      return [counted("Convite", count), { ...points(balance, !eligible), highlight: false }];
    case "QUIZ":
      return [
        counted("Tentativa", countPre),
        counted("Sucesso", count),
        { ...points(isProvisional ? reward : balance, !eligible), highlight: false },
      ];
    // Also taken by a campaign without a type.
    default:
      return [
        products(campaign),
        sales(campaignUser),
        points(isProvisional ? reward : balance, isProvisional),
      ];
  }
}

function managerFigures(campaignUser: Participation) {
  const campaign = campaignUser.g("campaign")!;
  const { countStores, countSellers, balance, eligible } = campaignUser.attributes;
  if (!isInRealm("melvo_campanhas")) {
    return [
      products(campaign),
      counted("PDV", countStores),
      sales(campaignUser),
      counted("Vendedor", countSellers, "Vendedores"),
      points(balance, campaign.hasEligibility && !eligible),
    ];
  }
  const isAgencies = campaign.id === ESTATE_AGENCIES;
  // For campaign 1189 the labels become "Grupos" and "Imobiliária". A countStores of 0 is kept;
  // only a missing one falls back to the number of stores in campaignsStore.
  return [
    isAgencies ? { ...products(campaign), label: "Grupos" } : products(campaign),
    counted(isAgencies ? "Imobiliária" : "PDV", countStores ?? campaignsStore.storesResult.length),
    points(balance),
  ];
}

/**
 * The singular goes in together with the raw value, and the subheader picks the form: 1 gives
 * "Convite", 5 gives "Tentativas". An irregular plural such as "Vendedores" has to be passed
 * along.
 */
const counted = (label: string, value?: number | null, plural?: string): Statistic => ({
  label,
  value,
  plural,
});
/** The label is what it is, whatever the figure. */
const fixed = (label: string, value: ReactNode): Statistic => ({ label, value, noPluralize: true });

const products = ({ productCampaigns }: CampaignRecord) =>
  fixed("Produtos participantes", productCampaigns?.length ?? 0);
/** Under a label of the campaign's own, a seller's are counted as on the card: from their registration on. */
function sales(campaignUser: Participation) {
  const { isManager, count, countPre } = campaignUser.attributes;
  const label = campaignUser.g("campaign.customOptions.overrideSalesLabel");
  // With count 3 and countPre 5, a seller sees 5 under the label "Itens" but 3 under "Vendas
  // validadas". A manager gets count under either label.
  return fixed(label || "Vendas validadas", isManager || !label ? count : countPre);
}
const points = (amount?: number | null, isProvisional: Flag = false): Statistic => ({
  ...fixed(
    `${CustomRealmOptions.walletName()[0]} ${isProvisional ? "provisionados" : "acumulados"}`,
    <CurrencyHandler value={amount ?? 0} />,
  ),
  highlight: isProvisional,
});

function resolveTargetProgress(campaignUser: Participation) {
  const targets = targetsOf(campaignUser);
  if (!targets) return <Pending />;
  // The first target alone decides whether the campaign is circular; an empty list goes on to
  // targetsReached.
  return targets[0]?.targetGroup.isCircular ? campaignUser.g("count") : targetsReached(campaignUser);
}

function customValue(value: string | number | { label: string }) {
  // A string or number is formatted, "1500" becoming "1.500". The caller has to rule out null,
  // which typeof also reports as an object.
  if (typeof value !== "object") return pointsOrText(value);
  return (
    <Typography component="span" variant="body2" color="secondary">
      {value.label}
    </Typography>
  );
}

const Pending = () => <Skeleton width={40} aria-label="Carregando..." />;

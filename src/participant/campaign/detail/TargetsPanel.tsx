/*
 * Decides whether a participant sees targets at all, and in which state: a notice, placeholders or
 * cards. Managers, campaigns without eligibility and rankings that hide it get nothing. Targets
 * still unknown are kept apart from an empty list, since the notice sends people to the advertiser
 * and must not appear while loading.
 */
import { observer } from "mobx-react-lite";
import { hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import { targetsOf } from "shared/campaign/progress";
import type { Participation, TargetGroup } from "stores";
import { CardPlaceholder, Notice, Section } from "../Section";
import { TargetProgressCard } from "./TargetProgressCard";

/** What the participant has to reach. */
export const TargetsPanel = observer(function TargetsPanel({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const campaign = campaignUser.g("campaign")!;
  // The setting counts for rankings alone; other kinds of campaign are not affected by it.
  const isHidden = isRanking(campaign) && campaign.rankingConfig?.extra?.hideEligibility;
  if (campaignUser.g("isManager") || !campaign.hasEligibility || isHidden) return null;

  const eligibility = campaign.customOptions?.overrideEligibilityLabel || "Elegibilidade";
  const targets = targetsOf(campaignUser);
  if (targets?.length === 0) {
    return (
      <Section title={eligibility}>
        <Notice>
          Não existe meta definida para o seu usuário. Entre em contato com o anunciante da campanha.
        </Notice>
      </Section>
    );
  }
  // Until the targets are known, one placeholder stands for each visible group of the campaign, or
  // a single one if the groups are missing too. Hidden groups are left out in both branches, so
  // the number of cards does not jump because of them.
  const cards = targets
    ? targets
        .filter(({ targetGroup }) => isShown(targetGroup))
        .map((target, i) => <TargetProgressCard key={i} target={target} />)
    : (campaign.targetGroups?.filter(isShown) ?? [null]).map((_, i) => <CardPlaceholder key={i} />);
  // Reached when each target or group is hidden; without this a heading would stand over nothing.
  if (cards.length === 0) return null;
  return <Section title={hasTargetOnly(campaign) ? "Meta" : eligibility}>{cards}</Section>;
});

const isShown = ({ extra }: TargetGroup) => !extra?.hidden;

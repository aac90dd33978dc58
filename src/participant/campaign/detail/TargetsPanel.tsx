import { Paper, Skeleton, Stack } from "@mui/material";
import { observer } from "mobx-react-lite";
import type { Participation } from "stores";
import { hasTargetOnly, isRanking } from "../../../draft/organisms/Campaign/cardProps";
import { targetsOf } from "../../../draft/progress";
import { Notice, Section } from "./Section";
import { TargetProgressCard } from "./TargetProgressCard";

/** What the participant has to reach. */
export const TargetsPanel = observer(function TargetsPanel({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const campaign = campaignUser.g("campaign")!;
  const isHidden = isRanking(campaign) && campaign.rankingConfig?.extra?.hideEligibility;
  if (campaignUser.g("isManager") || !campaign.hasEligibility || isHidden) return null;

  const eligibility = campaign.customOptions?.overrideEligibilityLabel || "Elegibilidade";
  const title = hasTargetOnly(campaign) ? "Meta" : eligibility;
  const targets = targetsOf(campaignUser);
  if (!targets) {
    return (
      <Section title={title}>
        {(campaign.targetGroups ?? [null]).map((_, i) => (
          <TargetPlaceholder key={i} />
        ))}
      </Section>
    );
  }
  if (targets.length === 0) {
    return (
      <Section title={eligibility}>
        <Notice>
          Não existe meta definida para o seu usuário. Entre em contato com o anunciante da campanha.
        </Notice>
      </Section>
    );
  }
  const shown = targets.filter(({ targetGroup }) => !targetGroup.extra?.hidden);
  if (shown.length === 0) return null;
  return (
    <Section title={title}>
      {shown.map((target, i) => (
        <TargetProgressCard key={i} target={target} />
      ))}
    </Section>
  );
});

const TargetPlaceholder = () => (
  <Paper variant="outlined" sx={{ display: "flex", gap: 1.5, px: 2, py: 1.5 }}>
    <Skeleton variant="circular" width={40} height={40} />
    <Stack spacing={0.5} sx={{ flex: 1 }}>
      <Skeleton width="40%" />
      <Skeleton width="80%" />
      <Skeleton width="40%" />
    </Stack>
  </Paper>
);

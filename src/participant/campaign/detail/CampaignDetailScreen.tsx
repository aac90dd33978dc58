/*
 * Resolves the campaign in the route to a participation and hands that to the detail view, or
 * falls back to an outline or a message. The lookup reads the campaigns store during render, and
 * the observer wrapper draws the screen again when the observable data it read changes. So an
 * entry that arrives late replaces the placeholder without any effect here.
 */
import { Paper, Skeleton, Stack } from "@mui/material";
import { observer } from "mobx-react-lite";
import { campaignsStore } from "stores";
import { joinedCampaign, MissingCampaign, useCampaignId } from "../JoinedCampaign";
import { Page, Section } from "../Section";
import { CampaignDetail } from "./CampaignDetail";

/** A campaign, as the participant takes part in it or as the manager answers for it. */
export const CampaignDetailScreen = observer(function CampaignDetailScreen() {
  const id = useCampaignId();
  // The participant's own entry wins; the manager's list is searched when there is none. When
  // neither has the id, find yields undefined and MissingCampaign is drawn instead.
  const campaignUser =
    joinedCampaign(id) ?? campaignsStore.managerAvailableResult.find((one) => one.g("campaignId") === id);
  return campaignUser ? (
    <CampaignDetail campaignUser={campaignUser} />
  ) : (
    <MissingCampaign placeholder={<DetailPlaceholder />} />
  );
});

/** What every campaign has, in outline. */
const DetailPlaceholder = () => (
  <Page>
    <Paper
      variant="outlined"
      role="progressbar"
      aria-label="Carregando a campanha"
      sx={{ display: "flex", gap: 2, p: 2 }}
    >
      <Skeleton variant="rounded" width={80} height={80} />
      <Stack sx={{ flex: 1 }}>
        <Skeleton width="70%" height={24} />
        {[0, 1, 2, 3, 4].map((line) => (
          <Skeleton key={line} width="50%" height={20} />
        ))}
      </Stack>
    </Paper>
    <Section title="Resumo">
      <Paper variant="outlined" sx={{ display: "flex", justifyContent: "space-evenly", p: 1 }}>
        {[0, 1, 2].map((box) => (
          <Skeleton key={box} variant="rounded" width={99} height={59} />
        ))}
      </Paper>
    </Section>
  </Page>
);

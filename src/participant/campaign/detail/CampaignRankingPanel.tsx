/*
 * Shows the participant's own position, the first five rows of a ranking and, in a dialog, the
 * complete list. Two separate loads feed the two tables: the short one follows the panel, the long
 * one waits until the dialog is opened. Both take the same eligibility choice from the switch, so
 * panel and dialog describe the same group of competitors.
 */
import AccountCircle from "@mui/icons-material/AccountCircle";
import Storefront from "@mui/icons-material/Storefront";
import { Typography } from "@mui/material";
import { UserStore, useLoad } from "@trevon/core";
import { InfoDialog, RetryAlert, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { resolvePosition } from "shared/campaign/progress";
import { CAMPAIGN_TYPE, campaignsStore, type Participation, type RankingRow } from "stores";
import { Section } from "../Section";
import { DetailTableFrame } from "./DetailTableFrame";
import { RankingTable } from "./RankingTable";

interface Props {
  campaignUser: Participation;
  /** Leaves only the participant's own place. */
  hideRankingTable?: boolean;
}

/** Where the participant stands among the others. */
export const CampaignRankingPanel = observer(function CampaignRankingPanel({
  campaignUser,
  hideRankingTable,
}: Props) {
  const [modal, setModal] = useState(false);
  const [rankingAll, setRankingAll] = useState(true);
  const { campaignId, campaign } = campaignUser.attributes;
  const { showNotEligibleRanking, instructions, scoreLabel } = campaign?.rankingConfig ?? {};

  // Both have to hold: with showNotEligibleRanking unset, the result is false even though the
  // switch starts as true. Being in both dependency lists, a change of it asks for the rankings
  // again.
  const all = Boolean(rankingAll && showNotEligibleRanking);
  const isManager = Boolean(UserStore.logged?.isManager);
  // The loader returns undefined where the table is hidden, so no ranking is requested for rows
  // that would never be drawn.
  const resume = useLoad(
    () => (hideRankingTable ? undefined : campaignsStore.ranking(campaignId, true, isManager, all)),
    [campaignId, isManager, all, hideRankingTable],
  );
  // Tied to modal, so the long list is requested on opening the dialog and not with the page.
  const complete = useLoad(
    () => (modal ? campaignsStore.ranking(campaignId, false, isManager, all) : undefined),
    [campaignId, isManager, all, modal],
  );

  // Has to stay below the hooks above, since React needs the same hooks in the same order on each
  // render. Without table and instructions at most the heading remains.
  if (hideRankingTable && !instructions) return !!showNotEligibleRanking && <Section title="Ranking" />;
  const isOfStores = campaign?.campaignTypeId === CAMPAIGN_TYPE.storeRanking;
  // Shared by panel and dialog. The suffix turns "Loja" into "Lojas" and "Usuário" into "Usuários"
  // for the dialog's column title.
  const table = (rows: RankingRow[] | undefined, busy: boolean, plural = "") => (
    <RankingTable
      rows={rows}
      busy={busy}
      name={(isOfStores ? "Loja" : "Usuário") + plural}
      score={scoreLabel}
      Icon={isOfStores ? Storefront : AccountCircle}
    />
  );
  return (
    <Section
      title={!!showNotEligibleRanking && "Ranking"}
      action={
        !hideRankingTable && (
          <Switch
            size="small"
            fullWidth={false}
            label={<Typography variant="body2">Mostrar não elegíveis</Typography>}
            checked={rankingAll}
            onChange={setRankingAll}
          />
        )
      }
    >
      <DetailTableFrame
        positionDetail={
          instructions ? { position: resolvePosition(campaignUser), message: instructions } : undefined
        }
        showMore={hideRankingTable ? undefined : () => setModal(true)}
      >
        {!hideRankingTable && table(resume.answer?.slice(0, 5), resume.busy)}
      </DetailTableFrame>
      <InfoDialog open={modal} title="Ranking" onClose={() => setModal(false)}>
        {complete.errorMessage ? (
          <RetryAlert message={complete.errorMessage} onRetry={complete.reload} />
        ) : (
          table(complete.answer, complete.busy, "s")
        )}
      </InfoDialog>
    </Section>
  );
});

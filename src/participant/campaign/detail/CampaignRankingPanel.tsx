import AccountCircle from "@mui/icons-material/AccountCircle";
import Storefront from "@mui/icons-material/Storefront";
import { Alert, Button, LinearProgress, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { Dialog, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { campaignsStore, type Participation, type RankingRow } from "stores";
import { makeStyles } from "tss-react/mui";
import { handleRetry, useLoad } from "../useLoad";
import { DetailTableFrame } from "./DetailTableFrame";
import { RankingTable } from "./RankingTable";
import { Section } from "./Section";
import { resolvePosition } from "./summary";

interface Props {
  campaignUser: Participation;
  /** Leaves only the participant's own place. */
  hideRankingTable?: boolean;
}

const STORE_RANKING = 12;

const useStyles = makeStyles()({ busy: { position: "absolute", top: 0, left: 0, right: 0 } });

/** Where the participant stands among the others. */
export const CampaignRankingPanel = observer(function CampaignRankingPanel({
  campaignUser,
  hideRankingTable,
}: Props) {
  const { classes } = useStyles();
  const [modal, setModal] = useState(false);
  const [rankingAll, setRankingAll] = useState(true);
  const { campaignId, campaign } = campaignUser.attributes;
  const { showNotEligibleRanking, instructions, scoreLabel } = campaign?.rankingConfig ?? {};

  const all = Boolean(rankingAll && showNotEligibleRanking);
  const fetch = (isResume: boolean) =>
    campaignsStore.ranking(campaignId, isResume, Boolean(UserStore.logged?.isManager), all);
  const resume = useLoad(() => (hideRankingTable ? undefined : fetch(true)), [campaignId, all]);
  const complete = useLoad(() => (modal ? fetch(false) : undefined), [campaignId, all, modal]);

  if (hideRankingTable && !instructions) return null;
  const isOfStores = campaign?.campaignTypeId === STORE_RANKING;
  const table = (rows?: RankingRow[], plural = "") => (
    <RankingTable
      rows={rows}
      name={(isOfStores ? "Loja" : "Usuário") + plural}
      score={scoreLabel}
      Icon={isOfStores ? Storefront : AccountCircle}
    />
  );
  return (
    <Section
      title={showNotEligibleRanking && "Ranking"}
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
        {resume.loaded && resume.busy && <LinearProgress className={classes.busy} />}
        {!hideRankingTable && table(resume.answer?.slice(0, 5))}
      </DetailTableFrame>
      <Dialog
        open={modal}
        title="Ranking"
        fullWidth
        onClose={() => setModal(false)}
        actions={
          <Button color="secondary" onClick={() => setModal(false)}>
            Fechar
          </Button>
        }
      >
        {complete.errorMessage ? (
          <Alert
            severity="error"
            action={
              <Button color="inherit" onClick={handleRetry}>
                Tentar novamente
              </Button>
            }
          >
            {complete.errorMessage}
          </Alert>
        ) : (
          table(complete.answer, "s")
        )}
      </Dialog>
    </Section>
  );
});

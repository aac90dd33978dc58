import type { ScreenProps } from "@trevon/core";
import { Center, RecordPage } from "components";
import { observer } from "mobx-react-lite";
import { useContext, useMemo } from "react";
import { PageState } from "shared/hooks/useRequest";
import { CAMPAIGN_TYPE, campaignsStore, productCampaignsStore } from "stores";
import { usePanels } from "../common/Panel";
import { CampaignAudienceEditor } from "./CampaignAudienceEditor";
import { CampaignInfoEditor } from "./CampaignInfoEditor";
import { CampaignProductsEditor } from "./CampaignProductsEditor";
import type { BlockProps } from "./pendingEdits";
import { QuizSection, RankingSection, TargetSection } from "./trackedSections";

/** One campaign with all that it is made of, to be corrected piece by piece. */
export const CampaignTrackingDetail = ({ match }: ScreenProps) => (
  <RecordPage
    store={campaignsStore}
    id={match.params.id}
    fresh
    missingMessage="A campanha não foi encontrada. Experimente recarregar página, se o problema continuar. Verifique se a URL está correta."
  >
    {(campaign, reload) => (
      <Blocks
        campaign={campaign}
        handleInitCampaign={() =>
          campaignsStore.find(campaign.id).then((stored) => campaign.renew(stored), reload)
        }
      />
    )}
  </RecordPage>
);

const Blocks = observer(function Blocks(props: BlockProps) {
  const { campaign } = props;
  const panel = usePanels();
  const state = useContext(PageState);
  // As it was loaded: the block stays when its last product is deleted, to tell of that.
  const { campaignTypeId, productCampaigns, rankingConfig, targetGroups, quizzes } = useMemo(
    () => campaign.toJS(),
    [campaign],
  );
  const isRanking = campaignTypeId === CAMPAIGN_TYPE.ranking || campaignTypeId === CAMPAIGN_TYPE.storeRanking;
  // Each block saves the campaign as a whole, and would bring back the lines of before. And while the campaign is read
  // again, edits that were refused still stand there.
  const isOld = productCampaignsStore.isWriting() || campaignsStore.busy();
  return (
    <PageState value={isOld ? "busy" : state}>
      <Center>
        <CampaignInfoEditor campaign={campaign} />
        <CampaignAudienceEditor {...props} panel={panel} />
        {productCampaigns?.[0] && <CampaignProductsEditor {...props} />}
        {isRanking && rankingConfig && <RankingSection config={rankingConfig} panel={panel} />}
        {targetGroups?.[0] && <TargetSection groups={targetGroups} panel={panel} />}
        {quizzes?.[0] && <QuizSection quiz={quizzes[0]} panel={panel} />}
      </Center>
    </PageState>
  );
});

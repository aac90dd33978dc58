import { observer } from "mobx-react-lite";
import { campaignsStore } from "stores";
import { joinedCampaign, MissingCampaign, useCampaignId } from "../JoinedCampaign";
import { CampaignDetail } from "./CampaignDetail";

/** A campaign, as the participant takes part in it or as the manager answers for it. */
export const CampaignDetailScreen = observer(function CampaignDetailScreen() {
  const id = useCampaignId();
  const campaignUser =
    joinedCampaign(id) ?? campaignsStore.managerAvailableResult.find((one) => one.g("campaignId") === id);
  return campaignUser ? <CampaignDetail campaignUser={campaignUser} /> : <MissingCampaign />;
});

import Campaign from "@mui/icons-material/CampaignOutlined";
import { PageError, PageLoading, useParams } from "@trevon/core";
import { EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { appStateStore, CAMPAIGN_USER_STATUS, type CampaignUserModel, campaignUsersStore } from "stores";

export const useCampaignId = () => Number.parseInt(useParams().id!, 10);

/** The participant's own part in a campaign. */
export const joinedCampaign = (id: number) =>
  campaignUsersStore.availableResult.find(
    (one) => one.g("campaignId") === id && one.g("campaignUserStatusId") !== CAMPAIGN_USER_STATUS.rejected,
  );

interface Props {
  children: (campaignUser: CampaignUserModel) => ReactNode;
}

/** Draws a screen of a campaign that the participant takes part in; whoever comes by a link waits for it. */
export const JoinedCampaign = observer(function JoinedCampaign({ children }: Props) {
  const campaignUser = joinedCampaign(useCampaignId());
  return campaignUser ? children(campaignUser) : <MissingCampaign />;
});

/** Stands in for a campaign that is not there: it may still be on its way. */
export const MissingCampaign = observer(function MissingCampaign({
  placeholder = <PageLoading />,
}: {
  placeholder?: ReactNode;
}) {
  // Before the first paint, which must not say that there is nothing.
  useLayoutEffect(() => {
    appStateStore.fetch();
  }, []);

  const { busy, errorMessage } = appStateStore;
  if (busy) return placeholder;
  if (errorMessage) return <PageError message={errorMessage} onRetry={() => appStateStore.refresh()} />;
  return <EmptyMessage customIcon={Campaign} content={<strong>Essa campanha não está disponível.</strong>} />;
});

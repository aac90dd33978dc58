import { PageError, PageLoading, useParams } from "@trevon/core";
import { NoInfoMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { appStateStore, type CampaignUserModel, campaignUsersStore } from "stores";
import { useRequest } from "../../draft/useRequest";

const REJECTED = 3;

interface Props {
  children: (campaignUser: CampaignUserModel) => ReactNode;
}

/** Draws a screen of a campaign that the participant takes part in; whoever comes by a link waits for it. */
export const JoinedCampaign = observer(function JoinedCampaign({ children }: Props) {
  const id = Number.parseInt(useParams().id!, 10);
  const { busy, errorMessage, send } = useRequest();
  const campaignUser = campaignUsersStore.availableResult.find(
    (one) => one.g("campaignId") === id && one.g("campaignUserStatusId") !== REJECTED,
  );
  const load = () => send(() => appStateStore.fetch());
  // Before the first paint, which must not say that there is nothing.
  useLayoutEffect(() => {
    load();
  }, []);

  if (campaignUser) return children(campaignUser);
  if (busy) return <PageLoading />;
  if (errorMessage) return <PageError message={errorMessage} onRetry={load} />;
  return <NoInfoMessage message="Essa campanha não está disponível." />;
});

import { PageError, PageLoading } from "@trevon/core";
import { NoInfoMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect } from "react";
import { appStateStore, type CampaignRecord, campaignsStore } from "stores";
import { useRequest } from "../../draft/useRequest";

interface Props {
  matches: (invitation: CampaignRecord) => boolean;
  children: (invitation: CampaignRecord) => ReactNode;
}

/** Draws an invitation that the participant has; whoever comes by a link may have to wait for it. */
export const Invitation = observer(function Invitation({ matches, children }: Props) {
  const { busy, errorMessage, send } = useRequest();
  const invitation = campaignsStore.availableResult.find(({ attributes }) => matches(attributes));
  const load = () => send(() => appStateStore.refresh());
  useLayoutEffect(() => {
    if (!invitation) load();
  }, []);

  if (invitation) return children(invitation.attributes);
  if (busy) return <PageLoading />;
  if (errorMessage) return <PageError message={errorMessage} onRetry={load} />;
  return <NoInfoMessage message="Campanha não encontrada" />;
});

import { PageError, PageLoading, useRouter } from "@trevon/core";
import { NoInfoMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from "react";
import { appStateStore, type CampaignRecord, campaignsStore } from "stores";

interface Props {
  matches: (invitation: CampaignRecord) => boolean;
  children: (invitation: CampaignRecord) => ReactNode;
}

/** Draws an invitation that the participant has; whoever comes by a link may have to wait for it. */
export const Invitation = observer(function Invitation({ matches, children }: Props) {
  const invitation = campaignsStore.availableResult.find(({ attributes }) => matches(attributes));
  const look = useEffectEvent(() => {
    if (!invitation) appStateStore.refresh();
  });
  // Before the first paint, which must not say that there is none.
  useLayoutEffect(() => look(), []);

  const router = useRouter();
  const isShown = useRef(false);
  useLayoutEffect(() => {
    // It was accepted, although the answer did not reach this page.
    if (isShown.current && !invitation) router.replace("/");
    isShown.current = Boolean(invitation);
  }, [router, invitation]);

  if (invitation) return children(invitation.attributes);
  const { busy, errorMessage } = appStateStore;
  if (busy) return <PageLoading />;
  if (errorMessage) return <PageError message={errorMessage} onRetry={() => appStateStore.refresh()} />;
  return <NoInfoMessage message="Campanha não encontrada" />;
});

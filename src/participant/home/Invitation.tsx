import { PageError, PageLoading, useRouter } from "@trevon/core";
import { NoInfoMessage, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from "react";
import { PageState } from "shared/hooks/useRequest";
import { appStateStore, type CampaignRecord, campaignsStore, campaignUsersStore } from "stores";
import { openInvitations } from "./campaignList";

interface Props {
  matches: (invitation: CampaignRecord) => boolean;
  children: (invitation: CampaignRecord) => ReactNode;
}

/** Draws an invitation that the participant has; whoever comes by a link may have to wait for it. */
export const Invitation = observer(function Invitation({ matches, children }: Props) {
  const invitation = campaignsStore.availableResult.find(({ attributes }) => matches(attributes));
  const isOpen = invitation && openInvitations([invitation], campaignUsersStore.availableResult).length > 0;
  const look = useEffectEvent(() => {
    if (!isOpen) appStateStore.refresh();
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

  const { busy, errorMessage } = appStateStore;
  const handleRetry = () => appStateStore.refresh();
  if (invitation) {
    // After its answer it rests until the new list of invitations leads home.
    const state = errorMessage ? "unread" : "busy";
    return (
      <>
        {!isOpen && errorMessage && <RetryAlert message={errorMessage} onRetry={handleRetry} />}
        <PageState value={isOpen ? undefined : state}>{children(invitation.attributes)}</PageState>
      </>
    );
  }
  if (busy) return <PageLoading />;
  if (errorMessage) return <PageError message={errorMessage} onRetry={handleRetry} />;
  return <NoInfoMessage message="Campanha não encontrada" />;
});

import { RealmStore, ResourceLoader, UserStore } from "@trevon/core";
import { Campaign, CampaignBudgetCard, CustomRealmOptions, EmptyMessage } from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { Fragment, type ReactNode, startTransition, useEffect, useState } from "react";
import {
  appStateStore,
  type CampaignRecord,
  campaignsStore,
  campaignUsersStore,
  type Participation,
  userConsentsStore,
} from "stores";
import { CardSkeletons } from "./CardSkeletons";
import { type CampaignBannerGroup, groupCampaigns, openInvitations } from "./campaignList";
import { awaitsRole } from "./dataBanner";
import { HomeSection } from "./HomeSection";
import { RoleRequested } from "./RoleRequested";

interface Props {
  handleRegister: (campaign: CampaignRecord) => void;
}

/** As many cards as fill the screen of a phone. */
const SCREENFUL = 4;
/** Who comes back finds the page as long as before, and is taken to the same place of it. */
let drawnBefore = SCREENFUL;

async function handleAcceptConsent(consentId: number) {
  const answer = await userConsentsStore.rpc("", { userId: UserStore.logged!.id, consentId });
  // Who turns back from the terms is not asked again, by any invitation of that company.
  const invited = campaignsStore.availableResult.flatMap(
    ({ attributes }) => attributes.campaigns ?? attributes,
  );
  runInAction(() => {
    for (const { company } of invited) {
      if (company?.consent?.id === consentId) company.consent.userConsents = [{ ...answer, enabled: true }];
    }
  });
}

/** The campaigns that the participant is invited to, takes part in, answers for and has rejected. */
export const CampaignLists = observer(function CampaignLists({ handleRegister }: Props) {
  const participations = campaignUsersStore.availableResult;
  const invitations = openInvitations(campaignsStore.availableResult, participations);
  const { joined, bannerGroups, rejected } = groupCampaigns(participations);
  const isWaiting = awaitsRole(UserStore.logged!, RealmStore);
  // The first cards can be used while the phone draws the others.
  const [count, setCount] = useState(drawnBefore);

  const drawCard = (campaignUser: Participation, hideBudget?: boolean) => (
    <JoinedCampaign key={campaignUser.id} {...{ campaignUser, hideBudget, handleRegister }} />
  );
  const drawGroup = ({ id, banner, campaigns, budget }: CampaignBannerGroup) => (
    <Fragment key={`banner ${id}`}>
      {banner?.displayAfterAccept && banner.picture && (
        <img
          src={ResourceLoader.load(banner.picture)}
          alt="banner-campanha"
          style={{ width: "100%", maxHeight: 149, objectFit: "contain", borderRadius: 12 }}
        />
      )}
      {budget && <CampaignBudgetCard campaignUser={campaigns[0]!} />}
      {campaigns.map((campaignUser) => drawCard(campaignUser, Boolean(budget)))}
    </Fragment>
  );
  const sections: Record<string, ReactNode[]> = {
    ...(!isWaiting && {
      Convites: invitations.map((invitation) => (
        <Campaign
          key={invitation.id ?? `banner ${invitation.peek("banner.id")}`}
          campaign={invitation}
          notAccepted
          walletIcon={CustomRealmOptions.walletIcon()}
          onAcceptConsent={handleAcceptConsent}
        />
      )),
      "Campanhas que participo": [
        ...joined.map((campaignUser) => drawCard(campaignUser)),
        ...bannerGroups.map(drawGroup),
      ],
    }),
    "Campanhas que gerencio": campaignsStore.managerAvailableResult.map((campaignUser) =>
      drawCard(campaignUser),
    ),
    "Campanhas rejeitadas": rejected.map((participation) => (
      <Campaign
        key={participation.id}
        campaign={campaignsStore.build(participation.peek("campaign"))}
        notAccepted
        rejected
      />
    )),
  };

  const total = Object.values(sections).flat().length;
  useEffect(() => {
    drawnBefore = count;
    if (count < total) startTransition(() => setCount(count + SCREENFUL));
  }, [count, total]);

  let left = count;
  const drawn = Object.entries(sections).map(([title, cards]) => {
    const shown = cards.slice(0, left);
    left -= shown.length;
    return (
      shown.length > 0 && (
        <HomeSection key={title} title={title}>
          {shown}
        </HomeSection>
      )
    );
  });
  if (count < total) drawn.push(<CardSkeletons key="more" />);
  if (isWaiting) drawn.unshift(<RoleRequested key="role" />);
  return drawn.some(Boolean) || appStateStore.errorMessage ? drawn : <NoCampaign />;
});

const JoinedCampaign = observer(function JoinedCampaign({
  campaignUser,
  hideBudget,
  handleRegister,
}: Props & { campaignUser: Participation; hideBudget?: boolean }) {
  const campaign = campaignUser.g("campaign")!;
  return (
    <Campaign
      campaign={campaign}
      campaignUser={campaignUser}
      hideBudget={hideBudget}
      onRegister={() => handleRegister(campaign)}
    />
  );
});

const NoCampaign = () => (
  <EmptyMessage
    content={
      <>
        <strong>Não existe campanha disponível.</strong>
        <br />
        Entre em contato e tire suas dúvidas.
      </>
    }
  />
);

/*
 * Builds the home page lists from the campaign stores and draws their cards in portions. All cards
 * are first made as elements, grouped by section title; a growing count then decides which of them
 * are due, so the first ones appear before the rest is rendered. While a role is awaited,
 * invitations and joined campaigns are left out and a notice stands on top. Accepting a consent
 * writes into the same store records that the invitations are built from.
 */
import { Skeleton, Stack } from "@mui/material";
import { RealmStore, ResourceLoader, UserStore } from "@trevon/core";
import { Campaign, CustomRealmOptions, EmptyMessage, lazyPiece } from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactElement, startTransition, useEffect, useState } from "react";
import {
  appStateStore,
  type CampaignRecord,
  campaignsStore,
  campaignUsersStore,
  type Participation,
  userConsentsStore,
} from "stores";
import { CardPlace, wasDrawn } from "./CardPlace";
import { CardSkeletons } from "./CardSkeletons";
import { type CampaignBannerGroup, groupCampaigns, openInvitations } from "./campaignList";
import { awaitsRole } from "./dataBanner";
import { HomeSection } from "./HomeSection";
import { RoleRequested } from "./RoleRequested";

// Few banners have a budget of their own.
const CampaignBudgetCard = lazyPiece(
  () => import("draft/organisms/CampaignBudgetCard"),
  <Skeleton variant="rounded" height={140} />,
);

interface Props {
  handleRegister: (campaign: CampaignRecord) => void;
}

/** The first cards can be used while the phone draws the others. */
const FIRST = 2;
/**
 * Cards added per round after the first: the count runs 2, 6, 10 and so on.
 */
const STEP = 4;

async function handleAcceptConsent(consentId: number) {
  // Awaited before anything is changed, so a failed request leaves the consents as they were.
  const answer = await userConsentsStore.accept(consentId);
  // Who turns back from the terms is not asked again, by any invitation of that company.
  const invited = campaignsStore.availableResult.flatMap(
    ({ attributes }) => attributes.campaigns ?? attributes,
  );
  runInAction(() => {
    // An invitation by banner holds several campaigns, any other is a campaign itself; the list
    // above has both flattened. Each one whose company asks for this consent is marked, not just
    // the card that was pressed.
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
  const [count, setCount] = useState(FIRST);

  const drawCard = (campaignUser: Participation, hideBudget?: boolean) => (
    <JoinedCampaign key={campaignUser.id} {...{ campaignUser, hideBudget, handleRegister }} />
  );
  // A budget shared by the group is shown once, above the cards and through the first campaign,
  // and the cards then hide their own.
  const drawGroup = ({ id, banner, campaigns, budget }: CampaignBannerGroup) => (
    <Stack spacing={1.5} key={`banner ${id}`}>
      {!!banner?.displayAfterAccept && banner.picture && (
        <img
          src={ResourceLoader.load(banner.picture)}
          alt="banner-campanha"
          loading="lazy"
          style={{
            width: "100%",
            aspectRatio: "5 / 2",
            maxHeight: 149,
            objectFit: "contain",
            borderRadius: 12,
          }}
        />
      )}
      {budget && <CampaignBudgetCard campaignUser={campaigns[0]!} />}
      {campaigns.map((campaignUser) => drawCard(campaignUser, Boolean(budget)))}
    </Stack>
  );
  // The order of the keys is the order on the page. While `isWaiting` is true the spread adds
  // nothing, but managed and rejected campaigns remain.
  const sections: Record<string, ReactElement[]> = {
    ...(!isWaiting && {
      Convites: invitations.map((invitation) => (
        <Campaign
          key={`invitation ${invitation.id} ${invitation.peek("banner.id")}`}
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

  const cards = Object.values(sections).flat();
  const total = cards.length;
  // Each round triggers the next until all cards are covered: with 9 cards the count goes from 2
  // to 6 to 10 and stops. As a transition, this gives way to more urgent updates such as a tap.
  useEffect(() => {
    if (count < total) startTransition(() => setCount(count + STEP));
  }, [count, total]);

  // Holds the element objects themselves, so the lookups below work only with the cards made in
  // this same render.
  const due = new Set(cards.slice(0, count));
  // A card beyond the count gets its place too if it was drawn before; `isDue` tells CardPlace
  // which case it is.
  const hasPlace = (card: ReactElement) => due.has(card) || wasDrawn(card);
  const drawn = Object.entries(sections).map(([title, cards]) => {
    const shown = cards.filter(hasPlace).map((card) => (
      <CardPlace key={card.key} isDue={due.has(card)}>
        {card}
      </CardPlace>
    ));
    return (
      shown.length > 0 && (
        <HomeSection key={title} title={title}>
          {shown}
        </HomeSection>
      )
    );
  });
  // Skeletons stand for the rest as long as some card has no place yet.
  if (!cards.every(hasPlace)) drawn.push(<CardSkeletons key="more" />);
  if (isWaiting) drawn.unshift(<RoleRequested key="role" />);
  // Empty sections leave `false` in the list, so its length would not tell. After an error, an
  // empty page does not prove that there is no campaign, and the message is withheld.
  return drawn.some(Boolean) || appStateStore.errorMessage ? drawn : <NoCampaign />;
});

/**
 * An observer of its own, so what is read from one participation here is tracked by its card and
 * not by the whole list.
 */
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

import { RealmStore, ResourceLoader, UserStore } from "@trevon/core";
import { Campaign, CustomRealmOptions, EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import {
  appStateStore,
  type CampaignRecord,
  campaignsStore,
  campaignUsersStore,
  type Participation,
  userConsentsStore,
} from "stores";
import { CampaignBudgetCard } from "../../draft/organisms/Campaign/CampaignBudgetCard";
import { type CampaignBannerGroup, groupCampaigns, openInvitations } from "./campaignList";
import { awaitsRole } from "./dataBanner";
import { HomeSection } from "./HomeSection";
import { RoleRequested } from "./RoleRequested";

const handleAcceptConsent = (consentId: number) =>
  userConsentsStore.rpc("", { userId: UserStore.logged!.id, consentId });

/** The campaigns that the participant is invited to, takes part in, answers for and has rejected. */
export const CampaignLists = observer(function CampaignLists({
  handleRegister,
}: {
  handleRegister: (campaign: CampaignRecord) => void;
}) {
  const participations = campaignUsersStore.availableResult;
  const managed = campaignsStore.managerAvailableResult;
  const invitations = openInvitations(campaignsStore.availableResult, participations);
  const { joined, bannerGroups, rejected } = groupCampaigns(participations);
  const walletIcon = CustomRealmOptions.walletIcon();

  const drawCard = (campaignUser: Participation, hideBudget?: boolean) => {
    const campaign = campaignUser.g("campaign")!;
    return (
      <Campaign
        key={campaignUser.id}
        campaign={campaign}
        campaignUser={campaignUser}
        hideBudget={hideBudget}
        onRegister={() => handleRegister(campaign)}
      />
    );
  };
  const drawGroup = ({ id, banner, campaigns, budget }: CampaignBannerGroup) => (
    <Fragment key={id}>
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

  return (
    <>
      {awaitsRole(UserStore.logged!, RealmStore) ? (
        <RoleRequested />
      ) : invitations.length + participations.length + managed.length === 0 ? (
        !appStateStore.errorMessage && (
          <EmptyMessage
            content={
              <>
                <strong>Não existe campanha disponível.</strong>
                <br />
                Entre em contato e tire suas dúvidas.
              </>
            }
          />
        )
      ) : (
        <>
          {invitations.length > 0 && (
            <HomeSection title="Convites">
              {invitations.map((invitation) => (
                <Campaign
                  key={invitation.id ?? `banner ${invitation.g("banner.id")}`}
                  campaign={invitation}
                  notAccepted
                  walletIcon={walletIcon}
                  onAcceptConsent={handleAcceptConsent}
                />
              ))}
            </HomeSection>
          )}
          {joined.length + bannerGroups.length > 0 && (
            <HomeSection title="Campanhas que participo">
              {joined.map((campaignUser) => drawCard(campaignUser))}
              {bannerGroups.map(drawGroup)}
            </HomeSection>
          )}
        </>
      )}
      {managed.length > 0 && (
        <HomeSection title="Campanhas que gerencio">
          {managed.map((campaignUser) => drawCard(campaignUser))}
        </HomeSection>
      )}
      {rejected.length > 0 && (
        <HomeSection title="Campanhas rejeitadas">
          {rejected.map((participation) => (
            <Campaign
              key={participation.id}
              campaign={campaignsStore.build(participation.g("campaign"))}
              notAccepted
              rejected
              walletIcon={walletIcon}
            />
          ))}
        </HomeSection>
      )}
    </>
  );
});

/*
 * Decides whether a participant can see the home or must first say where they work, and draws
 * either. The home fetches the app state when it opens and refreshes it after writes for as long
 * as it stays open. Its parts read the shared stores by themselves, so an answered notification or
 * a new list of campaigns appears without being passed down. The home itself keeps only the
 * campaign chosen for registration and whether its window is open.
 */
import { Stack } from "@mui/material";
import { followWrites, RealmStore, UserStore, useRouter } from "@trevon/core";
import { CampaignRegister, ConfirmationRequired, lazyPiece, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { appStateStore, type CampaignRecord, campaignUsersStore } from "stores";
import { CampaignLists } from "./CampaignLists";
import { CardSkeletons, HighlightSkeleton } from "./CardSkeletons";
import { awaitsRole } from "./dataBanner";
import { HomeDataBanner } from "./HomeDataBanner";
import { HomeNotificationCard } from "./HomeNotificationCard";
import { HomeSection } from "./HomeSection";
import { RoleRequested } from "./RoleRequested";

// Few realms show awards here.
const HomeHighlights = lazyPiece(() => import("./HomeHighlights"), <HighlightSkeleton />);
// Only who comes from the terms of a campaign needs it.
const SnackBarAlert = lazyPiece(() => import("draft/molecules/SnackBarAlert"), null);

/** The first screen of a participant, or what has to be done before there are campaigns to show. */
export const ParticipantHomeScreen = observer(function ParticipantHomeScreen() {
  // Asserted: a user must be logged in before this screen is drawn.
  const { seller, isManager } = UserStore.logged!;
  // One of three is enough: a seller record, the role of a manager, or a realm that does not ask
  // for stores.
  const isPlaced = seller || isManager || RealmStore.customFlags.hideStore;
  return isPlaced ? <Home /> : <WorkplaceRequired />;
});

const Home = observer(function Home() {
  const { visit } = useRouter();
  // Kept apart from the chosen campaign: closing only clears this flag, so the window does not
  // lose its content while it goes away.
  const [register, setRegister] = useState(false);
  const [item, setItem] = useState<CampaignRecord | null>(null);
  // Before the first paint, which must not say that there is nothing.
  useLayoutEffect(() => {
    appStateStore.fetch();
    // What is returned becomes the cleanup of the effect, so the home stops following writes when
    // it is left.
    return followWrites(() => appStateStore.refresh());
  }, []);

  const handleRegister = (campaign: CampaignRecord) => {
    // Set together with the flag in one handler, and React draws both at once: the window never
    // opens with the former campaign.
    setItem(campaign);
    setRegister(true);
  };
  const { notifications } = UserStore;
  // The outlines replace the lists only on a first load; during a refresh the known campaigns stay
  // in view. The success message compares visits: terms accepted on visit 7 are announced on visit
  // 8, and on no later one. Closing it clears the mark, so that it does not come back on the same
  // visit.
  return (
    <div>
      <HomeDataBanner />
      <Stack spacing={3} sx={{ width: 1, maxWidth: 700 + 2 * 16, mx: "auto", p: 2 }}>
        {appStateStore.errorMessage && (
          <RetryAlert message={appStateStore.errorMessage} onRetry={() => appStateStore.refresh()} />
        )}
        {!!RealmStore.customFlags.displayBannerInCampaignList && <HomeHighlights />}
        {notifications.length > 0 && (
          <HomeSection title="Notificações">
            {notifications.map((notification) => (
              <HomeNotificationCard key={notification.id} notification={notification} />
            ))}
          </HomeSection>
        )}
        {appStateStore.busy && !appStateStore.refreshing ? (
          <CardSkeletons />
        ) : (
          <CampaignLists handleRegister={handleRegister} />
        )}
      </Stack>
      {campaignUsersStore.acceptedOn === visit - 1 && (
        <SnackBarAlert
          open
          message="Campanha aceita com sucesso!"
          onClose={() => campaignUsersStore.assign({ acceptedOn: null })}
        />
      )}
      <CampaignRegister open={register} campaign={item} onBackdropClick={() => setRegister(false)} />
    </div>
  );
});

/**
 * Stands in for the home until the participant has a place of work.
 */
const WorkplaceRequired = observer(function WorkplaceRequired() {
  const router = useRouter();
  const { storeOwner, storeNotConfirmedMessage } = RealmStore.customFlags;
  // Checked first: who already waits for a role is told so, instead of being asked for a work
  // place.
  if (awaitsRole(UserStore.logged!, RealmStore)) return <RoleRequested />;
  // The realm's own message replaces only the text. The title and the button still depend on
  // whether participants are store owners, and both variants lead to the same screen.
  return (
    <ConfirmationRequired
      title={storeOwner ? "Informe o seu CNPJ" : "Informe onde você trabalha"}
      message={
        storeNotConfirmedMessage ||
        (storeOwner
          ? "Você precisa informar o CNPJ da sua empresa ou seu MEI para ter acesso a todos os benefícios"
          : "Iremos apresentar as campanhas disponíveis para o seu local de trabalho. Por isso, precisamos que você informe o cnpj da sua loja, empresa ou escritório.")
      }
      actionLabel={storeOwner ? "Informar CNPJ" : "Escolher local"}
      action={() => router.push("/my-account/work-place")}
    />
  );
});

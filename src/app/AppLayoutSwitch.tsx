import { Button } from "@mui/material";
import {
  AppStore,
  lazyScreen,
  PageError,
  PageLoading,
  RealmStore,
  ScreenBoundary,
  UpgradeNeeded,
  UserStore,
} from "@trevon/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";

const OfficeLayout = lazyScreen(() => import("./OfficeLayout"));
const ParticipantRoutes = lazyScreen(() => import("./ParticipantRoutes"));

/** Draws the layout that the user works in, or why there is none. */
export const AppLayoutSwitch = observer(function AppLayoutSwitch() {
  const { logged } = UserStore;
  useAwardsOnlyRealm();
  useEffect(() => {
    // The first number that a page writes costs a cheap phone a tenth of a second. Now it has the time.
    (0).toLocaleString("pt-BR");
  }, []);

  if (!logged || !RealmStore.realmResolved) {
    if (UserStore.busy() || RealmStore.busy()) return <PageLoading />;
    const error = UserStore.error ?? RealmStore.error;
    if (error?.code === "UPGRADE_NEEDED") return <UpgradeNeeded />;
    return (
      <PageError message={error?.message}>
        {/* A device that several people use must not be stuck with one of them. */}
        {AppStore.token && <Button onClick={UserStore.logout}>Sair</Button>}
      </PageError>
    );
  }
  const Layout = logged.isOfficeUser && !AppStore.device.isMobile ? OfficeLayout : ParticipantRoutes;
  return (
    <ScreenBoundary>
      <Layout />
    </ScreenBoundary>
  );
});

/** An awards-only realm makes every user of it an awards-only user. */
function useAwardsOnlyRealm() {
  const { logged, customFlags } = UserStore;
  const missing = logged && RealmStore.customFlags.onlyAwards && !customFlags?.onlyAwards;
  useEffect(() => {
    if (missing) UserStore.customFlags = { ...customFlags, onlyAwards: true };
  }, [missing, customFlags]);
}

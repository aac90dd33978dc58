import { Button, Stack, Typography } from "@mui/material";
import { AppStore, PageError, PageLoading, RealmStore, UpgradeNeeded, UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";

/** Draws the layout that the user works in, or why there is none. */
export const AppLayoutSwitch = observer(function AppLayoutSwitch() {
  const { logged, logout } = UserStore;
  if (!logged || !RealmStore.realmResolved) {
    if (UserStore.busy() || RealmStore.busy()) return <PageLoading />;
    const error = UserStore.error ?? RealmStore.error;
    if (error?.code === "UPGRADE_NEEDED") return <UpgradeNeeded />;
    return (
      <PageError message={error?.message}>
        {/* A device that several people use must not be stuck with one of them. */}
        {AppStore.token && <Button onClick={logout}>Sair</Button>}
      </PageError>
    );
  }
  return (
    <Stack sx={{ flex: 1, gap: 2, alignItems: "center", justifyContent: "center" }}>
      <Typography component="h1" variant="h5">
        Olá, {(logged as { name?: string }).name}
      </Typography>
      <Button variant="outlined" onClick={logout}>
        Sair
      </Button>
    </Stack>
  );
});

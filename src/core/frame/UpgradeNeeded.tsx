import { Button, Stack, Typography } from "@mui/material";

/** The backend refuses this version of the application. */
export function UpgradeNeeded() {
  return (
    <Stack
      role="alert"
      sx={{ flex: 1, minHeight: 240, p: 3, gap: 2, alignItems: "center", justifyContent: "center" }}
    >
      <Typography component="h1" variant="h6">
        Atualize o aplicativo
      </Typography>
      <Typography color="textSecondary" align="center" sx={{ maxWidth: 420 }}>
        Esta versão não é mais aceita. Atualize para continuar; leva só alguns segundos.
      </Typography>
      <Button variant="contained" onClick={loadAfresh}>
        Atualizar agora
      </Button>
    </Stack>
  );
}

/** Past the service worker, which would answer with this same version again. */
async function loadAfresh() {
  const registration = await navigator.serviceWorker?.getRegistration();
  await registration?.unregister();
  window.location.reload();
}

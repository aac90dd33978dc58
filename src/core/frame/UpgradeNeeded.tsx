import { Button } from "@mui/material";
import { UserStore } from "../session/UserStore";
import { PageNotice } from "./PageNotice";

/** The backend refuses this version of the application. */
export const UpgradeNeeded = () => (
  <PageNotice
    title="Atualize o aplicativo"
    text="Esta versão não é mais aceita. Atualize para continuar; leva só alguns segundos."
    action="Atualizar agora"
    onAction={loadAfresh}
  >
    {/* Where the update does not help, another user may still get in. */}
    <Button onClick={UserStore.logout}>Sair</Button>
  </PageNotice>
);

/** Past the service worker, which would answer with this same version again. */
async function loadAfresh() {
  const registration = await navigator.serviceWorker?.getRegistration();
  await registration?.unregister();
  window.location.reload();
}

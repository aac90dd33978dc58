import { LinearProgress } from "@mui/material";
import { UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { usersStore } from "stores";
import { DocumentValidationWizard } from "./DocumentValidationWizard";

/** While a request runs the wizard is only hidden: it holds the photos taken so far. */
export const DocumentsScreen = observer(function DocumentsScreen() {
  const busy = usersStore.busy() || UserStore.busy();
  return (
    <>
      {busy && <LinearProgress color="secondary" aria-label="Carregando..." />}
      <div hidden={busy}>
        <DocumentValidationWizard />
      </div>
    </>
  );
});

import { Button, Paper } from "@mui/material";
import { observer } from "mobx-react-lite";
import { AppStore } from "../session/AppStore";

/** Offers the newer version that waits; whoever is at work decides when the page starts again. */
export const UpdateBar = observer(function UpdateBar() {
  if (!AppStore.waitingWorker) return null;
  return (
    <Paper
      role="status"
      elevation={4}
      sx={{
        position: "fixed",
        bottom: "calc(16px + env(safe-area-inset-bottom))",
        left: "50%",
        transform: "translateX(-50%)",
        zIndex: "snackbar",
        display: "flex",
        alignItems: "center",
        py: 0.5,
        pl: 2,
        pr: 1,
        whiteSpace: "nowrap",
        typography: "body2",
      }}
    >
      Nova versão disponível
      <Button color="secondary" sx={{ ml: 1 }} onClick={() => AppStore.updateAvailable(null)}>
        Depois
      </Button>
      <Button color="secondary" onClick={AppStore.applyUpdate}>
        Atualizar
      </Button>
    </Paper>
  );
});

import { Button, Paper } from "@mui/material";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { AppStore } from "../session/AppStore";

/** Offers the newer version that waits; whoever is at work decides when the page starts again. */
export const UpdateBar = observer(function UpdateBar() {
  const [isUpdating, setUpdating] = useState(false);
  if (!AppStore.waitingWorker) return null;

  const handleUpdate = () => {
    // The old version may take half a minute to step back.
    setUpdating(true);
    AppStore.applyUpdate();
  };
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
        minHeight: 52,
        px: 2,
        whiteSpace: "nowrap",
        typography: "body2",
      }}
    >
      {isUpdating ? (
        "Atualizando..."
      ) : (
        <>
          Nova versão disponível
          <Button sx={{ ml: 1 }} onClick={() => AppStore.updateAvailable(null)}>
            Depois
          </Button>
          <Button sx={{ mr: -1 }} onClick={handleUpdate}>
            Atualizar
          </Button>
        </>
      )}
    </Paper>
  );
});

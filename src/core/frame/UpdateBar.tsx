import { Button } from "@mui/material";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { AppStore } from "../session/AppStore";
import { FrameBar } from "./FrameBar";

/** Offers the newer version; whoever is at work decides when the page starts again. */
export const UpdateBar = observer(function UpdateBar() {
  const [isUpdating, setUpdating] = useState(false);
  const { update, offerUpdate } = AppStore;
  if (!update) return null;

  const handleUpdate = () => {
    // The old version may take half a minute to step back.
    setUpdating(true);
    update();
  };
  return (
    <FrameBar role="status">
      {isUpdating ? (
        "Atualizando..."
      ) : (
        <>
          Nova versão disponível. Salve antes de atualizar.
          <Button onClick={() => offerUpdate(null)}>Depois</Button>
          <Button onClick={handleUpdate}>Atualizar</Button>
        </>
      )}
    </FrameBar>
  );
});

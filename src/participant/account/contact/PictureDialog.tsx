/*
 * Shows an attached picture in a dialog, with a loading sign until it arrives and an error if it
 * does not. The link to open it in the browser is there in all three states.
 */
import { Button } from "@mui/material";
import { PageLoading } from "@trevon/core";
import { Alert, Dialog } from "draft";
import { useState } from "react";

const title = "Imagem em anexo";

export function PictureDialog({ address, onClose }: { address: string; onClose: () => void }) {
  // Set by the image's own events, so the image is rendered, though hidden, from the start.
  const [state, setState] = useState<"loading" | "shown" | "failed">("loading");
  return (
    <Dialog
      open
      fullWidth
      title={title}
      onClose={onClose}
      actions={
        <>
          <Button href={address} target="_blank" rel="noopener noreferrer">
            Abrir no navegador
          </Button>
          <Button onClick={onClose}>Fechar</Button>
        </>
      }
    >
      {state === "loading" && <PageLoading />}
      {state === "failed" && <Alert severity="error">Não foi possível carregar a imagem.</Alert>}
      <img
        src={address}
        alt={title}
        width="100%"
        hidden={state !== "shown"}
        onLoad={() => setState("shown")}
        onError={() => setState("failed")}
      />
    </Dialog>
  );
}

/*
 * Shows with a picture where a till receipt carries the CNPJ of the store, and whom to ask if it
 * is not there. The caller owns the open state, and its props are passed straight on to the
 * dialog.
 */
import { Stack, Typography } from "@mui/material";
import { AppStore } from "@trevon/core";
import { Dialog } from "draft";
import { observer } from "mobx-react-lite";
import receipt from "./cupomfiscal.svg";

export const CnpjTipDialog = observer(function CnpjTipDialog(props: { open: boolean; onClose: () => void }) {
  // A width of 799 gives full screen, 800 does not. The title and fullScreen come after the
  // spread, so props cannot override them.
  return (
    <Dialog {...props} title="Como descobrir o CNPJ" fullScreen={AppStore.windowWidth < 800}>
      <Stack spacing={2} useFlexGap>
        <strong>Verifique o topo de qualquer cupom fiscal emitido na loja que você trabalha</strong>
        <Typography>Não digite o CNPJ de outra loja para não ter seus prêmios rejeitados.</Typography>
        <img
          src={receipt}
          alt="Topo de um cupom fiscal, com o CNPJ em destaque"
          style={{ alignSelf: "center", width: "100%", maxWidth: 420, aspectRatio: "420 / 260" }}
        />
        <Typography>
          Caso não encontre essa informação no cupom, sugerimos entrar em contato com o seu ponto focal na
          loja.
        </Typography>
      </Stack>
    </Dialog>
  );
});

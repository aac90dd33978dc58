/*
 * Draws the awards tab of the network editor: a ticket field, a choice of app and, once an app is
 * chosen, the list of its awards. The ticked links live on the network, while the app, its load
 * and the ticket come from the parent and so outlast a change of tab. As long as the ticks differ
 * from the loaded links the app cannot be changed, because useAppAwards replaces the links
 * whenever another app is loaded.
 */
import { Alert, Skeleton, Stack, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { RealmSelect } from "components";
import { Loaded, TextField } from "draft";
import { observer } from "mobx-react-lite";
import type { AwardLink } from "stores";
import { MerchantAwardRealmList } from "./MerchantAwardRealmList";
import { Subtitle } from "./NetworkBasics";
import type { Network } from "./network";
import type { useAppAwards } from "./useAppAwards";

interface Props {
  network: Network;
  awards: ReturnType<typeof useAppAwards>;
  ticket: string;
  onTicket: (ticket: string) => void;
}

/**
 * Makes two lists of links comparable whatever their order: ids 5 and 12 give "12,5" from either
 * side, as the default sort goes by text. It sorts the array that map returns, so the network's
 * own links keep their order.
 */
const ticksOf = (links?: AwardLink[] | null) => String(links?.map(({ awardRealmId }) => awardRealmId).sort());

export const NetworkAwards = observer(function NetworkAwards({ network, awards, ticket, onTicket }: Props) {
  // Without this flag no app can be picked here, so the editor goes on saving with a null realm
  // and no links.
  if (!UserStore.customFlags?.merchantAwardEnabler) {
    return <Subtitle>Você não tem permissão para editar o catálogo de premiação.</Subtitle>;
  }
  const editor = network.g("lastAwardEditionBy");
  const links = network.get("merchantAwardRealms");
  // The answer to a save may bring links while no app is chosen.
  const isEdited =
    awards.load.loaded && links !== undefined && ticksOf(links) !== ticksOf(awards.load.answer);
  return (
    <Stack spacing={2}>
      <Subtitle>Ticket de solicitação</Subtitle>
      <Stack direction="row" spacing={2}>
        <TextField
          label="Identificador do ticket"
          placeholder="Ex: TKT-123"
          value={ticket}
          onChange={onTicket}
        />
        <RealmSelect disabled={isEdited} value={awards.app} onChange={awards.setApp} />
      </Stack>
      {editor && (
        <Typography variant="body2">{`Editado por último pelo usuário com ID ${editor}`}</Typography>
      )}
      <Alert severity="warning" variant="outlined" role="note">
        Atenção ao aplicativo selecionado! Cada aplicativo possui seu próprio catálogo de prêmios. Salve os
        prêmios antes de trocar de aplicativo.
      </Alert>
      {awards.app && (
        <>
          <Typography variant="caption" color="textSecondary">
            * Caso nenhum prêmio seja habilitado, o usuário terá acesso aos prêmios definidos como seguros
            para o aplicativo.
            <br />* Os prêmios com um ícone de destaque possuem restrição e só devem ser habilitados mediante
            confirmação de seu superior.
          </Typography>
          <Loaded load={awards.load} placeholder={<Skeleton variant="rounded" height={240} />}>
            <MerchantAwardRealmList network={network} />
          </Loaded>
        </>
      )}
    </Stack>
  );
});

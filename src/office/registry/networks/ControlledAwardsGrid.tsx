/*
 * Shows the available awards in a grid, each with a switch that tells whether the network is
 * linked to it. Nothing is saved or loaded here: the rows are read from the award store's shared
 * result, and a flip is passed to the parent through onLink.
 */
import { DataGrid, DataGridColumn } from "@trevon/core";
import { Switch } from "draft";
import { observer } from "mobx-react-lite";
import { awardRealmsStore } from "stores";
import { isLinked, type Network, type Offer } from "./network";
import { AwardPicture } from "./networkFields";

interface Props {
  network: Network;
  /**
   * Takes a list so that one handler can serve a single award as well as all of them at once; the
   * switches here pass a list of one.
   */
  onLink: (offers: Offer[], linked: boolean) => void;
}

export const ControlledAwardsGrid = observer(function ControlledAwardsGrid({ network, onLink }: Props) {
  // The checked state is worked out from the network on each render, so the switch follows the
  // links even when the parent changes many of them together.
  const permission = (offer: Offer) => (
    <Switch
      slotProps={{ input: { "aria-label": `Permitir prêmio ${offer.g("award.name")}` } }}
      checked={isLinked(network, offer)}
      onChange={(linked) => onLink([offer], linked)}
    />
  );
  return (
    <DataGrid
      title="Prêmios disponíveis"
      rows={awardRealmsStore.availableAwardResult}
      height={560}
      showExport={false}
      disablePaper
      disableSummary
    >
      <DataGridColumn title="Permitir prêmio" width={120} render={(_, __, offer) => permission(offer)} />
      <DataGridColumn title="Id" field="award.id" width={90} />
      <DataGridColumn
        title="Imagem"
        field="award.picture"
        width={90}
        render={(picture) => <AwardPicture picture={picture} />}
      />
      <DataGridColumn title="Prêmio" field="award.name" />
      <DataGridColumn title="Nome Interno" field="award.internalName" />
      <DataGridColumn title="Categoria" field="award.awardGroup.name" />
    </DataGrid>
  );
});

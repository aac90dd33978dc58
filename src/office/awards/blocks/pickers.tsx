/*
 * Offers two grids, one of awards and one of merchants, whose rows are ticked by id. Neither holds
 * the ticks: both props go straight to `TickColumn`, so the caller owns the list and has to pass
 * the changed one back in.
 */
import { DataGridColumn, DataGridFetch, TickColumn } from "@trevon/core";
import { enabledAwardsStore, merchantsStore, NOT_EXTERNAL } from "stores";

interface Props {
  ticked: number[];
  onToggle: (id: number) => void;
}

/**
 * An award that was disabled after it was ticked has no row here, yet its id stays in `ticked`.
 */
export const AwardBlockAwardPicker = (ticks: Props) => (
  <DataGridFetch
    title="Selecione os prêmios"
    store={enabledAwardsStore}
    filter={{ ...NOT_EXTERNAL, enabled: true }}
    orderBy="id desc"
    searchableFields={["id", "name"]}
    height={500}
    clientSide
    disablePaper
    disableSummary
  >
    <TickColumn title="" {...ticks} />
    <DataGridColumn title="Imagem" field="picture" width={60} renderer="image" />
    <DataGridColumn title="Prêmio" field="name" />
    <DataGridColumn title="Categoria" field="awardGroup.name" />
  </DataGridFetch>
);

export const AwardBlockMerchantPicker = (ticks: Props) => (
  <DataGridFetch
    store={merchantsStore}
    orderBy="id desc"
    searchableFields={["id", "alternativeName"]}
    height={500}
    disablePaper
  >
    <TickColumn title="Enviar" {...ticks} />
    <DataGridColumn title="Id" field="id" width={70} />
    <DataGridColumn title="Nome" field="alternativeName" />
  </DataGridFetch>
);

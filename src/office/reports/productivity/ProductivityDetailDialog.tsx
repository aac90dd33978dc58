/*
 * Shows the sellers behind one clicked manager in a grid inside a dialog. The load hands the
 * team's filter to the store, whose detailResult feeds the grid, and the observer wrapper redraws
 * the grid when that result changes. A load that ends in an error puts a retry button in the place
 * of the grid. The rows live in the shared store and not in the dialog, so one manager's rows
 * could outlive their dialog if nothing emptied them.
 */
import { DataGrid, DataGridColumn, useLoad, type Where } from "@trevon/core";
import { InfoDialog, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { littleFarmsStore } from "stores";

export interface Team {
  manager: string;
  /** Names the manager, the month and the company. */
  filter: Where;
}

/** The sellers under one manager, with their sales by kind of plan. */
export const ProductivityDetailDialog = observer(function ProductivityDetailDialog({
  team,
  onClose,
}: {
  team: Team;
  onClose: () => void;
}) {
  // The load is keyed on the team object, which the parent keeps in state and which therefore
  // stays the same between renders. The last function empties the detail rows in the store, so
  // that the sellers of one manager do not appear under the name of the next.
  const { busy, errorMessage, reload } = useLoad(
    () => littleFarmsStore.detail(team.filter),
    [team],
    () => littleFarmsStore.assign({ detailResult: [] }),
  );
  return (
    <InfoDialog open maxWidth="xl" aria-label={team.manager} onClose={onClose}>
      {errorMessage ? (
        <RetryAlert message={errorMessage} onRetry={reload} />
      ) : (
        <DataGrid
          title={team.manager}
          rows={littleFarmsStore.detailResult}
          busy={busy}
          height={520}
          disablePaper
          disableSummary
          showExport={false}
        >
          <DataGridColumn title="Loja" field="loja" />
          <DataGridColumn title="ID Loja" field="id_especial_rede" />
          <DataGridColumn title="Vendedor" field="vendedor" />
          <DataGridColumn title="CPF" field="cpf_vendedor" />
          <DataGridColumn title="Telefone" field="phone" />
          <DataGridColumn title="Email" field="email" />
          <DataGridColumn title="UF" field="uf" />
          <DataGridColumn title="DDD" field="ddd" />
          <DataGridColumn title="Regional" field="regional" />
          <DataGridColumn title="Pré-pago" field="valid_sale_d3" />
          <DataGridColumn title="Controle Cartão" field="valid_sale_cartao" />
          <DataGridColumn title="Controle Boleto" field="valid_sale_boleto" />
        </DataGrid>
      )}
    </InfoDialog>
  );
});

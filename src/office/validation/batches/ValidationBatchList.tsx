/*
 * Lists the batches of the chosen vendor's company, with the progress of the batch runs above the
 * grid. The run button first loads the monthly budgets that have batches and then opens the
 * dialog, which shares one `RunOptions` object with this component. The runs themselves come from
 * the module-level `batchRuns`, so they are still shown after the page was left and entered again.
 */
import RunIcon from "@mui/icons-material/PlaylistPlay";
import RefreshIcon from "@mui/icons-material/Refresh";
import { IconButton } from "@mui/material";
import { DataGridColumn, DataGridFetch, RowButton, UserStore } from "@trevon/core";
import { AddButton, EditButton, Span, VendorOnly } from "components";
import { useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { monthlyBudgetsStore, type ValidationBatchModel, type Vendor, validationBatchesStore } from "stores";
import { BatchColumns } from "./BatchColumns";
import { batchRuns, RunOptions } from "./BatchRun";
import { BatchRunDialog } from "./BatchRunDialog";
import { BatchRunProgress } from "./BatchRunProgress";

const RUN_LABEL = "Reprocessar / Pagar por orçamento";

/**
 * The key remounts the list when the vendor changes, so the options chosen for one vendor are not
 * carried over to the next.
 */
export const ValidationBatchList = () => (
  <VendorOnly>{(vendor) => <Batches key={vendor.id} vendor={vendor} />}</VendorOnly>
);

const Batches = observer(function Batches({ vendor }: { vendor: Vendor }) {
  const action = useAction();
  // The initialiser function makes one object per mount; passing `new RunOptions()` directly would
  // build another at each render and throw it away.
  const [options] = useState(() => new RunOptions());

  const handleOpenRun = () =>
    action.run({
      send: () => monthlyBudgetsStore.withBatches(vendor.id),
      // Opening waits for the budgets. If loading them fails, the dialog stays closed.
      onSuccess: () => options.set({ open: true }),
    });

  return (
    <Span vertical>
      {batchRuns.map((run) => (
        <BatchRunProgress key={run.id} run={run} />
      ))}
      <DataGridFetch
        store={validationBatchesStore}
        filter={{ companyId: vendor.companyId }}
        orderBy="created desc, id desc"
        searchableFields={["id", "description"]}
        rowsPerPage={50}
        disableSummary
        controlBar={
          <>
            <IconButton color="secondary" aria-label={RUN_LABEL} title={RUN_LABEL} onClick={handleOpenRun}>
              <RunIcon />
            </IconButton>
            <AddButton label="Criar lote" />
          </>
        }
      >
        <DataGridColumn
          width={120}
          pinned="left"
          render={(_, __, batch: ValidationBatchModel) => (
            <>
              <EditButton id={batch.id} />
              <RowButton
                label="Atualizar resumo"
                icon={RefreshIcon}
                disabled={UserStore.adminLogin || batch.isWriting}
                onClick={() => action.watch(batch.updateSummary())}
              />
            </>
          )}
        />
        <BatchColumns />
      </DataGridFetch>
      <BatchRunDialog options={options} />
      {action.dialogs}
    </Span>
  );
});

/*
 * Lets the user choose several batches, by budget or by typed ids, and start one action over them.
 * All choices live in the RunOptions passed in, which also filters the batches and starts the run.
 * The candidates are the models that the batches store holds at the click, so a batch outside the
 * loaded list is not reached even if its id is typed. Starting a run closes the dialog, and the
 * run goes on without it.
 */
import { Button, Stack } from "@mui/material";
import { DataGrid, DataGridColumn, UserStore } from "@trevon/core";
import { FormSection } from "components";
import { Dialog, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { selectText } from "shared/selectText";
import { monthlyBudgetsStore, validationBatchesStore } from "stores";
import type { RunAction, RunOptions } from "./BatchRun";

const TITLE = "Processar ou pagar vários lotes";
/**
 * Pairs the action given to startBatch with its button label; the order here is the order of the
 * buttons.
 */
const ACTIONS: [RunAction, string][] = [
  ["summary", "Resumo"],
  ["pay", "Pagar id"],
  ["process", "Processar id"],
];

/**
 * The two ways of choosing exclude each other: switching between them clears both the ids and the
 * budget, since typed ids would take precedence over a budget. The key and the warning switch
 * narrow only a choice by budget. With ids "12, 15", batches 12 and 15 are taken if the list holds
 * them, whatever their budget or warnings.
 */
export const BatchRunDialog = observer(function BatchRunDialog({ options }: { options: RunOptions }) {
  const { budgetId, byIds, ids } = options;
  // The action buttons need a budget or some typed text. Without that condition a null budgetId
  // would match batches whose own budget id is null. With budget 7 chosen the label reads "Pagar
  // id 7"; with typed ids budgetId is null and adds nothing to it.
  const actions = (
    <>
      <Button onClick={options.close}>Fechar</Button>
      {(budgetId !== null || ids !== "") &&
        ACTIONS.map(([action, label]) => (
          <Button
            key={action}
            variant="outlined"
            // While the list is read again it holds no batch to choose from.
            disabled={UserStore.adminLogin || validationBatchesStore.busy()}
            onClick={() => options.startBatch(action, validationBatchesStore.models)}
          >
            {label} {budgetId}
          </Button>
        ))}
    </>
  );
  return (
    <Dialog
      open={options.open}
      onClose={options.close}
      aria-label={TITLE}
      maxWidth="md"
      fullWidth
      actions={actions}
    >
      <FormSection
        title={TITLE}
        subtitle="Vale só para os lotes que a lista mostra agora"
        padding={false}
        rightTitle={
          <Button onClick={() => options.set({ byIds: !byIds, ids: "", budgetId: null })}>
            {byIds ? "Escolher orçamento" : "Especificar lotes"}
          </Button>
        }
      >
        {byIds ? (
          <TextField
            label="Id dos lotes separado por vírgula"
            autoFocus
            slotProps={{ htmlInput: { ref: selectText } }}
            value={ids}
            onChange={(ids: string) => options.set({ ids })}
          />
        ) : (
          <>
            <DataGrid
              title="Orçamentos"
              rows={monthlyBudgetsStore.models}
              height={360}
              // Else a low window would scroll beside the list; a few rows remain in any.
              style={{ maxHeight: "max(250px, 100dvh - 274px)" }}
              chosenId={budgetId}
              onItemClick={(id) => options.set({ budgetId: id })}
              disableSummary
              disablePaper
              showExport={false}
            >
              <DataGridColumn title="id" field="id" width={80} />
              <DataGridColumn title="Ano" field="year" />
              <DataGridColumn title="Mês" field="month" />
              <DataGridColumn title="Valor" field="budget" numeric />
              <DataGridColumn title="Consumido" field="spend" numeric />
            </DataGrid>
            <Stack direction="row" spacing={2} sx={{ alignItems: "center" }}>
              <TextField label="Key" value={options.key} onChange={(key: string) => options.set({ key })} />
              <Switch
                label="Somente com aviso"
                checked={options.onlyWarning}
                onChange={(onlyWarning) => options.set({ onlyWarning })}
              />
              <Switch
                label="Ignorar duplicadas"
                checked={options.ignoreDuplicated}
                onChange={(ignoreDuplicated) => options.set({ ignoreDuplicated })}
              />
            </Stack>
          </>
        )}
      </FormSection>
    </Dialog>
  );
});

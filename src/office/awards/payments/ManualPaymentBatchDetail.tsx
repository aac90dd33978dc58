/*
 * Shows one batch with its authorisation and its payments, and runs the payments through their
 * steps. RecordPage loads the batch together with the steps that the filter offers, and a decision
 * reloads that record. Payments loads its own list by batch and chosen step, and fetches it again
 * after a run has succeeded or failed. A click on a row opens that payment in a dialog.
 */
import { Button, ButtonGroup, CircularProgress, MenuItem } from "@mui/material";
import { DataGrid, DataGridColumn, type ScreenProps, UserStore, useLoad } from "@trevon/core";
import { Center, FormSection, RecordPage } from "components";
import { RetryAlert, Select, useAction } from "draft";
import { useState } from "react";
import {
  type ManualPayment,
  type ManualPaymentBatchModel,
  type ManualPaymentStep,
  manualPaymentBatchesStore,
  manualPaymentStepsStore,
  manualPaymentsStore,
} from "stores";
import { makeStyles } from "tss-react/mui";
import { BatchAuthorization } from "./BatchAuthorization";
import { PaymentDialog } from "./PaymentDialog";

/**
 * The key is what the batch is asked to run, and also what the payments are counted by, so it must
 * equal the key of their manualPaymentStep. The order here is that of the buttons.
 */
const STEPS = [
  ["USER", "Usuário"],
  ["AWARD", "Prêmio"],
  ["VALIDATION", "Validação"],
  ["PAYMENT", "Pagamento"],
  ["EXCHANGE", "Resgate"],
] as const;

/**
 * A count of one digit appears as a circle, being 24 wide and high with a radius of 12; longer
 * numbers stretch it to a pill.
 */
const useStyles = makeStyles()((theme) => ({
  steps: {
    "& > button": {
      flex: "1 1 auto",
      width: "auto",
      gap: theme.spacing(1),
      paddingInline: theme.spacing(1),
      whiteSpace: "nowrap",
    },
  },
  count: {
    minWidth: 24,
    padding: "0 6px",
    borderRadius: 12,
    lineHeight: "24px",
    color: theme.palette.text.primary,
    backgroundColor: theme.palette.grey[200],
  },
  filter: { width: 180, margin: theme.spacing(1, 0) },
}));

/**
 * The steps are fetched only while their store is empty; later batches use those already there.
 */
const loadSteps = async () => manualPaymentStepsStore.isEmpty && manualPaymentStepsStore.scope().all();

/** One batch: authorised or refused, and run step by step or at once. */
export const ManualPaymentBatchDetail = ({ match }: ScreenProps) => (
  <RecordPage store={manualPaymentBatchesStore} id={match.params.id} load={loadSteps} fresh>
    {(batch, reload) => (
      <Center>
        <BatchAuthorization batch={batch} onDecided={reload} />
        <Payments batch={batch} />
      </Center>
    )}
  </RecordPage>
);

/**
 * Kept apart from the page above because its hooks need a batch that is already loaded.
 */
function Payments({ batch }: { batch: ManualPaymentBatchModel }) {
  const { classes } = useStyles();
  const action = useAction();
  // Holds the id of a step, while the buttons work with keys. "ALL" becomes undefined in the
  // request, which then names no step.
  const [stepId, setStepId] = useState<number | "ALL">("ALL");
  // The payment in the dialog; closing sets it back to null.
  const [opened, setOpened] = useState<ManualPayment | null>(null);
  const load = useLoad(
    () => manualPaymentsStore.ofBatch(batch.id, stepId === "ALL" ? undefined : stepId),
    [batch.id, stepId],
  );
  // Empty while the answer is outdated, so the rows of the last filter do not stand under the new
  // one. The counts on the step buttons are taken from this list and so cover only the payments
  // that the filter lets through.
  const payments = (!load.outdated && load.answer) || [];

  // Runs one step, or the whole process when no key is given. The buttons call it inside an arrow
  // function, since handed over directly it would take the click event for a step.
  const handleRun = (step?: ManualPaymentStep["key"]) =>
    action.run({
      send: () => batch.run(step),
      // Payments that moved on may no longer fit the chosen step, so the filter goes back to
      // "ALL", and that change starts the load by itself. If it is "ALL" already, setting it again
      // would change nothing, hence the explicit reload.
      onSuccess: () => (stepId === "ALL" ? load.reload() : setStepId("ALL")),
      // Some of the payments may have moved on all the same.
      onFailure: load.reload,
    });

  return (
    <>
      <FormSection
        title="Processar"
        rightTitle={action.busy && <CircularProgress size={24} aria-label="Processando" />}
      >
        <ButtonGroup
          fullWidth
          color="secondary"
          className={classes.steps}
          disabled={action.busy || UserStore.adminLogin}
          data-once
        >
          {STEPS.map(([key, label]) => (
            <Button key={key} onClick={() => handleRun(key)}>
              <span className={classes.count}>
                {payments.filter(({ manualPaymentStep }) => manualPaymentStep?.key === key).length}
              </span>{" "}
              {label}
            </Button>
          ))}
          <Button variant="contained" onClick={() => handleRun()}>
            Processar tudo
          </Button>
        </ButtonGroup>
      </FormSection>
      {load.errorMessage && <RetryAlert message={load.errorMessage} onRetry={load.reload} />}
      <DataGrid
        title="Pagamentos"
        rows={payments}
        busy={load.busy}
        height={520}
        disableSummary
        showExport={false}
        onItemClick={(_, payment) => setOpened(payment)}
        controlBar={
          <Select
            label="Filtro"
            size="small"
            fullWidth={false}
            className={classes.filter}
            value={stepId}
            onChange={setStepId}
          >
            <MenuItem value="ALL">Todos</MenuItem>
            {manualPaymentStepsStore.map((step) => (
              <MenuItem key={step.id} value={step.id}>
                {step.g("title")}
              </MenuItem>
            ))}
          </Select>
        }
      >
        <DataGridColumn title="Id" field="id" width={100} />
        <DataGridColumn title="CPF" field="cpf" />
        <DataGridColumn title="Realm" field="realm" />
        <DataGridColumn title="Valor" field="amount" width={80} />
        <DataGridColumn title="Valor na conta" field="currentBalance" width={100} />
        <DataGridColumn title="Passo atual" field="manualPaymentStep.title" width={120} />
        <DataGridColumn title="Status atual" field="manualPaymentStatus.title" width={120} />
        <DataGridColumn title="E-mail" field="email" />
        <DataGridColumn title="CNPJ" field="cnpj" />
      </DataGrid>
      <PaymentDialog payment={opened} onClose={() => setOpened(null)} />
      {action.dialogs}
    </>
  );
}

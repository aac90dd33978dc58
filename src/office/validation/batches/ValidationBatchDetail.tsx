/*
 * Shows one batch with its processings, payments, pre-sales and validations, and lets the user
 * process, pay or reverse it. `RecordPage` supplies the record and a `reload`, and the inner
 * component draws the page from them. The three operations share one path: `start` looks up the
 * texts and handlers in `OPERATIONS`, asks for confirmation, sends the request and then has the
 * record and both stores read again. One `action` carries the busy state and the dialogs for the
 * whole page.
 */
import { Button, CircularProgress, Stack } from "@mui/material";
import {
  DataGrid,
  DataGridColumn,
  DataGridFetch,
  type ScreenProps,
  UserStore,
  useRouter,
} from "@trevon/core";
import { Center, FormSection, RecordPage } from "components";
import { Switch, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { preSalesStore, type ValidationBatchModel, validationBatchesStore, validationsStore } from "stores";
import { PreSaleColumns } from "../preSales";
import { processResult } from "../processResult";

export function ValidationBatchDetail({ match }: ScreenProps) {
  return (
    <RecordPage store={validationBatchesStore} id={match.params.id}>
      {(batch, reload) => <Batch batch={batch} reload={reload} />}
    </RecordPage>
  );
}

/**
 * Takes the title first and the answer later, so that it fits as a `success` handler. The answer
 * is shown as raw JSON, for example `{"pagamentos":3,"valor":30}`.
 */
const printed = (title: string) => (answer: unknown) => ({ title, message: JSON.stringify(answer) });

/**
 * The keys double as method names: `start` calls `batch[operation]()` for `pay` and `reverse`, so
 * renaming a key here means renaming the method of the model too.
 */
const OPERATIONS = {
  process: {
    message: "Tem certeza que deseja iniciar o processamento do lote?",
    agreeButtonMessage: "Iniciar processamento",
    // The optional chaining lets an answer without a body through, and `processResult` then
    // receives undefined.
    success: (answer: { resume?: object }) => processResult(answer?.resume),
    failure: { title: "Erro no processamento" },
  },
  pay: {
    message: "Tem certeza que deseja realizar os pagamento do lote?",
    agreeButtonMessage: "Iniciar pagamento",
    success: printed("Resultado do pagamento"),
    failure: { title: "Erro no pagamento" },
  },
  reverse: {
    message: "Tem certeza que deseja estornar os pagamentos desse lote?",
    agreeButtonMessage: "Iniciar estorno",
    success: printed("Resultado do estorno"),
    failure: { title: "Erro no estorno" },
  },
};

/**
 * Both fetched grids search these same fields, so a name listed here has to be searchable for
 * pre-sales and for validations alike.
 */
const SEARCHED = ["name", "clientCpf", "sellerCpf"];

const Batch = observer(function Batch({
  batch,
  reload,
}: {
  batch: ValidationBatchModel;
  reload: () => Promise<void>;
}) {
  const router = useRouter();
  const action = useAction();
  // The switch for this flag appears for batches with `fromPresale` alone. Any other batch is
  // therefore processed with the initial false.
  const [ignoreDuplicated, setIgnoreDuplicated] = useState(false);
  const {
    id,
    description,
    fromPresale,
    manualInput,
    validationBatchProcessings: processings,
    validationBatchPayments: payments,
  } = batch.attributes;
  // Shared by the grids of pre-sales and validations, so a change to the filter, order or height
  // touches both. The filter keeps each of them to the rows of this batch.
  const rows = { filter: { validationBatchId: id }, orderBy: "id", searchableFields: SEARCHED, height: 500 };
  // Locks the three operations that write, both while a request is under way and for an admin
  // login. The link to manual validation looks at `busy` alone and stays open to an admin login.
  const isLocked = action.busy || UserStore.adminLogin;

  const start = (operation: keyof typeof OPERATIONS) => {
    // The rest pattern leaves just the message and the label of the agreeing button in `question`.
    // They are spread below after the common title and cancel label, so an entry of `OPERATIONS`
    // could override these.
    const { success, failure, ...question } = OPERATIONS[operation];
    action.run({
      question: { title: "Confirmação", disagreeButtonMessage: "Cancelar", ...question },
      // `process` is the one operation with an argument, which is why it is called apart from the
      // other two.
      send: () => (operation === "process" ? batch.process(ignoreDuplicated) : batch[operation]()),
      success,
      failure,
      // Runs after a successful request. `reload` brings the record up to date, and with it the
      // two upper grids, which take their rows from its attributes. The pre-sales and validations
      // live in stores of their own, so these are emptied to make their grids fetch again. The
      // reload is not awaited, and the stores are reset while it is still going.
      onSuccess: () => {
        reload();
        validationsStore.reset([]);
        preSalesStore.reset([]);
      },
    });
  };

  return (
    <Center>
      <FormSection title={`Lote ${id}`} subtitle={description}>
        <Stack direction="row" sx={{ flexWrap: "wrap", alignItems: "center", gap: 1 }}>
          <Button variant="outlined" disabled={isLocked || !!manualInput} onClick={() => start("process")}>
            Processar lote
          </Button>
          <Button variant="outlined" disabled={isLocked} onClick={() => start("pay")}>
            Efetuar pagamento do lote
          </Button>
          <Button variant="outlined" disabled={isLocked} onClick={() => start("reverse")}>
            Efetuar estorno
          </Button>
          {!!fromPresale && (
            <Switch
              label="Ignorar duplicadas"
              fullWidth={false}
              checked={ignoreDuplicated}
              onChange={setIgnoreDuplicated}
              sx={{ ml: 1 }}
            />
          )}
          <Button disabled={action.busy} onClick={() => router.pushSubpage("work")} sx={{ ml: "auto" }}>
            Validar vendas manualmente
          </Button>
          {action.busy && <CircularProgress size={20} aria-label="Enviando..." />}
        </Stack>
      </FormSection>
      {processings && (
        <FormSection md={6} padding={false} paper={false}>
          <DataGrid
            title="Processamentos"
            rows={processings}
            height={260}
            disableSummary
            onItemClick={(_, { resume }) => action.tell(processResult(resume))}
          >
            <DataGridColumn title="Id" field="id" width={90} />
            <DataGridColumn title="Resumo" field="resume" renderer="json" />
            <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
          </DataGrid>
        </FormSection>
      )}
      {payments && (
        <FormSection md={6} padding={false} paper={false}>
          <DataGrid title="Pagamentos" rows={payments} height={260} disableSummary>
            <DataGridColumn title="Id" field="id" width={90} />
            <DataGridColumn title="Valor" field="sumCredit" formatter="currency" />
            <DataGridColumn title="Quantidade" field="countCredit" />
            <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
          </DataGrid>
        </FormSection>
      )}
      {!!fromPresale && (
        <DataGridFetch title="Pré Vendas" store={preSalesStore} {...rows}>
          <PreSaleColumns ofBatch />
        </DataGridFetch>
      )}
      <DataGridFetch title="Validações" store={validationsStore} {...rows}>
        <DataGridColumn title="Id" field="id" />
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="Evidencia" field="evidenceId" />
        <DataGridColumn title="Tipo Evidencia" field="evidenceType.description" />
        <DataGridColumn title="Status" field="status.description" />
        <DataGridColumn title="Detalhe Status" field="statusDetail.message" />
        <DataGridColumn title="Step" field="step" />
        <DataGridColumn title="Quantidade" field="sale.quantity" />
        <DataGridColumn title="Recompensa" field="reward" />
        <DataGridColumn title="Preço do produto" field="sale.price" />
        <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
      </DataGridFetch>
      {action.dialogs}
    </Center>
  );
});

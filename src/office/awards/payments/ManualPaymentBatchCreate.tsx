/*
 * Creates a batch of manual payments from an uploaded sheet. The company and the uploaded file
 * together start the reading of the sheet; its lines are then summed up, listed and sent along
 * with the batch. The batch model holds the typed fields, while the file name and the lines are
 * kept beside it. The company must be chosen before a file can be dropped, and saving waits for
 * both. After a success the page of the new batch takes the place of this one.
 */
import { Box, CircularProgress, Stack, Typography } from "@mui/material";
import { DataGrid, DataGridColumn, fieldsOf, figure, UserStore, useLoad, useRouter } from "@trevon/core";
import { Center, ColumnHelp, Dropfile, FormSection, UnsavedEdits } from "components";
import { AutoCompleteSingle, BusyButton, PeriodNavigator, RetryAlert, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { hasRefusal } from "shared/hooks/useRefusal";
import { lastingPeriod } from "shared/period/Period";
import { enabledAwardsStore, type ManualPayment, manualPaymentBatchesStore, vendorsStore } from "stores";

/**
 * Belongs to the module, so the chosen month is still there when the form is opened again. Its
 * label is sent as monthlyBudgetDate.
 */
const budgetMonth = lastingPeriod();

/**
 * These columns and the optional ones only feed the help that stands in place of the summary until
 * there are lines; the sheet is not checked against them here.
 */
const REQUIRED = [
  { name: "CPF", description: "CPF do premiado" },
  { name: "VALOR", description: "Valor do prêmio entregue ao usuário" },
];
const OPTIONAL = [
  { name: "EMAIL", description: "Utilizado para envio do prêmio para o usuário" },
  { name: "CNPJ", description: "Pré-cadastrar o usuário na loja" },
  { name: "REALM", description: "Define o aplicativo em que a conta do usuário será criada" },
];

/**
 * Both lists are requested at once. If either fails the whole load fails, and the one retry asks
 * for both again.
 */
async function loadChoices() {
  const [awards, vendors] = await Promise.all([
    enabledAwardsStore
      .scope()
      .where({ enabled: 1, awardMethod: { key: { nin: ["MANUAL", "EXTERNAL"] } } })
      .rows(),
    vendorsStore
      .scope()
      .where({ company: { enabled: 1 } })
      .rows(),
  ]);
  // A vendor's value is its companyId and not its own id, because the batch and the reading of the
  // sheet go by company. An award falls back to its name only where internalName is null or
  // undefined.
  return {
    awards: awards.map(({ id, internalName, name }) => ({ value: id, label: internalName ?? name })),
    vendors: vendors.map(({ companyId, company }) => ({ value: companyId, label: company?.name ?? "" })),
  };
}

/** A new batch, from a sheet with one line for each person. */
export const ManualPaymentBatchCreate = observer(function ManualPaymentBatchCreate() {
  const router = useRouter();
  const action = useAction();
  // The initializer runs once, so the same model stays through all renders; a new one each time
  // would lose what was typed.
  const [batch] = useState(() =>
    manualPaymentBatchesStore.build({
      companyId: "",
      awardId: "",
      description: null,
      awardDescription: null,
    }),
  );
  const [filename, setFilename] = useState<string | null>(null);
  // An empty string at first and null once the choice is cleared; both count as no company in the
  // checks below.
  const companyId = batch.g("companyId");
  const field = fieldsOf(batch);

  const choices = useLoad(loadChoices, []);
  // The answer carries the company it was read for, so that it can be compared with the one chosen
  // now. Without a file or a company it ends as undefined and no sheet is read.
  const sheet = useLoad(async () => {
    if (!filename || !companyId) return undefined;
    return { companyId, lines: await manualPaymentBatchesStore.loadFile(filename, companyId) };
  }, [filename, companyId]);
  // The backend has looked the people up for one company, and another must not pay them.
  const lines = sheet.answer?.companyId === companyId ? sheet.answer?.lines : undefined;

  // Marks the part of the page that is searched for refused fields before saving; a field outside
  // it would not stop the save.
  const fields = useRef<HTMLDivElement>(null);
  const handleSave = () => {
    // Leaves before the action starts, so a refused field means that nothing is sent.
    if (hasRefusal(fields.current)) return;
    action.run({
      // The button is disabled without lines or while a sheet is being read, so these are the
      // lines on the screen.
      send: () => batch.save({ monthlyBudgetDate: budgetMonth.label, manualPayments: lines }),
      onSuccess: (created) => router.replaceSubpage(created?.id),
      // The list tells whether the batch was created; here it would be offered a second time.
      onUnanswered: router.pushBack,
    });
  };

  return (
    <Center ref={fields}>
      <BusyButton
        variant="contained"
        busy={action.busy}
        disabled={!companyId || !lines || sheet.busy || UserStore.adminLogin}
        onClick={handleSave}
      >
        SALVAR PAGAMENTO
      </BusyButton>
      {choices.errorMessage && <RetryAlert message={choices.errorMessage} onRetry={choices.reload} />}
      <FormSection title="Pagamento Manual">
        <Stack direction="row" spacing={2}>
          <AutoCompleteSingle
            label="Fornecedor"
            required
            suggestions={choices.answer?.vendors ?? []}
            onChange={(vendor) => batch.set({ companyId: vendor?.value ?? null })}
          />
          <PeriodNavigator period={budgetMonth} />
        </Stack>
        <AutoCompleteSingle
          label="Prêmio"
          required
          suggestions={choices.answer?.awards ?? []}
          onChange={(award) => batch.set({ awardId: award?.value ?? null })}
        />
        <TextField label="Descrição" helperText="Exemplo: Campanha mês 2021-03" {...field("description")} />
        <TextField
          label="Descrição Prêmio"
          helperText="Exemplo: Premiação em cartão pré-pago"
          {...field("awardDescription")}
        />
        <Box sx={{ display: "grid", gap: 2, gridTemplateColumns: { sm: "1fr 1fr" } }}>
          <Dropfile
            sheetOnly
            disabled={!companyId}
            value={filename}
            error={sheet.errorMessage}
            onUploadFinish={setFilename}
          />
          {sheet.busy && <CircularProgress aria-label="Lendo a planilha" sx={{ m: "auto" }} />}
          {!sheet.busy &&
            (lines ? <Summary lines={lines} /> : <ColumnHelp required={REQUIRED} optional={OPTIONAL} />)}
        </Box>
        {lines && <Lines lines={lines} />}
      </FormSection>
      <UnsavedEdits exist={() => (batch.isEdited || filename !== null) && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});

interface Props {
  lines: Partial<ManualPayment>[];
}

/**
 * Amounts go through Number because adding a text would join it on instead: "10" and 5.5 make
 * 15.5. A missing amount counts as 0, and so does the total of an empty sheet.
 */
const Summary = ({ lines }: Props) => (
  <div>
    <Typography variant="h6" component="h3" gutterBottom>
      Resumo:
    </Typography>
    <Typography>
      Quantidade: <b>{figure(lines.length)}</b>
    </Typography>
    <Typography>
      Valor total: <b>{figure(lines.reduce((sum, { amount }) => sum + Number(amount ?? 0), 0))}</b>
    </Typography>
  </div>
);

/** Beyond these the grid scrolls, and draws only the lines in view. */
const MOST_LINES = 50;

/**
 * The height follows the lines up to the limit: 3 lines give 175 + 144 = 319, and 50 or more give
 * 2575.
 */
const Lines = ({ lines }: Props) => (
  <DataGrid
    rows={lines}
    height={175 + 48 * Math.min(lines.length, MOST_LINES)}
    disablePaper
    disableSummary
    showExport={false}
  >
    <DataGridColumn title="CPF" field="cpf" />
    <DataGridColumn title="NOME" field="name" />
    <DataGridColumn title="REALM" field="realm" />
    <DataGridColumn title="EMAIL" field="email" />
    <DataGridColumn title="CNPJ" field="cnpj" />
    <DataGridColumn title="PREMIO" field="amount" />
  </DataGrid>
);

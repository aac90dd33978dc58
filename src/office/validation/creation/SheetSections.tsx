/*
 * Gathers what a batch needs that is made from a sheet of sales: the audience, the options, the
 * initial status and the file itself. What the user chooses is written to the draft's `record`,
 * while the progress and the error of the upload are set on the draft beside it. The load
 * instruction belongs to the caller, which hears of it through `onInstruction` and is told to drop
 * it when the file is removed.
 */
import { Button, MenuItem, Stack } from "@mui/material";
import { fieldsOf, UserStore } from "@trevon/core";
import { Dropfile, FormSection } from "components";
import { Radio, RadioGroup, Select, Switch } from "draft";
import { observer } from "mobx-react-lite";
import type { Audience, LoadInstruction, ValidationBatch } from "stores";
import { makeStyles } from "tss-react/mui";
import { PreSaleSheetHelp } from "../preSales";
import type { BatchDraft } from "./BatchDraft";

interface Props {
  draft: BatchDraft;
  /**
   * Empty while the caller has no current answer, so the select then offers just the blank entry.
   */
  audiences: Audience[];
  /**
   * Called with null once the file is gone, as an instruction describes the columns of one
   * particular sheet and must not outlive it.
   */
  onInstruction: (instruction: LoadInstruction | null) => void;
}

/**
 * The first entry of each pair is a field of the record, read and written by that name; `as const`
 * keeps the names literal so that they can be checked as such. The first switch does more than
 * store its value: the upload area is drawn only while `loadFile` is on.
 */
const SWITCHES = [
  ["loadFile", "Carregar novo arquivo"],
  ["checkCnpj", "Verificar CNPJ inválido"],
  ["ignoreStore", "Pagar em loja diferente"],
  ["ignoreMerchant", "Pagar em Rede diferente"],
  ["correctionBatch", "Lote de correção"],
] as const;

const useStyles = makeStyles()({ root: { padding: 0 }, label: { marginBottom: 0, fontSize: 14 } });

export const SheetSections = observer(function SheetSections({ draft, audiences, onInstruction }: Props) {
  const { classes } = useStyles();
  // The same record that the form saves: a change here needs no further step to reach the batch.
  const { record } = draft;
  return (
    <>
      <FormSection
        title="Audiência"
        subtitle="Defina o público alvo desse lote para estimativa de pagamento dos usuários não cadastrados."
      >
        <Select label="Selecione uma audiência" {...fieldsOf(record)("audienceId")}>
          <MenuItem value="" aria-label="Nenhuma">
            &nbsp;
          </MenuItem>
          {audiences.map(({ id, name }) => (
            <MenuItem key={id} value={id}>
              {name}
            </MenuItem>
          ))}
        </Select>
      </FormSection>
      <FormSection
        title="Planilha com as vendas"
        subtitle="Um lote será criado com as vendas encontradas nessa planilha, os pagamentos não serão realizados até que o lote seja confirmado."
        rightTitle={<Button onClick={() => record.set({ manualInput: true })}>Inserir linhas</Button>}
      >
        <Stack sx={{ display: "grid", gridTemplateColumns: "repeat(auto-fill, minmax(260px, 1fr))" }}>
          {SWITCHES.map(([name, label]) => (
            <Switch
              key={name}
              label={label}
              checked={Boolean(record.get(name))}
              onChange={(on) => record.set({ [name]: on })}
            />
          ))}
        </Stack>
        <RadioGroup
          row
          label="Status inicial das vendas"
          border={false}
          classes={classes}
          value={record.g("initialStatus") ?? ""}
          onChange={(_, status) => record.set({ initialStatus: status as ValidationBatch["initialStatus"] })}
        >
          <Radio value="processing" label="Processando" />
          <Radio value="validated" label="Validadas" />
        </RadioGroup>
        <PreSaleSheetHelp />
        {!!record.g("loadFile") && (
          <Dropfile
            sheetOnly
            disabled={UserStore.adminLogin}
            value={record.g("file")}
            error={draft.uploadError}
            loadInstructionResult={onInstruction}
            onUploading={(uploading) => draft.set({ uploading })}
            onUploadFinish={(file) => {
              // Runs for a removed file too, which arrives as an empty value and takes the earlier
              // one out of the record.
              record.set({ file });
              if (!file) onInstruction(null);
              // Both a new file and a removal make the last message void; it would otherwise stand
              // beside a file that it does not concern.
              draft.set({ uploadError: "" });
            }}
          />
        )}
      </FormSection>
    </>
  );
});

/*
 * Builds a new batch from one of three sources: the automatic preview, a sheet of sales or manual
 * lines. The draft holds everything that is entered and derives `source` from its record, which
 * decides the section that is drawn. Submitting goes through the draft's check, then a question if
 * an earlier attempt got no answer, then a single named write. The chosen month and the note on
 * the last preview live outside the component and so outlast a visit; the draft is new with each
 * one.
 */
import { Button, Stack } from "@mui/material";
import { DateTimeFormatter, Form, fieldsOf, UserStore, useLoad, useRouter } from "@trevon/core";
import { Center, FormSection, RestingFields, UnsavedEdits, VendorOnly } from "components";
import {
  AutoCompleteSingle,
  Loaded,
  LoadFailures,
  PeriodNavigator,
  Switch,
  TextField,
  useAction,
  useLoadInstruction,
} from "draft";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { lastingPeriod } from "shared/period/Period";
import { audiencesStore, validationBatchesStore, validationRulesStore } from "stores";
import { SubmitBar } from "../SubmitBar";
import { BatchDraft } from "./BatchDraft";
import { BatchPreviewSection } from "./BatchPreviewSection";
import { ManualLinesSection } from "./ManualLinesSection";
import { SheetSections } from "./SheetSections";

/**
 * Created once for the module, so the month that was chosen is still there when the form is opened
 * again.
 */
const period = lastingPeriod();

/**
 * Without the time, as in "Mon Jan 02 2040": the value stays equal through one local day and
 * changes with the next, which is what the comparison and the load below depend on.
 */
const today = () => new Date().toDateString();

/** What the preview that the store holds was read for: it is costly, so a later visit of that day keeps it. */
let previewed = "";

/**
 * `isFirst` tells the first read after the form was opened. Only that one may settle for the
 * stored preview; a later one, such as after a change of the month, reads again.
 */
function refreshPreview(companyId: number, month: string, isFirst: boolean) {
  const wanted = `${companyId} ${month} ${today()}`;
  // The key alone is not enough: it is set before the request, so a read that brought nothing
  // leaves the key without a result.
  if (isFirst && previewed === wanted && validationBatchesStore.previewResult) return;
  previewed = wanted;
  // Removes the old result before the new one is there, or the form would show and check the
  // figures of another month or company meanwhile.
  validationBatchesStore.assign({ previewResult: null });
  return validationBatchesStore.preview(companyId, month);
}

/**
 * The form is a component of its own so that its hooks have a company from the first drawing. It
 * has no key: when the company changes, the draft with its lines stays, and the loads run again
 * through their dependencies.
 */
export const ValidationBatchCreate = () => (
  <VendorOnly>{({ companyId }) => <BatchForm companyId={companyId} />}</VendorOnly>
);

const BatchForm = observer(function BatchForm({ companyId }: { companyId: number }) {
  const router = useRouter();
  const action = useAction();
  const instruction = useLoadInstruction("PRE_SALES", { strict: true });
  // The function form creates one draft per visit; without it a draft would be built at each
  // drawing and thrown away.
  const [draft] = useState(() => new BatchDraft());
  const { record, source } = draft;
  const field = fieldsOf(record);
  const month = period.date;
  const preview = validationBatchesStore.previewResult;

  useLoad(() => validationRulesStore.all(), []);
  // A ref, as noting the first read must not draw the form again.
  const isRead = useRef(false);
  const previewLoad = useLoad(() => {
    const isFirst = !isRead.current;
    isRead.current = true;
    return refreshPreview(companyId, month, isFirst);
  }, [companyId, month, today()]);
  // Audiences are read per company, so a choice made for another one must not stay in the record.
  // The last function empties it and leaves the record alone where nothing was chosen.
  const audiences = useLoad(
    () => audiencesStore.scope().where({ companyId }).rows(),
    [companyId],
    () => record.g("audienceId") && record.set({ audienceId: "" }),
  );

  // Never goes back to false here: after one unanswered attempt, each further submit of this form
  // asks first.
  const [mayExist, setMayExist] = useState(false);
  // The record may still count as edited after it was saved. This keeps the warning on unsaved
  // edits from holding up whoever leaves then.
  const [isCreated, setIsCreated] = useState(false);
  const handleSubmit = () => {
    if (!draft.check(preview)) return;
    action.run({
      question: mayExist
        ? {
            title: "Criar outro lote?",
            children: <NewestBatches companyId={companyId} />,
            agreeButtonFocused: false,
          }
        : undefined,
      send: async () => {
        // The name "create" is the one that the submit button asks for with `isWriting`. The write
        // is known to the store and not to this form, so a form that is opened meanwhile waits for
        // it too.
        const created = await validationBatchesStore.asOneWrite("create", () => draft.save(companyId, month));
        // The new batch has taken what the preview counted.
        previewed = "";
        // Reached only if the save succeeded. The batches that the store holds lack the new one.
        validationBatchesStore.reset([]);
        return created?.id;
      },
      success: { title: "Sucesso!", message: "Lote criado com sucesso" },
      onSuccess: () => setIsCreated(true),
      // No answer is not a refusal: the backend may have created the batch before the connection
      // was lost.
      onUnanswered: () => setMayExist(true),
      onClose: router.replaceSubpage,
    });
  };
  // `source` is still the one being left: from "automatic" the flag becomes true and the form
  // turns to a sheet or lines, from either of those it becomes false. `manualInput` is not
  // touched, so a return to the manual batch opens the section that was left.
  const handleSource = () => {
    record.set({ fromPresale: source === "automatic" });
    // The instruction belongs to the sheet of the source that is being left.
    instruction.hold(null);
  };

  // The fields rest while the batch is sent, as an edit made then would no longer be part of it.
  // The bar with the buttons stands outside and disables its own.
  return (
    <Center>
      <LoadFailures />
      <Form onSubmit={handleSubmit}>
        <RestingFields rest={action.isSending}>
          <FormSection
            title="Descrição do lote"
            subtitle="Descrição do lote usada apenas internamente. Algo que te faça lembrar do motivo da criação desse lote."
          >
            <TextField
              label="Descrição"
              placeholder="Digite a descrição do lote"
              required
              {...field("description")}
            />
            <Stack direction="row" spacing={2}>
              <TextField label="Key" {...field("key")} />
              <AutoCompleteSingle
                label="Regra de Validação"
                placeholder="Regra de Validação *"
                suggestions={validationRulesStore.map((rule) => ({
                  value: rule.id,
                  label: rule.g("description"),
                }))}
                onChange={(option) => draft.handleValidationRule(option?.value ?? null)}
              />
            </Stack>
          </FormSection>
          <FormSection
            title="Orçamento"
            subtitle="Selecione do orçamento de qual mês serão descontados os pagamentos desse lote."
          >
            <Stack direction="row" spacing={4}>
              <PeriodNavigator period={period} />
              <Switch
                label="Fechamento"
                checked={!!record.g("closure")}
                onChange={(closure) => record.set({ closure })}
              />
            </Stack>
          </FormSection>
          {source === "automatic" && <BatchPreviewSection preview={preview} load={previewLoad} />}
          {source === "sheet" && (
            <SheetSections
              draft={draft}
              audiences={(!audiences.outdated && audiences.answer) || []}
              onInstruction={instruction.hold}
            />
          )}
          {source === "lines" && (
            <ManualLinesSection
              manual={draft.manual}
              onReport={(message) => message && action.tell({ title: "Atenção!", message })}
              onLeave={() => record.set({ manualInput: false })}
            />
          )}
        </RestingFields>
        <SubmitBar lacking={draft.lacking(preview)}>
          <Button disabled={action.busy} onClick={handleSource}>
            {source === "automatic" ? "Mudar para lote manual" : "Mudar para lote automático"}
          </Button>
          {source !== "automatic" && record.g("file") && instruction.loadInstruction && (
            <Button disabled={action.busy} onClick={instruction.edit}>
              Editar Instruções de Carga
            </Button>
          )}
          <Button
            type="submit"
            variant="contained"
            loading={action.busy || validationBatchesStore.isWriting("create")}
            disabled={UserStore.adminLogin || draft.isWaiting}
          >
            Criar lote
          </Button>
        </SubmitBar>
      </Form>
      {instruction.dialogs}
      <UnsavedEdits
        exist={() => (record.isEdited || draft.manual.lines.length > 0) && !isCreated && !action.isSending}
      />
      {action.dialogs}
    </Center>
  );
});

/** Shows whether a batch whose answer got lost was created: a second one would pay everybody twice. */
function NewestBatches({ companyId }: { companyId: number }) {
  // Batches created at the same moment are ordered by id, so the newest still come first among the
  // three.
  const load = useLoad(
    () => validationBatchesStore.scope().where({ companyId }).order("created desc, id desc").limit(3).rows(),
    [companyId],
  );
  return (
    <Loaded load={load}>
      {(batches) => (
        <>
          O último envio ficou sem resposta e pode ter criado o lote. Os mais recentes são:
          <ul>
            {batches.map(({ id, description, created }) => (
              <li key={id}>
                <b>{id}</b> {description}, {DateTimeFormatter(created)}
              </li>
            ))}
          </ul>
        </>
      )}
    </Loaded>
  );
}

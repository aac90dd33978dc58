/*
 * Edits a target group on one form with its target and that target's first product target, where
 * they exist. TargetGroupEdits loads the records, ties inputs to them and remembers which were
 * changed; the form here draws the fields and hands the submit back to it. The selects are built
 * from fixed lists of stored values and labels. A repeated load renews the records in place, which
 * keeps what was typed.
 */
import { Box, Checkbox, FormControlLabel, MenuItem } from "@mui/material";
import { Form, type Id, type Load, type Model, type ScreenProps, UserStore, useLoad } from "@trevon/core";
import { Center, FormSection, UnsavedEdits } from "components";
import { BusyButton, Loaded, Select, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { PageState, pageState } from "shared/hooks/useRequest";
import { FieldRow } from "../common/FieldRow";
import { TargetGroupEdits } from "./TargetGroupEdits";

type Option = readonly [value: Id, label: string];

/**
 * The numbers are the stored values and are not consecutive, so they are written out rather than
 * taken from the position.
 */
const targetTypes: Option[] = [
  [1, "INDIVIDUAL"],
  [3, "LOJA"],
  [5, "CAMPANHA"],
];

/**
 * The stored value is the position counted from 1: QUANTITY is 1 and WEIGHT is 12. A new method
 * belongs at the end, since inserting or sorting would give the records already stored another
 * label.
 */
const targetCalculationMethods = [
  "QUANTITY",
  "TARGET_RATE",
  "CONVERSION",
  "FINANCIAL",
  "MANUAL",
  "WELCOME",
  "RANGE",
  "RANGE_RATE",
  "RANGE_FINANCIAL",
  "RANGE_FINANCIAL_RATE",
  "RANGE_MANUAL",
  "WEIGHT",
].map((key, position): Option => [position + 1, key]);

/**
 * Here the key itself is stored, so the order can change freely.
 */
const indicatorRenderer = ["PROGRESS_BAR", "CHECKBOX", "NO_TARGET", "DAILY"].map((key): Option => [key, key]);

/**
 * Label, field of the group and options of each select. "as const" keeps the field names as
 * literal types, which lets edits.field check them as paths of the record.
 */
const SELECTS = [
  ["Categoria", "targetTypeId", targetTypes],
  ["TargetCalculationMethod", "targetCalculationMethodId", targetCalculationMethods],
  ["IndicatorRenderer", "indicatorRenderer", indicatorRenderer],
] as const;

const TICKS = [
  ["Meta cicular", "isCircular"],
  ["From PreSale", "fromPreSale"],
] as const;

/** A stored value that is not on offer is still shown. */
const withStored = (options: Option[], stored?: Id): Option[] =>
  !stored || options.some(([value]) => value === stored) ? options : [...options, [stored, String(stored)]];

/**
 * The screen props are optional, so the editor also works outside a route. Without a match there
 * is no id, and a new group begins.
 */
interface Props extends Partial<ScreenProps> {
  onSave?: (id: Id, saved: Model) => void;
}

export function TargetGroupEditor({ match, onSave }: Props) {
  const id = match?.params.id;
  // The callback reads the very load that it belongs to, so it must not run before the assignment
  // is done. If there is an answer that is not outdated, its records are renewed and typed values
  // survive; otherwise the records for the id are opened from scratch.
  const load: Load<TargetGroupEdits> = useLoad(
    () => (load.answer && !load.outdated ? load.answer.renew() : TargetGroupEdits.open(id)),
    [id],
  );
  return (
    <Loaded load={load}>
      {(edits) => (
        <PageState value={pageState(load, edits.records)}>
          <TargetGroupForm edits={edits} onSave={onSave} />
        </PageState>
      )}
    </Loaded>
  );
}

/**
 * Inputs have to change a record through edits.field, the tick boxes included. That is where a
 * record is noted as changed, and a value set on the model directly would be left out of the save.
 */
const TargetGroupForm = observer(function TargetGroupForm({
  edits,
  onSave,
}: Props & { edits: TargetGroupEdits }) {
  // A group without a target has neither of the other two, and a target may lack a product target;
  // the matching parts of the form are then left out.
  const { group, target, productTarget } = edits;
  // Shared by the submit, the button and the guard against unsaved edits. While it is sending, the
  // button is busy and the guard keeps quiet, so the save itself is not taken for leaving with
  // edits.
  const action = useAction();
  // A save that is refused in part rejects, so onSave is not reached. A new group in which nothing
  // was changed is not sent at all; it is still new afterwards, and onSave is skipped for it.
  const handleFormSubmit = () =>
    action.run({
      send: () => edits.handleFormSubmit(),
      onSuccess: () => group.isNew || onSave?.(group.id, group),
    });
  return (
    <Center>
      <Form onSubmit={handleFormSubmit}>
        <FormSection title="Target Group" subtitle="Edite as configurações deste Target Group">
          <TextField
            label="Nome"
            placeholder="Digite o nome do TargetGroup"
            {...edits.field(group, "name")}
          />
          <FieldRow min={200}>
            <TextField type="number" label="Priority" {...edits.field(group, "priority")} />
            <TextField
              label="Prefixo"
              keepsBlanks
              placeholder="Digite o prefix do TargetGroup"
              {...edits.field(group, "prefix")}
            />
            <TextField
              label="Sulfixo"
              keepsBlanks
              placeholder="Digite o sufix do TargetGroup"
              {...edits.field(group, "sufix")}
            />
          </FieldRow>
          <FieldRow min={200}>
            {SELECTS.map(([label, key, options]) => (
              <Select key={key} label={label} {...edits.field(group, key)}>
                {withStored(options, group.g(key)).map(([value, text]) => (
                  <MenuItem key={value} value={value}>
                    {text}
                  </MenuItem>
                ))}
              </Select>
            ))}
          </FieldRow>
          <div>
            {TICKS.map(([label, key]) => (
              <FormControlLabel
                key={key}
                label={label}
                control={<Checkbox color="secondary" />}
                checked={Boolean(group.g(key))}
                onChange={(_, isOn) => edits.field(group, key).onChange(isOn)}
              />
            ))}
          </div>
        </FormSection>
        {target && (
          <FormSection
            title="Target"
            subtitle="Edite as configurações do Target vinculado ao TargetGroup acima."
          >
            <FieldRow min={200}>
              <TextField
                label="Description"
                placeholder="Digite a descrição do TargetGroup"
                {...edits.field(target, "description")}
              />
              <TextField type="number" label="Premiação" {...edits.field(target, "reward")} />
              {productTarget && (
                <TextField type="number" label="Elegibilidade" {...edits.field(productTarget, "target")} />
              )}
            </FieldRow>
          </FormSection>
        )}
        <Box sx={{ textAlign: "right" }}>
          <BusyButton
            type="submit"
            variant="contained"
            sx={{ minWidth: 200 }}
            busy={action.busy}
            disabled={UserStore.adminLogin}
          >
            Salvar Configurações
          </BusyButton>
        </Box>
      </Form>
      <UnsavedEdits exist={() => edits.records.some(({ isEdited }) => isEdited) && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});

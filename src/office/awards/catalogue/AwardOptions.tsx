/*
 * Edits the list of options inside an award record. The option being typed lives apart from the
 * award, in the working model of `awardOptionsStore`, until `addOption` checks it, appends it to
 * `awardOptions` and starts an empty draft. The button, the Enter key and the save of the award
 * all lead to that function. Removal changes the list of the award directly.
 */
import Add from "@mui/icons-material/Add";
import Delete from "@mui/icons-material/DeleteOutlined";
import { Button, Stack } from "@mui/material";
import { DataGrid, DataGridColumn, fieldsOf, type Model, RowButton } from "@trevon/core";
import { FormSection, UnsavedEdits } from "components";
import { TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { useNewEntry } from "shared/hooks/useNewEntry";
import { hasRefusal } from "shared/hooks/useRefusal";
import { onEnter } from "shared/onEnter";
import { type AwardRecord, awardOptionsStore } from "stores";

type Award = Model<AwardRecord>;

/**
 * All values must be falsy, because `addPendingOption` takes a draft with any truthy value as one
 * that was begun. A default cost of 1 would make every save try to add an option.
 */
const NEW_OPTION = { option: null, integrationCode: null, value: 0, cost: 0, price: 0 };

const optionsOf = (award: Award) => award.get("awardOptions") ?? [];

/** Adds the option that is being filled in. */
function addOption(award: Award) {
  // Needs a working model in the store; `AwardOptions` gets one through `useNewEntry` and draws
  // nothing until it is there.
  const draft = awardOptionsStore.workingModel!.toJS();
  // What was typed is held as text: a typed "0" counts, the zeros of a new option do not.
  if (!draft.option || !draft.value || !draft.cost || !draft.price) {
    // Thrown before anything is changed, so draft and list stay as they were. It can stop a save
    // too: with only a description typed, `some(Boolean)` finds the draft begun, and the untouched
    // zeros lead here.
    throw new Error("Preencha todos os campos para incluír uma nova opção de valor para resgate");
  }
  // Sets a new array and does not push into the old one, so the change goes through the model. The
  // text of `option` is stored a second time as `description`.
  award.set({ awardOptions: [...optionsOf(award), { ...draft, description: draft.option, enabled: 1 }] });
  // Has to follow a successful add: a draft left filled would be added a second time by
  // `addPendingOption` at the save.
  awardOptionsStore.init(NEW_OPTION);
}

/** For the save, which would lose an option that was filled in but not added. */
export const addPendingOption = (award: Award) =>
  Object.values(awardOptionsStore.workingModel!.toJS()).some(Boolean) && addOption(award);

/** The fixed values of an award. Nothing is sent until the award is saved. */
export const AwardOptions = observer(function AwardOptions({ award }: { award: Award }) {
  const action = useAction();
  const draft = useNewEntry(awardOptionsStore, NEW_OPTION);
  const fields = useRef<HTMLDivElement>(null);
  if (!draft) return null;
  const field = fieldsOf(draft);
  // Each row of the grid carries its `position` in this array, and removal goes by that, since two
  // options may hold the same values. Removing position 1 of three keeps positions 0 and 2.
  const options = optionsOf(award);
  // A refusal in the fields ends it before `addOption` runs. The call sits inside `send` so that
  // its error reaches `action` and does not escape from the click or key handler.
  const handleAdd = () => hasRefusal(fields.current) || action.run({ send: () => addOption(award) });

  return (
    <FormSection
      lg={6}
      title="Adicionar opção de valor"
      rightTitle={
        <Button variant="outlined" startIcon={<Add />} data-once onClick={handleAdd}>
          Adicionar Opção
        </Button>
      }
    >
      <Stack ref={fields} spacing={2} onKeyDown={onEnter(handleAdd)}>
        <TextField label="Descrição" {...field("option")} />
        <TextField label="Código de Integração" {...field("integrationCode")} />
        <TextField type="number" label="Ordem de Apresentação" {...field("displayOrder")} />
        <Stack direction="row" spacing={2}>
          <TextField type="number" label="Pontos" {...field("price")} />
          <TextField type="number" label="Custo" {...field("cost")} />
          <TextField type="number" label="Valor" {...field("value")} />
        </Stack>
        <TextField type="number" label="Validade (dias)" {...field("duration")} />
      </Stack>
      <DataGrid
        title="Opções de valores"
        rows={options.map((option, position) => ({ ...option, position }))}
        height={500}
        disablePaper
        disableSummary
        showExport={false}
      >
        <DataGridColumn
          title="Remover"
          width={80}
          render={(_, __, { position }) => (
            <RowButton
              label="Remover"
              icon={Delete}
              onClick={() => award.set({ awardOptions: options.filter((_, i) => i !== position) })}
            />
          )}
        />
        <DataGridColumn title="Descrição" field="option" />
        <DataGridColumn title="Código Integração" field="integrationCode" />
        <DataGridColumn title="Preço Cobrado" field="price" numeric />
        <DataGridColumn title="Custo Pago" field="cost" numeric />
        <DataGridColumn title="Valor Enviado" field="value" numeric />
        <DataGridColumn title="Duração" field="duration" numeric />
        <DataGridColumn title="Ordem" field="displayOrder" numeric />
      </DataGrid>
      <UnsavedEdits exist={() => draft.isEdited} />
      {action.dialogs}
    </FormSection>
  );
});

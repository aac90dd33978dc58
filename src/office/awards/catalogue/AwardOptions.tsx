import Add from "@mui/icons-material/Add";
import Delete from "@mui/icons-material/DeleteOutlined";
import { Button, Stack } from "@mui/material";
import { DataGrid, DataGridColumn, fieldsOf, RowButton } from "@trevon/core";
import { FormSection } from "components";
import { TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { hasRefusal } from "shared/hooks/useRefusal";
import { onEnter } from "shared/onEnter";
import { type AwardOption, awardOptionsStore } from "stores";

interface Props {
  options: AwardOption[];
  onChange: (options: AwardOption[]) => void;
}

const newDraft = () =>
  awardOptionsStore.build({ option: null, integrationCode: null, value: 0, cost: 0, price: 0 });

/** The fixed values of an award. Nothing is sent until the award is saved. */
export const AwardOptions = observer(function AwardOptions({ options, onChange }: Props) {
  const action = useAction();
  const [draft, setDraft] = useState(newDraft);
  const field = fieldsOf(draft);
  const fields = useRef<HTMLDivElement>(null);

  const handleAdd = () => {
    if (hasRefusal(fields.current)) return;
    const added = draft.toJS();
    // What was typed is held as text: a typed "0" counts, the zeros of a new draft do not.
    if (!added.option || !added.value || !added.cost || !added.price) {
      const message = "Preencha todos os campos para incluír uma nova opção de valor para resgate";
      return action.tell({ title: "Atenção!", message });
    }
    onChange([...options, { ...added, description: added.option }]);
    setDraft(newDraft());
  };

  return (
    <FormSection
      lg={6}
      title="Adicionar opção de valor"
      rightTitle={
        <Button variant="outlined" startIcon={<Add />} onClick={handleAdd}>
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
              onClick={() => onChange(options.filter((_, i) => i !== position))}
            />
          )}
        />
        <DataGridColumn title="Descrição" field="option" />
        <DataGridColumn title="Código Integração" field="integrationCode" />
        <DataGridColumn title="Preço Cobrado" field="price" numeric />
        <DataGridColumn title="Custo Pago" field="cost" numeric />
        <DataGridColumn title="Valor Enviado" field="value" numeric />
        <DataGridColumn title="Duração" field="duration" />
        <DataGridColumn title="Ordem" field="displayOrder" />
      </DataGrid>
      {action.dialogs}
    </FormSection>
  );
});

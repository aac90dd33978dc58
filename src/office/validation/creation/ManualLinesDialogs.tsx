import { Button, Stack, Typography } from "@mui/material";
import { failureMessage } from "@trevon/core";
import { Dropfile } from "components";
import { Dialog, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import type { ManualLines } from "./ManualLines";

/** The switch beside the single line does not count for a list. */
const NEGATIVE = <Typography>Para remover pontos, use valores negativos: -10</Typography>;

interface Props {
  open: boolean;
  manual: ManualLines;
  onReport: (message?: string) => void;
  onClose: () => void;
}

interface ActionsProps extends Pick<Props, "manual"> {
  busy?: boolean;
  disabled?: boolean;
  onCancel: () => void;
  onConfirm: (replaces: boolean) => void;
}

/** A list that was corrected in its sheet comes as a whole again, and would be paid twice. Only the user knows. */
function listActions({ manual, busy, disabled, onCancel, onConfirm }: ActionsProps) {
  const isFirst = manual.lines.length + manual.pending + manual.missed.length === 0;
  // Until its lines are there, the earlier list cannot be replaced.
  const isLookingUp = manual.pending > 0;
  const rests = busy || disabled || isLookingUp;
  return (
    <>
      <Button disabled={busy} onClick={onCancel}>
        Cancelar
      </Button>
      {!isFirst && (
        <Button loading={isLookingUp} disabled={rests} onClick={() => onConfirm(true)}>
          Substituir todas as linhas
        </Button>
      )}
      <Button variant={isFirst ? "contained" : "text"} disabled={rests} onClick={() => onConfirm(false)}>
        {isFirst ? "Confirmar" : "Acrescentar"}
      </Button>
    </>
  );
}

export const PasteDialog = observer(function PasteDialog({ open, manual, onClose }: Omit<Props, "onReport">) {
  const handleConfirm = (replaces: boolean) => {
    onClose();
    manual.setMultipleLines(replaces);
  };
  const handleCancel = () => {
    onClose();
    // The corrected list would be pasted beside it.
    manual.set({ pasted: "" });
  };
  return (
    <Dialog
      open={open}
      onClose={handleCancel}
      disableBackdropClick
      title="Informe as múltiplas linhas"
      maxWidth="md"
      fullWidth
      actions={listActions({
        manual,
        disabled: !manual.pasted.trim(),
        onCancel: handleCancel,
        onConfirm: handleConfirm,
      })}
    >
      <Stack spacing={1}>
        <Switch label="Para CPF" checked={manual.forCpf} onChange={(forCpf) => manual.set({ forCpf })} />
        <Typography>
          Copie e cole valores no padrão {manual.forCpf ? "Cpf" : "Cnpj"}
          ;valor;descrição;email(opcional);storeId(opcional)
        </Typography>
        {NEGATIVE}
        <TextField
          multiline
          autoFocus
          rows={20}
          value={manual.pasted}
          onChange={(pasted) => manual.set({ pasted })}
          slotProps={{ htmlInput: { "aria-label": "Linhas", spellCheck: false } }}
        />
      </Stack>
    </Dialog>
  );
});

export const SheetDialog = observer(function SheetDialog({ open, manual, onReport, onClose }: Props) {
  const { busy, send } = useRequest();
  const [file, setFile] = useState<string | null>(null);
  // Not that of the pasted text: it turns by itself, and stores would be paid in place of the people of a sheet.
  const [forCpf, setForCpf] = useState(true);
  // A sheet that was read once must not be paid a second time.
  if (!open && file) setFile(null);

  const handleConfirm = (replaces: boolean) =>
    send(async () => {
      const message = file
        ? await manual.setMultipleLinesFromFile(file, forCpf, replaces).catch(failureMessage)
        : undefined;
      onClose();
      onReport(message);
    });
  return (
    <Dialog
      open={open}
      onClose={() => busy || onClose()}
      title="Selecione um arquivo"
      fullWidth
      sx={{ cursor: busy ? "wait" : undefined }}
      actions={listActions({ manual, busy, disabled: !file, onCancel: onClose, onConfirm: handleConfirm })}
    >
      {/* Else a low window would scroll. */}
      <Stack spacing={0.5} sx={{ mt: -1 }}>
        <Switch label="Para CPF" checked={forCpf} onChange={setForCpf} />
        <Typography>
          Seleciona uma planinha com as seguintes colunas: {forCpf ? "cpf" : "cnpj"}, valor, descricao
        </Typography>
        {NEGATIVE}
        <Dropfile sheetOnly value={file} disabled={busy} onUploadFinish={setFile} />
      </Stack>
    </Dialog>
  );
});

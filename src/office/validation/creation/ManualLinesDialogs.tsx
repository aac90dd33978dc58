import { Button, Stack, Typography } from "@mui/material";
import { failureMessage } from "@trevon/core";
import { Dropfile } from "components";
import { Dialog, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { selectText } from "shared/selectText";
import type { ManualLines } from "./ManualLines";

interface Props {
  open: boolean;
  manual: ManualLines;
  onReport: (message?: string) => void;
  onClose: () => void;
}

export const PasteDialog = observer(function PasteDialog({ open, manual, onClose }: Omit<Props, "onReport">) {
  const handleConfirm = () => {
    onClose();
    manual.setMultipleLines();
  };
  const handleCancel = () => {
    onClose();
    manual.leaveText();
  };
  return (
    <Dialog
      open={open}
      onClose={handleCancel}
      disableBackdropClick
      title="Informe as múltiplas linhas"
      maxWidth="md"
      fullWidth
      actions={
        <>
          <Button onClick={handleCancel}>Cancelar</Button>
          <Button variant="contained" onClick={handleConfirm}>
            Confirmar
          </Button>
        </>
      }
    >
      <Stack spacing={1}>
        <Switch label="Para CPF" checked={manual.forCpf} onChange={(forCpf) => manual.set({ forCpf })} />
        <Typography>
          Copie e cole valores no padrão {manual.forCpf ? "Cpf" : "Cnpj"}
          ;valor;descrição;email(opcional);storeId(opcional)
        </Typography>
        <TextField
          multiline
          autoFocus
          rows={20}
          value={manual.pasted}
          onChange={(pasted) => manual.set({ pasted })}
          slotProps={{ htmlInput: { ref: selectText, "aria-label": "Linhas", spellCheck: false } }}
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

  const handleConfirm = () =>
    send(async () => {
      const message = file
        ? await manual.setMultipleLinesFromFile(file, forCpf).catch(failureMessage)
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
      actions={
        <>
          <Button disabled={busy} onClick={onClose}>
            Cancelar
          </Button>
          <Button variant="contained" disabled={busy || !file} onClick={handleConfirm}>
            Confirmar
          </Button>
        </>
      }
    >
      <Stack spacing={1}>
        <Switch label="Para CPF" checked={forCpf} onChange={setForCpf} />
        <Typography>
          Seleciona uma planinha com as seguintes colunas: {forCpf ? "cpf" : "cnpj"}, valor, descricao
        </Typography>
        <Dropfile sheetOnly value={file} disabled={busy} onUploadFinish={setFile} />
      </Stack>
    </Dialog>
  );
});

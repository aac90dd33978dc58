/*
 * Keeps the typed text and an error message in local state, and turns the text into whole centavos
 * only when the button or Enter confirms. An amount that can be read and does not exceed
 * `available` goes to `onConfirm`; anything else leaves an error under the field. The dialog does
 * not close itself: its parent draws it while an employee is being edited and takes it away
 * afterwards.
 */
import { Button, DialogContentText } from "@mui/material";
import { CpfFormatter } from "@trevon/core";
import MaskNumber from "components/atoms/MaskNumber";
import Dialog from "draft/molecules/Dialog";
import TextField from "draft/molecules/TextField";
import { useState } from "react";
import { onEnter } from "shared/onEnter";
import type { StoreUser } from "stores";
import { readCentavos } from "./shares";

interface Props {
  user: StoreUser;
  /** What the others leave, in centavos. */
  available: number;
  onConfirm: (share: number) => void;
  onClose: () => void;
}

/** Asks how much one employee gets. */
export function AmountDialog({ user, available, onConfirm, onClose }: Props) {
  const [text, setText] = useState("");
  const [error, setError] = useState("");

  const handleConfirm = () => {
    // A typed "1000,5" becomes 100050, so the comparison with `available` is one of whole numbers.
    // Zero passes both checks, which is how an amount is taken back.
    const share = readCentavos(text);
    if (Number.isNaN(share)) setError("Valor inválido");
    else if (share > available) setError("Valor maior que o saldo disponível");
    else onConfirm(share);
  };
  return (
    <Dialog
      open
      fullScreen={false}
      fullWidth
      maxWidth="xs"
      title="Informe o valor"
      onClose={onClose}
      actions={
        <>
          <Button onClick={onClose}>Cancelar</Button>
          <Button onClick={handleConfirm}>Confirmar</Button>
        </>
      }
    >
      <DialogContentText sx={{ mb: 2 }}>
        Usuário: {user.name}
        <br />
        CPF: {CpfFormatter(user.cpf)}
      </DialogContentText>
      <TextField
        label="Valor"
        autoFocus
        mask={MaskNumber}
        value={text}
        onChange={setText}
        onKeyDown={onEnter(handleConfirm)}
        error={error !== ""}
        helperText={error}
      />
    </Dialog>
  );
}

/*
 * Shows an accepted bill with its value, its cost including the fee, and its code in rows. If the
 * code left the amount open, a tap on the amounts opens a dialog, and the confirmed amount goes up
 * through onChangeValue and comes back as the new `value`. This component holds only whether the
 * dialog is open; the dialog holds the unconfirmed text.
 */
import { Box, Button, ButtonBase, InputAdornment, Stack, Typography } from "@mui/material";
import { CurrencyHandler, CustomRealmOptions, Dialog, TextField } from "draft";
import { useState } from "react";
import { onEnter } from "shared/onEnter";
import { selectText } from "shared/selectText";
import { inCentavos } from "stores";
import { money } from "../figures";
import { type Bill, formatLine, MAX_VALUE, MIN_VALUE } from "./bill";

interface Props {
  bill: Bill;
  /** What is to be paid and what paying costs, both in reais. */
  value: number;
  fee: number;
  onChangeValue: (value: number) => void;
}

export function BilletReview({ bill: { line, valueFromCode, dueDate }, value, fee, onChangeValue }: Props) {
  const [isChanging, setIsChanging] = useState(false);
  // Judged by the code and not by the current value, so an amount that was already entered can be
  // changed again.
  const isOpenValue = valueFromCode === 0;
  // The cost is value plus fee: 100 with a fee of 2.5 hands 102.5 to CurrencyHandler. Number()
  // keeps this a sum should the fee arrive as text, where + would join the two to "1002.5".
  const amounts = (
    <Stack spacing={1} sx={{ width: 1, p: 2, borderRadius: 1, bgcolor: "grey.100", textAlign: "center" }}>
      <div>
        <Typography>Você está pagando</Typography>
        <Typography component="p" variant="h5">
          R$ {money(value)}
        </Typography>
        {value < MIN_VALUE && (
          <Typography variant="body2" color="error">
            O valor mínimo para pagamento é R$ 5,00
          </Typography>
        )}
        {isOpenValue && (
          <Typography variant="body2" sx={{ textDecoration: "underline" }}>
            Toque no valor para alterá-lo
          </Typography>
        )}
      </div>
      <div>
        <Typography>Serão descontatos da sua conta</Typography>
        <Typography component="p" variant="h6">
          <CurrencyHandler value={value + Number(fee)} /> {CustomRealmOptions.walletName()[0]}
        </Typography>
      </div>
    </Stack>
  );
  // Only an open value makes the amounts clickable. For a utility bill dueDate is null, which
  // hides the bank too: the first three digits name a bank only on a bank slip.
  return (
    <>
      {isOpenValue ? (
        <ButtonBase component="div" onClick={() => setIsChanging(true)}>
          {amounts}
        </ButtonBase>
      ) : (
        amounts
      )}
      <div>
        <strong>Código: </strong>
        <Box sx={{ whiteSpace: "pre-line" }}>{formatLine(line)}</Box>
      </div>
      {dueDate && (
        <div>
          <strong>Dados do pagamento: </strong>
          <div>Data de vencimento: {dueDate.format("DD/MM/YYYY")}</div>
          <div>Banco: {line.slice(0, 3)}</div>
        </div>
      )}
      <ValueDialog open={isChanging} onChange={onChangeValue} onClose={() => setIsChanging(false)} />
    </>
  );
}

/**
 * Holds the typed amount until it is confirmed and within the limits. It stays mounted while
 * closed, so its text survives: cancelling clears it, whereas a confirmed amount is still in the
 * field at the next opening.
 */
function ValueDialog({
  open,
  onChange,
  onClose,
}: {
  open: boolean;
  onChange: (value: number) => void;
  onClose: () => void;
}) {
  // Null stands for nothing typed. Number(null) is 0, so confirming an empty field ends at the
  // minimum message.
  const [text, setText] = useState<string | null>(null);
  const [error, setError] = useState("");

  const handleType = (typed: string | null) => {
    setText(typed);
    setError("");
  };
  const handleCancel = () => {
    handleType(null);
    onClose();
  };
  const handleConfirm = () => {
    // Goes through centavos and back to reais, the unit of both limits and of onChange: 12.5
    // becomes 1250 and then 12.5 again.
    const value = inCentavos(Number(text)) / 100;
    // A refusal returns before onChange and onClose, so the dialog stays open with its message.
    // The limits themselves pass: 5 and 5000 are accepted, 4.99 and 5000.01 are not.
    if (value < MIN_VALUE) return setError("O valor mínimo é de R$ 5,00");
    if (value > MAX_VALUE) return setError("O valor máximo é de R$ 5.000,00");
    onChange(value);
    onClose();
  };
  return (
    <Dialog
      open={open}
      fullScreen={false}
      aria-label="Alterar o valor"
      onClose={handleCancel}
      actions={
        <>
          <Button onClick={handleCancel}>Cancelar</Button>
          <Button variant="contained" onClick={handleConfirm}>
            Alterar
          </Button>
        </>
      }
    >
      <TextField
        type="number"
        label="Valor do pagamento"
        placeholder="Valor"
        autoFocus
        value={text}
        onChange={handleType}
        onKeyDown={onEnter(handleConfirm)}
        error={error !== ""}
        helperText={error}
        slotProps={{
          htmlInput: { ref: selectText },
          input: { startAdornment: <InputAdornment position="start">R$</InputAdornment> },
        }}
      />
    </Dialog>
  );
}

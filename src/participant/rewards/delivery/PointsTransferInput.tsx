/*
 * Takes an amount of points and checks it against a minimum of 100 and the participant's balance.
 * One function gives the reason for a refusal or undefined, and both the message on screen and the
 * validity reported on each change rest on it.
 */
import { Stack, Typography } from "@mui/material";
import { RealmStore, UserStore } from "@trevon/core";
import { CurrencyHandler, CustomRealmOptions, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { inCentavos } from "stores";
import { plainNumber } from "../figures";
import type { DeliveryProps } from "./delivery";

/** Points that move to an outside loyalty programme. */
export const PointsTransferInput = observer(function PointsTransferInput({
  model,
  onChangeValidationState,
  onKeyPress,
}: DeliveryProps) {
  // Without a loaded account the balance counts as 0, so an amount of 100 or more is refused as
  // well.
  const balance = UserStore.logged?.account?.currentBalance ?? 0;
  const [points] = CustomRealmOptions.walletName();
  const pontos = model.g("inputDetail.pontos");
  // Undefined means untouched and shows no message; a field that was cleared holds "" and does
  // show one.
  const message = pontos === undefined ? undefined : objection(pontos, balance);

  const handleChange = (typed: string | null) => {
    const pontos = typed ?? "";
    const isValid = !objection(pontos, balance);
    // The typed text is kept even when refused, so the field can show it, but `input` is written
    // only for an amount that passes.
    model.set({ inputDetail: { pontos }, ...(isValid && { input: pontos }) });
    onChangeValidationState(isValid);
  };
  return (
    <Stack spacing={2}>
      <TextField
        type="number"
        label="Valor"
        placeholder="Digite a quantidade de Pontos Livelo"
        value={pontos}
        onChange={handleChange}
        onKeyDown={onKeyPress}
        error={Boolean(message)}
        helperText={message}
      />
      <Typography variant="body2" color="textSecondary">
        Você pode efetuar uma troca entre 100 e <CurrencyHandler value={balance} /> {points}
      </Typography>
      {pontos && !message && (
        <Typography variant="subtitle1" component="p">
          Serão descontados {plainNumber(Number(pontos))} {points} da sua carteira
        </Typography>
      )}
    </Stack>
  );
});

/**
 * An empty text counts as 0 and fails the minimum. The balance is multiplied by the quotation
 * first: 500 at a quotation of 0.5 allows 250, and 251 is refused.
 */
function objection(pontos: string, balance: number) {
  if (Number(pontos) < 100) return "O valor mínimo é 100";
  if (inCentavos(Number(pontos)) > inCentavos(balance * RealmStore.walletQuotation)) {
    return "Você não possui saldo suficiente para esta troca";
  }
}

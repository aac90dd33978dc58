/*
 * Takes an amount typed by the participant and shows beside it the award's conditions, the balance
 * and the price in the realm's points. The text itself is held by the caller: a change goes up
 * through onChange and comes back as customValue, and the error and the price are worked out from
 * it anew at each render. The error text only informs; confirmationPath decides at the press of
 * the footer whether the amount may go on.
 */
import { Stack, Typography } from "@mui/material";
import { RealmStore, UserStore } from "@trevon/core";
import { MaskNumber } from "components";
import { CustomRealmOptions, Input } from "draft";
import { observer } from "mobx-react-lite";
import { MaskWhole } from "shared/format/MaskWhole";
import { selectText } from "shared/selectText";
import { type AwardRecord, openValuePrice } from "stores";
import { money, plainNumber } from "../figures";
import { readReais } from "./choice";

interface Props {
  award: AwardRecord;
  customValue: string;
  onChange: (customValue: string) => void;
}

/** What the amount costs stands at the end of the box, where the footer would cover it. */
function reveal(box: HTMLElement | null) {
  // React hands null to a ref callback when the element goes. The function stands outside the
  // component so that it stays the same one: a new one at each render would scroll again with
  // every key typed.
  box?.scrollIntoView({ block: "nearest" });
}

/** An amount of the participant's own, with its conditions and what it will cost. */
export const AmountBox = observer(function AmountBox({ award, customValue, onChange }: Props) {
  const { allowOnlyInteger, fee, feeRate, min, max } = award;
  const { walletQuotation } = RealmStore;
  const [points] = CustomRealmOptions.walletName();
  const balance = UserStore.logged?.account?.currentBalance ?? 0;
  const amount = readReais(customValue);
  // Entries that do not apply are false, 0 or undefined and are filtered out below. feeRate is a
  // factor, so 1.05 is told as 5%; toLocaleString rounds away what floating point leaves behind.
  const conditions = [
    !!allowOnlyInteger && "Esse prêmio permite apenas resgates de valores inteiros.",
    fee && `Será cobrada taxa de ${plainNumber(fee * walletQuotation)} ${points} por transação.`,
    feeRate && `Será cobrada taxa de ${(100 * (feeRate - 1)).toLocaleString("pt-BR")}% por transação.`,
    max
      ? `Preencha um valor entre R$ ${money(min)} e R$ ${money(max)}.`
      : min && `Preencha um valor maior que R$ ${money(min)}.`,
  ];
  // An empty field counts as 0, so an award with a min of 1 shows the lower limit before anything
  // is typed. Both limits themselves are allowed.
  const errorText =
    (min && amount < min && `O valor mínimo para transação é R$ ${money(min)}`) ||
    (max && amount > max && `O valor máximo para transação é R$ ${money(max)}`);
  return (
    <Stack ref={reveal} spacing={2} sx={{ p: 2, border: 1, borderColor: "divider", borderRadius: 1 }}>
      <Input
        label="Valor em R$"
        placeholder="0"
        autoComplete="off"
        autoFocus
        mask={allowOnlyInteger ? MaskWhole : MaskNumber}
        slotProps={{ htmlInput: { ref: selectText, maxLength: allowOnlyInteger ? 9 : undefined } }}
        value={customValue}
        onChange={({ target }) => onChange(target.value)}
        errorText={errorText || undefined}
      />
      <Typography component="div" variant="body2" color="textSecondary">
        <div>
          Seu saldo atual é de{" "}
          <strong>
            {plainNumber(balance * walletQuotation)} {points}
          </strong>
          .
        </div>
        {conditions.filter(Boolean).map((text) => (
          <div key={String(text)}>{text}</div>
        ))}
      </Typography>
      <div>
        <Typography variant="body2">Serão descontatos da sua conta</Typography>{" "}
        <Typography component="p" variant="h5">
          {(openValuePrice(award, amount) * walletQuotation).toLocaleString("pt-BR")} {points}
        </Typography>
      </div>
    </Stack>
  );
});

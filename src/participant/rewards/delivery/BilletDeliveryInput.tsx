/*
 * Keeps the payment of a bill in one state: while no bill is accepted the code entry shows,
 * afterwards the view of its amounts takes that place. Both report back through the same function,
 * which stores the bill, writes it into the exchange and says whether its value is enough.
 */
import { Alert, Stack, Typography } from "@mui/material";
import { useState } from "react";
import { BilletEntry } from "./BilletEntry";
import { BilletReview } from "./BilletReview";
import { type Bill, MIN_VALUE } from "./bill";
import type { DeliveryProps } from "./delivery";

/** A bill that is paid with points: first its code, then what the code says. */
export function BilletDeliveryInput({ model, option, onChangeValidationState }: DeliveryProps) {
  const [accepted, setAccepted] = useState<{ bill: Bill; value: number } | null>(null);

  // The entry passes only the bill, so the value read from the code applies; a changed amount
  // comes with the same bill and replaces it.
  const accept = (bill: Bill, value = bill.valueFromCode) => {
    const { line, valueFromCode, billetDueDate } = bill;
    const [billetType, bankCode] = [line.slice(0, 1), line.slice(0, 3)];
    setAccepted({ bill, value });
    model.set({
      input: line,
      inputDetail: { billetType, valueFromCode, value, billetDueDate, validCode: true, bankCode },
    });
    // Only the minimum is tested, as readBill and the value dialog refuse more than MAX_VALUE. An
    // open value starts at 0 and so stays invalid until an amount is entered.
    onChangeValidationState(value >= MIN_VALUE);
  };
  return (
    <Stack spacing={3}>
      <Alert severity="warning" role="note">
        <div>ATENÇÃO! Não registre boletos vencidos.</div>
        <div>Limite de R$ 5.000,00.</div>
      </Alert>
      {accepted ? (
        <BilletReview
          {...accepted}
          fee={option.fee ?? 0}
          onChangeValue={(value) => accept(accepted.bill, value)}
        />
      ) : (
        <BilletEntry onAccept={accept} />
      )}
      <Typography variant="body2" color="textSecondary">
        Pagamentos realizados após as 16 horas serão efetuados no próximo dia útil.
      </Typography>
    </Stack>
  );
}

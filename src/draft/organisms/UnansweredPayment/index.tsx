import { Alert, AlertTitle } from "@mui/material";
import type { ReactNode } from "react";
import { phoneText } from "shared/format/phoneText";

interface Props {
  /** The line whose plan was to be paid. */
  phone: string;
  /** What can be done about it. */
  children?: ReactNode;
}

/** Ends a migration of which nobody knows whether it was paid. */
export default function UnansweredPayment({ phone, children }: Props) {
  return (
    <Alert severity="warning" role="note" sx={{ m: 2 }}>
      <AlertTitle>O plano pode ter sido vendido</AlertTitle>
      Não chegou a resposta do pagamento do plano para {phoneText(phone)}. Antes de vendê-lo de novo, confirme
      com o consumidor se a compra foi concluída. {children}
    </Alert>
  );
}

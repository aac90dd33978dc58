/*
 * Shows the result of a sale registration in two dialogs: an alert that is open as long as there
 * is an error text, and a success message that follows a flag of its own. The focus is given back
 * only when the success dialog has finished its closing transition.
 */
import type { SaleRegistration } from "shared/sale/useSaleRegistration";
import AlertDialog from "../AlertDialog";
import SuccessMessage from "../SuccessMessage";

type Props = SaleRegistration["outcome"] & { message?: string };

/** Tells whether the sale is registered. */
export default function SaleOutcome({
  errorMessage,
  dismiss,
  openSuccess,
  handleSuccess,
  returnFocus,
  message = "Sua venda foi registrada com sucesso.",
}: Props) {
  return (
    <>
      <AlertDialog open={Boolean(errorMessage)} title="Atenção!" message={errorMessage} onClose={dismiss} />
      <SuccessMessage
        open={openSuccess}
        message={message}
        onClick={handleSuccess}
        slotProps={{ transition: { onExited: returnFocus } }}
      />
    </>
  );
}

/*
 * Loads one balance and feeds from it the figures, the lines of the calculation and the limit for
 * a return. Adding or editing puts a CreditForm into the state, which opens the dialog over the
 * calculation. Saving and deleting run through the same action, which asks first and tells the
 * outcome; a success loads the balance again, so that figures and lines stay in step.
 */
import { Paper, Skeleton } from "@mui/material";
import { useLoad } from "@trevon/core";
import { Loaded, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type CreditType, paymentsStore, vendorsStore } from "stores";
import { BalanceFigures } from "./BalanceFigures";
import { CalculationDialog } from "./CalculationDialog";
import { CreditDialog, notice, question, saved } from "./CreditDialog";
import { CreditForm } from "./CreditForm";

/**
 * Typed by CreditType, so a new type does not compile until it has a question.
 */
const QUESTIONS: Record<CreditType, string> = {
  "Compra de pontos":
    "Confirma a criação do crédito? O valor inserido não poderá ser mais editado após a confirmação.",
  Transferência:
    "O valor será transferido da conta Lumora para o fornecedor escolhido. Confiirma a transferência?",
  Devolução: "O valor será devolvido para o fornecedor escolhido. Confiirma a devolução?",
};

/** What the current vendor has acquired, spent and left, and the credits behind it. */
export const VendorCreditsPanel = observer(function VendorCreditsPanel({ companyId }: { companyId: number }) {
  // Loads again when companyId changes. The id is not passed to balance(), though the writes below
  // do pass it, so both have to mean the same vendor.
  const load = useLoad(() => vendorsStore.balance(), [companyId]);
  const action = useAction("Créditos");
  const [isCalculationOpen, setCalculationOpen] = useState(false);
  const [form, setForm] = useState<CreditForm | null>(null);

  // A form that is opened meanwhile, or while the list cannot be read again, would write what stood there before.
  const busy = action.busy || load.busy || load.errorMessage !== null || paymentsStore.isWriting();
  /** The list behind the form tells whether the credit is there. */
  const showStored = () => setForm(null);

  const handleSubmit = (credit: CreditForm) => {
    // Told before the question, so an incomplete credit is neither confirmed nor sent.
    if (credit.problem) return action.tell({ title: "Ocorreu um erro:", message: credit.problem });
    action.run({
      question: question(QUESTIONS[credit.type]),
      send: () => paymentsStore.addCredit(credit.payment, companyId, credit.type),
      success: saved,
      failure: notice,
      // A save closes the calculation too, while a delete leaves it open with its list read again.
      onSuccess: () => {
        setForm(null);
        setCalculationOpen(false);
        load.reload();
      },
      onUnanswered: showStored,
    });
  };

  const handleDelete = ({ values, isConfirmed }: CreditForm, id: number) =>
    action.run({
      question: question(`Deseja deletar o pagamento de código ${values.invoice}?`),
      // A credit that has a release date, loaded or just typed, ends in the error, which is told
      // as a failure without a request. Any other is deleted by its id.
      send: () => {
        if (!isConfirmed) return paymentsStore.rpcDelete(id);
        throw new Error(
          "Não é permitido deletar pagamentos já confirmados. Por favor, solicite ao atendimento",
        );
      },
      success: { ...notice, message: "Pagamento deletado!" },
      failure: notice,
      onSuccess: () => {
        setForm(null);
        load.reload();
      },
      onUnanswered: showStored,
    });

  // Undefined for a new credit, which then gets no delete button.
  const loaded = form?.loaded;
  // The form is given the available balance as it stood when the form was opened, and checks a
  // return against that amount.
  return (
    <Paper>
      <Loaded load={load} placeholder={<Skeleton variant="rounded" height={140} />}>
        {(balance) => (
          <>
            <BalanceFigures balance={balance} onCalculation={() => setCalculationOpen(true)} />
            <CalculationDialog
              open={isCalculationOpen}
              lines={balance.paymentDetail}
              busy={busy}
              onEdit={(credit) => setForm(new CreditForm(credit, balance.balance))}
              onClose={() => setCalculationOpen(false)}
            />
          </>
        )}
      </Loaded>
      {form && (
        <CreditDialog
          form={form}
          withDescription
          onSubmit={() => handleSubmit(form)}
          onDelete={loaded && (() => handleDelete(form, loaded.id))}
          onClose={() => setForm(null)}
        />
      )}
      {action.dialogs}
    </Paper>
  );
});

/*
 * Asks for the details of an approval or a rejection and sends the decision on a sale's
 * validation. The verdict prop opens the dialog and picks the fields, the check for completeness
 * and the call to send. What is entered lives in one SaleDecision that outlasts closing and is
 * cleared only after a success.
 */
import { Button } from "@mui/material";
import { Form } from "@trevon/core";
import { Dialog, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useId, useState } from "react";
import { ApprovalFields, RejectionFields } from "../decision/DecisionFields";
import { SaleDecision, type Subject } from "../decision/SaleDecision";

export type Verdict = "approve" | "reject";

interface Props {
  /** Null while the dialog is closed; what was entered stays meanwhile. */
  verdict: Verdict | null;
  /**
   * What is being decided on; it is passed to the approval check and to both calls.
   */
  subject: Subject;
  /** Tells the validation from the others of its sale. */
  phase?: string;
  onClose: () => void;
  /**
   * Called after a successful decision, once the dialog has been closed and cleared.
   */
  onDecided: () => void;
}

export const DecisionDialog = observer(function DecisionDialog({
  verdict,
  subject,
  phase,
  onClose,
  onDecided,
}: Props) {
  // Ties the confirm button to the form by id, because the button sits among the dialog's actions,
  // outside the form element.
  const formId = useId();
  const action = useAction();
  // The initialiser runs once per mount, so closing and reopening finds the same entries.
  const [decision] = useState(() => new SaleDecision());
  // A null verdict counts as a rejection here; the dialog is then closed and inert.
  const approves = verdict === "approve";
  const title = approves ? "Aprovar validação" : "Reprovar validação";

  const handleConfirm = () =>
    action.run({
      send: () => (approves ? decision.approve(subject) : decision.reject(subject)),
      success: { message: approves ? "Validação aprovada com sucesso!" : "Validação reprovada com sucesso!" },
      failure: (message) => ({ message: `Erro ao validar ${message}` }),
      // The cards behind the dialog show what has become of it.
      onUnanswered: onClose,
      onSuccess: () => {
        onClose();
        decision.clear();
        onDecided();
      },
    });
  // The approval check depends on the subject, the rejection check on the entries alone.
  const isComplete = approves ? decision.canApprove(subject) : decision.canReject;
  // Closing is ignored while the action is busy, by the dialog's own means as well as by the
  // disabled button.
  return (
    <>
      <Dialog
        open={verdict !== null}
        onClose={() => action.busy || onClose()}
        inert={verdict === null}
        title={phase ? `${title}: ${phase}` : title}
        fullWidth
        actions={
          <>
            <Button disabled={action.busy} onClick={onClose}>
              Fechar
            </Button>
            <Button
              type="submit"
              form={formId}
              variant="contained"
              loading={action.busy}
              disabled={!isComplete}
            >
              Confirmar
            </Button>
          </>
        }
      >
        <Form id={formId} onSubmit={handleConfirm}>
          {approves ? (
            <ApprovalFields autoFocus decision={decision} subject={subject} />
          ) : (
            <RejectionFields autoFocus decision={decision} />
          )}
        </Form>
      </Dialog>
      {action.dialogs}
    </>
  );
});

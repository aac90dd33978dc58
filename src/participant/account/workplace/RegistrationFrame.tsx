/*
 * Chooses what the participant sees from the state of a registration and of storesStore, and ties
 * the life of that registration to its own mounting. A walk with a level shows the manager step;
 * otherwise it is the lookup form given as children, or the current workplace with a button. The
 * dialogs stand beside the step, so a reason, a consent, a failure or the success can appear
 * whichever step is showing.
 */
import { Typography } from "@mui/material";
import { RealmStore, useRouter } from "@trevon/core";
import { AlertDialog, ConsentDialog, SuccessMessage } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentProps, type ReactNode, useLayoutEffect } from "react";
import { storesStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { ChangeReasonDialog } from "./ChangeReasonDialog";
import { ManagerSelectionStep } from "./ManagerSelectionStep";
import type { Registration } from "./Registration";
import { consentingCompanies } from "./WorkplaceVisit";

interface Props extends Pick<ComponentProps<typeof AccountForm>, "secondary"> {
  registration: Registration;
  alertTitle: string;
  /** The rows that show where the participant works now, and the button that changes it. */
  current: ReactNode;
  /**
   * Has no effect while changeOnlyHierarchy is set, and neither has secondary: the button then
   * reads "Confirmar" and starts the walk.
   */
  changeLabel: string;
  /** The form that finds the new place. */
  children: ReactNode;
}

/**
 * Used where useRoleInput is set, CHANGED elsewhere. Each line is also its React key, so the lines
 * of one list must differ.
 */
const REQUESTED = [
  "Local de trabalho registrado com sucesso!",
  "Sua solicitação foi enviada para análise do gestor. Após aprovação você poderá visualizar as campanhas em andamento.",
];
const CHANGED = [
  "Seu local de trabalho foi alterado com sucesso!",
  "Agora você pode fazer parte das nossas campanhas de incentivo.",
];

/** Shows the step that a registration has reached, with the dialogs of all steps. */
export const RegistrationFrame = observer(function RegistrationFrame({
  registration,
  alertTitle,
  current,
  changeLabel,
  secondary,
  children,
}: Props) {
  const router = useRouter();
  // The function that open returns becomes the cleanup, which stops the walk on unmounting or when
  // another registration is passed. Without open, finish would take the participant for gone and
  // send nothing.
  useLayoutEffect(() => registration.open(), [registration]);
  const { walk, message, busy } = registration;
  const { editingStore, changeOnlyHierarchy } = storesStore;

  const resolveStep = () => {
    // The walk comes first because editingStore can still be true while it asks for managers, and
    // the lookup form would then hide the question.
    if (walk.level) return <ManagerSelectionStep walk={walk} />;
    if (editingStore && !changeOnlyHierarchy) return children;
    // Who only renews the hierarchy comes here after the walk, and can begin it again if the request failed.
    const action = changeOnlyHierarchy
      ? { label: "Confirmar", onSubmit: () => registration.walkOwnStore() }
      : { label: changeLabel, secondary, onSubmit: () => registration.resolveModalReason(true) };
    return (
      <AccountForm {...action} title="Local de trabalho" busy={busy}>
        {current}
      </AccountForm>
    );
  };
  const handleSuccess = async () => {
    // The answer is false if the frame was unmounted during the wait; the participant is then
    // elsewhere and must not be pulled to the home page.
    if (await registration.handleSuccess()) router.push("/");
  };

  return (
    <>
      {resolveStep()}
      <ChangeReasonDialog registration={registration} />
      <ConsentDialog
        open={registration.consentDialog}
        busy={busy}
        companies={consentingCompanies()}
        checkedCompanies={registration.checkedCompanies}
        onChangeCompany={registration.handleChangeCheckedCompanies}
        onConfirm={registration.handleConfirmConsentDialog}
        onClose={registration.handleCloseConsent}
      />
      <AlertDialog
        open={message !== null}
        title={alertTitle}
        message={message}
        onClose={registration.handleCloseAlert}
      />
      <SuccessMessage open={registration.openSuccess} onClick={handleSuccess}>
        {(RealmStore.currentRealm.useRoleInput ? REQUESTED : CHANGED).map((line) => (
          <Typography key={line} variant="body2" gutterBottom>
            {line}
          </Typography>
        ))}
      </SuccessMessage>
    </>
  );
});

/*
 * Asks why the workplace is to change before the form for a new one appears. The dialog keeps no
 * state of its own: the registration tells whether it is open, and the chosen key lives in
 * storesStore.editReason, from which the request later takes it.
 */
import { RadioGroup } from "@mui/material";
import { ConfirmDialog, Radio } from "draft";
import { observer } from "mobx-react-lite";
import { storesStore } from "stores";
import type { Registration } from "./Registration";

const title = "Qual o motivo da alteração?";
/**
 * The keys are what editReason holds and what the request carries, so only the labels can be
 * reworded freely. Their order here is the order of the radios.
 */
const reasons = {
  SAME_COMPANY: "Mudei de loja na mesma empresa",
  ANOTHER_COMPANY: "Mudei de empresa",
  WRONG_STORE: "Minha loja atual está incorreta",
};

export const ChangeReasonDialog = observer(function ChangeReasonDialog({
  registration,
}: {
  registration: Registration;
}) {
  const { editReason } = storesStore;
  return (
    <ConfirmDialog
      open={registration.modalReason}
      title={title}
      agreeButtonMessage="Continuar"
      disagreeButtonMessage="Cancelar"
      agreeButtonDisabled={!editReason}
      onConfirm={registration.handleConfirmModal}
      onClose={() => registration.resolveModalReason(false)}
    >
      <RadioGroup
        aria-label={title}
        value={editReason}
        onChange={(_, key) => registration.handleChangeReason(key)}
      >
        {Object.entries(reasons).map(([key, label]) => (
          <Radio key={key} value={key} label={label} />
        ))}
      </RadioGroup>
    </ConfirmDialog>
  );
});

/*
 * Shows one RoleChange in a dialog and draws the component that belongs to its current step. Each
 * step calls methods of that shared object, and the step or alert they set redraws this observer.
 */
import { Alert, Stack } from "@mui/material";
import { Dialog } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentType, useEffect, useState } from "react";
import type { UserModel } from "stores";
import { RoleChange, type Step } from "./RoleChange";
import { FinishStep, RoleStep, WorkPlaceManagerStep } from "./roleSteps";
import type { StepProps } from "./StepFrame";
import { MultipleWorkPlaceStep, WorkPlaceResultStep, WorkPlaceStep } from "./workPlaceSteps";

interface Props {
  user: UserModel;
  /** That of the current vendor. */
  realm: string;
  /** Also ends the wizard after success. */
  onCancel: () => void;
}

const steps: Record<Step, ComponentType<StepProps>> = {
  role: RoleStep,
  workPlace: WorkPlaceStep,
  workPlaceResult: WorkPlaceResultStep,
  multipleWorkPlace: MultipleWorkPlaceStep,
  workPlaceManager: WorkPlaceManagerStep,
  finish: FinishStep,
};

export const RoleChangeWizard = observer(function RoleChangeWizard({ user, realm, onCancel }: Props) {
  // Made once per mount, so a different `user` or `realm` given later would not reach it.
  const [change] = useState(() => new RoleChange(user.id, realm));
  // The cleanup runs on unmount. Without it, a late answer could carry the walk on to sending a
  // change after the wizard was left.
  useEffect(() => change.stop, [change]);
  const CurrentStep = steps[change.step];
  // A change that was sent cannot be called back, so its outcome is waited for.
  const isSending = change.step === "finish" && change.busy;
  return (
    <Dialog
      open
      fullWidth
      title={user.g("name")}
      closeLabel="Fechar janela"
      disableBackdropClick
      onClose={() => !isSending && onCancel()}
    >
      <Stack spacing={2}>
        {change.alert && <Alert severity="error">{change.alert}</Alert>}
        <CurrentStep change={change} onCancel={onCancel} />
      </Stack>
    </Dialog>
  );
});

import { Alert, Stack } from "@mui/material";
import { observer } from "mobx-react-lite";
import { type ComponentType, useEffect, useState } from "react";
import { RoleChange, type Step } from "./RoleChange";
import { FinishStep, RoleStep, WorkPlaceManagerStep } from "./roleSteps";
import type { StepProps } from "./StepFrame";
import { MultipleWorkPlaceStep, WorkPlaceResultStep, WorkPlaceStep } from "./workPlaceSteps";

interface Props {
  userId: number;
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

export const RoleChangeWizard = observer(function RoleChangeWizard({ userId, realm, onCancel }: Props) {
  const [change] = useState(() => new RoleChange(userId, realm));
  useEffect(() => change.stop, [change]);
  const CurrentStep = steps[change.step];
  return (
    <Stack spacing={2}>
      {change.alert && <Alert severity="error">{change.alert}</Alert>}
      <CurrentStep change={change} onCancel={onCancel} />
    </Stack>
  );
});

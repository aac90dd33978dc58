/*
 * Lays out one question of the wizard, with its content between a title and a row of two buttons.
 * It holds no state: the step supplies both handlers and says when it is busy. StepProps is what
 * the wizard hands to each step.
 */
import Back from "@mui/icons-material/ChevronLeft";
import Next from "@mui/icons-material/ChevronRight";
import { Button, Stack, Typography } from "@mui/material";
import { BusyButton } from "draft";
import type { ReactNode } from "react";
import type { RoleChange } from "./RoleChange";

export interface StepProps {
  change: RoleChange;
  onCancel: () => void;
}

interface Props {
  title: string;
  backLabel?: string;
  backIcon?: ReactNode;
  nextLabel?: string;
  /**
   * Affects only the button that leads on; the way back stays open while an answer is awaited.
   */
  busy?: boolean;
  onBack: () => void;
  onNext: () => void;
  children: ReactNode;
}

/** A question of the wizard, with the ways back and on. */
export function StepFrame(props: Props) {
  // The defaults suit a step in the middle; the first one replaces the label and icon to offer
  // cancelling instead.
  const {
    title,
    backLabel = "Voltar",
    backIcon = <Back />,
    nextLabel = "Continuar",
    busy,
    onBack,
    onNext,
  } = props;
  return (
    <Stack spacing={2} sx={{ minHeight: 320 }}>
      <Typography component="h3" variant="subtitle1">
        {title}
      </Typography>
      <Stack spacing={2} sx={{ flexGrow: 1 }}>
        {props.children}
      </Stack>
      <Stack direction="row" sx={{ justifyContent: "space-between" }}>
        <Button startIcon={backIcon} onClick={onBack}>
          {backLabel}
        </Button>
        <BusyButton
          variant="contained"
          color="primary"
          endIcon={<Next />}
          fullWidth={false}
          sx={{ minWidth: 140 }}
          busy={busy}
          // The next step has its button in the same place, and a double click would answer it too.
          data-once
          onClick={onNext}
        >
          {nextLabel}
        </BusyButton>
      </Stack>
    </Stack>
  );
}

import Undo from "@mui/icons-material/Undo";
import { Box, Button, Portal, Stack } from "@mui/material";
import { UserStore } from "@trevon/core";
import { FormHeader, UnsavedEdits } from "components";
import { AlertDialog, BusyButton, SnackBarAlert } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentProps, type ReactNode, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import type { CampaignModel } from "stores";

export interface BlockProps {
  campaign: CampaignModel;
  /** Shows what is stored now, and leaves the pending edits. */
  handleInitCampaign: () => Promise<unknown>;
}

/** What the edit button of an `InfoBox` opens. */
export const EditFields = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <Stack spacing={3} sx={{ width: 420, maxWidth: 1, "& > h3": { m: 0 } }}>
    <FormHeader>{heading}</FormHeader>
    {children}
  </Stack>
);

interface ButtonsProps {
  /** Nothing is pending. */
  disabled: boolean;
  busy: boolean;
  /** These edits are on their way; `busy` also waits for those of the other blocks. */
  isSending: boolean;
  onUndo: () => void;
  onSubmit: () => void;
}

export const PendingButtons = observer(function PendingButtons({
  disabled,
  busy,
  isSending,
  onUndo,
  onSubmit,
}: ButtonsProps) {
  return (
    <Box sx={{ display: "flex", flexWrap: "wrap", gap: 1, "& > *": { flex: "1 1 150px" } }}>
      <Button variant="outlined" startIcon={<Undo />} disabled={disabled || busy} onClick={() => onUndo()}>
        Desfazer
      </Button>
      <BusyButton
        variant="contained"
        busy={busy}
        disabled={disabled || UserStore.adminLogin}
        onClick={onSubmit}
      >
        Salvar Alterações
      </BusyButton>
      <UnsavedEdits exist={() => !disabled && !isSending} />
    </Box>
  );
});

/** Outside the page, so that it is also read out while a dialog covers that. */
export const OutcomeSnackbar = (props: ComponentProps<typeof SnackBarAlert> & { onClose: () => void }) => (
  <Portal>
    <SnackBarAlert
      {...props}
      autoHideDuration={5000}
      alertProps={{
        action: (
          <Button color="inherit" onClick={props.onClose}>
            Ok
          </Button>
        ),
      }}
    />
  </Portal>
);

/** Saves the pending edits of a block and tells the outcome; refused ones are undone once that is read. */
export function usePendingSave(handleUndo: () => void) {
  const { busy, isSending, send, failure } = useRequest();
  const [openSnackbar, setOpenSnackbar] = useState(false);
  const handleFailureClose = () => {
    failure.onClose();
    handleUndo();
  };
  const outcome = (
    <>
      <OutcomeSnackbar
        open={openSnackbar}
        message="Informações editadas com sucesso!"
        onClose={() => setOpenSnackbar(false)}
      />
      <AlertDialog {...failure} onClose={handleFailureClose} />
    </>
  );
  const submit = (save: () => Promise<unknown>) => {
    setOpenSnackbar(false);
    return send(save, () => setOpenSnackbar(true));
  };
  return { busy, isSending, outcome, submit };
}

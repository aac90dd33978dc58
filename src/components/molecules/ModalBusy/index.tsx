/*
 * Shows a spinner in a dialog for as long as `busy` is truthy. The dialog gets no `onClose`, so
 * only the caller ends it.
 */
import { CircularProgress, Stack, Typography } from "@mui/material";
import Dialog from "draft/molecules/Dialog";

interface Props {
  busy?: unknown;
  label?: string;
  /**
   * Hides the visible text only; `label` still names the dialog and the spinner.
   */
  noLabel?: boolean;
}

/** Covers the page while something runs that must not be disturbed. */
export default function ModalBusy({ busy, label = "Aguarde...", noLabel = false }: Props) {
  return (
    <Dialog open={Boolean(busy)} fullScreen={false} aria-label={label}>
      <Stack role="status" spacing={2} sx={{ alignItems: "center", minWidth: 120 }}>
        <CircularProgress aria-label={label} />
        {!noLabel && <Typography color="textSecondary">{label}</Typography>}
      </Stack>
    </Dialog>
  );
}

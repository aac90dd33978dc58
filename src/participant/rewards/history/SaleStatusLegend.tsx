/*
 * Puts an info button in the toolbar that opens a dialog explaining the sale status icons. The
 * open state lives here, so the screen only has to render the component.
 */
import { Stack } from "@mui/material";
import { AlertDialog, StatusIcon, ToolbarInfoButton } from "draft";
import { saleStatusLabels } from "draft/icons/SaleStatusIcon";
import type { Status } from "draft/icons/StatusIcon";
import { useState } from "react";

export function SaleStatusLegend() {
  const [open, setOpen] = useState(false);
  // Object.entries widens the keys to string. The cast restores the type without a check, so each
  // key of saleStatusLabels has to be a status StatusIcon knows.
  const rows = Object.entries(saleStatusLabels).map(([status, label]) => (
    <Stack key={status} direction="row" spacing={2} sx={{ alignItems: "center", py: 1 }}>
      <StatusIcon status={status as Status} />
      <span>{label}</span>
    </Stack>
  ));
  return (
    <>
      <ToolbarInfoButton onClick={() => setOpen(true)} />
      <AlertDialog
        open={open}
        role="dialog"
        aria-label="Legenda"
        fullWidth
        maxWidth="xs"
        message={rows}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

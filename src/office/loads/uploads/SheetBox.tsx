/*
 * Frames an upload: one `useSheetUpload` feeds both the bar and the input, and the options pass
 * through unchanged.
 */
import { LinearProgress, Paper } from "@mui/material";
import type { ReactNode } from "react";
import { SheetInput } from "./SheetInput";
import { type SheetUploadOptions, useSheetUpload } from "./useSheetUpload";

/**
 * `flexShrink: 0` keeps the box at its height where a flex column runs short of room.
 */
export const UploadPaper = ({ children }: { children: ReactNode }) => (
  <Paper sx={{ display: "grid", gap: 1.5, p: 2, flexShrink: 0 }}>{children}</Paper>
);

/** The input below a bar that is always there. */
export function SheetBox(options: SheetUploadOptions) {
  const upload = useSheetUpload(options);
  return (
    <UploadPaper>
      <LinearProgress
        variant="determinate"
        color="secondary"
        value={upload.uploadProgress}
        aria-label="Envio"
      />
      <SheetInput upload={upload} />
    </UploadPaper>
  );
}

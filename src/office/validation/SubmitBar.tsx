import { Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

/** The buttons at the end of a form, beside what still keeps it from being sent. */
export function SubmitBar({ lacking, children }: { lacking?: string | false; children: ReactNode }) {
  return (
    <Stack
      direction="row"
      sx={{ gap: 2, flexWrap: "wrap", alignItems: "center", justifyContent: "flex-end" }}
    >
      <Typography role="status" variant="body2" color="textSecondary">
        {lacking}
      </Typography>
      {children}
    </Stack>
  );
}

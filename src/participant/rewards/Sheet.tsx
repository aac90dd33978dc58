import { Paper, Stack } from "@mui/material";
import type { ReactNode } from "react";

/** A white page with one column that stays easy to read on a wide screen. */
export const Sheet = ({ children }: { children: ReactNode }) => (
  <Paper square sx={{ flex: 1 }}>
    <Stack spacing={2} sx={{ maxWidth: 700 + 2 * 16, mx: "auto", px: 2, py: 3 }}>
      {children}
    </Stack>
  </Paper>
);

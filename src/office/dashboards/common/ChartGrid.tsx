import { Grid } from "@mui/material";
import { RetryAlert } from "draft";
import type { ReactNode } from "react";
import type { Regionals } from "./useRegionals";

/** The charts of a dashboard. Without its regionals none can ask for figures, so one message stands for all. */
export function ChartGrid({ regionals, children }: { regionals: Regionals; children: ReactNode }) {
  const { errorMessage, reload } = regionals;
  return (
    <>
      {errorMessage && <RetryAlert message={errorMessage} onRetry={reload} sx={{ m: 2 }} />}
      <div hidden={Boolean(errorMessage)}>
        <Grid container spacing={2} sx={{ p: 2 }}>
          {children}
        </Grid>
      </div>
    </>
  );
}

/** So many twelfths of a row. */
export const Cell = ({ width, children }: { width: number; children: ReactNode }) => (
  <Grid size={{ xs: 12, sm: width }}>{children}</Grid>
);

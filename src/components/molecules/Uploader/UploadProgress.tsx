/*
 * Draws one row: a bar filled to the given percentage, and beside it the same number as text,
 * aligned right.
 */
import { LinearProgress, Stack, Typography } from "@mui/material";

export function UploadProgress({ value }: { value: number }) {
  return (
    <Stack direction="row" spacing={1} sx={{ alignItems: "center", width: "100%" }}>
      <LinearProgress variant="determinate" value={value} aria-label="Enviando" sx={{ flex: 1 }} />
      <Typography variant="caption" sx={{ minWidth: 32, textAlign: "right" }}>
        {value}%
      </Typography>
    </Stack>
  );
}

/*
 * Stacks a light line over a larger one; neither sets a colour, so both take the white of the
 * stack and need a darker ground.
 */
import { Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

/** One achievement of the participant, for a coloured ground. */
export default function UserAccomplishments({ title, text }: { title?: ReactNode; text?: ReactNode }) {
  return (
    <Stack sx={{ alignItems: "center", color: "common.white" }}>
      <Typography variant="body2" sx={{ fontWeight: 300 }}>
        {title}
      </Typography>
      <Typography variant="subtitle1" component="p">
        {text}
      </Typography>
    </Stack>
  );
}

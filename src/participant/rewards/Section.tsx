/*
 * Stacks content under a heading and labels the section with the same title, which makes it a
 * region that can be found by name.
 */
import { Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack component="section" aria-label={title} spacing={1} useFlexGap>
    <Typography component="h2" variant="subtitle1">
      {title}
    </Typography>
    {children}
  </Stack>
);

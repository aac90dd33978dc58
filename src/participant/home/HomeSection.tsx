/*
 * Groups content under a heading that also names the section for screen readers.
 */
import { Stack, Typography } from "@mui/material";
import { type ReactNode, useId } from "react";

/** A part of the home with its heading. */
export function HomeSection({ title, children }: { title: string; children: ReactNode }) {
  // Unique for each section, so several can share a page.
  const id = useId();
  return (
    <Stack component="section" spacing={1.5} aria-labelledby={id}>
      <Typography id={id} component="h2" variant="subtitle1">
        {title}
      </Typography>
      {children}
    </Stack>
  );
}

/*
 * Centres a title, a message and one button that runs `action`; whoever renders it decides when
 * the real screen may return.
 */
import { Stack, Typography } from "@mui/material";
import Button from "draft/atoms/Button";
import type { ReactNode } from "react";

interface Props {
  title?: ReactNode;
  /**
   * Rendered inside a `div`, so it may hold blocks such as lists or paragraphs.
   */
  message?: ReactNode;
  action?: () => void;
  actionLabel?: ReactNode;
}

/** Stands in for a screen until the user has done something else first. */
export default function ConfirmationRequired({ title, message, action, actionLabel }: Props) {
  return (
    <Stack spacing={2} sx={{ alignItems: "center", maxWidth: 480, mx: "auto", p: 3, textAlign: "center" }}>
      <Typography component="h2" variant="h6">
        {title}
      </Typography>
      <Typography component="div" color="textSecondary">
        {message}
      </Typography>
      <Button onClick={() => action?.()}>{actionLabel}</Button>
    </Stack>
  );
}

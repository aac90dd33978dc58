import { Button, Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

interface Props {
  title: string;
  text: string;
  /** The label of the button that leads on. */
  action: string;
  onAction: () => void;
  /** Other ways on. */
  children?: ReactNode;
}

/** Stands in place of a page that cannot be shown. */
export function PageNotice({ title, text, action, onAction, children }: Props) {
  return (
    <Stack
      role="alert"
      sx={{ flex: 1, minHeight: 240, p: 3, gap: 2, alignItems: "center", justifyContent: "center" }}
    >
      <Typography component="h1" variant="h6">
        {title}
      </Typography>
      <Typography color="textSecondary" align="center" sx={{ maxWidth: 420 }}>
        {text}
      </Typography>
      <Button variant="contained" onClick={onAction}>
        {action}
      </Button>
      {children}
    </Stack>
  );
}

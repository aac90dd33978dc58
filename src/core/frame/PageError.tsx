import { Button, Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

interface Props {
  message?: string;
  onRetry?: () => void;
  /** Other ways on. */
  children?: ReactNode;
}

/** A full-page failure with a way on. */
export function PageError({ message, onRetry = () => window.location.reload(), children }: Props) {
  return (
    <Stack
      role="alert"
      sx={{ flex: 1, minHeight: 240, p: 3, gap: 2, alignItems: "center", justifyContent: "center" }}
    >
      <Typography component="h1" variant="h6">
        Algo deu errado
      </Typography>
      <Typography color="textSecondary" align="center" sx={{ maxWidth: 420 }}>
        {message || "Ocorreu um erro inesperado. Tente novamente em alguns instantes."}
      </Typography>
      <Button variant="contained" onClick={onRetry}>
        Tentar novamente
      </Button>
      {children}
    </Stack>
  );
}

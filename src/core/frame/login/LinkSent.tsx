import { Stack, Typography } from "@mui/material";
import { BackLink } from "./links";

/** The way on for whoever was sent a link to choose a password. */
export function LinkSent({ email }: { email?: string }) {
  return (
    <Stack role="status" sx={{ gap: 2 }}>
      <Typography component="h1" variant="h5">
        Confira o seu e-mail
      </Typography>
      <Typography color="textSecondary">
        Enviamos o link{email && " para "}
        <b>{email}</b>. Se ele não chegar em alguns minutos, procure também na caixa de spam.
      </Typography>
      <BackLink />
    </Stack>
  );
}

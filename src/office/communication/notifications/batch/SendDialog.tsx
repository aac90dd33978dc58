/*
 * Shows the message and the number of recipients and holds the agree button back for a few
 * seconds. The button opens up when the countdown has ended, the recipients are known and the
 * parent does not disable it. The countdown starts with each mount, so the parent must unmount the
 * dialog on closing for the wait to apply again.
 */
import { Box, Stack } from "@mui/material";
import { figure } from "@trevon/core";
import { Alert, ConfirmDialog } from "draft";
import { useEffect, useState } from "react";

interface Props {
  title: string;
  message?: string;
  /** Nothing can be sent while it is not known. */
  recipients?: number;
  disabled: boolean;
  onConfirm: () => void;
  onClose: () => void;
}

const SECONDS_TO_READ = 5;

/** The last look at a message that cannot be called back. */
export function SendDialog({ title, message, recipients, disabled, ...others }: Props) {
  const [countdown, setCountdown] = useState(SECONDS_TO_READ);
  const isWaiting = countdown > 0;
  // Depends on isWaiting, not on the number, so a single interval runs from 5 down to 0 and is
  // then cleared.
  useEffect(() => {
    if (!isWaiting) return;
    // The updater form is needed because the callback would otherwise keep seeing the 5 it started
    // with.
    const timer = setInterval(() => setCountdown((seconds) => seconds - 1), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);

  return (
    <ConfirmDialog
      {...others}
      open
      title="ATENÇÃO"
      agreeButtonMessage={isWaiting ? `Enviar (${countdown})` : "Enviar"}
      agreeButtonDisabled={isWaiting || disabled || recipients === undefined}
      disagreeButtonMessage="Cancelar"
    >
      <Stack spacing={2} sx={{ maxWidth: 500 }}>
        <Alert severity="warning">O envio das notificações não pode ser cancelado!</Alert>
        <div>
          Ao clicar em enviar, <b style={{ fontSize: 24 }}>{figure(recipients) || "…"}</b> usuários receberão
          a seguinte mensagem:
        </div>
        <Box sx={{ p: 2, borderRadius: 1, bgcolor: "background.default", whiteSpace: "pre-line" }}>
          <b>{title}</b>
          <div>{message}</div>
        </Box>
      </Stack>
    </ConfirmDialog>
  );
}

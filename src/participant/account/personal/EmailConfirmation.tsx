/*
 * Offers to send the confirmation e-mail again and, once it has been sent, shows a hint with a
 * button that calls onReload. Whether it was sent is kept in UserStore rather than in the
 * component, so the hint is still there when the component is mounted again.
 */
import { Box, Button } from "@mui/material";
import { UserStore } from "@trevon/core";
import { useAction } from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";

async function resend() {
  await UserStore.sendVerification();
  // Code after an await no longer belongs to the action that began it, so the change needs one of
  // its own. A failed sending throws before this point and leaves the button in place.
  runInAction(() => {
    UserStore.emailSended = true;
  });
}

/** Stands under an e-mail address that has not been confirmed yet. */
export const EmailConfirmation = observer(function EmailConfirmation({ onReload }: { onReload: () => void }) {
  const { run, busy, dialogs } = useAction();
  return (
    <Box sx={{ px: 2, pb: 2, fontSize: 14 }}>
      {UserStore.emailSended ? (
        <>
          E-mail enviado, verifique sua caixa de entrada, clique no link de confirmação depois
          <Button onClick={onReload}>Clique aqui</Button>
        </>
      ) : (
        <Button
          variant="outlined"
          disabled={busy || UserStore.adminLogin}
          onClick={() => run({ send: resend })}
        >
          Reenviar e-mail de confirmação
        </Button>
      )}
      {dialogs}
    </Box>
  );
});

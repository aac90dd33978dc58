/*
 * Shows the window that belongs to the current step of a redemption: warning, password, SMS code,
 * then success. The windows hold no state of their own; each is open or closed by what the
 * Redemption says, and their buttons call its methods, which move the step on and so open the next
 * one. The error window hangs on the message instead of the step, because a failure puts the step
 * back to the delivery data and is reported over that page.
 */
import { Button, DialogContentText, Stack } from "@mui/material";
import { useRouter } from "@trevon/core";
import { PasswordField } from "components";
import { AlertDialog, ConfirmDialog, Input, SuccessMessage } from "draft";
import { observer } from "mobx-react-lite";
import { MaskSmsCode } from "shared/format/masks";
import { phoneText } from "shared/format/phoneText";
import { onEnter } from "shared/onEnter";
import type { Redemption } from "./Redemption";
import type { SmsCheck } from "./SmsCheck";

/** The windows of a redemption, in the order in which they open. */
export const RedemptionDialogs = observer(function RedemptionDialogs({
  redemption,
}: {
  redemption: Redemption;
}) {
  const router = useRouter();
  const { step, sms, errorMessage } = redemption;
  // Closing any of the three questions cancels the redemption, which clears the password and leads
  // back to the delivery form.
  const question = {
    agreeButtonMessage: "Ok",
    disagreeButtonMessage: "Cancelar",
    maxWidth: "xs",
    onClose: redemption.cancel,
  } as const;
  // For windows with a field to fill in: a click beside them must not throw away what was typed,
  // and the field takes the focus, not the button.
  const prompt = {
    ...question,
    role: "dialog",
    disableBackdropClick: true,
    agreeButtonFocused: false,
  } as const;
  // The password window stays open from "password" through "checking", so a wrong password comes
  // back to the same field with its error text instead of a window that closes and opens again.
  return (
    <>
      <ConfirmDialog
        {...question}
        open={step === "alert"}
        title="Atenção"
        message={
          "Antes de finalizar seu resgate fique atento ao prazo de entrega e detalhes de uso para o prêmio resgatado. \n\n" +
          "Ao clicar em OK, o pedido de resgate será enviado ao parceiro do prêmio escolhido e não será possível fazer o cancelamento."
        }
        onConfirm={redemption.acceptAlert}
      />
      <ConfirmDialog
        {...prompt}
        open={step === "password" || step === "checking"}
        busy={step === "checking"}
        title="Senha"
        onConfirm={redemption.submitPassword}
      >
        <DialogContentText sx={{ mb: 2 }}>
          Informe a senha do aplicativo para confirmar o resgate do prêmio.
        </DialogContentText>
        <PasswordField
          autoFocus
          autoComplete="current-password"
          placeholder="*******"
          // The exchange goes out with it later on.
          readOnly={step === "checking"}
          value={redemption.exchange.g("password") ?? ""}
          errorText={redemption.passwordMessage}
          onChange={({ target }) => redemption.handlePassword(target.value)}
          onKeyDown={onEnter(redemption.submitPassword)}
        />
      </ConfirmDialog>
      <ConfirmDialog
        {...prompt}
        aria-label="Confirmação do celular"
        open={step === "sms"}
        busy={sms.confirming}
        onConfirm={sms.confirm}
      >
        <SmsCode sms={sms} />
      </ConfirmDialog>
      <AlertDialog
        open={errorMessage !== null}
        title="Atenção!"
        message={errorMessage}
        onClose={redemption.dismissError}
        // Nothing had the focus before: the button was disabled while the exchange was sent.
        slotProps={{ transition: { onExited: () => document.getElementById("recaptcha-button")?.focus() } }}
      />
      {/* The way back must not lead to a page that is ready to redeem again. */}
      <SuccessMessage open={step === "done"} onClick={() => router.replace("/")}>
        Sua troca foi efetuada com sucesso.
      </SuccessMessage>
    </>
  );
});

/**
 * An observer of its own, so that the countdown, which changes every second, redraws this part and
 * not all the windows. The button reads "Reenviar SMS 119" while the wait runs and loses the
 * number at 0, when it can be pressed again. It is also locked while a code is being checked,
 * since a new SMS would make that answer count for nothing.
 */
const SmsCode = observer(function SmsCode({ sms }: { sms: SmsCheck }) {
  return (
    <Stack spacing={2}>
      <DialogContentText>Para sua segurança, precisamos validar o número do seu celular.</DialogContentText>
      <DialogContentText>
        Enviamos um código de confirmação para o número{" "}
        <strong style={{ whiteSpace: "nowrap" }}>{phoneText(sms.mobile)}</strong>.
      </DialogContentText>
      <Input
        type="tel"
        autoFocus
        autoComplete="one-time-code"
        placeholder="-   -   -   -   -   -"
        mask={MaskSmsCode}
        value={sms.code}
        errorText={sms.error}
        onChange={({ target }) => sms.handleChange(target.value)}
        onKeyDown={onEnter(sms.confirm)}
        slotProps={{ htmlInput: { "aria-label": "Código", style: { textAlign: "center" } } }}
      />
      <Button disabled={sms.secondsLeft > 0 || sms.confirming} onClick={sms.send}>
        Reenviar SMS {sms.secondsLeft || ""}
      </Button>
    </Stack>
  );
});

/*
 * Leads a first-time user from a login name to a password, one form at a time. Which form is drawn
 * follows from what the newcomer state holds so far, and the onSend of each form adds the answer
 * that brings up the next. With a mobile number and the setting for it, the way goes over a code
 * by SMS, whose proof is sent along with the new password; otherwise it ends with a link by
 * e-mail. A rejected request adds nothing, so the same form stays and LoginForm shows the failure.
 */
import { Box, type Theme, Typography } from "@mui/material";
import { useContext, useState } from "react";
import { READS } from "../../rest/api";
import { type ConfirmCode, readSms, sendCode } from "../../session/phoneCheck";
import { UserStore } from "../../session/UserStore";
import { useSettings, useTexts } from "../settings";
import { Field, LoginNameField, PasswordField, TypedName } from "./fields";
import { LinkSent } from "./LinkSent";
import { LoginForm } from "./LoginForm";

/** What is known so far of the person who comes for the first time; each step adds to it. */
interface Newcomer {
  username?: string;
  /** Partly hidden, so that only the right person recognises them. */
  data?: { name?: string; email?: string; mobile?: string };
  /**
   * What sendCode resolves to: a function that takes the typed code and resolves to the proof.
   * Clearing it leads back to the form that requests the SMS.
   */
  confirmCode?: ConfirmCode;
  /** The code, where the device reads it from the message. */
  received?: string;
  proof?: string;
  linkSent?: boolean;
}

export function FirstAccess() {
  const { useMobileVerification, wellcomeMessage, acceptMessage, renderer } = useSettings();
  const texts = useTexts();
  const typed = useContext(TypedName);
  const [newcomer, setNewcomer] = useState<Newcomer>({});
  // Merges into the latest state, not into that of the calling render: readSms may answer long
  // after it, and spreading `newcomer` could then drop a proof added meanwhile.
  const add = (step: Newcomer) => setNewcomer((known) => ({ ...known, ...step }));
  const { username, data, confirmCode, received, proof } = newcomer;

  // Only the e-mail step sets linkSent, and it is drawn only once `data` is there, so the
  // assertion holds.
  if (newcomer.linkSent) return <LinkSent email={data!.email} />;

  if (!data) {
    return (
      <LoginForm
        key="name"
        title="Primeiro acesso"
        text={texts.wellcome}
        action="Continuar"
        immediate
        onSend={async ({ username }) => {
          // A null answer becomes {}, because `data` has to be truthy for this form to give way.
          // Having no mobile number, {} leads on to the e-mail form.
          add({ username, data: (await UserStore.rpc("first-access", { username }, READS)) ?? {} });
          typed.current = "";
        }}
      >
        <LoginNameField />
      </LoginForm>
    );
  }
  const { name, email, mobile } = data;
  // The setting alone is not enough: with useMobileVerification on but no mobile number known, the
  // link by e-mail is still the way.
  if (!useMobileVerification || !mobile) {
    return (
      <LoginForm
        key="email"
        title="Confirme o seu e-mail"
        text={texts.emailConfirmation}
        action="Continuar"
        onSend={async () => {
          await UserStore.rpc("forgot-password", { username });
          add({ linkSent: true });
        }}
      >
        <Facts facts={{ Nome: name, "E-mail": email }} />
      </LoginForm>
    );
  }
  if (!confirmCode) {
    return (
      <LoginForm
        key="mobile"
        title="Confirme os seus dados"
        text={texts.firstAccess}
        action="Receber código por SMS"
        onSend={async () => {
          // The first step adds username together with `data`, and no later step overwrites it.
          add({ confirmCode: await sendCode({ username: username! }) });
          // Not awaited, or the form would stay busy until a message is read. A rejection is
          // dropped, since the code can still be typed by hand.
          readSms().then(
            (received) => add({ received }),
            () => {},
          );
        }}
      >
        <Facts facts={{ Nome: name, "E-mail": email, Celular: mobile }} />
      </LoginForm>
    );
  }
  if (!proof) {
    // When the message has been read, the key goes from "code undefined" to, say, "code 1234",
    // which mounts the form anew. That is needed because defaultValue counts only at mounting;
    // `immediate` then sends the filled-in code without a press.
    return (
      <LoginForm
        key={`code ${received}`}
        title="Digite o código"
        text={
          <>
            Enviamos um código por SMS para <b style={{ whiteSpace: "nowrap" }}>{mobile}</b>.
          </>
        }
        action="Confirmar"
        immediate
        onSend={async ({ code }) => add({ proof: await confirmCode(code!) })}
      >
        <Field
          name="code"
          label="Código"
          defaultValue={received}
          autoFocus
          input={{ autoComplete: "one-time-code", inputMode: "numeric" }}
        />
        <renderer.Button
          color="secondary"
          sx={{ alignSelf: "flex-end" }}
          onClick={() => add({ confirmCode: undefined })}
        >
          Não recebi o código
        </renderer.Button>
      </LoginForm>
    );
  }
  // A checkbox is among the fields only while it is ticked, so allowSendEmail is compared with
  // undefined instead of being read as a value.
  return (
    <LoginForm
      key="password"
      title="Crie a sua senha"
      text={wellcomeMessage}
      action="Criar senha e entrar"
      onSend={async ({ password, allowSendEmail }) =>
        UserStore.enterWith(
          await UserStore.rpc("first-access/password", {
            username,
            password,
            proof,
            allowSendEmail: allowSendEmail !== undefined,
          }),
        )
      }
    >
      {/* Tells the password manager whose password this is. */}
      <input type="text" name="username" autoComplete="username" value={username} readOnly hidden />
      <PasswordField autoComplete="new-password" />
      <Box
        component="label"
        sx={{ display: "flex", gap: 1.5, py: 1, typography: "body2", cursor: "pointer" }}
      >
        <Box component="input" type="checkbox" name="allowSendEmail" sx={checkbox} />
        <renderer.Label>{acceptMessage}</renderer.Label>
      </Box>
    </LoginForm>
  );
}

const checkbox = {
  flex: "none",
  width: 20,
  height: 20,
  m: 0,
  accentColor: (theme: Theme) => theme.palette.primary.main,
};

/**
 * Draws pairs of label and value and leaves out the empty ones: { Nome: undefined, "E-mail":
 * "a***" } gives one pair.
 */
function Facts({ facts }: { facts: Record<string, string | undefined> }) {
  // Without this, the {} kept for a null answer would draw an empty coloured box.
  if (!Object.values(facts).some(Boolean)) return null;
  return (
    <Box component="dl" sx={{ m: 0, p: 2, borderRadius: 1, bgcolor: "background.default" }}>
      {Object.entries(facts).map(
        ([label, value]) =>
          value && (
            <Box key={label} sx={{ "& + &": { mt: 1.5 } }}>
              <Typography component="dt" variant="caption" color="textSecondary">
                {label}
              </Typography>
              <Typography component="dd" sx={{ m: 0 }}>
                {value}
              </Typography>
            </Box>
          ),
      )}
    </Box>
  );
}

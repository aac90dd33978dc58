/*
 * Asks for a login name, requests a link for it, and then shows LinkSent in place of the form.
 */
import { useContext, useState } from "react";
import { UserStore } from "../../session/UserStore";
import { LoginNameField, TypedName } from "./fields";
import { LinkSent } from "./LinkSent";
import { LoginForm } from "./LoginForm";

export function ForgottenPassword() {
  const typed = useContext(TypedName);
  const [sent, setSent] = useState<{ email?: string }>();
  if (sent) return <LinkSent {...sent} />;
  return (
    <LoginForm
      title="Esqueci minha senha"
      text="Enviaremos um link para o seu e-mail. Com ele você escolhe uma nova senha."
      action="Receber link"
      onSend={async ({ username }) => {
        // A null answer becomes {}, which is truthy, so LinkSent is drawn even when no address is
        // known.
        setSent((await UserStore.rpc("forgot-password", { username })) ?? {});
        typed.current = "";
      }}
    >
      <LoginNameField />
    </LoginForm>
  );
}

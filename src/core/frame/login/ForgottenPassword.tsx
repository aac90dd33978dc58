import { useState } from "react";
import { UserStore } from "../../session/UserStore";
import { LoginNameField } from "./fields";
import { LinkSent } from "./LinkSent";
import { LoginForm } from "./LoginForm";

export function ForgottenPassword() {
  const [email, setEmail] = useState<string>();
  if (email !== undefined) return <LinkSent email={email} />;
  return (
    <LoginForm
      title="Esqueci minha senha"
      text="Enviaremos um link para o seu e-mail. Com ele você escolhe uma nova senha."
      action="Receber link"
      onSend={async ({ username }) => setEmail((await UserStore.rpc("forgot-password", { username })).email)}
    >
      <LoginNameField />
    </LoginForm>
  );
}

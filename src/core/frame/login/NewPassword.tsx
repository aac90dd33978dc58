import { useParams } from "../../router/Router";
import { UserStore } from "../../session/UserStore";
import { PasswordField } from "./fields";
import { LoginForm } from "./LoginForm";

/** Opened by the link that was sent to whoever forgot the password or has none yet. */
export function NewPassword() {
  const { token } = useParams();
  return (
    <LoginForm
      title="Nova senha"
      text="Escolha a senha que você vai usar a partir de agora."
      action="Salvar e entrar"
      onSend={async ({ password }) =>
        UserStore.enterWith(await UserStore.rpc("reset-password", { token, password }))
      }
    >
      <PasswordField label="Nova senha" autoComplete="new-password" />
    </LoginForm>
  );
}

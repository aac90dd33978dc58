/*
 * Logs in by name and password and offers the ways on to the other login pages. What goes wrong is
 * shown by LoginForm, except for the one code that leads on to the first access.
 */
import { Button } from "@mui/material";
import { detailsOf } from "../../rest/failure";
import { useRouter } from "../../router/Router";
import { UserStore } from "../../session/UserStore";
import { LoginNameField, PasswordField } from "./fields";
import { LoginForm } from "./LoginForm";
import { PageLink } from "./links";

export function LoginPage() {
  const { push } = useRouter();

  async function handleLogin({ username, password }: Record<string, string>) {
    try {
      await UserStore.login(username!, password!);
    } catch (failure) {
      // Rethrown, a failure reaches the catch in LoginForm. With FIRST_ACCESS this function
      // resolves instead, so no error appears before the page changes.
      if (detailsOf(failure).code !== "FIRST_ACCESS") throw failure;
      push("/first-access");
    }
  }

  // LoginForm takes `reason` only as its initial state: a later change of UserStore.error does not
  // alter a form already drawn.
  return (
    <LoginForm
      title="Entrar"
      action="Entrar"
      onSend={handleLogin}
      reason={UserStore.error}
      below={
        <>
          <Button variant="outlined" onClick={() => push("/first-access")}>
            Primeiro acesso
          </Button>
          {localStorage.getItem("adminLogin") === "true" && (
            <Button onClick={() => push("/master-login")}>Login administrativo</Button>
          )}
        </>
      }
    >
      <LoginNameField />
      <PasswordField autoComplete="current-password" />
      <PageLink href="/forgotten-password" sx={{ alignSelf: "flex-end", my: -1.25, py: 1.25 }}>
        Esqueci minha senha
      </PageLink>
    </LoginForm>
  );
}

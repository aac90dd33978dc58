import { Button } from "@mui/material";
import { useState } from "react";
import { useParams } from "../../router/Router";
import { phoneShell } from "../../session/shell";
import { UserStore } from "../../session/UserStore";
import { Field } from "./fields";
import { LoginForm } from "./LoginForm";

/** Opens the screens of another user, with the access code that the office generated. */
export function MasterLogin() {
  const [code, setCode] = useState(useParams().code ?? "");
  const { scan } = phoneShell();

  async function handleScan() {
    // Without the camera the code can still be typed.
    const scanned = await scan!().catch(() => undefined);
    // The picture may also hold the whole link.
    if (scanned) setCode(scanned.split("/").pop()!);
  }

  return (
    <LoginForm
      key={code}
      title="Login administrativo"
      text="Veja o aplicativo como outro usuário, somente para leitura."
      action="Entrar"
      immediate
      // The administrator's own login goes on in the other tabs.
      onSend={async (fields) =>
        UserStore.enterWith(await UserStore.rpc("master-login", fields), { thisTab: true })
      }
    >
      <Field name="code" label="Código de acesso" defaultValue={code} input={{ autoComplete: "off" }} />
      {scan && (
        <Button variant="outlined" onClick={handleScan}>
          Ler QR code
        </Button>
      )}
    </LoginForm>
  );
}

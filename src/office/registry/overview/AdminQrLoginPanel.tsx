/*
 * Lets an administrator open another user's screens by means of a generated code. Until there is a
 * code, the panel shows the steps for the phone app and a button that requests one. The code then
 * replaces both with a QR image and, for some viewers, a button that opens the same access in the
 * browser.
 */
import Phone from "@mui/icons-material/PhoneIphone";
import QrCode from "@mui/icons-material/QrCode2";
import { Button, Stack, Typography } from "@mui/material";
import { openOutside, path, UserStore } from "@trevon/core";
import { BusyButton, useAction } from "draft";
import { QRCodeSVG } from "qrcode.react";
import { useState } from "react";
import { hasRole } from "shared/roles";
import type { UserResumeProfile } from "stores";

/**
 * The texts also serve as React keys, so no two may be equal.
 */
const STEPS = [
  "Faça o login no APP com seu usuário administrador;",
  'Vá até perfil e habilite o "Login administrativo";',
  "Se desconecte do aplicativo;",
  'A partir de agora, na tela de login você poderá ver o botão "Login administrativo";',
  "Clique nele e siga as instruções na tela;",
];

/** The code travels over TLS, unless it stays on the very site that shows it. */
function loginAddress({ realm, realmUrl }: UserResumeProfile, code: string) {
  const origin = realmUrl === window.location.host ? window.location.origin : `https://${realmUrl}`;
  // The path tag encodes what is put in, so a code "a/b" becomes a%2Fb and stays one segment.
  return origin + path`/master-login/${realm}/${code}`;
}

/** Opens the screens of a user, read-only: in the phone app by a QR code, or in the browser. */
export function AdminQrLoginPanel({ profile }: { profile: UserResumeProfile }) {
  const action = useAction();
  // Empty until a code has been generated; this alone decides which half of the panel is shown.
  const [code, setCode] = useState("");
  const Icon = code ? QrCode : Phone;

  const handleGenerate = () =>
    action.run({ send: () => UserStore.generateQr(profile.id), onSuccess: setCode });

  // The browser button is there for every profile that is not an office user, but for an office
  // user only if the viewer passes the role check. Generating is disabled while the session is
  // itself an administrative login.
  return (
    <Stack spacing={2} sx={{ alignItems: "center" }}>
      <Typography component="h3" variant="subtitle1" sx={{ display: "flex", alignItems: "center", gap: 1 }}>
        <Icon sx={{ color: "secondary.light" }} />
        {code ? "QR Code de acesso" : "No APP"}
      </Typography>
      {code ? (
        <>
          <QRCodeSVG value={code} size={300} marginSize={4} title="QR Code de acesso" />
          {(!profile.isOfficeUser || hasRole("master", "operations")) && (
            <Button
              variant="outlined"
              color="primary"
              onClick={() => openOutside(loginAddress(profile, code))}
            >
              Acesso administrativo via navegador
            </Button>
          )}
        </>
      ) : (
        <>
          <Typography component="ul" variant="body2" sx={{ "& li": { mb: 1 } }}>
            {STEPS.map((step) => (
              <li key={step}>{step}</li>
            ))}
          </Typography>
          <BusyButton
            variant="contained"
            color="primary"
            busy={action.busy}
            disabled={UserStore.adminLogin}
            onClick={handleGenerate}
          >
            Gerar QR Code de acesso
          </BusyButton>
        </>
      )}
      {action.dialogs}
    </Stack>
  );
}

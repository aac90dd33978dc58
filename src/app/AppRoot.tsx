/*
 * Puts the product's fixed settings and the realm's own login settings into the frame of the core
 * library, with the layout switch as its content. The login options and messages are read from
 * stores during the render, and as an observer the component draws again when they change, for
 * instance once the realm has arrived.
 */
import { App, pt, RealmStore, UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { api, appEmail, appUrl, cloudConfig, privacyUrl } from "shared/settings";
import { AppLayoutSwitch } from "./AppLayoutSwitch";
import { primaryColor, secondaryColor } from "./brand";
import { formRenderer } from "./formRenderer";
import desktopBackground from "./pictures/background-desktop.svg";
import phoneBackground from "./pictures/background-phone.svg";
import logo from "./pictures/logo.svg";
import quietLogo from "./pictures/logo-quiet.svg";
import menuBackground from "./pictures/menu.svg";
import { realmMessages } from "./realmMessages";
import { onLogin } from "./session";

/** The main application: its frame with the settings of the product and of the realm. */
export const AppRoot = observer(function AppRoot() {
  // A realm without a login type, or with an empty one, gets "cpf". Without a mask, undefined is
  // passed on.
  const { loginType, loginLabel, loginMask } = RealmStore.customFlags;
  return (
    <App
      loginType={loginType || "cpf"}
      loginLabel={loginLabel}
      loginMask={loginMask?.map(compilePattern)}
      background={[phoneBackground, desktopBackground]}
      menuBackground={menuBackground}
      logos={{ full: logo, sidebar: logo, bottom: quietLogo }}
      multitenant
      useMobileVerification
      appName="Lumora"
      appUrl={appUrl}
      appEmail={appEmail}
      privacyUrl={privacyUrl}
      acceptMessage="Desejo receber e-mails com informações importantes sobre campanhas de prêmios do lumora"
      wellcomeMessage="Agora é só escolher uma senha e já pode começar acompanhar suas vendas."
      messages={realmMessages[UserStore.realm ?? ""]}
      renderer={formRenderer}
      api={api}
      pt={pt}
      primaryColor={primaryColor}
      secondaryColor={secondaryColor}
      menuFixed
      cloudConfig={cloudConfig}
      onLogin={onLogin}
      onPushNotificationReceived={(payload) => console.log(payload)}
    >
      <AppLayoutSwitch />
    </App>
  );
});

/** Every text is a pattern, also one that looks like a plain character; "(" alone is none. */
function compilePattern(text: string) {
  // A text that compiles is used as it is, so "." matches any character and not just a dot.
  try {
    return new RegExp(text);
  } catch {
    // "(" makes the constructor throw; with a backslash before it, it matches a plain parenthesis.
    return new RegExp(`\\${text}`);
  }
}

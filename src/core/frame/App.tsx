import { CssBaseline } from "@mui/material";
import { ThemeProvider } from "@mui/system";
import { autorun } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactElement, useEffectEvent, useLayoutEffect, useMemo, useState } from "react";
import { apiSetup, onLoginExpired } from "../rest/api";
import { NavigationProvider } from "../router/Router";
import { RouterStore } from "../router/RouterStore";
import { AppStore } from "../session/AppStore";
import { isLoginLink } from "../session/client";
import { RealmStore } from "../session/RealmStore";
import { phoneShell } from "../session/shell";
import { UserStore } from "../session/UserStore";
import { AwayNotices } from "./AwayNotices";
import { LoginPages } from "./login/LoginPages";
import { type AppSettings, SettingsProvider } from "./settings";
import { buildTheme } from "./theme";
import { UpdateBar } from "./UpdateBar";

interface Props extends AppSettings {
  /** Drawn while there is a login, also while its user is loading or could not be loaded. */
  children: ReactElement;
}

/** The frame of the application: realm, login, theme and navigation. */
export const App = observer(function App({ children, ...settings }: Props) {
  const { primaryColor, secondaryColor } = settings;
  const theme = useMemo(() => buildTheme(primaryColor, secondaryColor), [primaryColor, secondaryColor]);
  const [started, setStarted] = useState(false);
  const begin = useEffectEvent(() => start(settings));
  useLayoutEffect(() => {
    const stop = begin();
    setStarted(true);
    return stop;
  }, []);

  // Without a realm there is nothing to log in to; the child shows why.
  const inside = (AppStore.token || RealmStore.error) && !isLoginLink(RouterStore.pathname);
  return (
    <SettingsProvider value={settings}>
      <ThemeProvider theme={theme}>
        <CssBaseline />
        <NavigationProvider value={RouterStore}>
          {started && (inside ? children : <LoginPages />)}
          <UpdateBar />
          <AwayNotices />
        </NavigationProvider>
      </ThemeProvider>
    </SettingsProvider>
  );
});

/** Sets up the requests; then finds the realm and restores the login at the same time. */
function start(settings: AppSettings) {
  const { onLogin, onLogout } = settings;
  UserStore.hooks = { onLogin, onLogout };
  AppStore.cloudConfig = settings.cloudConfig ?? null;
  AppStore.fixMenu(settings.menuFixed);
  onLoginExpired(UserStore.expire);
  const stop = autorun(() => apiSetup(settings.api, AppStore.token, AppStore));

  RealmStore.resolve(settings.multitenant ? window.location.hostname : undefined);
  if (isLoginLink(RouterStore.pathname)) AppStore.ignoreToken();
  else UserStore.restore();

  const { onPush, hideSplash } = phoneShell();
  onPush?.(settings.onPushNotificationReceived);
  hideSplash?.();
  return stop;
}

/*
 * Frames the pages for people who are not logged in: a header with picture and logo, the page that
 * the router picks, and a foot with links. The frame stays while the pages in it change, and so
 * does the ref handed down through TypedName, which the pages share. What RealmStore knows of
 * logo, name and privacy address goes before the settings.
 */
import { Box, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { lazyScreen } from "../../router/lazyScreen";
import { type Route, Router } from "../../router/Router";
import { RealmStore } from "../../session/RealmStore";
import { useSettings } from "../settings";
import { TypedName } from "./fields";
import { LoginPage } from "./LoginPage";
import { OutsideLink } from "./links";

/**
 * The order matters: the entry with the empty path lacks `exact` and stands last, to take what the
 * others leave. LoginPage is imported directly, whereas the other pages are given as functions
 * that import them.
 */
const routes: Route[] = [
  { path: "forgotten-password", component: lazyScreen(() => import("./ForgottenPassword")), exact: true },
  { path: "password/:token", component: lazyScreen(() => import("./NewPassword")), exact: true },
  { path: "first-access", component: lazyScreen(() => import("./FirstAccess")), exact: true },
  { path: "master-login/:realm?/:code?", component: lazyScreen(() => import("./MasterLogin")), exact: true },
  { path: "", component: LoginPage },
];

/** What is drawn while nobody is logged in: the page that the path names, else the login itself. */
export const LoginPages = observer(function LoginPages() {
  const { background, logos, appName } = useSettings();
  // Below md the header is a strip of 168px with background[0]; from md on it stands beside the
  // page with background[1] and takes the width that the fixed column leaves. The useRef within
  // the JSX runs on every render, as no return comes before it, so the same ref lasts as long as
  // the frame.
  return (
    <Box
      sx={{
        flex: 1,
        display: "flex",
        flexDirection: { xs: "column", md: "row" },
        bgcolor: "background.paper",
      }}
    >
      <Box
        component="header"
        sx={{
          flex: { xs: "0 0 168px", md: "1 1 50%" },
          display: "flex",
          flexDirection: "column",
          justifyContent: { xs: "center", md: "space-between" },
          alignItems: { xs: "center", md: "flex-start" },
          p: { xs: 2, md: 6 },
          background: {
            xs: `url("${background[0]}") center / cover`,
            md: `url("${background[1]}") center / cover`,
          },
        }}
      >
        <Box
          component="img"
          alt={RealmStore.appName || appName}
          src={RealmStore.remoteLogo || logos.full}
          sx={{
            height: { xs: 72, md: 96 },
            maxWidth: { xs: 176, md: 240 },
            objectFit: "contain",
            // Not the logo of the product first and the client's a moment later.
            visibility: RealmStore.realmResolved ? "visible" : "hidden",
          }}
        />
        <Typography
          sx={{
            display: { xs: "none", md: "block" },
            fontSize: 32,
            fontWeight: 700,
            lineHeight: 1.25,
            maxWidth: 440,
          }}
        >
          Campanhas, metas e prêmios em um só lugar.
        </Typography>
      </Box>
      <Box
        sx={{
          flex: { xs: 1, md: "0 0 560px" },
          display: "flex",
          flexDirection: "column",
          justifyContent: "space-between",
          gap: 4,
          p: { xs: 2, md: 6 },
          pt: { xs: 3 },
        }}
      >
        <Box component="main" sx={{ width: "100%", maxWidth: 400, m: { xs: "0 auto", md: "auto" } }}>
          <TypedName value={useRef("")}>
            <Router routes={routes} />
          </TypedName>
        </Box>
        <Foot />
      </Box>
    </Box>
  );
});

const Foot = observer(function Foot() {
  const { logos, appName, appUrl, appEmail, ...settings } = useSettings();
  // The settings' own privacyUrl stays inside `settings`, which leaves the name free for the
  // result. With || an empty address of the realm also falls back to it, and if both are empty the
  // link is left out.
  const privacyUrl = RealmStore.privacyUrl || settings.privacyUrl;
  // Each link is at least 44px high, so that a finger meets it, although the logo in the last one
  // measures only 16px.
  return (
    <Box
      component="footer"
      sx={{
        display: "flex",
        flexWrap: "wrap",
        columnGap: 3,
        justifyContent: "center",
        alignItems: "center",
        typography: "body2",
        "& a": { display: "grid", alignItems: "center", minHeight: 44 },
      }}
    >
      {privacyUrl && <OutsideLink href={privacyUrl}>Política de privacidade</OutsideLink>}
      {appEmail && <OutsideLink href={`mailto:${appEmail}`}>Contato</OutsideLink>}
      <OutsideLink href={appUrl}>
        <Box component="img" src={logos.bottom} alt={appName} sx={{ height: 16 }} />
      </OutsideLink>
    </Box>
  );
});

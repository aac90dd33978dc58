/*
 * Draws the fixed header, the menu and the open section around one list of sections, the one that
 * the user's access routes grant. The routes load once when the layout mounts; until then a
 * spinner stands in the main area, and a failed load shows an error that can be retried. AppStore
 * holds whether the menu is unfolded, and the header button, the menu and the left margin of the
 * page follow it. At "/" the layout moves on to the first granted section.
 */
import MenuIcon from "@mui/icons-material/Menu";
import MenuOpenIcon from "@mui/icons-material/MenuOpen";
import { AppBar, Box, Button, IconButton, Toolbar, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { useLoad } from "../load/useLoad";
import { READ_ONLY_LOGIN } from "../rest/api";
import { Router, ScrollToTop, useRouter } from "../router/Router";
import { AccessRoutesStore } from "../session/AccessRoutesStore";
import { AppStore } from "../session/AppStore";
import { UserStore } from "../session/UserStore";
import { PageError } from "./PageError";
import { PageLoading } from "./PageLoading";
import { SectionTitle } from "./SectionTitle";
import type { Section, SectionGroup } from "./sections";
import { useSettings } from "./settings";
import { UnknownPage } from "./UnknownPage";
import { WebMenu } from "./WebMenu";

interface Props {
  /** Shown in the header, or false for none. */
  title: ReactNode;
  /**
   * The whole list, before the access of the user narrows it.
   */
  groups: SectionGroup[];
}

/** The back-office: header, menu, and the section that the path names. */
export const WebLayout = observer(function WebLayout({ title, groups }: Props) {
  const router = useRouter();
  const { logos, appName } = useSettings();
  const { menuFixed } = AppStore;
  // The empty dependency list keeps later renders from loading again. A retry goes through reload,
  // which leaves the rest of the frame as it is.
  const { loaded, errorMessage, reload } = useLoad(() => AccessRoutesStore.all(), []);
  // Title, menu and routes get this same list, so the menu offers no section that the router would
  // not know.
  const granted = grantedGroups(groups);
  // Names what a press will do, while aria-expanded on the button tells the present state.
  const toggleLabel = menuFixed ? "Recolher menu" : "Abrir menu";
  return (
    <Box sx={{ display: "flex", flex: 1, minWidth: 0 }}>
      <AppBar
        position="fixed"
        elevation={0}
        sx={{
          zIndex: "drawer",
          bgcolor: "background.paper",
          color: "text.primary",
          borderBottom: 1,
          borderColor: "divider",
          displayPrint: "none",
        }}
      >
        <Toolbar sx={{ gap: 1 }}>
          <IconButton
            edge="start"
            aria-label={toggleLabel}
            aria-expanded={menuFixed}
            onClick={() => AppStore.fixMenu(!menuFixed)}
          >
            {menuFixed ? <MenuOpenIcon /> : <MenuIcon />}
          </IconButton>
          <Box sx={{ display: "flex", flexShrink: 0, width: menuFixed ? 194 : "auto", pr: 2 }}>
            <Box component="img" src={logos.sidebar} alt={appName} sx={{ height: 24 }} />
          </Box>
          <SectionTitle groups={granted} />
          <Box sx={{ flex: 1 }} />
          {UserStore.adminLogin && (
            <Box
              role="status"
              sx={{
                px: 1.5,
                py: 0.5,
                borderRadius: 1,
                fontSize: 13,
                fontWeight: 700,
                color: "common.white",
                bgcolor: "info.dark",
              }}
            >
              {READ_ONLY_LOGIN}
            </Box>
          )}
          <Box
            sx={{
              minWidth: 0,
              position: "relative",
              alignSelf: "stretch",
              display: "flex",
              alignItems: "center",
            }}
          >
            {title}
          </Box>
          <Typography
            variant="body2"
            noWrap
            sx={{ color: "text.secondary", maxWidth: 240, display: { xs: "none", lg: "block" } }}
          >
            {UserStore.logged?.name}
          </Typography>
          <Button onClick={() => router.depart(UserStore.logout)}>Sair</Button>
        </Toolbar>
      </AppBar>
      <WebMenu groups={granted} />
      <Box
        component="main"
        sx={{
          flex: 1,
          minWidth: 0,
          ml: `${AppStore.menuWidth}px`,
          pt: "64px",
          display: "flex",
          flexDirection: "column",
          "@media print": { m: 0, p: 0 },
        }}
      >
        <ScrollToTop>
          {loaded ? (
            <SectionPages groups={granted} />
          ) : errorMessage ? (
            <PageError message={errorMessage} onRetry={reload} />
          ) : (
            <PageLoading />
          )}
        </ScrollToTop>
      </Box>
    </Box>
  );
});

/** The sections that the role of the user grants, without the groups that end up empty. */
function grantedGroups(groups: SectionGroup[]) {
  // A section is granted when its path equals the key of a route. With no routes in the store the
  // result is an empty list.
  const keys = new Set(AccessRoutesStore.map((route) => route.get("key")));
  // The granted sections that have a page. Each of them passes the test below by its own path. An
  // entry without a component passes when it lies under one of them: "/sales/new/" starts with
  // "/sales/", so it needs the page "/sales". The slash at the end keeps "/salesmen" from counting
  // as part of "/sales".
  const pages = groups
    .flatMap(({ sections }) => sections)
    .filter(({ path, component }) => component && keys.has(path));
  // An entry that leads into another section needs that one as well.
  const isOffered = ({ path }: Section) =>
    keys.has(path) && pages.some((page) => `${path}/`.startsWith(`${page.path}/`));
  // Copies each group before narrowing it, so the list of the caller stays whole for another user
  // or role.
  return groups
    .map((group) => ({ ...group, sections: group.sections.filter(isOffered) }))
    .filter(({ sections }) => sections.length > 0);
}

/**
 * Gives the router one flat list of pages, in the order of the menu, and leads away from the bare
 * start path.
 */
const SectionPages = observer(function SectionPages({ groups }: { groups: SectionGroup[] }) {
  const router = useRouter();
  // Returning an empty array drops an entry without a component and also tells TypeScript that the
  // remaining ones have it.
  const sections = groups
    .flatMap((group) => group.sections)
    .flatMap(({ path, component }) => (component ? { path, component } : []));
  const first = sections[0]?.path;
  const atStart = router.pathname === "/";
  // Navigating has to wait for an effect, since it changes the router's state and must not happen
  // while rendering. It replaces "/" so that going back does not land there and get sent on again.
  useEffect(() => {
    if (atStart && first) router.replace(first);
  }, [atStart, first, router]);

  // While the effect above is about to leave "/", the entry for UnknownPage is left out, so its
  // message does not flash up. It stays in when no section is granted, and the user is then told
  // so instead of seeing an empty page.
  return (
    <Router routes={[...sections, ...(atStart && first ? [] : [{ path: "/", component: UnknownPage }])]} />
  );
});

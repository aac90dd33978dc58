import MenuIcon from "@mui/icons-material/Menu";
import MenuOpenIcon from "@mui/icons-material/MenuOpen";
import { AppBar, Box, Button, IconButton, Toolbar, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import { type ComponentType, type ReactNode, useCallback, useEffect, useLayoutEffect, useState } from "react";
import { failureMessage } from "../rest/failure";
import { Router, ScrollToTop, useRouter } from "../router/Router";
import { AccessRoutesStore } from "../session/AccessRoutesStore";
import { AppStore } from "../session/AppStore";
import { UserStore } from "../session/UserStore";
import { PageError } from "./PageError";
import { PageLoading } from "./PageLoading";
import { useSettings } from "./settings";
import { UnknownPage } from "./UnknownPage";
import { WebMenu } from "./WebMenu";

/** A page of the back-office with a menu entry of its own. */
export interface Section {
  path: string;
  label: string;
  component: ComponentType;
}

export interface SectionGroup {
  label: string;
  icon: ComponentType;
  sections: Section[];
}

interface Props {
  /** Shown in the header, or false for none. */
  title: ReactNode;
  groups: SectionGroup[];
}

/** The back-office: header, menu, and the section that the path names. */
export const WebLayout = observer(function WebLayout({ title, groups }: Props) {
  const { logos, appName } = useSettings();
  const { menuFixed } = AppStore;
  const { granted, failure, load } = useGrantedGroups(groups);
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
          <Box component="img" src={logos.sidebar} alt={appName} sx={{ height: 24, mr: 1 }} />
          <Box
            sx={{
              flex: 1,
              minWidth: 0,
              position: "relative",
              alignSelf: "stretch",
              display: "flex",
              alignItems: "center",
            }}
          >
            {title}
          </Box>
          <Typography variant="body2" noWrap sx={{ color: "text.secondary", maxWidth: 240 }}>
            {UserStore.logged?.name}
          </Typography>
          <Button color="secondary" onClick={UserStore.logout}>
            Sair
          </Button>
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
          {failure ? <PageError message={failure} onRetry={load} /> : <SectionPages groups={granted} />}
        </ScrollToTop>
      </Box>
    </Box>
  );
});

/** The sections that the role of the user grants, without the groups that end up empty. */
function useGrantedGroups(groups: SectionGroup[]) {
  const [failure, setFailure] = useState("");
  const load = useCallback(() => {
    setFailure("");
    AccessRoutesStore.all().catch((reason) => setFailure(failureMessage(reason)));
  }, []);
  // Before anything is seen: routes that nobody has asked for yet would pass for routes that nobody grants.
  useLayoutEffect(() => {
    load();
    return () => AccessRoutesStore.reset([]);
  }, [load]);
  const keys = new Set(AccessRoutesStore.map((route) => route.get("key")));
  const granted = groups
    .map((group) => ({ ...group, sections: group.sections.filter(({ path }) => keys.has(path)) }))
    .filter(({ sections }) => sections.length > 0);
  return { granted, failure, load };
}

const SectionPages = observer(function SectionPages({ groups }: { groups: SectionGroup[] }) {
  const router = useRouter();
  const sections = groups.flatMap((group) => group.sections);
  const first = sections[0]?.path;
  const atStart = router.pathname === "/";
  useEffect(() => {
    if (atStart && first) router.replace(first);
  }, [atStart, first, router]);

  if (AccessRoutesStore.isEmpty && AccessRoutesStore.busy()) return <PageLoading />;
  return (
    <Router routes={[...sections, ...(atStart && first ? [] : [{ path: "/", component: UnknownPage }])]} />
  );
});

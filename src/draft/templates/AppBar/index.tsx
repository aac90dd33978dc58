import ArrowBack from "@mui/icons-material/ArrowBack";
import MenuIcon from "@mui/icons-material/Menu";
import Refresh from "@mui/icons-material/Refresh";
import { Alert, IconButton, LinearProgress, useMediaQuery, useTheme } from "@mui/material";
import { AppStore, RealmStore, ScreenBoundary, UserStore, useRouter } from "@trevon/core";
import lazyPiece from "draft/molecules/lazyPiece";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { whenQuiet } from "shared/hooks/whenQuiet";
import { appStateStore, ticketsStore, userScoresStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { mainMenu } from "./mainMenu";
import { readFigures } from "./readFigures";

const Drawer = lazyPiece(() => import("./Drawer"), null);
// Few realms keep a score.
const SwipeUpFooter = lazyPiece(() => import("draft/organisms/SwipeUpFooter"), null);

interface Props {
  children: ReactNode;
}

const DRAWER_WIDTH = 350;
const BANNER_HEIGHT = 48;

interface Measures {
  /** What lies above the bar. */
  top: number;
  /** How much of the bar the phone itself covers. */
  covered: number;
  height: number;
  left: number;
}

const useStyles = makeStyles<Measures>()((theme, { top, covered, height, left }) => ({
  banner: {
    position: "fixed",
    top: 0,
    left: 0,
    right: 0,
    zIndex: theme.zIndex.drawer + 1,
    boxSizing: "border-box",
    height: top,
    padding: `${top - BANNER_HEIGHT}px 16px 0`,
    alignItems: "center",
    borderRadius: 0,
  },
  bar: {
    position: "fixed",
    top,
    left,
    right: 0,
    zIndex: theme.zIndex.appBar,
    boxSizing: "border-box",
    height,
    padding: `${covered}px 4px 0`,
    display: "flex",
    alignItems: "center",
    color: theme.palette.appbar.contrastText,
    backgroundColor: theme.palette.appbar.main,
    // Stands for the drawer when that has not arrived.
    "& + .MuiAlert-root": {
      position: "fixed",
      top: top + height,
      left: 0,
      zIndex: theme.zIndex.appBar,
      boxSizing: "border-box",
      width: left || "80%",
    },
  },
  refreshing: { position: "absolute", top: "100%", left: 0, right: 0, height: 3 },
  title: {
    flex: 1,
    margin: theme.spacing(0, 1.5),
    overflow: "hidden",
    textOverflow: "ellipsis",
    whiteSpace: "nowrap",
    fontSize: 20,
    fontWeight: 500,
  },
  drawer: {
    boxSizing: "border-box",
    width: left || "80%",
    height: "auto",
    top,
    bottom: 0,
    paddingTop: covered,
  },
  content: {
    flex: 1,
    minWidth: 0,
    marginLeft: left,
    paddingTop: top + height,
    display: "flex",
    flexDirection: "column",
    // A page that could not be loaded says so in the column where it would stand.
    "& > .MuiAlert-root": { width: "calc(100% - 32px)", maxWidth: 700, margin: "16px auto" },
  },
}));

/** The frame of every participant screen. */
export default observer(function AppBar({ children }: Props) {
  const router = useRouter();
  const isWide = useMediaQuery(useTheme().breakpoints.up("sm"), { noSsr: true });
  const [drawerOpened, setDrawerOpened] = useState(false);
  // On a phone the screen comes first, and then the drawer that a finger can pull out.
  const [hasDrawer, setHasDrawer] = useState(false);
  useEffect(
    () =>
      whenQuiet(() =>
        Drawer.preload().then(
          () => setHasDrawer(true),
          () => {},
        ),
      ),
    [],
  );
  useEffect(() => void readFigures({ hasTickets: ticketsStore.pendingResult !== null }), []);

  const { adminLogin, logged, logout } = UserStore;
  const { isIos, hasNotch } = AppStore.device;
  const menu = mainMenu();
  const page = menu.find(({ path }) => path === router.pathname);
  const isMainPage = page !== undefined;
  const inset = isIos ? (hasNotch ? 40 : 10) : 0;
  // What lies on top makes room for the status bar of the phone, where no finger reaches a button.
  const covered = adminLogin ? 0 : inset;
  const { classes } = useStyles({
    top: adminLogin ? BANNER_HEIGHT + inset : 0,
    covered,
    height: covered + (isWide && !isIos ? 64 : 56),
    left: isMainPage && isWide ? DRAWER_WIDTH : 0,
  });

  const handleOpen = () => {
    setHasDrawer(true);
    setDrawerOpened(true);
  };
  const handleClose = () => setDrawerOpened(false);
  // A phone keeps the page open for days.
  const handleRefresh = () => {
    appStateStore.refresh();
    // Not `current`, which would draw the cards anew that somebody is typing into.
    UserStore.refresh().catch(() => {});
    readFigures();
  };
  const isHome = router.pathname === "/";
  const userScore = userScoresStore.workingModel?.attributes;
  return (
    <>
      {adminLogin && (
        <Alert severity="info" variant="filled" className={classes.banner} closeText="Sair" onClose={logout}>
          Login administrativo somente leitura
        </Alert>
      )}
      {/* The name keeps the bar in place while a window takes the scroll bar away. */}
      <header className={`${classes.bar} mui-fixed`}>
        {!isMainPage ? (
          <IconButton
            color="inherit"
            aria-label="Voltar"
            onClick={() => (appStateStore.overrideBack ?? router.goBack)()}
          >
            <ArrowBack />
          </IconButton>
        ) : (
          !isWide && (
            <IconButton color="inherit" aria-label="Menu" onClick={handleOpen}>
              <MenuIcon />
            </IconButton>
          )
        )}
        <h1 aria-live="polite" className={classes.title}>
          {page?.label ?? RealmStore.appName}
        </h1>
        {isHome && (
          <IconButton color="inherit" aria-label="Atualizar" onClick={handleRefresh}>
            <Refresh />
          </IconButton>
        )}
        {appStateStore.buttonBar}
        {isHome && appStateStore.refreshing && (
          <LinearProgress color="secondary" aria-label="Atualizando" className={classes.refreshing} />
        )}
      </header>
      {isMainPage && (isWide || hasDrawer) && (
        <ScreenBoundary>
          <Drawer
            menu={menu}
            permanent={isWide}
            open={drawerOpened}
            onOpen={handleOpen}
            onClose={handleClose}
            className={classes.drawer}
          />
        </ScreenBoundary>
      )}
      <main className={classes.content}>
        {children}
        {RealmStore.useScore && isHome && userScore?.message && !logged!.isManager && (
          <ScreenBoundary>
            <SwipeUpFooter userScore={userScore} />
          </ScreenBoundary>
        )}
      </main>
    </>
  );
});

import { observer } from "mobx-react-lite";
import { type ComponentType, createContext, type ReactNode, useContext, useLayoutEffect } from "react";
import { ScreenBoundary } from "../frame/ScreenBoundary";
import { LoadScope } from "../load/useLoad";
import { type Match, matchPath } from "./matchPath";
import { type Location, type Navigation, RouterStore } from "./RouterStore";

export interface ScreenProps {
  match: Match;
  location: Location;
}

export interface Route {
  /** Relative to the path that the enclosing table matched, with or without a leading "/". */
  path: string;
  component: ComponentType<ScreenProps> | ComponentType;
  exact?: boolean;
}

const NavigationContext = createContext<Navigation>(RouterStore);
const MatchContext = createContext<Match | undefined>(undefined);

/** The navigation object of the screen's root. */
export const useRouter = () => useContext(NavigationContext);
export const NavigationProvider = NavigationContext.Provider;

/** The path parameters of the screen, those of the enclosing tables included. */
export const useParams = () => useContext(MatchContext)?.params ?? {};

/** Draws the first route that matches the current path; mounts it anew when its matched path changes. */
export const Router = observer(function Router({ routes }: { routes: Route[] }) {
  const { location } = useRouter();
  const parent = useContext(MatchContext);
  for (const route of routes) {
    const match = matchPath(location.pathname, route.path, route.exact, parent);
    if (!match) continue;
    const Screen = route.component as ComponentType<ScreenProps>;
    return (
      <MatchContext key={`${route.path} ${match.url}`} value={match}>
        <ScreenBoundary>
          <LoadScope>
            <Screen match={match} location={location} />
          </LoadScope>
        </ScreenBoundary>
      </MatchContext>
    );
  }
  return null;
});

/** A new screen starts at the top of the page. */
export const ScrollToTop = observer(function ScrollToTop({ children }: { children: ReactNode }) {
  const { pathname } = useRouter();
  useLayoutEffect(() => {
    // Newer browsers answer with a promise, which is no clean-up.
    window.scrollTo(0, 0);
  }, [pathname]);
  return children;
});

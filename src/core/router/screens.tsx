import { type Route, Router } from "./Router";

/** A page that consists of the screens of these paths. */
export const screens = (routes: Route[]) => () => <Router routes={routes} />;

/** A list; its rows, and "/add", open the editor. */
export const listWithEditor = (List: Route["component"], Editor: Route["component"]) =>
  screens([
    { path: "/add", component: Editor },
    { path: "/:id", component: Editor },
    { path: "/", component: List },
  ]);

import { lazyScreen, Router } from "@trevon/core";

const UserOverviewPage = lazyScreen(() => import("./UserOverviewPage"));

const routes = [{ path: "/:id", component: UserOverviewPage }];

export const UserRoutes = () => <Router routes={routes} />;

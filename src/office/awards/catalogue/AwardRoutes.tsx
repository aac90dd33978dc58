import { lazyScreen, Router } from "@trevon/core";
import { AwardList } from "./AwardList";

const AwardEditor = lazyScreen(() => import("./AwardEditor"));

const routes = [
  { path: "/add", component: AwardEditor },
  { path: "/:id", component: AwardEditor },
  { path: "/", component: AwardList },
];

export const AwardRoutes = () => <Router routes={routes} />;

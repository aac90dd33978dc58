import { lazyScreen, Router } from "@trevon/core";
import { AudienceList } from "./AudienceList";

const AudienceEditor = lazyScreen(() => import("./AudienceEditor"));

const routes = [
  { path: "/add", component: AudienceEditor },
  { path: "/:id", component: AudienceEditor },
  { path: "/", component: AudienceList },
];

export const AudienceRoutes = () => <Router routes={routes} />;

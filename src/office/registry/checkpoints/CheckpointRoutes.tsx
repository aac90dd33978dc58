import { lazyScreen, Router } from "@trevon/core";
import { CheckpointList } from "./CheckpointList";

const CheckpointEditor = lazyScreen(() => import("./CheckpointEditor"));

const routes = [
  { path: "/add", component: CheckpointEditor },
  { path: "/:id", component: CheckpointEditor },
  { path: "/", component: CheckpointList },
];

export const CheckpointRoutes = () => <Router routes={routes} />;

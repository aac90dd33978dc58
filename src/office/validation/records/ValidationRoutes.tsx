import { lazyScreen, Router } from "@trevon/core";
import { ValidationList } from "./ValidationList";

const routes = [
  { path: "/:id", component: lazyScreen(() => import("./ValidationDetail")) },
  { path: "/", component: ValidationList },
];

export const ValidationRoutes = () => <Router routes={routes} />;

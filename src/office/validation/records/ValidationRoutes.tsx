/*
 * Maps the validation paths to the list and to a detail screen that is loaded on demand.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ValidationList } from "./ValidationList";

export const ValidationRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./ValidationDetail")) },
  { path: "/", component: ValidationList },
]);

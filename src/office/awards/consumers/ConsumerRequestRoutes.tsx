/*
 * Shows the request list at the root and the lazily imported validation screen under an id.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ConsumerRequestList } from "./ConsumerRequestList";

export const ConsumerRequestRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./ConsumerRequestValidation")) },
  { path: "/", component: ConsumerRequestList },
]);

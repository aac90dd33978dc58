import { lazyScreen, screens } from "@trevon/core";
import { ConsumerRequestList } from "./ConsumerRequestList";

const ConsumerRequestValidation = lazyScreen(() => import("./ConsumerRequestValidation"));

export const ConsumerRequestRoutes = screens([
  { path: "/:id", component: ConsumerRequestValidation },
  { path: "/", component: ConsumerRequestList },
]);

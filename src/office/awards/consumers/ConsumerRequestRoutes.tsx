import { lazyScreen, Router } from "@trevon/core";
import { ConsumerRequestList } from "./ConsumerRequestList";

const ConsumerRequestValidation = lazyScreen(() => import("./ConsumerRequestValidation"));

const routes = [
  { path: "/:id", component: ConsumerRequestValidation },
  { path: "/", component: ConsumerRequestList },
];

export const ConsumerRequestRoutes = () => <Router routes={routes} />;

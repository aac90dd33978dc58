import { lazyScreen, Router } from "@trevon/core";
import { ValidationBatchList } from "./ValidationBatchList";

const routes = [
  { path: "/add", component: lazyScreen(() => import("../creation/ValidationBatchCreate")) },
  { path: "/:id/work", component: lazyScreen(() => import("../work/PreSalesRoutes")) },
  { path: "/:id", component: lazyScreen(() => import("./ValidationBatchDetail")) },
  { path: "/", component: ValidationBatchList },
];

export const ValidationBatchRoutes = () => <Router routes={routes} />;

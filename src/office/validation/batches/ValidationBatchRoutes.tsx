/*
 * Maps the batch paths to their screens and loads all but the list on demand; "/add" stands before
 * "/:id", whose pattern matches it too.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ValidationBatchList } from "./ValidationBatchList";

export const ValidationBatchRoutes = screens([
  { path: "/add", component: lazyScreen(() => import("../creation/ValidationBatchCreate")) },
  { path: "/:id/work", component: lazyScreen(() => import("../work/PreSalesRoutes")) },
  { path: "/:id", component: lazyScreen(() => import("./ValidationBatchDetail")) },
  { path: "/", component: ValidationBatchList },
]);

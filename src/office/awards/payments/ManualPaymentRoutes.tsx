/*
 * Maps the paths of manual payments to their screens.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ManualPaymentBatchList } from "./ManualPaymentBatchList";

/**
 * The path "/add" would also fit "/:id", with "add" as the id, so it stands first.
 */
export const ManualPaymentRoutes = screens([
  { path: "/add", component: lazyScreen(() => import("./ManualPaymentBatchCreate")) },
  { path: "/:id", component: lazyScreen(() => import("./ManualPaymentBatchDetail")) },
  { path: "/", component: ManualPaymentBatchList },
]);

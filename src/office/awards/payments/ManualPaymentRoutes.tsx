import { lazyScreen, screens } from "@trevon/core";
import { ManualPaymentBatchList } from "./ManualPaymentBatchList";

const ManualPaymentBatchCreate = lazyScreen(() => import("./ManualPaymentBatchCreate"));
const ManualPaymentBatchDetail = lazyScreen(() => import("./ManualPaymentBatchDetail"));

export const ManualPaymentRoutes = screens([
  { path: "/add", component: ManualPaymentBatchCreate },
  { path: "/:id", component: ManualPaymentBatchDetail },
  { path: "/", component: ManualPaymentBatchList },
]);

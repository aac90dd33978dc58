import { lazyScreen, Router } from "@trevon/core";
import { ManualPaymentBatchList } from "./ManualPaymentBatchList";

const ManualPaymentBatchCreate = lazyScreen(() => import("./ManualPaymentBatchCreate"));
const ManualPaymentBatchDetail = lazyScreen(() => import("./ManualPaymentBatchDetail"));

const routes = [
  { path: "/add", component: ManualPaymentBatchCreate },
  { path: "/:id", component: ManualPaymentBatchDetail },
  { path: "/", component: ManualPaymentBatchList },
];

export const ManualPaymentRoutes = () => <Router routes={routes} />;

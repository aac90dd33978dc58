import { lazyScreen, Router } from "@trevon/core";
import { MerchantList } from "./MerchantList";

const NetworkEditor = lazyScreen(() => import("./NetworkEditor"));
const MerchantStoreSheetUpload = lazyScreen(() => import("./MerchantStoreSheetUpload"));

const routes = [
  { path: "/add", component: NetworkEditor },
  { path: "/upload", component: MerchantStoreSheetUpload },
  { path: "/:id", component: NetworkEditor },
  { path: "/", component: MerchantList },
];

export const NetworkRoutes = () => <Router routes={routes} />;

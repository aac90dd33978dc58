import { lazyScreen, screens } from "@trevon/core";
import { MerchantList } from "./MerchantList";

const NetworkEditor = lazyScreen(() => import("./NetworkEditor"));
const MerchantStoreSheetUpload = lazyScreen(() => import("./MerchantStoreSheetUpload"));

export const NetworkRoutes = screens([
  { path: "/add", component: NetworkEditor },
  { path: "/upload", component: MerchantStoreSheetUpload },
  { path: "/:id", component: NetworkEditor },
  { path: "/", component: MerchantList },
]);

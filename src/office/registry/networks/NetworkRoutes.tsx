/*
 * Maps the network paths to their screens; one lazily loaded editor serves both "/add", without an
 * id, and "/:id".
 */
import { lazyScreen, screens } from "@trevon/core";
import { MerchantList } from "./MerchantList";

const NetworkEditor = lazyScreen(() => import("./NetworkEditor"));

export const NetworkRoutes = screens([
  { path: "/add", component: NetworkEditor },
  { path: "/upload", component: lazyScreen(() => import("./MerchantStoreSheetUpload")) },
  { path: "/:id", component: NetworkEditor },
  { path: "/", component: MerchantList },
]);

import { lazyScreen, screens } from "@trevon/core";
import { PlainStoreList } from "./PlainStoreList";

const PlainStoreDetail = lazyScreen(() => import("./PlainStoreDetail"));

export const PlainStoreRoutes = screens([
  { path: "/:id", component: PlainStoreDetail },
  { path: "/", component: PlainStoreList },
]);

/*
 * Sends the bare path to the list and an id below it to the detail page.
 */
import { lazyScreen, screens } from "@trevon/core";
import { PlainStoreList } from "./PlainStoreList";

export const PlainStoreRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./PlainStoreDetail")) },
  { path: "/", component: PlainStoreList },
]);

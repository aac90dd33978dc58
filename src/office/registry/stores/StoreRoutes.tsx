/*
 * Pairs the store list with its editor, imported on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { StoreList } from "./StoreList";

export const StoreRoutes = listWithEditor(
  StoreList,
  lazyScreen(() => import("./StoreEditor")),
);

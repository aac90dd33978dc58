/*
 * Pairs the network list with its editor, whose module is imported lazily.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { MerchantList } from "./MerchantList";

export const MerchantRoutes = listWithEditor(
  MerchantList,
  lazyScreen(() => import("./MerchantEditor")),
);

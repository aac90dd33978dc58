/*
 * Pairs the vendor list with its editor, whose code loads on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { VendorList } from "./VendorList";

export const VendorRoutes = listWithEditor(
  VendorList,
  lazyScreen(() => import("./VendorEditor")),
);

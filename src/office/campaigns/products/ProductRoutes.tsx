/*
 * Pairs the product list with an editor whose module is imported on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { ProductList } from "./ProductList";

export const ProductRoutes = listWithEditor(
  ProductList,
  lazyScreen(() => import("./ProductEditor")),
);

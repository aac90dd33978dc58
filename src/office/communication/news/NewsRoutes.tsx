/*
 * Joins the list with its editor, which is loaded lazily.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { NewsList } from "./NewsList";

export const NewsRoutes = listWithEditor(
  NewsList,
  lazyScreen(() => import("./NewsEditor")),
);

/*
 * Pairs the award list with its editor, which a dynamic import brings in.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { AwardList } from "./AwardList";

export const AwardRoutes = listWithEditor(
  AwardList,
  lazyScreen(() => import("./AwardEditor")),
);

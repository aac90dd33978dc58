/*
 * Pairs the role list with its editor, which is imported on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { RoleList } from "./RoleList";

export const RoleRoutes = listWithEditor(
  RoleList,
  lazyScreen(() => import("./RoleEditor")),
);

/*
 * Joins the audience list with its editor, which is loaded lazily.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { AudienceList } from "./AudienceList";

export const AudienceRoutes = listWithEditor(
  AudienceList,
  lazyScreen(() => import("./AudienceEditor")),
);

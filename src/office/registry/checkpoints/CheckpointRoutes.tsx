/*
 * Pairs the checkpoint list with its editor, whose module is imported lazily.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { CheckpointList } from "./CheckpointList";

export const CheckpointRoutes = listWithEditor(
  CheckpointList,
  lazyScreen(() => import("./CheckpointEditor")),
);

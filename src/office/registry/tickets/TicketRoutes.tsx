/*
 * Sends the bare path to the report and an id below it to that ticket's comments.
 */
import { lazyScreen, screens } from "@trevon/core";
import { TicketsReport } from "./TicketsReport";

export const TicketRoutes = screens([
  { path: "/:id", component: lazyScreen(() => import("./TicketCommentThread")) },
  { path: "/", component: TicketsReport },
]);

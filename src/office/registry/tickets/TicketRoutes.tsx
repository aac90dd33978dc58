import { lazyScreen, screens } from "@trevon/core";
import { TicketsReport } from "./TicketsReport";

const TicketCommentThread = lazyScreen(() => import("./TicketCommentThread"));

export const TicketRoutes = screens([
  { path: "/:id", component: TicketCommentThread },
  { path: "/", component: TicketsReport },
]);

import { lazyScreen, Router } from "@trevon/core";
import { TicketsReport } from "./TicketsReport";

const TicketCommentThread = lazyScreen(() => import("./TicketCommentThread"));

const routes = [
  { path: "/:id", component: TicketCommentThread },
  { path: "/", component: TicketsReport },
];

export const TicketRoutes = () => <Router routes={routes} />;

/*
 * Serves the participation dashboard at the root path of its routes.
 */
import { screens } from "@trevon/core";
import { ParticipationDashboard } from "./ParticipationDashboard";

export const ParticipationRoutes = screens([{ path: "/", component: ParticipationDashboard }]);

import { Router } from "@trevon/core";
import { ParticipationDashboard } from "./ParticipationDashboard";

const routes = [{ path: "/", component: ParticipationDashboard }];

export const ParticipationRoutes = () => <Router routes={routes} />;

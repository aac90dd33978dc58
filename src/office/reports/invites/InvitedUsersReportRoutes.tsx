import { Router } from "@trevon/core";
import { InvitedUsersReport } from "./InvitedUsersReport";

const routes = [{ path: "/", component: InvitedUsersReport }];

export const InvitedUsersReportRoutes = () => <Router routes={routes} />;

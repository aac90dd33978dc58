/*
 * Mounts the report of invited users at its route's root.
 */
import { screens } from "@trevon/core";
import { InvitedUsersReport } from "./InvitedUsersReport";

export const InvitedUsersReportRoutes = screens([{ path: "/", component: InvitedUsersReport }]);

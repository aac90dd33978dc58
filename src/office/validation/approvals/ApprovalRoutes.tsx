import { Router } from "@trevon/core";
import { ValidationBatchApprovalList } from "./ValidationBatchApprovalList";

const routes = [{ path: "/", component: ValidationBatchApprovalList }];

export const ApprovalRoutes = () => <Router routes={routes} />;

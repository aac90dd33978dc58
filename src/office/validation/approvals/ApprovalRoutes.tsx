/*
 * Serves the batch approval list at the root of this section.
 */
import { screens } from "@trevon/core";
import { ValidationBatchApprovalList } from "./ValidationBatchApprovalList";

export const ApprovalRoutes = screens([{ path: "/", component: ValidationBatchApprovalList }]);

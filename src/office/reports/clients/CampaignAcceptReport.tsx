import { campaignAcceptReportStore } from "stores";
import { AnswerReport } from "./AnswerReport";
import { VendorRange } from "./VendorRange";

/** Who accepted which campaign. */
export const CampaignAcceptReport = () => (
  <VendorRange>{(filter) => <AnswerReport store={campaignAcceptReportStore} filter={filter} />}</VendorRange>
);

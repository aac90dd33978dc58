import { Span } from "components";
import { observer } from "mobx-react-lite";
import { campaignAcceptReportStore } from "stores";
import { AnswerReport } from "./AnswerReport";
import { useVendorRange } from "./useVendorRange";

/** Who accepted which campaign. */
export const CampaignAcceptReport = observer(function CampaignAcceptReport() {
  const { filter, picker } = useVendorRange();
  return (
    <Span>
      <AnswerReport store={campaignAcceptReportStore} filter={filter} titleBar={picker} />
    </Span>
  );
});

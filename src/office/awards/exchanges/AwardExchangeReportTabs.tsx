import { GridTabs, Span } from "components";
import { ConeAwardDeliveryList } from "./ConeAwardDeliveryList";
import { OtherAwardExchangeList } from "./OtherAwardExchangeList";
import { RedemptionCostReport } from "./RedemptionCostReport";

const tabs = [
  { value: "others", label: "Outros Prêmios", page: <OtherAwardExchangeList /> },
  { value: "cones", label: "Prêmios de casquinha", page: <ConeAwardDeliveryList /> },
  { value: "costs", label: "Relatório de resgates", page: <RedemptionCostReport /> },
];

/** The work list of redemptions that need a hand, and what all of them cost. */
export const AwardExchangeReportTabs = () => (
  <Span>
    <GridTabs tabs={tabs} />
  </Span>
);

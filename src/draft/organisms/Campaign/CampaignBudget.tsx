import Savings from "@mui/icons-material/Savings";
import { observer } from "mobx-react-lite";
import type { Participation } from "stores";
import { BudgetBar } from "./BudgetBar";
import { Legend } from "./Legend";
import { ProgressPlaceholder } from "./ProgressRow";

/** How much of the budget is used or left. The card asks for the figures. */
export const CampaignBudget = observer(function CampaignBudget({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const budget = campaignUser.resolveBudgetResult;
  if (budget?.indicatorRenderer === "HIDDEN") return null;
  return (
    <Legend text={budget?.indicatorRenderer === "REGRESS_BAR" ? "Orçamento disponível" : "Orçamento"}>
      {budget ? (
        <BudgetBar budget={budget} icon={<Savings color="primary" style={{ fontSize: 27 }} />} />
      ) : (
        <ProgressPlaceholder />
      )}
    </Legend>
  );
});

/*
 * Asks the participation for its budget and draws whatever result it holds: a placeholder until
 * there is one, then the bar. The budget's own renderer setting can hide the block or change its
 * heading.
 */
import Savings from "@mui/icons-material/Savings";
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { Participation } from "stores";
import { BudgetBar } from "./BudgetBar";
import { Legend } from "./Legend";
import { ProgressPlaceholder } from "./ProgressRow";

/** How much of the budget is used or left. */
export const CampaignBudget = observer(function CampaignBudget({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const budget = campaignUser.resolveBudgetResult;
  // An error is shown only while there is no result; a budget already loaded stays in view when a
  // later request fails.
  const { errorMessage } = useLoad(() => campaignUser.resolveBudget?.(), [campaignUser]);
  if (errorMessage && !budget) return <Legend text="Não foi possível carregar o orçamento." />;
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

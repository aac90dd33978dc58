/*
 * Shows a budget in one of four states: nothing when it is hidden, a message when loading failed,
 * placeholders while it is awaited, and otherwise the budget with its bar. The load only prompts
 * the participation to resolve the budget; what is drawn is read from the participation itself,
 * which the observer watches.
 */
import Savings from "@mui/icons-material/Savings";
import { Avatar, Card, CardContent, CardHeader, Skeleton } from "@mui/material";
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { Participation } from "stores";
import { BudgetBar } from "../Campaign/BudgetBar";

/** A budget with what it is for: that of one campaign, or the one that the campaigns of a banner share. */
export default observer(function CampaignBudgetCard({ campaignUser }: { campaignUser: Participation }) {
  const budget = campaignUser.resolveBudgetResult;
  const { errorMessage } = useLoad(
    () => (campaignUser.resolveBudgetResult ? undefined : campaignUser.resolveBudget?.()),
    [campaignUser],
  );
  // The renderer is known only once the budget is there, so a hidden one may show placeholders
  // first.
  if (budget?.indicatorRenderer === "HIDDEN") return null;
  // A failure matters only without a budget; one that is already there stays on screen.
  if (errorMessage && !budget) {
    return (
      <Card variant="outlined">
        <CardContent>Não foi possível carregar o orçamento.</CardContent>
      </Card>
    );
  }
  // The budget's own title and description go before those of its type, and an empty text counts
  // as none.
  return (
    <Card variant="outlined">
      <CardHeader
        avatar={
          budget ? (
            <Avatar sx={{ bgcolor: "primary.main" }}>
              <Savings />
            </Avatar>
          ) : (
            <Skeleton variant="circular" width={40} height={40} />
          )
        }
        title={budget ? budget.title || budget.budgetType?.resume : <Skeleton width="80%" />}
        subheader={budget ? budget.description || budget.budgetType?.description : <Skeleton height={40} />}
        slotProps={{ title: { variant: "subtitle1" }, subheader: { variant: "body2" } }}
        sx={{ pb: 1 }}
      />
      <CardContent sx={{ "&&": { py: 0, pb: 1 } }}>
        {budget ? <BudgetBar budget={budget} /> : <Skeleton height={40} />}
      </CardContent>
    </Card>
  );
});

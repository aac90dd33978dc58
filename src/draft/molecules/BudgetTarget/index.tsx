import type { BudgetProgress } from "stores";
import SaleTarget, { type Props as BarProps } from "../SaleTarget";

interface Props extends Omit<BarProps, "reachedText"> {
  budget: BudgetProgress;
}

const NO_UNIT = ["", ""] as const;

/** How much of a budget is used or, for "REGRESS_BAR", left: there a full bar is no news. */
export default function BudgetTarget({ budget, sufix = NO_UNIT, ...bar }: Props) {
  const reached = budget.indicatorRenderer === "REGRESS_BAR" ? "" : "O orçamento foi atingido.";
  return <SaleTarget {...bar} sufix={sufix} reachedText={reached} />;
}

/*
 * Turns a budget into figures and draws them as a row, or a message when no figures can be made of
 * it.
 */
import BudgetTarget from "draft/molecules/BudgetTarget";
import type { ReactNode } from "react";
import { readBudget } from "shared/campaign/progress";
import type { BudgetProgress } from "stores";
import { ProgressRow } from "./ProgressRow";

/** A budget as bar and figures. */
export function BudgetBar({ budget, icon }: { budget: BudgetProgress; icon?: ReactNode }) {
  const figures = readBudget(budget);
  if (!figures) {
    return (
      <div>
        Foi encontrada uma inconsistência no orçamento. Entre em contato com o anunciante da campanha.
      </div>
    );
  }
  // `text` goes to the row and the rest to the bar; `budget` follows the spread, so it wins over a
  // field of that name.
  const { text, ...bar } = figures;
  return (
    <ProgressRow icon={icon} figures={text}>
      <BudgetTarget {...bar} budget={budget} rounded hideTargetLabel />
    </ProgressRow>
  );
}

/*
 * Derives a status from an answer and draws it as an icon, with its label either handed to the
 * icon or written out beside it for the legend.
 */
import { StatusIcon } from "draft";
import type { Status } from "draft/icons/StatusIcon";
import type { Sale } from "stores";

const labels: Partial<Record<Status, string>> = {
  neutral: "Aguardando pesquisa",
  pending: "Preenchimento incompleto",
  verified: "Foto enviada",
  refused: "Produto não exposto",
};

export const surveyStatuses = Object.keys(labels) as Status[];

/** How far the answer for a product is. */
export function surveyStatus(answer?: Pick<Sale, "inputDetail">): Status {
  if (!answer) return "neutral";
  // Only a stated no, `false` or 0, is a refusal; null or a missing value counts as on display.
  // This goes first, so a refusal wins over any price.
  if (!(answer.inputDetail?.hasProduct ?? true)) return "refused";
  return answer.inputDetail?.cashValue ? "verified" : "pending";
}

interface Props {
  status: Status;
  /** Writes out what the icon means. */
  isLegend?: boolean;
}

export const SurveyStatusIcon = ({ status, isLegend }: Props) => (
  <>
    <StatusIcon status={status} label={isLegend ? undefined : labels[status]} empty={status === "neutral"} />
    {isLegend && labels[status]}
  </>
);

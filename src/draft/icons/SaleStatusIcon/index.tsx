/*
 * Turns a sale's status id, and for an approved sale its validation, into the status that sets the
 * icon and its label.
 */
import { SALE_STATUS, type Sale, type Validation } from "stores";
import StatusIcon, { type Status } from "../StatusIcon";

export const saleStatusLabels: Partial<Record<Status, string>> = {
  neutral: "Registro processando",
  pending: "Registro pré-validado",
  verified: "Registro pago",
  refused: "Registro reprovado",
};

interface Props {
  statusId: Sale["statusId"];
  validation?: Pick<Validation, "credits" | "reward">;
  validations?: Validation[] | null;
}

/** How far a registered sale has come. */
export default function SaleStatusIcon({ statusId, validation, validations }: Props) {
  // Approved with a reward of 50 and an empty `credits` gives "pending"; one credit, a reward of 0
  // or no validation gives "verified".
  const status =
    statusId === SALE_STATUS.approved
      ? approved(validation)
      : statusId === SALE_STATUS.rejected
        ? "refused"
        : "neutral";
  // Null or missing `validations` count as 0, so only two or more shrink the icon.
  return (
    <StatusIcon status={status} label={saleStatusLabels[status]} small={(validations?.length ?? 0) > 1} />
  );
}

/** An approved sale waits for its credit, unless there is none to come. */
const approved = (validation: Props["validation"]) =>
  !validation || validation.reward === 0 || validation.credits?.length ? "verified" : "pending";

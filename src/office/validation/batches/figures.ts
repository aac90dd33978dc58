import type { ValidationBatchModel as Batch } from "stores";

type Sum =
  `sum${"Credit" | "CreditManagers" | "PaidCredits" | "PaidCreditManagers" | "Inconsistencies" | "ManagerInconsistencies"}`;

export const sumOf = (batch: Batch, field: Sum) => Number(batch.get(field)) || 0;

/** Both without the part of the managers. */
export const credited = (batch: Batch) => sumOf(batch, "sumCredit") - sumOf(batch, "sumCreditManagers");
export const paid = (batch: Batch) =>
  sumOf(batch, "sumPaidCredits") - sumOf(batch, "sumPaidCreditManagers") + sumOf(batch, "sumInconsistencies");

export const paidToManagers = (batch: Batch) =>
  sumOf(batch, "sumPaidCreditManagers") + sumOf(batch, "sumManagerInconsistencies");

export const hasWarning = (batch: Batch) =>
  sumOf(batch, "sumCredit") === 0 || credited(batch) !== paid(batch);

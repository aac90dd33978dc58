/*
 * Derives the money figures of a batch from its stored sums and decides from them whether it needs
 * attention. The figures are read through `batchSum`, where a missing or non-numeric sum counts as
 * 0.
 */
import type { ValidationBatchModel as Batch } from "stores";

type Sum =
  `sum${"Credit" | "CreditManagers" | "PaidCredits" | "PaidCreditManagers" | "Inconsistencies" | "ManagerInconsistencies"}`;

export const batchSum = (batch: Batch, field: Sum) => Number(batch.get(field)) || 0;

/** Both without the part of the managers. */
export const credited = (batch: Batch) => batchSum(batch, "sumCredit") - batchSum(batch, "sumCreditManagers");
export const paid = (batch: Batch) =>
  batchSum(batch, "sumPaidCredits") -
  batchSum(batch, "sumPaidCreditManagers") +
  batchSum(batch, "sumInconsistencies");

export const paidToManagers = (batch: Batch) =>
  batchSum(batch, "sumPaidCreditManagers") + batchSum(batch, "sumManagerInconsistencies");

/**
 * A batch without any credit warns as well, even though its two figures may agree.
 */
export const hasWarning = (batch: Batch) =>
  batchSum(batch, "sumCredit") === 0 || credited(batch) !== paid(batch);

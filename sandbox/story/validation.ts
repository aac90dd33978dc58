/*
 * Settles the validation of a sale. Approving or rejecting logs the previous detail, then writes
 * status and reward to the validation and mirrors the status on its sale; paying books the reward
 * and a manager's share in the ledger, and reversing books them back. The rows in
 * validation-credits are the shared state: while a validation has any, a decision or a payment is
 * refused with 422, and reversing removes them. Payments and reversals also move the spend of the
 * monthly budget.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { book, cents } from "../core/ledger.ts";
import { boostAt, rewardOf, shareOf } from "./figures.ts";
import type { Sale } from "./history.ts";

interface Approval {
  statusDetailId: number;
  /** What was really sold. */
  productCampaignId?: number;
  quantity?: number;
}

/** Whoever decides on a validation also counts its campaign anew. */
export function approve(db: Database, validation: any, { statusDetailId, ...sold }: Approval) {
  const known = db.find("sales", validation.saleId);
  const { productCampaignId: line } = sold;
  // The boost is looked up for the day of the sale, not of the approval. A corrected product
  // without a boost stores null, which clears the old one; with no product given, the stored boost
  // stays.
  const boost = known && line && { productBoostId: boostAt(db, line, known.created)?.id ?? null };
  // Saved before the reward is worked out, because rewardOf reads the corrected product and
  // quantity from the updated row.
  const sale = known && db.update("sales", known.id, { ...sold, ...boost });
  decide(db, validation, 2, statusDetailId, sale ? rewardOf(db, sale) : validation.reward);
}

export const reject = (db: Database, validation: any, statusDetailId: number) =>
  decide(db, validation, 3, statusDetailId, 0);

function decide(db: Database, validation: any, statusId: number, statusDetailId: number, reward: number) {
  if (creditsOf(db, validation).length > 0) fail(422, "Esta validação já foi paga.");
  // Keeps the detail that held until now, so it comes before the update that replaces it.
  db.insert("validation-logs", { validationId: validation.id, statusDetailId: validation.statusDetailId });
  db.update("validations", validation.id, { statusId, statusDetailId, reward });
  if (!validation.saleId) return;
  db.update("sales", validation.saleId, { statusId, validationDate: new Date().toISOString() });
}

export const creditsOf = (db: Database, { id }: { id: number }) =>
  db.by("validation-credits", "validationId", id);

/** Credits the points of an approved validation; the manager of the store receives a share. */
export function pay(db: Database, validation: any): number {
  if (validation.statusId !== 2) fail(422, "A validação ainda não foi aprovada.");
  if (creditsOf(db, validation).length > 0) fail(422, "Esta validação já foi paga.");
  const sale = db.find("sales", validation.saleId);
  // The user's present account goes first; the one noted on the validation serves when the user or
  // that account is missing.
  const accountId = db.find("users", validation.userId)?.accountId ?? validation.accountId;
  // Zero shares are dropped, so they leave neither booking nor credit. Negative ones stay: -5 is
  // booked as a reversal of 5.
  const shares = [
    { accountId, amount: validation.reward, detailId: shareOf(db, sale, 1)?.detailId },
    ...(sale ? managerShare(db, sale) : []),
  ].filter(({ amount }) => amount !== 0);
  for (const { accountId, amount, detailId } of shares) {
    // Booked first, since the credit stores the transaction's id and date.
    const transaction = move(db, accountId, amount, validation.description);
    db.insert("validation-credits", {
      validationId: validation.id,
      accountId,
      amount,
      currentBalance: amount,
      transactionId: transaction.id,
      rewardDistributionDetailId: detailId ?? null,
      created: transaction.created,
    });
  }
  const total = cents(shares.reduce((sum, { amount }) => sum + amount, 0));
  spend(db, validation, total);
  return total;
}

/** Takes the points back. */
export function reverse(db: Database, validation: any): number {
  const credits = creditsOf(db, validation);
  // Amounts come from the stored credits, not from a new calculation, so exactly what was paid
  // goes back.
  for (const { id, accountId, amount } of credits) {
    move(db, accountId, -amount, validation.description);
    db.remove("validation-credits", id);
  }
  const total = cents(credits.reduce((sum, { amount }) => sum + amount, 0));
  spend(db, validation, -total);
  return total;
}

/** Typed payments may also take points away. */
const move = (db: Database, accountId: number, amount: number, description: string) =>
  book(db, accountId, amount < 0 ? "reversal" : "sale", Math.abs(amount), { description });

function spend(db: Database, { validationBatchId }: any, amount: number) {
  const budget = budgetOf(db, validationBatchId);
  if (budget) db.update("monthly-budgets", budget.id, { spend: cents(budget.spend + amount) });
}

export const budgetOf = (db: Database, validationBatchId: number | null) =>
  db.find("monthly-budgets", db.find("validation-batches", validationBatchId)?.monthlyBudgetId);

function managerShare(db: Database, sale: Sale) {
  const share = shareOf(db, sale, 3);
  // The first match alone is paid, even if several manage the store.
  const manager = db
    .rows("sellers")
    .find(
      ({ roleDetail, managedStores }) => roleDetail !== "VENDEDOR" && managedStores?.includes(sale.storeId),
    );
  const user = db.find("users", manager?.userId);
  // A share of 2 points on a quantity of 3 gives 6; without a share or an account the list is
  // empty.
  return share && user?.accountId
    ? [{ accountId: user.accountId, amount: share.reward * sale.quantity, detailId: share.detailId }]
    : [];
}

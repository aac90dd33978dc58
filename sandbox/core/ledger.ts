/*
 * Keeps the points accounts and their statements in step. `book` takes the sign from the kind of
 * movement, sets the new balance on the account and inserts a transaction that records the same
 * balance. Both refusals, a missing account and too low a balance, come before the first write, so
 * a refused movement leaves nothing behind.
 */
import type { Database } from "./database.ts";
import { fail } from "./failure.ts";

/** Types of movements; the ids are those of the table "transaction-types". */
export const movements = {
  openingBalance: { id: 1, operation: 1, description: "Saldo anterior" },
  sale: { id: 2, operation: 1, description: "Pagamento de vendas" },
  redemption: { id: 3, operation: -1, description: "Resgate de prêmio" },
  refund: { id: 4, operation: 1, description: "Estorno de resgate" },
  ranking: { id: 5, operation: 1, description: "Prêmio de ranking" },
  vendorTransfer: { id: 6, operation: 1, description: "Ressarcimento fornecedor" },
  manualPayment: { id: 7, operation: 1, description: "Pagamento manual" },
  storeTransfer: { id: 8, operation: 1, description: "Transferência da loja" },
  sentByStore: { id: 9, operation: -1, description: "Transferência para funcionário" },
  reversal: { id: 10, operation: -1, description: "Estorno de pagamento" },
} as const;

export type Movement = keyof typeof movements;

/** Moves points in an account, which never goes below zero, and writes the line of its statement. */
export function book(db: Database, accountId: number, kind: Movement, amount: number, details: object = {}) {
  const account = db.find("accounts", accountId) ?? fail(404, "Conta de pontos não encontrada.");
  const { id: transactionTypeId, operation } = movements[kind];
  // Rounding removes the remainders of binary fractions: 0.3 less 0.1 is 0.19999999999999998 and
  // is stored as 0.2.
  const balance = cents(account.currentBalance + operation * amount);
  if (balance < 0) fail(422, "O saldo não é suficiente.");
  db.update("accounts", accountId, { currentBalance: balance });
  const created = new Date().toISOString();
  // The amount is stored without the sign of its operation; the transaction type tells the
  // direction. `details` comes last, so its keys replace those set here.
  return db.insert("transactions", {
    accountId,
    transactionTypeId,
    amount: cents(amount),
    balance,
    created,
    transactionDate: created,
    ...details,
  });
}

/** Whole centavos. */
export const cents = (amount: number) => Math.round(amount * 100) / 100;

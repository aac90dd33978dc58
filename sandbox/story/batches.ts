/*
 * Derives the batches that two companies load for their budget months, the validations in them and
 * the credits paid for them. Months get an age first, batches are numbered from them, and the age
 * then decides how far the rows of a sheet have come: waiting at 0, approved from 1, paid from 2.
 * The credits read the validations back from their table, so that table has to hold what
 * loadedValidations builds. Rows for sales, sheet lines and typed lines all start from the same
 * waiting defaults.
 */
import type { Database } from "../core/database.ts";
import { wallClock } from "../core/seed.ts";
import { historyOf, type Sale, searched } from "./history.ts";

/** The budgets of the months that have begun; `age` counts the months since. */
export function begunMonths(db: Database) {
  // Budget months count from 1 and getUTCMonth from 0, hence the + 1 below. In February 2025 a
  // budget of 11/2024 has age 12 + 1 + 1 - 11 = 3; months still to come are negative and drop out.
  const now = new Date(wallClock());
  return db
    .rows("monthly-budgets")
    .map(({ id, vendorId, year, month }) => ({
      id,
      companyId: db.find("vendors", vendorId).companyId as number,
      label: `${month}/${year}`,
      start: new Date(Date.UTC(year, month - 1, 1, 3)).toISOString(),
      age: (now.getUTCFullYear() - year) * 12 + now.getUTCMonth() + 1 - month,
    }))
    .filter(({ age }) => age >= 0);
}

/**
 * Two vendors load a sheet of the networks' sales and type some adjustments every month. Those of this month
 * wait to be processed, those of the month before to be paid.
 */
export function loadedBatches(db: Database) {
  // Budget ids double as ids of the monthly batches in the history, so numbering starts above the
  // highest one, months to come included.
  const lastId = Math.max(...db.rows("monthly-budgets").map(({ id }) => id));
  // Ids follow the position in this list, sheet before adjustments: after a last id of 40 the
  // first budget gets 41 and 42.
  return begunMonths(db)
    .filter(({ companyId, age }) => [2, 3].includes(companyId) && age < 8)
    .flatMap(({ id, companyId, label, start, age }) =>
      [
        {
          key: "rede",
          description: `Vendas das redes ${label}`,
          validationRuleId: 2,
          initialStatus: "processing",
          manualInput: false,
        },
        { key: "ajuste", description: `Ajustes de ${label}`, manualInput: true },
      ].map((kind) => ({ ...kind, monthlyBudgetId: id, companyId, fromPresale: true, created: start, age })),
    )
    .map((batch, i) => ({ id: lastId + i + 1, ...batch }));
}

/**
 * Filters after the numbering, so a sheet keeps the id it has among all batches.
 */
export const sheets = (db: Database) => loadedBatches(db).filter(({ manualInput }) => !manualInput);

/** The figures of the accounts that one logs in with follow from their own sales alone. */
export const otherSellers = (db: Database) =>
  db.rows("sellers").filter(({ roleDetail, userId }) => roleDetail === "VENDEDOR" && userId > 9);

/**
 * Spread first into a row, so whatever a builder sets afterwards wins.
 */
const waiting = {
  step: 1,
  statusId: 1,
  statusDetailId: 1,
  saleId: null,
  campaignId: null,
  evidenceTypeId: 1,
  evidenceDetails: null,
  lowerCredit: false,
  lowerCreditDetail: null,
};

export const APPROVED = { statusId: 2, statusDetailId: 10 };

type Batch = { id: number; companyId: number };

const within = (batch: Batch) => ({ ...waiting, companyId: batch.companyId, validationBatchId: batch.id });

/**
 * An invoice is looked up under the id of its sale; without one the evidence is the user and the
 * type stays 1.
 */
export function saleValidation(db: Database, batch: Batch, sale: Sale) {
  const user = db.find("users", db.find("sellers", sale.sellerId).userId)!;
  const hasInvoice = db.find("invoices", sale.id) !== undefined;
  return {
    ...within(batch),
    description: db.find("campaigns", sale.campaignId)!.name,
    saleId: sale.id,
    campaignId: sale.campaignId,
    userId: user.id,
    ...searched(user),
    ...(hasInvoice ? { evidenceTypeId: 3, evidenceId: sale.id } : { evidenceId: user.id }),
    sourceTypeId: 1,
    sourceId: sale.id,
    reward: 0,
  };
}

/** A line of a sheet earns a hundredth of its price, once its product is known. */
export const preSaleReward = ({ knownProductAliasId, price, quantity }: any) =>
  knownProductAliasId ? Math.ceil(price / 100) * quantity : 0;

/**
 * The cpf must belong to a user, or reading the id throws. The reward rounds up per piece: price
 * 1250 and quantity 2 give 13 * 2 = 26.
 */
export function preSaleValidation(db: Database, batch: Batch, preSale: any) {
  const user = db.by("users", "cpf", preSale.cpf)[0]!;
  return {
    ...within(batch),
    description: preSale.productDescription,
    userId: user.id,
    ...searched(user),
    evidenceTypeId: 2,
    evidenceId: preSale.id,
    sourceTypeId: 1,
    sourceId: preSale.id,
    reward: preSaleReward(preSale),
  };
}

/** A typed line is approved as it is; it goes to a person or to a store. */
export function lineValidation(
  db: Database,
  batch: Batch,
  { userId, storeId, value, description, name, cpf }: any,
) {
  // Overrides the waiting status. Without a userId the evidence is the store, whose account is set
  // instead.
  return {
    ...within(batch),
    statusId: 2,
    statusDetailId: 16,
    description,
    userId: userId ?? null,
    accountId: storeId ? db.find("stores", storeId)?.accountId : null,
    ...searched({ name, cpf: cpf ?? null }),
    evidenceId: userId ?? storeId,
    sourceTypeId: 3,
    sourceId: batch.id,
    reward: value,
  };
}

export function loadedValidations(db: Database) {
  const sellers = otherSellers(db);
  // Batch 42 gets 3 + 42 % 4 = 5 lines worth 20 to 80; among 50 sellers they fall on positions 42,
  // 49, 6, 13 and 20. An empty list of sellers would throw.
  const adjustments = (batch: Batch) =>
    Array.from({ length: 3 + (batch.id % 4) }, (_, i) => {
      const { id, name, cpf } = db.find("users", sellers[(batch.id + i * 7) % sellers.length].userId)!;
      return lineValidation(db, batch, {
        userId: id,
        name,
        cpf,
        value: 20 + i * 15,
        description: "Ajuste de premiação",
      });
    });
  // The history numbers its validations from 1 without gaps, so these continue where it ends.
  const firstId = historyOf(db).validations.length + 1;
  return loadedBatches(db)
    .flatMap((batch) => {
      const validations = batch.manualInput
        ? adjustments(batch)
        : db
            .by("pre-sales", "validationBatchId", batch.id)
            .filter(({ knownProductAliasId }) => knownProductAliasId)
            .map((preSale) => ({ ...preSaleValidation(db, batch, preSale), ...(batch.age > 0 && APPROVED) }));
      // The batch date is the first of the month, which loadedCredits relies on when it rewrites
      // "01T" and the rest to the ninth.
      return validations.map((validation) => ({ ...validation, created: batch.created }));
    })
    .map((validation, i) => ({ id: firstId + i, ...validation }));
}

/**
 * Age 1 is approved but unpaid, so payment starts at age 2.
 */
export const loadedCredits = (db: Database) =>
  loadedBatches(db)
    .filter(({ age }) => age > 1)
    .flatMap(({ id }) => db.by("validations", "validationBatchId", id))
    .map(({ id, userId, reward, created }) => ({
      validationId: id,
      accountId: db.find("users", userId)!.accountId,
      amount: reward,
      currentBalance: 0,
      rewardDistributionDetailId: null,
      created: created.replace(/01T.*/, "09T18:00:00.000Z"),
    }));

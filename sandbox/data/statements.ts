/*
 * Writes account statements for a user, for all participants of a company in a month, and for the
 * vendor itself, and lists the vendors' payments. Amounts get a sign here: positive for money
 * coming in, negative for money going out. User and participant lines go through `statementLine`,
 * which derives both sides of the transfer from that sign. The vendor's statement has no stored
 * balance and adds it up over its whole history before it picks the month.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { cents, movements } from "../core/ledger.ts";
import { wallClock } from "../core/seed.ts";
import type { Tables } from "../core/tables.ts";
import { movementsOf } from "../story/finance.ts";
import { monthly } from "../story/reports.ts";
import { worthOf } from "./payments.ts";
import type { User } from "./users.ts";

function statementLine(user: User, { value, ...line }: Row): Row {
  // The other party follows from the sign: a positive value comes from the supplier, anything else
  // goes to redemptions.
  const other = value > 0 ? "Conta do fornecedor" : "Resgates";
  return {
    ...line,
    value,
    fromAccount: value > 0 ? other : user.name,
    toAccount: value > 0 ? user.name : other,
    cpf: user.cpf,
    username: user.username,
    app: user.realm,
  };
}

/** The whole account of one user, whichever vendor paid. */
function userStatement(db: Database, userId: number): Row[] {
  const user = db.find("users", userId);
  // An unknown user has an empty statement instead of an error.
  if (!user) return [];
  return db
    .by("transactions", "accountId", user.accountId)
    .map(({ id, amount, balance, description, transactionTypeId, transactionDate }) => {
      // The amount is multiplied by the type's `operation`, which gives it its direction: 40 with
      // an operation of -1 is shown as -40.
      const type = db.find("transaction-types", transactionTypeId);
      return statementLine(user, {
        id,
        validationBatch:
          type.id === movements.sale.id ? `Lote ${wallClock(transactionDate).slice(0, 7)}` : null,
        transactionType: type.description,
        detail: description,
        description: type.operation > 0 ? null : "Concluído",
        value: type.operation * amount,
        balance,
        transactionDate,
      });
    });
}

/**
 * The id is the place in the whole list, taken before the month is picked, so a line keeps its id
 * whichever month is asked for. The month needs two digits, since the date is compared as text:
 * "2024-05".
 */
const participantsStatement = (db: Database, { companyId, year, month }: Row): Row[] =>
  movementsOf(db, Number(companyId)).flatMap(
    ({ person, kind, batch, detail, exchange, value, balance, date }, position) =>
      wallClock(date).startsWith(`${year}-${month}`)
        ? statementLine(person.user, {
            id: position + 1,
            validationBatch: batch ?? null,
            transactionType: movements[kind].description,
            detail,
            description: db.find("award-statuses", exchange?.awardStatusId)?.description ?? null,
            value,
            balance,
            transactionDate: date,
          })
        : [],
  );

/** Credits that a vendor bought, and what its batches paid out. */
function vendorStatement(db: Database, { companyId, year, month: number }: Row): Row[] {
  const vendor = db.by("vendors", "companyId", companyId)[0];
  const name = db.find("companies", companyId)?.name ?? null;
  // Payments not yet accepted are left out. A negative worth swaps the two sides, so the money
  // then flows back from the company.
  const bought = db
    .by("payments", "companyId", companyId)
    .filter(({ acceptedAt }) => acceptedAt)
    .map((payment) => ({
      id: payment.id,
      validationBatch: null as string | null,
      fromAccount: worthOf(payment) < 0 ? name : "Lumora",
      toAccount: worthOf(payment) < 0 ? "Lumora" : name,
      transactionType: payment.typePayment,
      description: payment.description,
      value: worthOf(payment),
      // A released day has no hour, and the statement shows one.
      transactionDate: payment.acceptedAt.replace("T00", "T12"),
    }));
  // Expects a positive amount and negates it, as spending lowers the vendor's balance.
  const spent = (id: number, description: string, amount: number, transactionDate: string) => ({
    id,
    validationBatch: null,
    fromAccount: name,
    toAccount: "Participantes",
    transactionType: movements.manualPayment.description,
    description,
    value: -amount,
    transactionDate,
  });
  // What a budget has spent beside its batches was paid by hand: so the statement ends with the balance.
  const paid = db.by("monthly-budgets", "vendorId", vendor?.id).flatMap((budget) => {
    const batches = db.by("validation-batches", "monthlyBudgetId", budget.id);
    // What remains of the spending after all batches: 500 spent with batches of 300 and 150 leaves
    // 50 paid by hand.
    const rest = cents(batches.reduce((left, batch) => left - batch.sumPaidCredits, budget.spend));
    // Months count from zero in `Date.UTC`, hence the minus one. The line is dated the first of
    // the month at 15:00 UTC.
    const start = new Date(Date.UTC(budget.year, budget.month - 1, 1, 15)).toISOString();
    // The offsets keep the ids of batches, manual payments and bought credits apart as long as
    // each kind stays below 100,000. Lines worth zero are dropped, such as a batch that paid
    // nothing.
    return [
      ...batches.map(({ id, description, sumPaidCredits, confirmedAt, created }) => ({
        ...spent(100_000 + id, description, sumPaidCredits, confirmedAt ?? created),
        validationBatch: description,
        transactionType: movements.sale.description,
      })),
      spent(200_000 + budget.id, "Pagamentos manuais do mês", rest, start),
    ].filter(({ value }) => value);
  });
  // The order of steps matters: sort by date, add up, then filter. Filtering first would start
  // each month at zero instead of at the balance carried over.
  let balance = 0;
  return [...bought, ...paid]
    .sort((a, b) => a.transactionDate.localeCompare(b.transactionDate))
    .map((line) => {
      balance = cents(balance + line.value);
      return { ...line, cpf: null, username: vendor?.realm ?? null, balance };
    })
    .filter(({ transactionDate }) => wallClock(transactionDate).startsWith(`${year}-${number}`));
}

export default {
  "reports-controller/user-transactions": {
    parameters: [...monthly, "userId"],
    // With a user the year and month are not applied, and the whole account is returned.
    view: ({ db, parameters }) =>
      parameters.userId ? userStatement(db, parameters.userId) : participantsStatement(db, parameters),
  },
  "reports-controller/vendor-transactions": {
    parameters: monthly,
    view: ({ db, parameters }) => vendorStatement(db, parameters),
  },
  "reports-controller/invoices": {
    parameters: ["showWaiting", "refresh"],
    // The parameter is compared as text, so true and "true" work alike. It narrows the list to
    // payments not yet accepted; with any other value all are shown.
    view: ({ db, parameters }) =>
      db
        .list("payments", { include: "company" })
        .filter(({ acceptedAt }) => String(parameters.showWaiting) !== "true" || !acceptedAt)
        .map(({ company, ...payment }) => ({ ...payment, company: company.name })),
  },
} satisfies Tables;

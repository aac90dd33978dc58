import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { cents, movements } from "../core/ledger.ts";
import type { Tables } from "../core/tables.ts";
import { peopleOf } from "../story/facts.ts";
import { monthly } from "../story/reports.ts";

function userStatement(db: Database, { userId, companyId, year, month: number }: Row): Row[] {
  const users = userId
    ? [db.find("users", userId)].filter(Boolean)
    : peopleOf(db, companyId).map(({ user }) => user);
  const period = userId ? "" : `${year}-${number}`;
  return users.flatMap((user) =>
    db
      .by("transactions", "accountId", user!.accountId)
      .filter(({ transactionDate }) => transactionDate.startsWith(period))
      .map(({ id, amount, balance, description, transactionTypeId, transactionDate }) => {
        const type = db.find("transaction-types", transactionTypeId);
        const isCredit = type.operation > 0;
        const other = isCredit ? "Conta do fornecedor" : "Resgates";
        return {
          id,
          validationBatch: type.id === movements.sale.id ? `Lote ${transactionDate.slice(0, 7)}` : null,
          fromAccount: isCredit ? other : user!.name,
          toAccount: isCredit ? user!.name : other,
          cpf: user!.cpf,
          username: user!.username,
          app: user!.realm,
          transactionType: type.description,
          detail: description,
          description: isCredit ? null : "Concluído",
          value: type.operation * amount,
          balance,
          transactionDate,
        };
      }),
  );
}

/** Credits that a vendor bought, and what its batches paid out. */
function vendorStatement(db: Database, { companyId, year, month: number }: Row): Row[] {
  const vendor = db.by("vendors", "companyId", companyId)[0];
  const name = db.find("companies", companyId)?.name ?? null;
  const bought = db
    .by("payments", "companyId", companyId)
    .filter(({ acceptedAt }) => acceptedAt)
    .map((payment) => ({
      id: payment.id,
      validationBatch: null as string | null,
      fromAccount: "Lumora",
      toAccount: name,
      transactionType: payment.typePayment,
      description: payment.description,
      value: payment.amount,
      transactionDate: payment.acceptedAt,
    }));
  const paid = db
    .by("validation-batches", "companyId", companyId)
    .filter(({ sumPaidCredits }) => sumPaidCredits > 0)
    .map((batch) => ({
      id: 100_000 + batch.id,
      validationBatch: batch.description,
      fromAccount: name,
      toAccount: "Participantes",
      transactionType: movements.sale.description,
      description: batch.description,
      value: -batch.sumPaidCredits,
      transactionDate: batch.confirmedAt ?? batch.created,
    }));
  let balance = 0;
  return [...bought, ...paid]
    .sort((a, b) => a.transactionDate.localeCompare(b.transactionDate))
    .map((line) => {
      balance = cents(balance + line.value);
      return { ...line, cpf: null, username: vendor?.realm ?? null, balance };
    })
    .filter(({ transactionDate }) => transactionDate.startsWith(`${year}-${number}`));
}

export default {
  "reports-controller/user-transactions": {
    parameters: [...monthly, "userId"],
    view: ({ db, parameters }) => userStatement(db, parameters),
  },
  "reports-controller/vendor-transactions": {
    parameters: monthly,
    view: ({ db, parameters }) => vendorStatement(db, parameters),
  },
  "reports-controller/invoices": {
    parameters: ["showWaiting", "refresh"],
    view: ({ db, parameters }) =>
      db
        .list("payments", { include: "company" })
        .filter(({ acceptedAt }) => String(parameters.showWaiting) !== "true" || !acceptedAt)
        .map(({ company, ...payment }) => ({ ...payment, company: company.name })),
  },
} satisfies Tables;

/*
 * Builds the money side of the data: account statements, the credits of vendors, monthly budgets,
 * manual payments and the loads of sheets. Statements are derived backwards from the current
 * balance of each account, so that they end exactly there. Manual payments form a chain in which
 * each table reads the rows of the one before: batches, payments, histories, logs. The step and
 * status ids set in the payments decide what the later two tables tell. Amounts in the statements
 * carry no sign; the operation of the movement gives it.
 */
import { fail } from "../core/failure.ts";
import { cents, type Movement, movements } from "../core/ledger.ts";
import { hasMany, type Tables } from "../core/tables.ts";

/**
 * The ids follow the order of the work and equal the position counted from 1. The histories cut
 * this list by step id, so a step put in between needs the ids after it moved.
 */
export const steps = [
  { id: 1, key: "USER", title: "Usuário" },
  { id: 2, key: "AWARD", title: "Prêmio" },
  { id: 3, key: "VALIDATION", title: "Validação" },
  { id: 4, key: "PAYMENT", title: "Pagamento" },
  { id: 5, key: "EXCHANGE", title: "Resgate" },
  { id: 6, key: "END", title: "Finalizado" },
];
/**
 * The id of "Erro", the third entry of manual-payment-statuses.
 */
export const failed = 3;

interface Line {
  accountId: number;
  created: string;
  kind: Movement;
  amount: number;
  balance: number;
  description?: string;
}

export default {
  "transaction-types": { rows: () => Object.values(movements) },

  /** The statements end with the balances of the accounts: they are written from the last line to the first. */
  transactions: {
    rows({ db, make }) {
      const lines = db.rows("accounts").flatMap((account) => {
        const own: Line[] = [];
        let balance = account.currentBalance;
        // Writes the line that comes before the ones already written. The running balance is the
        // one after this movement, so it goes into the line first.
        const write = (kind: Movement, amount: number, created: string, description?: string) => {
          own.push({
            accountId: account.id,
            created,
            kind,
            amount: cents(amount),
            balance: cents(balance),
            description,
          });
          // Undoes the movement to get the balance before it. From 500, an amount of 200 with
          // operation -1 leaves 700 for the next line written, which is the earlier one.
          balance -= movements[kind].operation * amount;
        };
        // Newest first, to match the backward walk. An account without a user, such as one that
        // belongs to a store, has no redemptions.
        const redemptions = account.userId
          ? db.list("award-exchanges", {
              where: { userId: account.userId },
              include: ["awardOption", "customExchange"],
              order: "created desc",
            })
          : [];
        // Twelve months, from the current one back to -11. Within a month the redemptions are
        // undone first and the earning last, so on the finished statement the earning opens the
        // month.
        for (let month = 0; month > -12; month--) {
          const start = make.month(month);
          for (const { created, awardId, awardStatusId, awardOption, customExchange } of redemptions) {
            if (created < start || created >= make.month(month + 1)) continue;
            const { name } = db.find("awards", awardId)!;
            const { price } = customExchange ?? awardOption;
            // The refund is written before its redemption because the lines are reversed later; on
            // the statement the redemption then comes first, with the same time.
            if ([2, 5].includes(awardStatusId)) write("refund", price, created, name);
            write("redemption", price, created, name);
          }
          // Only a part of the balance is taken as earned, rounded down, so something is left for
          // the months before: 1000 at a factor of 0.3 gives 300 and leaves 700. A balance of 0
          // writes no line.
          const earned = Math.floor(balance * make.money(0.2, 0.5));
          const kind = make.chance(0.15) ? "ranking" : "sale";
          // At midnight in Brasília: later it might still be to come, and by UTC it would stand in the month before.
          if (earned > 0) write(kind, earned, start.replace("T00", "T03"));
        }
        // Whatever the twelve months don't explain becomes the opening balance, one month before
        // the first of them.
        if (balance > 0) write("openingBalance", balance, make.month(-12).replace("T00", "T03"));
        return own.reverse();
      });
      // The lines of all accounts are mixed by time. The sort is stable, so a redemption stays
      // ahead of its refund although both have the same time.
      return lines
        .sort((a, b) => a.created.localeCompare(b.created))
        .map(({ kind, ...line }) => ({
          ...line,
          description: line.description ?? movements[kind].description,
          transactionTypeId: movements[kind].id,
          transactionDate: line.created,
          monthlyBudgetId: null,
        }));
    },
  },
  "transactions/my": {
    view: ({ db, user }) =>
      db.list("transactions", { where: { accountId: user.accountId ?? 0 }, include: "transactionType" }),
  },
  "transactions/my-store": {
    parameters: ["accountId"],
    view({ db, user, parameters }) {
      const { accountId } = db.find("stores", user.storeManagerId) ?? {};
      // Both sides are compared as text, so that 12 and "12" agree.
      if (String(accountId) !== String(parameters.accountId)) fail(403, "Esta conta não é da sua loja.");
      return db.list("transactions", { where: { accountId }, include: "transactionType", order: "id desc" });
    },
  },
  "transactions/user-report": {
    view: ({ db }) =>
      db
        .rows("transactions")
        .map(({ id, accountId, description, transactionDate, amount, transactionTypeId }) => {
          const type = db.find("transaction-types", transactionTypeId);
          // Here the amount gets its sign: 200 with operation -1 is reported as -200.
          return {
            id,
            accountId,
            description,
            transactionDate,
            amount: type.operation * amount,
            typeDescription: type.description,
            companyName: type.id === movements.redemption.id ? null : "Aurik Eletrônicos",
            campaignName: type.id === movements.sale.id ? "Campanha do mês" : null,
          };
        }),
  },

  /** Credits that vendors buy. */
  payments: {
    rows: ({ db, make }) =>
      db.rows("vendors").flatMap(({ companyId }) =>
        Array.from({ length: 18 }, (_, i) => {
          // The last of the 18 rows is the current month, the only one still waiting for release.
          const month = i - 17;
          const released = month < 0;
          // Takes year and month from make.month and puts in the day, padded to two digits: day 5
          // becomes "05".
          const date = (day: number) =>
            `${make.month(month).slice(0, 8)}${String(day).padStart(2, "0")}T12:00:00.000Z`;
          return {
            companyId,
            receipt: String(4100 + companyId * 100 + i),
            invoice: String(88_000 + companyId * 100 + i),
            amount: make.int(36, 60) * 1000,
            description: `Créditos para as campanhas de ${date(1).slice(5, 7)}/${date(1).slice(0, 4)}`,
            typePayment: "Compra de pontos",
            status: released ? "Liberado" : "Aguardando liberação",
            created: date(1),
            acceptedAt: released ? date(6) : null,
            depositAt: released ? date(5) : null,
          };
        }),
      ),
    // The status follows from acceptedAt at every save. It is set after the spread, so a status
    // sent along is overwritten.
    beforeSave: (payment) => ({
      ...payment,
      status: payment.acceptedAt ? "Liberado" : "Aguardando liberação",
    }),
  },

  "monthly-budgets": {
    rows: ({ db, make }) =>
      db.rows("vendors").flatMap(({ id: vendorId }) =>
        Array.from({ length: 18 }, (_, i) => {
          // Runs from 16 months back to the next month, so i = 16 is the current one and i = 17
          // has no spending yet.
          const date = make.month(i - 16);
          // What was set at first, kept as budgetInfo. For i = 12 a budget of 24000 is granted as
          // 36000 and 28800 of it is spent, more than was set but within the grant.
          const budget = make.int(24, 32) * 1000;
          return {
            vendorId,
            year: Number(date.slice(0, 4)),
            month: Number(date.slice(5, 7)),
            // One month was granted more than had been set for it.
            budget: i === 12 ? budget * 1.5 : budget,
            budgetInfo: budget,
            spend: i < 17 ? cents(budget * (i === 12 ? 1.2 : make.money(0.6, 1))) : 0,
            closed: i < 15,
            notificate1: false,
            notificate2: false,
            notificate3: true,
          };
        }),
      ),
  },

  "manual-payment-steps": { rows: () => steps },
  "manual-payment-statuses": {
    rows: () => [
      { title: "Aguardando", icon: "hourglass_empty" },
      { title: "Concluído", icon: "thumb_up" },
      { title: "Erro", icon: "error_outline" },
    ],
  },
  "manual-payment-batches": {
    rows: ({ make }) =>
      Array.from({ length: 56 }, (_, i) => {
        // One batch every six days, with the last one today.
        const created = make.day((i - 55) * 6, "14:00");
        const isNew = i > 52;
        // Meets i = 4, 13 and so on up to 49, so it never falls on the three new batches from 53.
        // Those have neither an accepted nor a declined date.
        const refused = i % 9 === 4;
        return {
          companyId: make.pick([2, 2, 3, 4]),
          awardId: make.pick([11, 11, 20, 14, null]),
          description: `Campanha mês ${created.slice(0, 7)}`,
          awardDescription: "Premiação em cartão pré-pago",
          monthlyBudgetDate: `${created.slice(5, 7)}/${created.slice(0, 4)}`,
          acceptedDate: isNew || refused ? null : created,
          declinedDate: refused ? created : null,
          created,
        };
      }),
    relations: { manualPayments: hasMany("manual-payments") },
    owns: ["manualPayments"],
  },
  "manual-payments": {
    rows({ db, make }) {
      const people = db.rows("users").filter((user) => user.accountId);
      return db.rows("manual-payment-batches").flatMap((batch) =>
        make.some(people, make.int(4, 12)).map((user) => {
          // Payments of a batch that wasn't accepted stay at step 1, without a user. In an
          // accepted one about nine in ten are finished and the others stop on the way.
          const manualPaymentStepId = batch.acceptedDate ? (make.chance(0.9) ? 6 : make.int(3, 5)) : 1;
          // Stopped between the steps 2 and 6, which gives the error status; step 6 gives status 2
          // and step 1 gives status 1.
          const isStuck = manualPaymentStepId > 2 && manualPaymentStepId < 6;
          return {
            manualPaymentBatchId: batch.id,
            ...paymentLine(user, make.int(2, 30) * 10),
            currentBalance: manualPaymentStepId === 6 ? 0 : null,
            userId: manualPaymentStepId > 1 ? user.id : null,
            awardOptionId: null,
            manualPaymentStepId,
            manualPaymentStatusId: isStuck ? failed : manualPaymentStepId === 6 ? 2 : 1,
          };
        }),
      );
    },
    relations: {
      manualPaymentHistories: hasMany("manual-payment-histories"),
      manualPaymentHistoryLogs: hasMany("manual-payment-history-logs"),
    },
    // These are defaults only: the payment is spread after them, so values it brings along win.
    beforeSave: (payment) => ({ manualPaymentStepId: 1, manualPaymentStatusId: 1, userId: null, ...payment }),
  },
  "manual-payment-histories": {
    // One row for each step reached. A payment stuck at step 4 gives the steps 1 to 3 with status
    // 2 and step 4 with the error; one at step 1 gives a single waiting row.
    rows: ({ db }) =>
      db.rows("manual-payments").flatMap((payment) =>
        steps.slice(0, payment.manualPaymentStepId).map((step) => ({
          manualPaymentId: payment.id,
          manualPaymentStepId: step.id,
          manualPaymentStatusId: step.id < payment.manualPaymentStepId ? 2 : payment.manualPaymentStatusId,
        })),
      ),
  },
  "manual-payment-history-logs": {
    // The step id becomes the second digit of the hour, so step 4 is logged at 14:00 and the log
    // of a payment keeps the order of its steps.
    rows: ({ db, make }) =>
      db.rows("manual-payment-histories").map((history) => ({
        manualPaymentId: history.manualPaymentId,
        manualPaymentHistoryId: history.id,
        created: make.day(-20, `1${history.manualPaymentStepId}:00`),
        detail: {
          message: history.manualPaymentStatusId === failed ? "O parceiro não respondeu" : "Etapa concluída",
        },
      })),
  },

  "itg-cards-sheet-loads": {
    rows: ({ make }) =>
      Array.from({ length: 12 }, (_, i) => {
        const countLoad = make.int(40, 300);
        // The sheets of last month and this month are loaded but not processed, so their
        // countProcess is 0.
        const processed = i < 10;
        const created = make.month(i - 11).replace("T00", "T12");
        return {
          name: `cartoes-${created.slice(0, 7)}.xlsx`,
          filePath: `temp/cartoes-${created.slice(0, 7)}.xlsx`,
          loadStatus: processed ? "PROCESSADO" : "ARQUIVO CARREGADO",
          countLoad,
          countProcess: processed ? countLoad : 0,
          created,
          modified: created,
        };
      }),
  },
  "itg-sale-sheet-loads": {
    rows: ({ make }) =>
      Array.from({ length: 12 }, (_, i) => {
        const countLoad = make.int(200, 4000);
        // As with the cards, the last two loads are still open.
        const processed = i < 10;
        const created = make.month(i - 11).replace("T00", "T12");
        return {
          name: `vendas-${created.slice(0, 7)}.csv`,
          loadStatus: processed ? "CONCLUÍDO" : "CARREGADO",
          countLoad,
          countProcess: processed ? countLoad : 0,
          created,
          modified: created,
        };
      }),
  },
  "load-instructions": { internal: true },
} satisfies Tables;

/** What a credit adds to the balance of its vendor. */
export const worthOf = ({ amount, typePayment }: any): number =>
  typePayment === "Devolução" ? -amount : amount;

/** A person as a line of a payment sheet. */
export const paymentLine = ({ cpf, name, realm, email }: any, amount: number) => ({
  cpf,
  name,
  realm,
  email,
  cnpj: null,
  amount,
});

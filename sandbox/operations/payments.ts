/*
 * Moves batches of manual payments through their steps, keeps company credits, and records sheet
 * loads and the instructions for reading them. A batch is accepted or declined first; run then
 * takes the payments waiting at a step, lets work carry out its effect, logs the outcome and moves
 * each one on or marks it failed. Position and status live in the payment row, so a later call
 * resumes from there.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { book, cents } from "../core/ledger.ts";
import type { Call, Operation, Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { failed, paymentLine, steps } from "../data/payments.ts";
import { budgetOf, payFromBudget } from "./organisation.ts";

export default {
  /** Sheets are not read here: every one of them holds the same people. */
  "POST manual-payment-batches/load-file": ({ body, db }) => {
    if (!body?.filename) fail(422, "Envie a planilha dos pagamentos.");
    const people = db.rows("users").filter((user) => user.accountId);
    // The first eight users with an account get 50, 60 and so on up to 120.
    return people.slice(0, 8).map((user, i) => paymentLine(user, 50 + i * 10));
  },
  "POST manual-payment-batches/:id/admin-validation": ({ params, body, db }) => {
    const now = new Date().toISOString();
    // Anything but a literal true declines the batch. Both dates are written, so a new decision
    // replaces the earlier one; run refuses a declined batch, and the VALIDATION step needs
    // acceptedDate.
    const accepted = body?.accepted === true;
    return db.update("manual-payment-batches", params.id!, {
      acceptedDate: accepted ? now : null,
      declinedDate: accepted ? null : now,
    });
  },
  "POST manual-payment-batches/:id/run": (call) => {
    // Each run reads the payments again, so one that completes a step is picked up by the next, as
    // long as steps is listed by rising id. One that fails stays behind and the later steps pass
    // over it.
    for (const { key } of steps) run(call, key);
  },
  ...Object.fromEntries(
    steps
      .filter(({ key }) => key !== "END")
      .map(({ key }): [string, Operation] => [
        `POST manual-payment-batches/:id/run-${key.toLowerCase()}`,
        (call) => run(call, key),
      ]),
  ),

  "POST payments/add-credit": ({ body, db }) => {
    const { payment = {}, companyId, typePayment } = body ?? {};
    const amount = Number(payment.amount);
    // Written as a negation so that NaN, from a missing or unreadable amount, is refused along
    // with zero and negatives.
    if (!(amount > 0)) fail(422, "Informe o valor do crédito.");
    const known = payment.id ? db.find("payments", payment.id) : undefined;
    // A stored amount above zero is fixed: 100 cannot become 150. A credit still at 0 can receive
    // its amount.
    if (known?.amount > 0 && known.amount !== amount)
      fail(422, "O valor de um crédito não pode ser alterado.");
    // The description is included only when it was sent, so an update without it leaves the stored
    // text alone. Dates that are left out become null, except created, which falls back to now.
    const credit = {
      companyId,
      typePayment: known?.typePayment ?? typePayment,
      receipt: text(payment.receipt),
      invoice: text(payment.invoice),
      amount: cents(amount),
      ...("description" in payment && { description: payment.description }),
      created: isoDate(payment.created) ?? new Date().toISOString(),
      acceptedAt: isoDate(payment.acceptedAt),
      depositAt: isoDate(payment.depositAt),
    };
    return known
      ? db.update("payments", known.id, credit)
      : db.insert("payments", { description: null, ...credit });
  },
  "DELETE payments/:id": ({ params, db }) => {
    if (db.find("payments", params.id)?.acceptedAt) fail(422, "Um crédito liberado não pode ser excluído.");
    db.remove("payments", params.id!);
  },

  "POST itg-cards-sheet-loads/load/:id": ({ params, db }) => {
    db.update("itg-cards-sheet-loads", params.id!, { loadStatus: "ARQUIVO CARREGADO", countLoad: 120 });
  },
  "POST itg-cards-sheet-loads/process/:id": ({ params, db }) => {
    const { countLoad } = db.find("itg-cards-sheet-loads", params.id) ?? fail(404, "Carga não encontrada.");
    db.update("itg-cards-sheet-loads", params.id!, { loadStatus: "PROCESSADO", countProcess: countLoad });
  },
  "POST itg-sale-sheet-loads/load": ({ body, db }) => {
    // Without an original name the last part of the path is used: "loads/march.xlsx" gives
    // "march.xlsx". A path ending in a slash gives an empty name and is refused.
    const name =
      body?.originalName ??
      String(body?.filename ?? "")
        .split("/")
        .at(-1);
    if (!name) fail(422, "Envie a planilha das vendas.");
    return db.insert("itg-sale-sheet-loads", {
      name,
      loadStatus: "CARREGADO",
      countLoad: 480,
      countProcess: 0,
    });
  },
  "POST itg-sale-sheet-loads/process": ({ body, db }) => {
    const { id, countLoad } = db.find("itg-sale-sheet-loads", body?.id) ?? fail(404, "Carga não encontrada.");
    db.update("itg-sale-sheet-loads", id, { loadStatus: "CONCLUÍDO", countProcess: countLoad });
  },

  "GET load-instruction/get-one": ({ query, db }) => {
    const { filename, key } = query;
    if (!filename || !key) fail(400, "Informe o arquivo e a chave da carga.");
    const stored = db.by("load-instructions", "key", key)[0];
    const tab = stored?.data.tab ?? 0;
    // The order of the spread matters: a stored instruction replaces the default data and filter,
    // while the key, hash and sheet details after it always come from this request.
    return {
      data: { columns: {}, tab },
      filter: null,
      ...stored,
      key,
      hash: hashOf(key),
      filename,
      tabs,
      sheetColumns: columnsOf(tab),
    };
  },
  "GET load-instruction/sheet-columns": ({ query }) => {
    const sheetColumns = columnsOf(Number(query.tab ?? 0));
    const needed: string[] = query.instructionColumns ?? [];
    // Names found in both lists are file columns that the instruction would replace; the alert is
    // left out when there are none.
    const hidden = needed.filter((column) => sheetColumns.includes(column));
    return {
      sheetColumns,
      ...(hidden.length > 0 && {
        alertMessage: `A instrução substitui colunas do arquivo: ${hidden.join(", ")}.`,
      }),
    };
  },
  "POST load-instruction/create-or-update": ({ body, db }) => {
    const { key, data, filter } = body ?? {};
    if (!key) fail(422, "Informe a chave da carga.");
    const [stored] = db.by("load-instructions", "key", key);
    return stored
      ? db.update("load-instructions", stored.id, { data, filter })
      : db.insert("load-instructions", { key, data, filter });
  },
} satisfies Operations;

/** Sends the payments that wait at this step on to the next one. */
function run({ params, db }: Call, key: string) {
  const batch = db.find("manual-payment-batches", params.id) ?? fail(404, "Pagamento não encontrado.");
  if (batch.declinedDate) fail(422, "Este pagamento foi rejeitado.");
  const step = steps.find((step) => step.key === key)!;
  if (key === "END") return;
  for (const payment of db.by("manual-payments", "manualPaymentBatchId", batch.id)) {
    // Makes repeated calls harmless for payments that have moved on, and lets a failed one be
    // tried again at the same step.
    if (payment.manualPaymentStepId !== step.id) continue;
    const { message, ...changes } = work(db, key, payment, batch);
    const done = message === undefined;
    // Completing step 2 gives status 1 and moves to step 3; completing step 5 gives status 2 and
    // moves to step 6. A failure keeps the step and sets the failed status. The log below uses 2
    // for any completed step.
    const manualPaymentStatusId = done ? (step.id === 5 ? 2 : 1) : failed;
    log(db, payment.id, step.id, done ? 2 : failed, message ?? "Etapa concluída");
    db.update("manual-payments", payment.id, {
      ...changes,
      manualPaymentStepId: done ? step.id + 1 : step.id,
      manualPaymentStatusId,
    });
  }
}

/** What a step changes in the payment, or why it cannot. */
function work(
  db: Database,
  key: string,
  payment: any,
  batch: any,
): { message?: string; [field: string]: any } {
  // A payment may know its person only by cpf at first; the USER step then stores the id found
  // here.
  const user = db.find("users", payment.userId) ?? db.by("users", "cpf", payment.cpf)[0];
  if (!user?.accountId) return { message: "Usuário não encontrado" };
  if (key === "USER") return { userId: user.id };
  if (key === "VALIDATION" && !batch.acceptedDate) return { message: "O pagamento ainda não foi autorizado" };
  if (key === "PAYMENT") {
    // "03/2024" becomes month 3 and year 2024. A batch without a month uses the current one.
    const [month, year] = (batch.monthlyBudgetDate ?? thisMonth()).split("/").map(Number);
    const budget = budgetOf(db, db.by("vendors", "companyId", batch.companyId)[0]?.id, year, month);
    payFromBudget(db, budget, user.accountId, "manualPayment", payment.amount, batch.description);
    return { currentBalance: payment.amount };
  }
  // A batch without an award falls through to the empty result, which has no message and so counts
  // as a completed step.
  if (key === "EXCHANGE" && batch.awardId) {
    const custom = { awardId: batch.awardId, value: payment.amount, price: payment.amount };
    book(db, user.accountId, "redemption", payment.amount, { description: batch.awardDescription });
    db.insert("award-exchanges", {
      userId: user.id,
      awardId: batch.awardId,
      awardOptionId: null,
      customExchangeId: db.insert("custom-exchanges", custom).id,
      awardStatusId: 4,
      input: payment.email,
      inputDetail: { fromSystem: true, systemDisplayInfo: batch.description, email: payment.email },
      companyId: batch.companyId,
    });
    return { currentBalance: 0 };
  }
  return {};
}

function log(db: Database, manualPaymentId: number, stepId: number, statusId: number, message: string) {
  const history = db.insert("manual-payment-histories", {
    manualPaymentId,
    manualPaymentStepId: stepId,
    manualPaymentStatusId: statusId,
  });
  // Written second because it needs the id of the history row.
  db.insert("manual-payment-history-logs", {
    manualPaymentId,
    manualPaymentHistoryId: history.id,
    detail: { message },
  });
}

/**
 * A clock reading that starts with "2024-03" gives "03/2024", the form that the PAYMENT step
 * splits.
 */
const thisMonth = () => wallClock().slice(0, 7).split("-").reverse().join("/");

const text = (value: unknown) =>
  value === undefined || value === null || value === "" ? null : String(value);

/** "05/03/2024" -> the start of that day */
function isoDate(given: unknown): string | null {
  if (!given) return null;
  const [, day, month, year] =
    /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(String(given)) ?? fail(422, "A data informada é inválida.");
  const date = `${year}-${month}-${day}T00:00:00.000Z`;
  // The round trip catches days that do not exist: "31/02/2024" either rolls into March or has no
  // valid JSON form, and neither equals the text built above.
  return new Date(date).toJSON() === date ? date : fail(422, "A data informada é inválida.");
}

const tabs = ["Vendas", "Resumo"];
const columnsOf = (tab: number) =>
  tab === 0
    ? ["cpf", "nome_vendedor", "cnpj", "loja", "descricao", "marca", "quantidade", "preco", "data"]
    : ["cnpj", "loja", "total"];
/**
 * The shift by zero keeps the sum an unsigned 32-bit number. For "a" it is 7 * 31 + 97 = 314,
 * written as "13a".
 */
const hashOf = (key: string) =>
  [...key].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7).toString(16);

/*
 * Judges and pays validations, singly or by the batch, reverses the credits of a batch, and
 * creates batches. Handlers with an id in the path look the record up first, so an unknown one
 * ends in a 404 before anything is written. They leave the change of state to approve, reject, pay
 * and reverse. Totals come last: recount takes a campaign and summarise a batch, and both have to
 * run once the rows have changed, or they would store outdated figures. A new batch draws its
 * validations from waiting sales, typed lines or the pre-sales of a sheet.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { inputOf, typeOf } from "../data/campaigns.ts";
import { resumeOf, summaryOf } from "../data/sales.ts";
import { APPROVED, lineValidation, preSaleValidation, saleValidation } from "../story/batches.ts";
import { recount } from "../story/figures.ts";
import { approve, budgetOf, creditsOf, pay, reject, reverse } from "../story/validation.ts";
import { addPreSales } from "./sales.ts";

export default {
  "POST validations/:id/manual-approve": ({ params, body, db }) => {
    const validation = findValidation(db, params.id);
    const { approve: isApproved, statusDetailId, productCampaignId, quantity, message } = body ?? {};
    if (isApproved) {
      if (!message && validation.statusDetailId !== 20) fail(422, "Informe o motivo da aprovação.");
      if (!db.find("product-campaigns", productCampaignId)) fail(422, "Escolha o produto vendido.");
      // Written as a negation so that a missing quantity or NaN is refused along with zero and
      // negative numbers; "quantity <= 0" would let both through.
      if (!(quantity > 0)) fail(422, "Informe a quantidade vendida.");
      approve(db, validation, { statusDetailId, productCampaignId, quantity });
    } else {
      // An unknown reason yields undefined here, which also differs from 3, so it is refused like
      // a reason that belongs to another status.
      if (db.find("status-details", statusDetailId)?.statusId !== 3)
        fail(422, "Escolha o motivo da reprovação.");
      reject(db, validation, statusDetailId);
    }
    recount(db, validation.campaignId);
    summarise(db, validation.validationBatchId);
  },
  "POST validations/:id/check-budget": ({ params, db }) => {
    const validation = findValidation(db, params.id);
    const budget = budgetOf(db, validation.validationBatchId);
    // Only answers the question and reserves nothing. Without a budget the answer is true. With a
    // budget of 1000 and a spend of 900, a reward of 100 still fits and one of 101 does not.
    return !budget || budget.budget - budget.spend >= validation.reward;
  },
  "POST validations/:id/pay": ({ params, db }) => {
    const validation = findValidation(db, params.id);
    const points = pay(db, validation);
    summarise(db, validation.validationBatchId);
    return `${points} pontos pagos.`;
  },
  "POST validations/:id/process": ({ params, db }) => {
    const validation = findValidation(db, params.id);
    const done = judge(db, validation);
    if (validation.campaignId) recount(db, validation.campaignId);
    summarise(db, validation.validationBatchId);
    return { resume: { processadas: Number(done), semAlteracao: Number(!done), erros: 0 } };
  },

  /** What a batch of the company would find, by the kind of evidence. */
  "GET validation-batches/preview": ({ query, db }) => {
    const found = waiting(db, Number(query.companyId));
    const counts: Record<string, number> = {};
    for (const sale of found) {
      const kind = previewKind(db, sale.campaignId);
      counts[kind] = (counts[kind] ?? 0) + 1;
    }
    return {
      valid: found.length > 0,
      ...Object.fromEntries(previewKinds.map((kind) => [kind, 0])),
      ...counts,
    };
  },
  "POST validation-batches": ({ body, db }) => {
    const { companyId, month, validations: lines = [], ...fields } = body ?? {};
    // A sheet with the stores of a network names no rule, and gets the first.
    if (fields.merchantId) fields.validationRuleId ??= db.rows("validation-rules")[0].id;
    if (!db.find("validation-rules", fields.validationRuleId)) fail(422, "Escolha a regra de validação.");
    // Amounts are read before the batch is inserted, so a value that amountOf refuses stops the
    // call without leaving an empty batch behind.
    const payments = fields.manualInput ? lines.map((line: any) => ({ ...line, value: amountOf(line) })) : [];
    // The order of the spread decides who wins: the request may replace the two nulls, but not
    // companyId or the budget. A month without a budget fails while this argument is being built,
    // hence before the insert.
    const batch = db.insert("validation-batches", {
      confirmedAt: null,
      key: null,
      ...fields,
      companyId,
      monthlyBudgetId: budgetOfMonth(db, companyId, month).id,
    });
    // Kept as a function because addPreSales needs the id of the batch and must run only when the
    // sheet is the source. APPROVED is spread last, over the state that preSaleValidation gave;
    // for another initial status the spread adds nothing.
    const fromSheet = () =>
      addPreSales(db, { validationBatchId: batch.id, saleDate: month }).map((preSale) => ({
        ...preSaleValidation(db, batch, preSale),
        ...(fields.initialStatus === "validated" && APPROVED),
      }));
    // The list is complete before the first insert. That matters for waiting, which leaves out
    // sales that already have a validation.
    const validations = !fields.fromPresale
      ? waiting(db, companyId).map((sale) => saleValidation(db, batch, sale))
      : fields.manualInput
        ? payments.map((line: any) => lineValidation(db, batch, line))
        : fromSheet();
    for (const validation of validations) db.insert("validations", validation);
    return summarise(db, batch.id);
  },
  "POST validation-batches/list-manual-from-file": ({ body, db }) => {
    if (!body?.file) fail(422, "Envie a planilha dos pagamentos.");
    // The upload only has to be present. Its rows are built from stored users or stores, with
    // values rising by 25: 50, 75, 100, 125, 150.
    const line = (i: number) => ({ value: 50 + i * 25, description: "Premiação da planilha" });
    const people = db.rows("users").filter(({ accountId }) => accountId);
    const found = body.cpf
      ? people.slice(9, 14).map(({ id, name, cpf }, i) => ({ id, name, cpf, ...line(i) }))
      : db
          .rows("stores")
          .slice(0, 5)
          .map(({ id, name, cnpj }, i) => ({ id, name, cnpj, ...line(i) }));
    return { found, notFound: [body.cpf ? "00000000000" : "00000000000000"] };
  },
  "POST validation-batches/:id/process": ({ params, db }) => {
    const batch = findBatch(db, params.id);
    if (batch.manualInput) fail(422, "Um lote de pagamentos digitados não é processado.");
    const open = db.by("validations", "validationBatchId", batch.id).filter(({ statusId }) => statusId === 1);
    for (const validation of open) judge(db, validation);
    // Each campaign is recounted once, after the whole batch is judged. Validations without a
    // campaign contribute an empty list and vanish: ids 7, null, 7 leave just 7.
    for (const campaignId of new Set(open.flatMap(({ campaignId }) => campaignId ?? [])))
      recount(db, campaignId);
    const resume = resumeOf(summarise(db, batch.id));
    return db.insert("validation-batch-processings", { validationBatchId: batch.id, resume });
  },
  "POST validation-batches/:id/pay": ({ params, db }) => {
    const batch = findBatch(db, params.id);
    // Requiring that no credits exist keeps a repeated call from paying a validation twice. When
    // nothing is due, a payment with sum 0 and count 0 is still recorded.
    const due = db
      .by("validations", "validationBatchId", batch.id)
      .filter((validation) => validation.statusId === 2 && creditsOf(db, validation).length === 0);
    const sumCredit = due.reduce((sum, validation) => sum + pay(db, validation), 0);
    const payment = { validationBatchId: batch.id, sumCredit, countCredit: due.length };
    const { created } = db.insert("validation-batch-payments", payment);
    // A later payment of the same batch keeps the first confirmation date; only an unconfirmed
    // batch takes the time of this payment.
    db.update("validation-batches", batch.id, { confirmedAt: batch.confirmedAt ?? created });
    summarise(db, batch.id);
    return { pagamentos: due.length, valor: sumCredit };
  },
  "POST validation-batches/:id/reverse": ({ params, db }) => {
    const batch = findBatch(db, params.id);
    const paid = db
      .by("validations", "validationBatchId", batch.id)
      .filter((validation) => creditsOf(db, validation).length > 0);
    const valor = paid.reduce((sum, validation) => sum + reverse(db, validation), 0);
    summarise(db, batch.id);
    return { estornos: paid.length, valor };
  },
  "POST validation-batches/:id/update-summary": ({ params, db }) =>
    summarise(db, findBatch(db, params.id).id),

  "POST validation-batch-approves/validate-control": ({ body, db, user }) => {
    const approval =
      db.find("validation-batch-approves", body?.validationBatchApproveId) ??
      fail(404, "Lote não encontrado.");
    if (approval.status !== "Aguardando aprovação") fail(422, "Este lote já foi avaliado.");
    const now = new Date().toISOString();
    // Only the exact action "approve" approves; a missing or different one rejects. Either way the
    // status stops being the pending one, so a second decision gets the 422 above.
    return db.update(
      "validation-batch-approves",
      approval.id,
      body.action === "approve"
        ? { status: "Aprovado", approveUser: user.name, approvedDate: now }
        : { status: "Rejeitado", rejectUser: user.name, rejectedDate: now },
    );
  },
} satisfies Operations;

const previewKinds = `level msisdn nfe invite target slave generic targetToStore targetRange migration plivaro
  search requestVek targetDaily quiz imeiQuenby`.split(/\s+/);

function previewKind(db: Database, campaignId: number) {
  const campaign = db.find("campaigns", campaignId)!;
  // Tested before the input, so a campaign of this type counts as targetDaily whatever its input
  // is. Inputs absent from the table below fall back to "generic".
  if (typeOf(campaign) === "META_DIARIA") return "targetDaily";
  const kinds: Record<string, string> = {
    MSISDN: "msisdn",
    NFE: "nfe",
    INVITE_FRIEND: "invite",
    SEARCH: "search",
    REQUEST_VEK: "requestVek",
  };
  return kinds[inputOf(campaign) ?? ""] ?? "generic";
}

const findValidation = (db: Database, id?: string) =>
  db.find("validations", id) ?? fail(404, "Validação não encontrada.");
const findBatch = (db: Database, id?: string) =>
  db.find("validation-batches", id) ?? fail(404, "Lote não encontrado.");

/** Sales whose time has come and that no batch has taken. */
const waiting = (db: Database, companyId: number) =>
  db
    .by("campaigns", "companyId", companyId)
    .flatMap(({ id }) => db.by("sales", "campaignId", id))
    .filter(
      ({ id, statusId, validateAfter }) =>
        statusId === 1 &&
        validateAfter < new Date().toISOString() &&
        db.by("validations", "saleId", id).length === 0,
    );

/** Invoices whose consultation is down stay as they are; the others are found valid. */
function judge(db: Database, validation: any) {
  // The false result reaches the caller of a single validation as semAlteracao 1; the batch run
  // ignores it and goes on.
  if (validation.statusDetailId === 20) return false;
  approve(db, validation, { statusDetailId: 10 });
  return true;
}

/** Pasted values arrive as they were written: "10,50", "1.200", "R$ 7.5". */
function amountOf({ value, name }: any): number {
  if (typeof value === "number") return value;
  const text = String(value ?? "").replace(/R\$|\s/g, "");
  // A comma, or a dot before exactly three final digits, marks Brazilian notation. "1.234,56"
  // loses its dot and becomes 1234.56, "1.200" becomes 1200, while "7.5" is read as it stands.
  // Text that gives NaN or zero, empty text included, is refused by the "||" below.
  const isBrazilian = text.includes(",") || /\.\d{3}$/.test(text);
  return (
    Number(isBrazilian ? text.replaceAll(".", "").replace(",", ".") : text) ||
    fail(422, `Valor inválido para ${name}: "${value ?? ""}".`)
  );
}

function budgetOfMonth(db: Database, companyId: number, month?: string) {
  // A date without a time is parsed as midnight UTC, so the UTC getters keep the first of March in
  // March; local getters west of Greenwich would pick the budget of February. Months count from
  // zero, hence the 1 added below.
  const date = new Date(month ?? wallClock());
  const [vendor] = db.by("vendors", "companyId", companyId);
  return (
    db
      .by("monthly-budgets", "vendorId", vendor?.id)
      .find((budget) => budget.year === date.getUTCFullYear() && budget.month === date.getUTCMonth() + 1) ??
    fail(422, "Não há orçamento para o mês escolhido.")
  );
}

function summarise(db: Database, id: number | null) {
  // A validation may belong to no batch; its null id passes through here, so the single-validation
  // handlers need no check of their own.
  return id === null ? null : db.update("validation-batches", id, summaryOf(db, id));
}

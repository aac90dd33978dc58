/*
 * Builds the tables of sales, invoices, validations, batches and pre-sales by deriving rows from
 * the history, the loaded sheets and one another through `db`. Sales lead to invoices, invoices to
 * checks, and checks to products; validations lead to credits, and batches sum up validations,
 * credits and pre-sales. Processings, payments and approvals are then read off the finished
 * batches. Because rows are computed from other tables, a table must not need the rows of one that
 * is built from it. The helpers below the tables shape what a participant sees of a sale and
 * calculate the totals of a batch.
 */
import type { Database } from "../core/database.ts";
import { cents } from "../core/ledger.ts";
import { spelled } from "../core/seed.ts";
import { computed, hasMany, hasOne, type Tables } from "../core/tables.ts";
import {
  begunMonths,
  loadedBatches,
  loadedCredits,
  loadedValidations,
  otherSellers,
  preSaleReward,
  sheets,
} from "../story/batches.ts";
import { historyOf, type Sale, searched } from "../story/history.ts";
import { creditsOf } from "../story/validation.ts";
import { inputOf } from "./campaigns.ts";

/**
 * Declaration merging adds `sales` to the Records interface of the tables module. It serves the
 * type checker and leaves nothing behind at run time.
 */
declare module "../core/tables.ts" {
  interface Records {
    sales: Sale;
  }
}

/** The client knows details 16 and 20 by their ids. */
const statuses: [
  id: number,
  description: string,
  details: [id: number, description: string, message: string][],
][] = [
  [
    1,
    "Em validação",
    [
      [1, "Aguardando validação", "O seu registro está na fila de validação."],
      [20, "Consulta indisponível", "A consulta da nota fiscal está indisponível. Tentaremos de novo."],
    ],
  ],
  [
    2,
    "Aprovada",
    [
      [10, "Validada automaticamente", "A sua venda foi aprovada."],
      [16, "Validada manualmente", "A sua venda foi conferida e aprovada."],
    ],
  ],
  [
    3,
    "Rejeitada",
    [
      [30, "Nota fiscal não encontrada", "Não encontramos a nota fiscal informada."],
      [31, "Produto não participante", "O produto da nota não participa da campanha."],
      [32, "Registro duplicado", "Esta venda já foi registrada."],
      [33, "CNPJ diferente", "A nota é de outra loja."],
      [34, "Fora do período", "A venda foi feita fora do período da campanha."],
      [35, "Foto ilegível", "Não conseguimos ler a foto da nota fiscal."],
      [36, "Venda cancelada", "A venda foi cancelada ou devolvida."],
    ],
  ],
];

/**
 * The order is part of the data: a validation's `evidenceTypeId` is the place in this list counted
 * from one, so INVOICE is 3. An entry put in the middle would shift the meaning of every later id.
 * USER and INVITE read the same table, and their relation names keep them apart.
 */
const evidenceTypes: [key: string, name: string, table: string, relation: string][] = [
  ["USER", "Participante", "users", "evidenceUser"],
  ["PRE_SALE", "Pré-venda", "pre-sales", "evidencePreSale"],
  ["INVOICE", "Nota fiscal", "invoices", "evidenceInvoice"],
  ["INVITE", "Indicação", "users", "evidenceInvite"],
  ["RANKING", "Ranking", "ranking-calculation-items", "evidenceRanking"],
  ["TARGET", "Meta", "targets", "evidenceTarget"],
  ["QUIZ", "Quiz", "quizzes", "evidenceQuiz"],
  ["CAMPAIGN_USER", "Aceite de campanha", "campaign-users", "evidenceCampaignUser"],
];

/**
 * Makes a table of bare descriptions. Other rows refer to them by place, as `preSaleStatusId` 1
 * does to the first status, so their order must stay.
 */
const described = (...descriptions: string[]) => ({
  rows: () => descriptions.map((description) => ({ description })),
});

/**
 * Rows that carry no id of their own are referred to by their place counted from one, so
 * reordering a list here also changes what points to it. `satisfies` checks the object against
 * Tables and still keeps its more precise inferred type.
 */
export default {
  statuses: {
    rows: () => statuses.map(([id, description]) => ({ id, description })),
    relations: { statusDetails: hasMany("status-details", "statusId") },
  },
  "status-details": {
    // Each detail takes the id of the status it is nested under, which is what `statusDetails`
    // joins on: detail 30 gets `statusId` 3.
    rows: () =>
      statuses.flatMap(([statusId, , details]) =>
        details.map(([id, description, message]) => ({ id, statusId, description, message })),
      ),
  },

  sales: {
    rows: ({ db }) => historyOf(db).sales,
    relations: {
      validations: hasMany("validations"),
      validation: hasOne("validations"),
      invoices: hasMany("invoices"),
      ctmInputValidationVeks: hasMany("ctm-input-validation-veks"),
    },
  },
  "sales/my": {
    // An empty list of validations becomes null before the client details are added. That matters
    // to `withClientDetails`, which appends a second phase to any list, even an empty one, but
    // leaves null alone.
    view: ({ db, user }) =>
      salesBy(db, user).map((sale) =>
        withClientDetails({ ...sale, validations: sale.validations.length ? sale.validations : null }),
      ),
  },
  sellers: { relations: { sales: hasMany("sales") } },
  stores: { relations: { sales: hasMany("sales") } },

  invoices: {
    // Only sales of campaigns whose input is NFE have an invoice. An invoice keeps the id of its
    // sale, and the checks below rely on this when they use one id for both.
    rows: ({ db }) =>
      db
        .rows("sales")
        .filter((sale) => inputOf(db.find("campaigns", sale.campaignId)!) === "NFE")
        .map(invoiceOf),
    relations: { invoiceChecks: hasMany("invoice-checks") },
  },
  "invoice-checks": {
    rows: ({ db }) =>
      db.rows("invoices").map(({ id }) => {
        // The id of the invoice finds the sale directly, since `invoiceOf` gives both the same
        // one.
        const sale = db.find("sales", id)!;
        // Detail 30 is the rejection for an invoice that was not found, and the first validation
        // of the sale decides. A sale without a validation gives undefined here and so counts as
        // found.
        const isMissing = db.by("validations", "saleId", id)[0]?.statusDetailId === 30;
        // The purchase date is null for a missing invoice, and `invoice-products` uses that null
        // to leave its products out.
        return {
          invoiceId: id,
          status: isMissing ? "ERRO" : "CONCLUÍDA",
          rawResult: isMissing ? { error: true, message: "Nota fiscal não encontrada" } : {},
          purchaseDate: isMissing ? null : sale.saleDate,
        };
      }),
    relations: { invoiceProducts: hasMany("invoice-products") },
  },
  "invoice-products": {
    // Goes from check to sale to product, and gives at most one product line per check.
    rows: ({ db }) =>
      db.rows("invoice-checks").flatMap(({ id, invoiceId, purchaseDate }) => {
        const sale = db.find("sales", invoiceId)!;
        const product = db.find("products", db.find("product-campaigns", sale.productCampaignId)?.productId);
        // An empty array disappears in the flatMap, so a check without a purchase date or a known
        // product adds no row.
        if (!product || !purchaseDate) return [];
        // The alias is reached in two steps, product to known product to alias, taking the first
        // match of each. A product without an alias still gets its line, with a null alias id.
        const [known] = db.by("known-product-products", "productId", product.id);
        const [alias] = db.by("known-product-aliases", "knownProductId", known?.knownProductId);
        return [
          {
            invoiceCheckId: id,
            description: `${spelled(product.name)} UN`,
            value: sale.price,
            knownProductAliasId: alias?.id ?? null,
          },
        ];
      }),
  },
  /** The activation of fibre orders is confirmed by the operator. */
  "ctm-input-validation-veks": {
    // Takes the sales of campaigns whose input is REQUEST_VEK. The request is dated with the
    // sale's `validateAfter`, not with the moment of the sale.
    rows: ({ db }) =>
      db
        .rows("sales")
        .filter((sale) => inputOf(db.find("campaigns", sale.campaignId)!) === "REQUEST_VEK")
        .map(({ id, validateAfter }) => ({ saleId: id, created: validateAfter })),
    relations: { ctmOutputValidationVeks: hasMany("ctm-output-validation-veks") },
  },
  "ctm-output-validation-veks": {
    // Each request has one answer, and the activation carries the same moment as the request.
    rows: ({ db }) =>
      db
        .rows("ctm-input-validation-veks")
        .map(({ id, created }) => ({ ctmInputValidationVekId: id, activationBovDate: created, created })),
  },

  validations: {
    // Besides the fixed relations, one is made for each evidence type. `evidenceId` means nothing
    // without `evidenceTypeId`, as it is an id in whichever table the type names. With type 3 and
    // id 7, `evidenceInvoice` looks up invoice 7 and the other evidence relations give null.
    rows: ({ db }) => [...historyOf(db).validations, ...loadedValidations(db)],
    relations: {
      credits: hasMany("validation-credits"),
      validationLogs: hasMany("validation-logs"),
      ...Object.fromEntries(
        evidenceTypes.map(([, , table, relation], i) => [
          relation,
          computed(table, (validation, db) =>
            validation.evidenceTypeId === i + 1 ? db.find(table, validation.evidenceId) : null,
          ),
        ]),
      ),
    },
  },
  "validation-credits": {
    // A credit is tied to the first transaction of type 2 on its account that is not older than
    // itself, so credits of the 3rd and the 20th can share a line made on the 31st. Without such a
    // line the id is null. The `transaction` relation lays the credit's own id, amount and date
    // over the shared line, so each credit shows its part and not the sum of the month; type 2 is
    // the fallback when there is no line.
    rows: ({ db }) =>
      [...historyOf(db).credits, ...loadedCredits(db)].map((credit) => ({
        ...credit,
        /** The statement has one line for the sales of a month. */
        transactionId:
          db
            .by("transactions", "accountId", credit.accountId)
            .find(({ created, transactionTypeId }) => transactionTypeId === 2 && created >= credit.created)
            ?.id ?? null,
      })),
    relations: {
      transaction: computed("transactions", ({ transactionId: id, amount, created }, db) => ({
        transactionTypeId: 2,
        ...db.find("transactions", id),
        id,
        amount,
        created,
        transactionDate: created,
      })),
    },
  },
  "validation-logs": {
    // A validation now in detail 20 gets one log entry with detail 1, so its past shows that it
    // was waiting before the consultation failed.
    rows: ({ db }) =>
      db
        .rows("validations")
        .filter(({ statusDetailId }) => statusDetailId === 20)
        .map(({ id, created }) => ({ validationId: id, statusDetailId: 1, created })),
  },
  "evidence-types": {
    rows: () =>
      evidenceTypes.map(([key, name]) => ({ key, name, description: `Validação por ${name.toLowerCase()}` })),
  },
  "source-types": {
    rows: () => [
      { key: "SALE", description: "Venda registrada" },
      { key: "CAMPAIGN_USER", description: "Participação em campanha" },
      { key: "MANUAL", description: "Pagamento digitado" },
    ],
  },

  "validation-rules": {
    // The place of a rule sets two of its flags: the first is the one that minds the store, and
    // the third is the one that ignores the merchant. `emptyBatch` points to the first rule by id
    // 1.
    rows: () =>
      [
        ["Notas fiscais dos participantes", false, "processing"],
        ["Planilha mensal das redes", true, "processing"],
        ["Planilha já conferida pelo fornecedor", true, "validated"],
        ["Premiação de rankings", false, "validated"],
      ].map(([description, defaultLoadFile, defaultInitialStatus], i) => ({
        description,
        defaultLoadFile,
        defaultCheckCnpj: true,
        defaultIgnoreStore: i !== 0,
        defaultIgnoreMerchant: i === 2,
        defaultCorrectionBatch: false,
        defaultInitialStatus,
      })),
  },
  "monthly-budgets": { relations: { validationBatches: hasMany("validation-batches") } },
  "validation-batches": {
    // Joins one automatic batch per begun month with the batches that were loaded from sheets.
    rows({ db }) {
      // The id of the month serves both as the id of the batch and as that of its monthly budget.
      const automatic = begunMonths(db).map(({ id, companyId, label, start }) => ({
        id,
        monthlyBudgetId: id,
        companyId,
        description: `Validações de ${label}`,
        created: start,
      }));
      // `age` is taken out so that it does not end up in the row. The order of the spreads
      // matters: defaults first, then the batch's own fields, then the computed totals, which
      // replace the zeros of `emptyBatch`. `confirmedAt` is the date of the first credit, or null
      // while nothing is paid.
      return [...automatic, ...loadedBatches(db).map(({ age, ...batch }) => batch)].map((batch) => ({
        ...emptyBatch,
        ...batch,
        ...summaryOf(db, batch.id),
        confirmedAt: creditsOfBatch(db, batch.id)[0]?.created ?? null,
      }));
    },
    relations: {
      validationBatchProcessings: hasMany("validation-batch-processings"),
      validationBatchPayments: hasMany("validation-batch-payments"),
      validations: hasMany("validations"),
    },
  },
  "validation-batch-processings": {
    // Batches with manual input have no processing. Replacing everything from the T keeps the day
    // of the batch and sets the hour to 20:10 UTC.
    rows: ({ db }) =>
      db
        .rows("validation-batches")
        .filter(({ manualInput }) => !manualInput)
        .map((batch) => ({
          validationBatchId: batch.id,
          resume: resumeOf(batch),
          created: batch.created.replace(/T.*/, "T20:10:00.000Z"),
        })),
  },
  "validation-batch-payments": {
    // A batch with at least one paid credit also has a `confirmedAt`, as both come from the same
    // list of credits, so the payment is dated.
    rows: ({ db }) =>
      db
        .rows("validation-batches")
        .filter(({ countPaidCredits }) => countPaidCredits > 0)
        .map(({ id, sumPaidCredits, countPaidCredits, confirmedAt }) => ({
          validationBatchId: id,
          sumCredit: sumPaidCredits,
          countCredit: countPaidCredits,
          created: confirmedAt,
        })),
  },
  "validation-batch-approves": {
    // Approval concerns the batches of companies 2 and 3 that were not put in by hand.
    rows: ({ db, make }) =>
      db
        .rows("validation-batches")
        .filter(({ companyId, manualInput }) => !manualInput && [2, 3].includes(companyId))
        .map((batch, i) => {
          // Age is tested first, so a batch from `make.month(-1)` on waits whatever its place.
          // Among the older ones, the places 3, 11, 19 and so on of this filtered list are
          // rejected, and the rest are approved.
          const status =
            batch.created >= make.month(-1) ? "Aguardando aprovação" : i % 8 === 3 ? "Rejeitado" : "Aprovado";
          // The decision falls on the day of the batch at 21:30 UTC, after the 20:10 of its
          // processing.
          const decided = batch.created.replace(/T.*/, "T21:30:00.000Z");
          // Fills a field only under its own status: approval and rejection fields exclude each
          // other, and all four stay null while the batch waits.
          const by = (wanted: string, value: string) => (status === wanted ? value : null);
          // A batch whose credit is zero falls back to the value of its pre-sales.
          const value = batch.sumCredit || batch.sumPresales;
          // The seller gets what is left after both shares instead of a percentage of his own, so
          // the three parts add up to the value: 1000 gives 100, 50 and 850.
          const [totalGerente, totalFI] = [cents(value * 0.1), cents(value * 0.05)];
          return {
            validationBatchId: batch.id,
            name: batch.description,
            description: batch.description,
            status,
            quantity: batch.countValidValidations || batch.countValidations,
            value,
            approveUser: by("Aprovado", "Helena Magalhães Rocha"),
            approvedDate: by("Aprovado", decided),
            rejectUser: by("Rejeitado", "Caio Teixeira Ramos"),
            rejectedDate: by("Rejeitado", decided),
            resume: { totalVendedor: cents(value - totalGerente - totalFI), totalGerente, totalFI },
          };
        }),
  },

  "pre-sale-loads": {
    rows: ({ db }) => sheets(db).map(({ id, description, created }) => ({ id, description, created })),
  },
  "pre-sale-sources": described("Planilha", "Integração"),
  "pre-sale-statuses": described(
    "Aguardando identificação",
    "Identificada",
    "Transformada em venda",
    "Expirada",
  ),
  "pre-sales": {
    // Fills each sheet with a number of lines drawn from `make.int(12, 32)`, each for a picked
    // seller and, in most draws, a known product.
    rows: ({ db, make }) => {
      const aliases = db.rows("known-product-aliases");
      const sellers = otherSellers(db);
      return sheets(db).flatMap((load) =>
        Array.from({ length: make.int(12, 32) }, () => {
          const seller = make.pick(sellers);
          const { cpf, name, mobile, email, realm } = db.find("users", seller.userId)!;
          const store = db.find("stores", seller.storeId);
          // A line without an alias stands for a product that was not recognised. It gets status
          // 1, no brand and a made-up description and code.
          const alias = make.chance(0.85) ? make.pick(aliases) : null;
          const known = db.find("known-products", alias?.knownProductId);
          // Keeps the year, the month and the hyphen, such as "2024-05-", to which a day is added.
          // Days stop at 28, so the date exists in February too.
          const month = load.created.slice(0, 8);
          // A recognised line has status 2 in a sheet of age 0; in older sheets it has 3 or, for
          // one choice in four, 4. The batch id is that of the sheet, which is how `summaryOf`
          // finds these lines. They expire 90 days after the sheet was created, counted in
          // milliseconds. The store must have a row in `custom-stores`, as its key is read without
          // a check.
          return {
            saleId: null,
            preSaleLoadId: load.id,
            preSaleSourceId: make.int(1, 2),
            preSaleStatusId: !alias ? 1 : load.age === 0 ? 2 : make.pick([3, 3, 3, 4]),
            sourceIdentification: make.digits(8),
            knownProductAliasId: alias?.id ?? null,
            realm,
            ...searched({ name, cpf }),
            cpf,
            sellerKey: make.digits(5),
            cnpj: store.cnpj,
            storeKey: db.by("custom-stores", "storeId", store.id)[0].key,
            mobile,
            email,
            productBrand: db.find("known-product-brands", known?.knownProductBrandId)?.name ?? null,
            productDescription: known ? spelled(known.name) : `PRODUTO ${make.digits(4)}`,
            productCode: known?.code ?? make.digits(6),
            quantity: make.pick([1, 1, 1, 2]),
            price: make.money(150, 3900),
            saleDate: `${month}${String(make.int(1, 28)).padStart(2, "0")}T15:00:00.000Z`,
            expirationDate: new Date(Date.parse(load.created) + 90 * 86_400_000).toISOString(),
            validationBatchId: load.id,
            created: load.created,
          };
        }),
      );
    },
  },
  "legacy-validation-logs": {},
} satisfies Tables;

/** What the key of an invoice tells; a till receipt has only its number. */
export function invoiceOf({ id, input, inputDetail }: Sale) {
  // Length alone tells a key from a receipt number: 44 characters make a key.
  const isKey = input.length === 44;
  // Cuts a field out of the key, or gives null for a receipt. A key that begins with 352405 gives
  // state "35", year "24" and month "05", all as text; the next 14 characters are the CNPJ. For a
  // receipt the null lets the CNPJ from `inputDetail` step in.
  const part = (from: number, to: number) => (isKey ? input.slice(from, to) : null);
  return {
    id,
    saleId: id,
    picturePath: inputDetail.invoicePicture ?? null,
    code: input,
    codeCnpj: part(6, 20) ?? inputDetail.invoiceCnpj ?? null,
    codeMonth: part(4, 6),
    codeYear: part(2, 4),
    codeStateId: part(0, 2),
    codeType: isKey ? "NF-e" : "Cupom fiscal",
  };
}

/** What the systems of some clients add to a sale, by the kind of its input. */
function withClientDetails(sale: Record<string, any>) {
  // The kinds are tried in order and the first match wins: promoter, generic, then migration. A
  // sale that fits none is returned as it came.
  const { inputDetail, validations } = sale;
  // Builds a new sale and a new `inputDetail`, so the row passed in stays unchanged. Added details
  // win over existing ones of the same name.
  const adding = (details: object) => ({ ...sale, inputDetail: { ...inputDetail, ...details } });
  // The added phase has the negated id of the sale, -12 for sale 12, which keeps it apart from
  // validations with positive ids. If `validations` is null it stays null.
  if (inputDetail?.promoter) {
    return {
      ...adding({ pedido: sale.input, operacao: "Venda nova", qtd_vendida: sale.quantity }),
      customInfo: [{ label: "Promotor:", value: inputDetail.promoter }],
      noValidationDate: true,
      // A second phase, which is still open.
      validations: validations && [...validations, { id: -sale.id, step: 2, statusId: 1 }],
    };
  }
  // The student goes into an `inputDetail` nested within the sale's own `inputDetail`.
  if (inputDetail?.generic) {
    const student = { aluno: "Pedro Henrique Sales", cpf: "529.982.247-25" };
    return adding({ inputDetail: student, productDescription: "Turma da noite" });
  }
  // Of the sales with a `ddd` and no migration yet, those with an odd id are marked: 7 is, 8 is
  // not. Going by the id gives the same answer on each call.
  const isMigrated = inputDetail?.ddd && !inputDetail.migration && sale.id % 2 === 1;
  return isMigrated ? adding({ migration: true, activationId: "1" }) : sale;
}

/** The sales of a participant, with what the history shows of them: the credits of managers are theirs. */
export const salesBy = (db: Database, { id: userId, accountId }: { id: number; accountId?: number | null }) =>
  db.list("sales", {
    where: { sellerId: db.by("sellers", "userId", userId)[0]?.id ?? 0 },
    include: [
      "status",
      { campaign: ["company", "campaignType"], productCampaign: "product" },
      {
        validations: [
          "status",
          "statusDetail",
          { relation: "credits", scope: { where: { accountId }, include: "transaction" } },
        ],
      },
    ],
    order: "id",
  });

/**
 * Defaults for the fields a batch may leave out. They must be spread before the batch itself, or
 * they would wipe out its values.
 */
const emptyBatch = {
  key: null,
  validationRuleId: 1,
  fromPresale: false,
  manualInput: false,
  checkCnpj: true,
  ignoreStore: false,
  ignoreMerchant: false,
  correctionBatch: false,
  closure: false,
  initialStatus: null,
  audienceId: null,
  countPresales: 0,
  sumPresales: 0,
  countExtraCredits: 0,
  sumInconsistencies: 0,
  sumManagerInconsistencies: 0,
  confirmedAt: null,
};

/**
 * Credits hang on validations, not on batches, so they are gathered through them and come in the
 * order of the validations.
 */
const creditsOfBatch = (db: Database, batchId: number) =>
  db.by("validations", "validationBatchId", batchId).flatMap((validation) => creditsOf(db, validation));

/** The summary of a batch, from its pre-sales, its validations and what was paid for them. */
export function summaryOf(db: Database, batchId: number) {
  // Works for an id without rows as well: the counts are then zero and the sums run over empty
  // lists.
  const validations = db.by("validations", "validationBatchId", batchId);
  const preSales = db.by("pre-sales", "validationBatchId", batchId);
  const credits = creditsOfBatch(db, batchId);
  const valid = validations.filter(({ statusId }) => statusId === 2);
  // A credit belongs to a manager when its account differs from that of the validated user. The
  // account on the validation is compared when the user is not found or has none.
  const managers = sum(
    credits.filter(({ validationId, accountId }) => {
      const validation = db.find("validations", validationId);
      return accountId !== (db.find("users", validation.userId)?.accountId ?? validation.accountId);
    }),
    "amount",
  );
  // With two valid validations worth 30 and 0 and a manager credit of 3, `countValidValidations`
  // is 2, `countCredits` is 1 because the zero is skipped, and `sumCredit` is 33. The managers'
  // sum comes from credits that exist, so the due and the paid figure for managers are the same.
  // `sumPaidCredits` includes them.
  return {
    countPresales: preSales.length,
    sumPresales: preSales.reduce((total, preSale) => total + preSaleReward(preSale), 0),
    countValidations: validations.length,
    countProcessing: validations.filter(({ statusId }) => statusId === 1).length,
    countValidValidations: valid.length,
    countCredits: valid.filter(({ reward }) => reward !== 0).length,
    countPaidCredits: credits.length,
    sumCredit: cents(sum(valid, "reward") + managers),
    sumCreditManagers: managers,
    sumPaidCredits: sum(credits, "amount"),
    sumPaidCreditManagers: managers,
  };
}

/**
 * Adds up the raw values and applies `cents` once, to the total. Every row needs a number in the
 * field, as one undefined would turn the whole sum into NaN.
 */
const sum = (rows: readonly any[], field: string) =>
  cents(rows.reduce((total, row) => total + row[field], 0));

/** What a processing reports. */
export const resumeOf = (batch: any) => ({
  validacoes: {
    total: batch.countValidations,
    aprovadas: batch.countValidValidations,
    pendentes: batch.countProcessing,
  },
  duplicadas: 0,
  erros: 0,
});

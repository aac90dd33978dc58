/*
 * Registers and corrects the sales of a seller, and loads and reports pre-sales. A new sale passes
 * through joined for its campaign and seller, soldProduct for its product and price, and
 * enterValidation for its place in a batch. Revalidating a sale later decides on the validation
 * that such a batch holds for it. Both paths finish with a recount of the campaign, once the rows
 * have been written. Pre-sales live in their own tables, filled by addPreSales and summed up by
 * the report per kind of product and day.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Call, Operations } from "../core/operations.ts";
import { spelled } from "../core/seed.ts";
import { type Campaign, inputOf, isRunning } from "../data/campaigns.ts";
import { checkpointAt } from "../data/hierarchy.ts";
import { invoiceOf, salesBy, summaryOf } from "../data/sales.ts";
import { begunMonths, saleValidation } from "../story/batches.ts";
import { boostAt, recount } from "../story/figures.ts";
import { type Sale, searched } from "../story/history.ts";
import { approve, reject } from "../story/validation.ts";

/** The kinds of product that the report of pre-sales tells apart. */
const REPORTED = ["Smartphone", "Smart TV", "Geladeira", "Lavadora", "Notebook"];

export default {
  "GET sales/user-sales": ({ db, user }) => salesBy(db, user).reverse(),
  "GET sales/count-validating-sales": ({ db, user }) =>
    db.by("sales", "sellerId", sellerOf(db, user)?.id ?? 0).filter(({ statusId }) => statusId === 1).length,

  /** Registers a sale. Surveys send theirs again with every step. */
  "POST sales/custom": (call) => {
    const { body, db } = call;
    const { campaign, participation, seller } = joined(call);
    const known = body.id ? db.find("sales", body.id) : undefined;
    // An id that does not exist and an id of another seller's sale get the same answer, because
    // known?.sellerId is undefined in the first case.
    if (body.id && known?.sellerId !== seller.id) fail(404, "Registro não encontrado.");
    // The flag comes from the inputDetail saved with an earlier step, so the step that sets it is
    // the last one accepted.
    if (known?.inputDetail.disablePictureEdit) fail(422, "A pesquisa deste produto já foi enviada.");
    const input = String(body.input ?? "").trim();
    if (!input) fail(422, "Informe os dados da venda.");
    // The same input may return in another campaign, or after a sale with status 3. The sale being
    // edited is left out, as otherwise each further step of a survey would collide with its own
    // record.
    const isTaken = db
      .by("sales", "input", input)
      .some((sale) => sale.campaignId === campaign.id && sale.id !== known?.id && sale.statusId !== 3);
    if (isTaken) fail(422, "Esta venda já foi registrada.");
    // An update writes all of these fields, so one that a later step leaves out returns to its
    // default: quantity to 1, saleDate to the present moment.
    const fields = {
      input,
      inputDetail: body.inputDetail ?? {},
      quantity: Number(body.quantity ?? 1),
      saleDate: body.saleDate ?? new Date().toISOString(),
      promoter: body.promoter ?? null,
    };
    // Campaign, product, price and store are fixed at the first registration; a productCampaignId
    // sent with a later step has no effect. validateAfter counts whole days in milliseconds: a
    // validationPeriod of 7 puts it a week ahead, and none at all makes it the present moment.
    const sale = known
      ? db.update("sales", known.id, fields)
      : db.insert("sales", {
          ...fields,
          campaignId: campaign.id,
          campaignUserId: participation.id,
          ...soldProduct(db, campaign, body.productCampaignId),
          sellerId: seller.id,
          sellerCpf: call.user.cpf,
          storeId: seller.storeId,
          statusId: 1,
          validateAfter: new Date(Date.now() + (campaign.validationPeriod ?? 0) * 86_400_000).toISOString(),
          validationDate: null,
          noValidationDate: false,
          duplication: null,
          checkpointId: checkpointAt(db, campaign.companyId)?.id ?? null,
          customInfo: null,
        });
    // Only a new sale enters a batch, since an edited one would otherwise get a second validation.
    if (!known) enterValidation(db, campaign, sale);
    recount(db, campaign.id);
    return sale;
  },
  /** The corrected sale counts when the invoice can be found by it. */
  "POST sales/:id/revalidate": ({ params, body, db }) => {
    const sale = db.find("sales", params.id) ?? fail(404, "Venda não encontrada.");
    const [validation] = db.by("validations", "saleId", sale.id);
    if (!validation) fail(422, "Para validar essa venda crie um lote primeiro.");
    const input = String(body?.sale?.input ?? "").replace(/\s/g, "");
    // Accepts 6 digits, or 6 digits, 12 digits or capitals and 26 digits, which makes 44
    // characters. Spaces are already gone, so a key typed in groups passes, but small letters do
    // not.
    if (!/^(\d{6}|\d{6}[\dA-Z]{12}\d{26})$/.test(input))
      fail(422, "Informe a chave de 44 dígitos ou o número do cupom.");
    // The corrected input is saved before the decision and remains on the sale even when that is a
    // rejection.
    db.update("sales", sale.id, { input });
    // Only two lengths get past the pattern, so the other branch means a 6-digit number, which
    // leads to a rejection.
    if (input.length === 44) approve(db, validation, { statusDetailId: 10 });
    else reject(db, validation, 30);
    recount(db, sale.campaignId);
    return db.find("sales", sale.id);
  },

  /** Sheets are not read here: each one brings a dozen sales of the month. */
  "POST pre-sales/load-file": ({ body, db }) => {
    const { description, file, duplicationCheck, validationRuleId, realm, year, month } = body ?? {};
    if (!file) fail(422, "O upload do arquivo é obrigatório");
    if (!db.find("validation-rules", validationRuleId)) fail(422, "Escolha a regra de validação.");
    // duplicationCheck is also what the load stores as its file, so sending the same value again
    // fails. Without a value there is no check.
    if (duplicationCheck && db.by("pre-sale-loads", "file", duplicationCheck).length > 0) {
      fail(422, `O arquivo "${duplicationCheck}" já foi carregado.`);
    }
    const load = db.insert("pre-sale-loads", {
      description: description ?? `Vendas de ${month}/${year}`,
      file: duplicationCheck,
    });
    // The month goes into the text as it was sent, so it needs two digits to form an ISO date:
    // "05" gives a date like 2024-05-15T15:00:00.000Z.
    return addPreSales(db, { preSaleLoadId: load.id, realm, saleDate: `${year}-${month}-15T15:00:00.000Z` });
  },
  "GET pre-sales/report": ({ db }) => {
    const days = new Map<string, { product: string; saleDate: string; quantity: number; price: number }>();
    for (const { knownProductAliasId, saleDate, quantity, price } of db.rows("pre-sales")) {
      const alias = db.find("known-product-aliases", knownProductAliasId);
      const name = db.find("known-products", alias?.knownProductId)?.name;
      // The kind is recognised by the start of the product's name: "Smart TV 50" counts as "Smart
      // TV". A known product of another kind becomes "Outros", and an alias that leads to no
      // product "Não identificado".
      const product = name
        ? (REPORTED.find((kind) => name.startsWith(kind)) ?? "Outros")
        : "Não identificado";
      const key = `${product} ${saleDate.slice(0, 10)}`;
      const day = days.get(key) ?? { product, saleDate, quantity: 0, price: 0 };
      // The price of a day is a total, not a unit price: two pieces at 990 add 1980. The group
      // keeps the saleDate of its first row.
      days.set(key, { ...day, quantity: day.quantity + quantity, price: day.price + price * quantity });
    }
    return [...days.values()].sort((a, b) => a.saleDate.localeCompare(b.saleDate));
  },
} satisfies Operations;

/** A new sale joins the batch of its month at once, so that the office can decide on it without waiting for days. */
function enterValidation(db: Database, campaign: Campaign, sale: Sale) {
  // The invoice is created before the batch is looked for, so a sale gets one even when it cannot
  // join a batch.
  if (inputOf(campaign) === "NFE") db.insert("invoices", invoiceOf(sale));
  // The newest there is: a month that has begun since the start has none yet.
  const batch = begunMonths(db).findLast(
    ({ companyId, id }) => companyId === campaign.companyId && db.find("validation-batches", id),
  );
  if (!batch || inputOf(campaign) === "SEARCH") return;
  db.insert("validations", saleValidation(db, batch, sale));
  // The summary is taken after the insert, so that it includes the new validation.
  db.update("validation-batches", batch.id, summaryOf(db, batch.id));
}

const sellerOf = (db: Database, user: { id: number }) => db.by("sellers", "userId", user.id)[0];

/** The campaign that the seller takes part in, as long as it takes registrations. */
function joined({ body, db, user }: Call) {
  // The order of the checks decides which message a caller sees: campaign, work place, acceptance,
  // and the end of the campaign last.
  const campaign = db.find("campaigns", body?.campaignId) ?? fail(404, "Campanha não encontrada.");
  const seller = sellerOf(db, user) ?? fail(422, "Informe onde você trabalha para registrar vendas.");
  const participation = db
    .by("campaign-users", "campaignId", campaign.id)
    .find(({ userId, campaignUserStatusId }) => userId === user.id && campaignUserStatusId === 1);
  if (!participation) fail(422, "Aceite a campanha antes de registrar vendas.");
  if (!isRunning(campaign)) fail(422, "Esta campanha já foi encerrada.");
  return { campaign, participation: participation!, seller };
}

/** What the proof does not tell is taken to be the first product of the campaign. */
function soldProduct(db: Database, campaign: Campaign, productCampaignId?: number) {
  const lines = db.by("product-campaigns", "campaignId", campaign.id);
  // A missing id becomes NaN and matches nothing, and an id from another campaign is not among
  // these lines; both fall back to the first line. A campaign without products gives null in all
  // three fields.
  const line = lines.find(({ id }) => id === Number(productCampaignId)) ?? lines[0];
  const isPriced = line && inputOf(campaign) !== "SEARCH";
  return {
    productCampaignId: line?.id ?? null,
    productBoostId: boostAt(db, line?.id)?.id ?? null,
    price: isPriced ? db.find("products", line.productId)!.minPrice : null,
  };
}

/** The same sellers and products as in every sheet. */
export function addPreSales(db: Database, fields: { saleDate: string; [field: string]: any }) {
  const aliases = db.rows("known-product-aliases").slice(0, 12);
  const sellers = db.rows("sellers").filter(({ roleDetail }) => roleDetail === "VENDEDOR");
  return aliases.map((alias, i) => {
    // Takes every third seller, so twelve aliases reach index 33 and need at least 34 sellers with
    // this role; with fewer, the destructuring throws.
    const { userId, storeId } = sellers[i * 3]!;
    const { name, cpf, mobile, email, realm } = db.find("users", userId)!;
    const known = db.find("known-products", alias.knownProductId);
    // The rows are numbered from L2, and prices climb by 100 from 990, up to 2090 for the twelfth.
    // The caller's fields are spread last, so their realm and saleDate replace whatever stands
    // above.
    return db.insert("pre-sales", {
      saleId: null,
      preSaleSourceId: 1,
      preSaleStatusId: 2,
      sourceIdentification: `L${i + 2}`,
      knownProductAliasId: alias.id,
      realm,
      ...searched({ name, cpf }),
      cpf,
      sellerKey: null,
      cnpj: db.find("stores", storeId).cnpj,
      storeKey: null,
      mobile,
      email,
      productBrand: null,
      productDescription: spelled(known.name),
      productCode: known.code,
      quantity: 1,
      price: 990 + i * 100,
      expirationDate: null,
      validationBatchId: null,
      ...fields,
    });
  });
}
